import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import type { SkinStep } from '#s/com/v/SkinPage';
import { ZORVAN_SKINS } from '#s/m/grade/lines';
import { GradeSkin } from '#s/m/grade/v/skins/GradeSkin';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { GhostM } from '../../GhostM';
import { SkillOwner } from '../../ids';
import { GhtSkill } from './GhtSkill';
import { skinForms } from './skinForms';

/** The skins of a spirit companion. */
export class GhostSkin extends GradeSkin {
  static Show(index: number): void {
    const { Unlock } = GhostM.I.currZVNData(index).Zorvan;
    UIMgr.I.showWindowFrameBig<GhostSkin>({ prefabName: 'p/m/role/GhostSkin' }, ZORVAN_SKINS[index], Unlock);
  }

  override extendName = '化神';

  override init(args: unknown[]): void {
    setSprite(this.page.backdrop, SkinM.I.gHSSpritBg(Number(args[0])));
    super.init(args);
  }

  override upSkin(step: SkinStep): void {
    if (GhostM.I.currZVNData().Zorvan.Unlock) super.upSkin(step);
    else MsgToast.Show('当前Zorvan未激活，暂无法激活皮肤');
  }

  override stSkin(skin: SInfo): void {
    const forms = skinForms(SkillOwner.companion, skin, (companion, index) => GhtSkill.Open(companion, index, skin));
    this.page.skills.show([...forms, ...this.initIncrease(skin)]);
  }

  protected override auraOf(skin: SInfo): string | undefined {
    return GhostM.I.auraOf(skin);
  }
}
