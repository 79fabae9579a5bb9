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
    CTeamM.I.scenes[ProvincesFn.war] = { name: '征战九州' };
  },
  packets: () => JZN.I,
  badges: () => [{ id: RId.KuaFu_ZZJZ, parent: RId.KuaFu, when: () => JZM.I.hasChest(), on: [EId.On_Task_Change] }],
  routes: { [ProvincesFn.war]: () => Views.KuaFu.Show(KuaFuTab.provinces) },
} satisfies Feature;
