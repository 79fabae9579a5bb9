/** The badges of the fashion and outfit windows, under their buttons of the role window. */
import { Config } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { BagM } from '#s/m/bag/BagM';
import { GradeM } from '#s/m/grade/GradeM';
import type { Badge } from '#s/m/redDot/RedLgc';
import { RId } from '#s/m/redDot/RId';
import { canGrow, hasBonusToActivate } from './chances';
import { SkinBadge, SkinFn } from './ids';
import { SKINTYPE, SPIRIT_PILL } from './kinds';
import { SkinM } from './SkinM';
import type { SkinSuitInfo } from './SkinSuitInfo';
import { gGInfo, hasSomethingToDo } from './suits';

/** Without a rule the server keeps the badge. */
const SUIT_BADGES: Record<number, [base: RId, parent: RId, rule?: (suit: SkinSuitInfo) => boolean]> = {
  [SKINTYPE.XZ]: [RId.Skin_XZ_Base, RId.Skin_XZ, hasSomethingToDo],
  [SKINTYPE.RYXZ]: [RId.Skin_XZ_Base, RId.Skin_RYXZ, hasSomethingToDo],
  [SKINTYPE.SZT]: [RId.Skin_SZTZ_Base, RId.Skin_SZTZ, hasBonusToActivate],
  [SKINTYPE.YYT]: [RId.Skin_SZTZ_Base, RId.Skin_YYTZ, hasBonusToActivate],
  [SKINTYPE.HD]: [RId.Skin_HDTZ_Base, RId.Skin_HDTZ],
};

/**
 * True when the next level is within reach: the experience plus what `useNum` pills would add must
 * come to at least `max`. With `exp` 30, `max` 100 and a worth of 10, seven pills light the badge
 * and six do not.
 */
function canInfuse(): boolean {
  const { lv, exp, max, useNum } = SkinM.I.gZLInfo();
  // With no row in the table a pill is worth 0, so only experience that already reaches `max`
  // counts.
  const worth = Config.I.Cfg_GradePill_Data[SkinFn.fashion]?.SoulPillAdd ?? 0;
  return lv < GradeM.I.gZLMax() && exp + useNum * worth >= max;
}

/**
 * One pill in the bag is enough, but once `eaten` reaches `cap` the badge stays off however many
 * are held.
 */
function canRefine(): boolean {
  const [eaten, cap] = SkinM.I.gLSPgs();
  return eaten < cap && BagM.I.getNumByIId(SPIRIT_PILL) > 0;
}

export function skinBadges(): Badge[] {
  const on = [EId.On_Bag_Item_Change, EId.On_Skin_SkinUnlock, EId.On_Skin_SkinUp, EId.On_Skin_SuitExtAttr];
  const suits = Config.I._Cfg_SkinSuit_List.flatMap(({ Id, Type }): Badge[] => {
    if (!SUIT_BADGES[Type]) return [];
    const [base, parent, rule] = SUIT_BADGES[Type];
    // Looks the suit up at each check, not when the list is built, so the answer follows the
    // player's progress.
    const when = () => {
      const suit = gGInfo(Id);
      return suit && rule?.(suit);
    };
    // The rule is compared by identity: wrapping `hasBonusToActivate` in another function in the
    // table would leave these badges without `on`. A type with no rule gets neither `when` nor
    // `on`, since spreading `undefined` adds nothing.
    return [{ id: base + Id, parent, ...(rule && { when }), ...(rule === hasBonusToActivate && { on }) }];
  });
  return [
    { id: RId.Skin_YR, parent: RId.Role_Equip, when: () => OpenLmtM.isOpen(SkinFn.fashion) },
    { id: RId.XZ_Btn, parent: RId.Role_Equip, when: () => OpenLmtM.isOpen(SkinFn.outfit) },
    ...[RId.SKin_SZ_Bt, RId.Skin_SZTZ, RId.Skin_HDTZ, RId.Skin_YYTZ].map((id) => ({ id, parent: RId.Skin_YR })),
    ...[RId.Skin_XZ, RId.Skin_RYXZ].map((id) => ({ id, parent: RId.XZ_Btn })),
    { id: SkinBadge.Skin_Singles, parent: RId.SKin_SZ_Bt, when: () => SkinM.I.gList().some(canGrow), on },
    { id: RId.Skin_ZL, parent: RId.SKin_SZ_Bt, when: canInfuse },
    { id: RId.SKin_LS, parent: RId.SKin_SZ_Bt, when: canRefine },
    ...suits,
  ];
}
