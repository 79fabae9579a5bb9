import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SectM } from '../../SectM';
import { SectN } from '../../SectN';
import { FamAIt } from './FamAIt';

/** Those who ask to join the family. */
export class FamApy extends WinSm<WinFS1> {
  static show(): void {
    UIMgr.I.showWinFSmall1<FamApy>({ prefabName: 'p/m/sect/FamApy', title: '申请列表' });
  }

  list!: List;
  noDtTip!: Node;

  override onShow(): void {
    this.addE(EId.On_Sect_FamApply, this.draw);
    this.draw();
    SectN.I.CFamApplyList();
  }

  renderRow(item: Node, index: number): void {
    item.need('', FamAIt).setData(SectM.I.family.famApplies[index], 0);
  }

  private draw(): void {
    this.list.numItems = SectM.I.family.famApplies.length;
    this.noDtTip.active = !SectM.I.family.famApplies.length;
  }
}
