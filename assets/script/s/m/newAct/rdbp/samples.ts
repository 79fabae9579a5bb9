import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { VOTE } from '#table/campVotes';
import { RDBPN } from './v/RDBPN';

const query = { veteran: 1, day: 50 };

export default {
  RDBP: { query, open: () => openActivity(VOTE.heat) },
  RDBP_joined: {
    query,
    open() {
      RDBPN.I.sendCSelectCamp(VOTE.heat, 1);
      openActivity(VOTE.heat);
    },
  },
  RDBP_settling: { query: { veteran: 1, day: 56, now: '2025-06-11T23:20' }, open: () => openActivity(VOTE.heat) },
} satisfies Samples;
