import type { Sample, Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { MarriageAct } from './ids';

const tab = (actId: MarriageAct): Sample => ({ query: { veteran: 1, day: 71 }, open: () => openActivity(actId) });

export default {
  MayAct: tab(MarriageAct.season),
  MaryGf: tab(MarriageAct.rings),
  GdMary: tab(MarriageAct.goodMatch),
} satisfies Samples;
