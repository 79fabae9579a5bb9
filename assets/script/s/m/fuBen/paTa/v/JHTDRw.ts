import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showEntries } from '#s/com/item/itemLists';
import { ToweM } from '../ToweM';
import { ToweN } from '../ToweN';
import { TOWERTYPE } from '../towers';

/** The sword-soul tower's daily prize. */
export class JHTDRw extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<JHTDRw>({ prefabName: 'p/m/fuBen/paTa/jianHun/JHTDRw', title: '每日奖励' });
  }

  nde_rwdCnt!: Node;
  btn_Gain!: Node;
  sp_Gain!: Node;

  override onShow(): void {
    const floor = ToweM.I.getLastStage(TOWERTYPE.JIANHUN) || 1;
    showEntries(this.nde_rwdCnt, Config.I.Cfg_Instance_SwordTower_Data[floor]?.DayGetPrize ?? '', { needName: true });
    this.addEach([EId.On_JianHun_DayPrize, EId.On_RoleAttr_Change], this.showState);
    this.showState();
  }

  claim(): void {
    ToweN.I.CSGetJHDayPrize();
  }

  private showState(): void {
    this.sp_Gain.active = RoleM.I.d.SwordSoulTowerDayGetPrize === 1;
    this.btn_Gain.active = !this.sp_Gain.active;
  }
}
