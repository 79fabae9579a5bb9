import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ViewBlock } from '#s/uts/ViewBlock';
import { HourFMM } from '../HourFMM';
import { HourFMN } from '../HourFMN';

/** The daily salary of the strongest family. */
export class HonrFL extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<HonrFL>({ prefabName: 'p/m/newAct/honrFm/HonrFL', title: '家族俸禄' });
  }

  prizes!: Node;
  btnClaim!: Node;
  red!: Node;
  claimed!: Node;

  override onShow(): void {
    ViewBlock.ShowItems(this.prizes, String(Config.I.Cfg_Config_Data.SectHonorPrize ?? ''));
    this.addE(RoleM.I.getAttrEId('SectHonorPrizeOpp'), this.draw);
    this.draw();
  }

  claim(): void {
    if (HourFMM.I.isFamily()) HourFMN.I.c_GetRwd();
    else MsgToast.Show('最强家族才有资格领取哦');
  }

  private draw(): void {
    this.claimed.active = RoleM.I.d.SectHonorPrizeOpp > 0;
    this.btnClaim.active = !this.claimed.active;
    this.red.active = HourFMM.I.isFamily();
  }
}
