import type { RichText, Toggle } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SkillM } from '#s/m/skill/SkillM';
import { BossM } from '../../BossM';
import { BossN } from '../../BossN';

/** The call for allies in a bounty fight, with what they bring. */
export class CalTip extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<CalTip>({ prefabName: 'p/m/boss/CalTip', title: '提示' });
  }

  JZZYDes!: RichText;
  ZDZYDes!: RichText;
  tog!: Toggle;

  override onShow(): void {
    const model = BossM.I;
    this.JZZYDes.string = model.xs_cfg('FamilySkillDesc');
    this.ZDZYDes.string = SkillM.I.gDesc(model.xs_cfg('TeamSkillID'), model.xs_cfg('TeamSkillLevel'));
    this.addE(EId.On_S2CXuanShangBossCallHelp, () => this.colse());
  }

  call(): void {
    BossN.I.xs_c_help(Number(this.tog.isChecked));
  }
}
