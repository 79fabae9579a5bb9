import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { ChtN } from '#s/m/newCht/ChtN';
import type { Feature } from '#s/reg/Feature';
import { CTeamM } from './CTeamM';
import { CTeamN } from './CTeamN';
import { TEAM_SHOUT_NOTICE, TeamFn } from './ids';

function joinShouted([functionId, teamId, key1, key2, key4]: number[]): void {
  const model = CTeamM.I;
  if (!OpenLmtM.CalcLimit(functionId)) return;
  const own = model.FBMyTeam[functionId]?.team.TeamId;
  if (own) {
    MsgToast.ShowWithColor(own === teamId ? '已加入队伍' : '离队后可加入');
    return;
  }
  const join = model.scenes[functionId]?.joinShouted ?? (() => CTeamN.I.c_JoinTm(teamId));
  model.checkInTeam(functionId, (mayGoOn) => {
    if (!mayGoOn) return;
    // It would cover the scene that the link leads to.
    E.I.onE(EId.On_CloseChatUI);
    join(teamId, key1, key2, key4);
  });
}

export default {
  models() {
    E.I.addE(
      EId.On_CTeamShout,
      (functionId, key1, key2, _isCross, teamId, channel, key4) => {
        const name = CTeamM.I.scenes[functionId]?.name ?? Config.I.Cfg_Client_Func_Data[functionId]?.Name ?? '';
        ChtN.I.Shout(TEAM_SHOUT_NOTICE, channel, name, '', [functionId, teamId, key1, key2, key4].join('|'));
      },
      CTeamM.I,
    );
    return CTeamM.I;
  },
  packets: () => CTeamN.I,
  routes: {
    [TeamFn.joinShouted]: ({ param1, param2, param3, param4, param5 }) =>
      joinShouted([param1, param2, param3, param4, param5].map(Number)),
  },
} satisfies Feature;
