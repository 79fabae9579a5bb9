import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { EVENTS } from '#table/openingActsEvents';

export default {
  OpnGft: { query: { veteran: 1, day: 9 }, open: () => openActivity(EVENTS.openingGift) },
} satisfies Samples;
