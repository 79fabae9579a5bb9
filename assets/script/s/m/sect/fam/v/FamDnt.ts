import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { RedN } from '#s/m/redDot/RedN';
import { RId } from '#s/m/redDot/RId';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { DntItm } from './DntItm';

/** What can be given to the family. */
export class FamDnt extends WinSm<WinFS1> {
  static show(): void {
    UIMgr.I.showWinFSmall1<FamDnt>({ prefabName: 'p/m/sect/FamDnt', title: '家族捐献' });
  }

  Scr_list!: List;
  readonly rewardData = SectM.I.family.getFamGiveInfo();

  override onShow(): void {
    this.addE(EId.On_Sect_FamDnt, this.draw);
    this.addEach([EId.On_Bag_Item_Change, EId.On_RoleAttr_Change], this.ask);
    this.ask();
  }

  override onDestroy(): void {
    RedN.I.c_C2SAnyRedPoint(RId.Sect_FamDnt, 0);
  }

  renderRow(item: Node, index: number): void {
    item.need('', DntItm).setData(this.rewardData[index]);
  }

  private ask(): void {
    SectN.I.CSFamDonReTimes();
  }

  private draw(): void {
    this.Scr_list.numItems = this.rewardData.length;
  }
}
