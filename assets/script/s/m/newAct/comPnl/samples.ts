import type { Sample, Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { FEAST } from '#table/feast';

const page = (actId: number): Sample => ({ query: { veteran: 1 }, open: () => openActivity(actId) });

export default {
  ActFL: page(FEAST.tasks),
  ActGf: page(FEAST.gifts),
  ActSC: page(FEAST.shop),
  HfXyKh: page(FEAST.jump),
} satisfies Samples;
