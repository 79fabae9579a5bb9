import { Views } from '#m/ui/Views';
import { RId, RoleUIRed } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { RoleFn, RoleTab } from './ids';
import { RoleN } from './RoleN';

export default {
  packets: () => [RoleN.I],
  badges: () => RoleUIRed.slice(0, RoleTab.beasts).map((id) => ({ id, parent: RId.Role })),
  routes: {
    [RoleFn.window]: () => Views.RoleUI.Show(),
    [RoleFn.equipment]: () => Views.RoleUI.Show(),
  },
} satisfies Feature;
