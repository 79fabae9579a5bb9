/*
 * Registers the skin module's messages, badges and link routes. The fashion and outfit routes pass
 * a page and an id straight to their windows, while the item route looks up the skin that an item
 * belongs to and picks the window by suit type first, then by skin type. On that last route a
 * window opens only after the limit check of its function has passed.
 */
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { Views } from '#m/ui/Views';
import { GradeM } from '#s/m/grade/GradeM';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { GhostM } from '#s/m/role/ghost/GhostM';
import { RoleFn } from '#s/m/role/ids';
import { RoleN } from '#s/m/role/RoleN';
import type { Feature } from '#s/reg/Feature';
import { skinBadges } from './badges';
import { SkinFn } from './ids';
import { isOutfit, SKINTYPE } from './kinds';
import { SkinN } from './SkinN';

const HD_TAB = 2;

/** The skins of the spirit companions and their weapons have windows of their own. */
function showCompanionSkins(type: number): void {
  if (!OpenLmtM.CalcLimit(RoleFn.companion)) return;
  const isWeapon = ZORVAN_WEAPONS.includes(type);
  // The index is stored before `Show`, and the same number goes to the window: the third type in
  // its list gives 2.
  GhostM.I.currIdx = (isWeapon ? ZORVAN_WEAPONS : ZORVAN_SKINS).indexOf(type);
  (isWeapon ? Views.GhtWepSkin : Views.GhostSkin).Show(GhostM.I.currIdx);
}

/** Leads to the page on which the item's skin is activated. An `HD` suit has none: using its item activates it. */
function useSkinItem(itemId: number): void {
  const skin = Config.I.Cfg_Skin_ByItem[itemId];
  if (!skin) return;
  const suit = Config.I._Cfg_SkinSuitId[skin.Id];
  if (suit && isOutfit(suit.Type)) {
    if (OpenLmtM.CalcLimit(SkinFn.outfit)) Views.SknXUI.Show(Number(suit.Type === SKINTYPE.RYXZ), suit.Id);
  } else if (suit?.Type === SKINTYPE.HD) {
    if (!OpenLmtM.CalcLimit(SkinFn.fashion)) return;
    // A skin that the role already has is not requested again. The window opens at once, without
    // waiting for a reply.
    if (!RoleM.I.gSkin(skin.Id)) RoleN.I.Send_UnlockSkin(skin.Id);
    Views.SkinUI.Show(HD_TAB, suit.Id);
  } else if (ZORVAN_SKINS.includes(skin.Type) || ZORVAN_WEAPONS.includes(skin.Type)) {
    showCompanionSkins(skin.Type);
  } else if (OpenLmtM.CalcLimit(skin.Type)) {
    if (skin.Type === SkinFn.fashion) Views.SkinUI.Show(0, skin.Id);
    else GradeM.I.showPartnerSkinWin(skin.Type, skin.Id, skin.BelongToId);
  }
}

export default {
  packets: () => [SkinN.I],
  badges: skinBadges,
  routes: {
    // A missing or non-numeric parameter becomes `NaN` and then 0.
    [SkinFn.fashion]: ({ param1, param2 }) => Views.SkinUI.Show(Number(param1) || 0, Number(param2) || 0),
    [SkinFn.outfit]: ({ param1, param2 }) => Views.SknXUI.Show(Number(param1) || 0, Number(param2) || 0),
    [SkinFn.skinItem]: ({ param3 }) => useSkinItem(Number(param3)),
  },
} satisfies Feature;
