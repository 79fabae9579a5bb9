import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { EVENTS } from '#table/openingActsEvents';

export default {
  HFSZ: { query: { veteran: 1, day: 38 }, open: () => openActivity(EVENTS.merged) },
} satisfies Samples;
