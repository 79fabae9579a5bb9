import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { DAY_FIRST, DAY_TIERS } from '#table/openingActsGifts';

export default {
  DayFRg: { query: { veteran: 1, firstTaken: 1 }, open: () => openActivity(DAY_FIRST) },
  DayRrg: { query: { veteran: 1, day: 16 }, open: () => openActivity(DAY_TIERS) },
} satisfies Samples;
