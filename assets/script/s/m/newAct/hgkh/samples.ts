import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { VOTE } from '#table/campVotes';

export default {
  HGKH: { query: { veteran: 1, day: 78, away: 30, heralds: 0 }, open: () => openActivity(VOTE.carnival) },
} satisfies Samples;
