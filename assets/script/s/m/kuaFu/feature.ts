import { Views } from '#m/ui/Views';
import { FUNCTION } from '#s/m/main/functionIds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { KuaFuFn, KuaFuTab } from './ids';

export default {
  badges: () => [RId.KuaFu_Jxsc, RId.KuaFu_YJZD_Label, RId.KuaFu_CityWar].map((id) => ({ id, parent: RId.KuaFu })),
  routes: {
    [FUNCTION.crossServer]: () => Views.KuaFu.Show(),
    [KuaFuFn.survival]: () => Views.KuaFu.Show(KuaFuTab.survival),
    [KuaFuFn.relic]: () => Views.KuaFu.Show(KuaFuTab.relic),
    [KuaFuFn.cityWar]: () => Views.KuaFu.Show(KuaFuTab.cityWar),
  },
} satisfies Feature;
