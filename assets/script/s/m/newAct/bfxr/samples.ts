import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { EVENTS } from '#table/openingActsEvents';

export default {
  BFXRKh: { query: { veteran: 1, day: 17 }, open: () => openActivity(EVENTS.extraDrop) },
} satisfies Samples;
