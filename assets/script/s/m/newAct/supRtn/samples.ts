import type { Sample, Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { RebateActId } from './ids';

const tab = (actId: RebateActId): Sample => ({ query: { veteran: 1, day: 16 }, open: () => openActivity(actId) });

export default {
  SupRtn: tab(RebateActId.Rebate1),
  ToRgRt: tab(RebateActId.RebateBig),
  SpTtRr: tab(RebateActId.RebateSup),
  CtSdGf: tab(RebateActId.RebateGifg),
} satisfies Samples;
