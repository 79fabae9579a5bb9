/*
 * Registers the beast page with its messages, its route to a tab of the role window, and its
 * red-dot badges.
 */
import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { RoleFn, RoleTab } from '../ids';
import { BeastM } from './BeastM';
import { BeastN } from './BeastN';
import { beastBadge } from './kinds';

/** Beasts. */
export default {
  packets: () => BeastN.I,
  routes: { [RoleFn.beasts]: () => Views.RoleUI.Show(RoleTab.beasts) },
  // One badge per Cfg_Beast row hangs under the common parent. Beast 1 gets 2,011,000, the same id
  // Beast.renderBeast attaches to its list entry.
  badges: () => [
    { id: RId.Role_Beast, parent: RId.Role },
    ...rowsOf(Config.I.Cfg_Beast).map(({ Id }) => ({
      id: beastBadge(Id),
      parent: RId.Role_Beast,
      when: () => OpenLmtM.isOpen(RoleFn.beasts) && BeastM.I.hasWork(Id),
      on: [EId.On_Bag_Item_Change, EId.On_Beast, EId.On_BeastList, EId.On_Role_LevelUp],
    })),
  ],
} satisfies Feature;
