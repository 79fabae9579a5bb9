import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { CTeamM } from '#s/m/com/createTeam/CTeamM';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { KuaFuTab } from '../ids';
import { ProvincesFn } from './ids';
import { JZM } from './JZM';
import { JZN } from './JZN';

/** Nine provinces. */
export default {
  models() {
    const open = () => Link.I.To(ProvincesFn.war);
    CTeamM.I.scenes[ProvincesFn.war] = { name: '征战九州' };
    for (const id of [EId.On_FgtRst_Submit, EId.On_FgtRst_LeftTimeOver])
      E.I.addE(id, (battleType, _goOn) => battleType === BATTLE_TYPE.PrefectWar && open(), JZM.I);
    E.I.addE(EId.On_S2CJoinTeam, ({ FuncId }) => FuncId === ProvincesFn.war && open(), JZM.I);
  },
  packets: () => JZN.I,
  badges: () => [{ id: RId.KuaFu_ZZJZ, parent: RId.KuaFu, when: () => JZM.I.hasChest(), on: [EId.On_Task_Change] }],
  routes: { [ProvincesFn.war]: () => Views.KuaFu.Show(KuaFuTab.provinces) },
} satisfies Feature;
