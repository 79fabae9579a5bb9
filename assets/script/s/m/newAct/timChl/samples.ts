import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { CHALLENGE } from '#table/serverChallenge';

export default {
  TimChl: { query: { veteran: 1, day: 85 }, open: () => openActivity(CHALLENGE) },
} satisfies Samples;
