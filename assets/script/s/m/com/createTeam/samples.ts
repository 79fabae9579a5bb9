import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Samples } from '#m/ui/samples';
import { DungeonFn } from '#s/m/fuBen/ids';
import { CTeamM } from './CTeamM';
import { CTeamN } from './CTeamN';
import { CTBuff } from './v/CTBuff';
import { CTInvite } from './v/CTInvite';
import { CTMain } from './v/CTMain';
import { CTTeam } from './v/CTTeam';

const query = { veteran: 1 };
/** The sandbox has teams for any function. */
const FEATURE = DungeonFn.team;

const inTeam = (open: () => void) => () => {
  const listener = {};
  const created = () => {
    E.I.remAll(listener);
    open();
  };
  E.I.addE(EId.On_S2CCreateTeam, created, listener);
  if (CTeamM.I.haveTm(FEATURE)) created();
  else CTeamN.I.c_CeateTm(FEATURE, 1, 0, 0, 1);
};

const Users = ['凌波仙子', '云无心', '叶知秋'].map((Nick, at) => ({
  TeamRole: at + 1,
  User: {
    UserId: at ? at : 1_000_000_000,
    Nick,
    World: 'S1',
    Fv: 520_000 - 90_000 * at,
    ShowHead: 2 + at,
    ShowHeadFrame: 101,
  },
}));
const cleared = { FirstTeam: { Users, PassTime: '2025-06-01 20:15' }, IllusionType: 1, ChapterId: 2, CheckPointId: 5 };
const invitation = { TeamId: 1, FuncId: FEATURE };

export default {
  CTMain: { query, open: () => CTMain.Show(FEATURE, 1, 1) },
  CTMyTm: { query, open: inTeam(() => CTMain.Show(FEATURE, 1, 1)) },
  CTInvite: { query, open: inTeam(() => CTInvite.Show(FEATURE)) },
  CTMsg: {
    query,
    open: () => CTeamM.I.inviteMsg('S1.云无心邀请你组队，是否接受？', invitation, () => CTeamN.I.c_JoinTm(1)),
  },
  CTBuff: { query, open: () => CTBuff.Show(FEATURE, 2) },
  CTTeam: { query, open: () => CTTeam.Show(cleared) },
} satisfies Samples;
