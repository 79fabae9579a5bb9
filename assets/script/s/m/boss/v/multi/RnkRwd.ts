import type { Node, Prefab, RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { showRewards } from '../com/rewardCells';

/** What one place of a damage ranking earns. */
export class RnkRwd extends WinSm<WinFS1> {
  static Show(prize: string, place: number): void {
    UIMgr.I.showWinFSmall1<RnkRwd>({ prefabName: 'p/m/boss/RnkRwd', title: '奖励' }, prize, place);
  }

  box!: Node;
  cell!: Prefab;
  lbl_rich!: RichText;

  override onShow([prize, place]: [string, number]): void {
    showRewards(this.box, this.cell, prize);
    this.lbl_rich.string = `个人排名到达第<color=#ff4141> ${place} </color>名可领取`;
  }
}
