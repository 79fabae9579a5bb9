/*
 * Opens the skin window of a companion's weapon and adapts the general grade skins to it. Raising
 * a skin is refused until the weapon is unlocked, and the skill row starts with the weapon's
 * skills in the skin's form, followed by the skin's own increases.
 */
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { SkinStep } from '#s/com/v/SkinPage';
import { ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { GradeSkin } from '#s/m/grade/v/skins/GradeSkin';
import type { SInfo } from '#s/m/skin/SInfo';
import { GhostM } from '../../GhostM';
import { SkillOwner } from '../../ids';
import { skinForms } from './skinForms';

const WEAPON_SKILL = -1;

/** The skins of a companion's spirit weapon. */
export class GhtWepSkin extends GradeSkin {
  static Show(index: number): void {
    const { Unlock } = GhostM.I.currZVNData(index).LingWu;
    UIMgr.I.showWindowFrameBig<GhtWepSkin>({ prefabName: 'p/m/role/GhtWepSkin' }, ZORVAN_WEAPONS[index], Unlock);
  }

  /**
   * This asks about the current companion, not about the index that Show was given, so the two
   * have to agree.
   */
  override upSkin(step: SkinStep): void {
    if (GhostM.I.currZVNData().LingWu.Unlock) super.upSkin(step);
    else MsgToast.Show('当前灵武未激活，暂无法激活皮肤');
  }

  override stSkin(skin: SInfo): void {
    // The index that skinForms offers is dropped; the window always gets WEAPON_SKILL instead.
    const open = (companion: Parameters<typeof Views.DegSkl.Show>[0]) =>
      Views.DegSkl.Show(companion, WEAPON_SKILL, false, true);
    this.page.skills.show([...skinForms(SkillOwner.weapon, skin, open), ...this.initIncrease(skin)]);
  }
}
