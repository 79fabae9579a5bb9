import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { CEquipN } from '#s/com/equip/CEquipN';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '#s/m/skin/ids';
import type { Feature } from '#s/reg/Feature';
import { RoleFn, RoleTab } from '../ids';
import { canLevel, canRaiseAnyWorn, canTransform, firstCombination, hasWeaponChance, needsCare } from './chances';
import { GhostN } from './GhostN';
import { COMPANIONS, GhostBadge } from './ids';

const badge = (id: number, parent: number, holdsFor: (companion: number) => unknown, among = COMPANIONS) => ({
  id,
  parent,
  when: () => OpenLmtM.isOpen(RoleFn.companion) && among.some((companion) => holdsFor(companion)),
  on: [EId.On_ZV_Change, EId.On_Bag_Item_Change, EId.On_Role_LevelUp, EId.On_SkinExtChange, EId.On_Skin_SkinUp],
});

/** Spirit companions. */
export default {
  packets: () => [GhostN.I, CEquipN.I],
  badges: () => [
    { id: RId.Red_ZV_Main, parent: RId.Role },
    { id: RId.Red_ZV_HCSX, parent: RId.Red_ZV_Main },
    badge(GhostBadge.Ghost_Care, RId.Red_ZV_Main, needsCare),
    badge(RId.Red_ZV_SJ1, RId.Red_ZV_Main, canLevel),
    badge(RId.Red_ZV_LW1, RId.Red_ZV_Main, hasWeaponChance),
    badge(RId.Red_ZV_HS, RId.Red_ZV_Main, canTransform),
    badge(RId.Red_ZV_SX, RId.Red_ZV_HCSX, canRaiseAnyWorn),
    { id: RId.Red_ZV_HC, parent: RId.Red_ZV_HCSX },
    ...COMPANIONS.map((id) => badge(GhostBadge.Ghost_Compose + id - 1, RId.Red_ZV_HC, firstCombination, [id])),
  ],
  routes: {
    [RoleFn.companion]: () => Views.RoleUI.Show(RoleTab.companion),
    [SkinFn.companionTransform]: ({ param1 }) => Views.GhtGod.Show(Number(param1) || 0),
  },
} satisfies Feature;
