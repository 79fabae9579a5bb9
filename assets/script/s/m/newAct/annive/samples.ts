import type { Samples } from '#m/ui/samples';
import { openActivity } from '#s/m/activy/EntranceByType';
import { VOTE } from '#table/campVotes';
import { SSBPM } from './v/SSBPM';
import { SSBPN } from './v/SSBPN';
import { SSBPRwd } from './v/SSBPRwd';
import { ZNXYN } from './v/ZNXYN';

const query = { veteran: 1, day: 57 };

export default {
  SSBP: { query, open: () => openActivity(VOTE.popularity) },
  SSBP_joined: {
    query,
    open() {
      SSBPN.I.sendCSelectCamp(VOTE.popularity, 2);
      openActivity(VOTE.popularity);
    },
  },
  SSBPRwd: {
    query,
    open: () => SSBPRwd.Show(SSBPM.I.getRwdNameList(VOTE.popularity), SSBPM.I.getRwdStrList(VOTE.popularity)),
  },
  ZNDG: { query, open: () => openActivity(VOTE.cake) },
  ZNXY: {
    query,
    open() {
      ZNXYN.I.sltRwd(VOTE.tree, 1, 10);
      openActivity(VOTE.tree);
    },
  },
} satisfies Samples;
