import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { RealM } from '../../RealM';
import { RmRdIt } from './RmRdIt';

/** The prizes of the realm's orders. */
export class RmRwd extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<RmRwd>({ prefabName: 'p/m/xiuXan/realm/RmRwd', title: '境界奖励' });
  }

  list!: List;

  override onShow(): void {
    this.addE(EId.On_RM_PrizeChange, this.showPrizes);
    this.showPrizes();
  }

  renderPrize(item: Node, index: number): void {
    item.need('', RmRdIt).updateUi(RealM.I.prizes[index]);
  }

  private showPrizes(): void {
    this.list.numItems = RealM.I.prizes.length;
  }
}
