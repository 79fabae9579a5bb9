import { Label, type Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { ActTaskItemData } from '#s/com/actCom/records';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { ExmChlM } from '../ExmChlM';

/** The rewards for the layers that the sect has passed together. */
export class SecRwd extends WinSm<WinFS1> {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SecRwd>({ prefabName: 'p/m/boss/exmChl/SecRwd', title: '仙宗奖励' });
  }

  list!: List;

  private entries: ActTaskItemData[] = [];

  override onShow(): void {
    // The sect goes on while the player reads.
    this.addEach([EId.On_S2CGetLimitFightData, EId.On_S2CRecLimitFightSpeedReward], this.draw);
    this.draw();
  }

  renderMilestone(item: Node, index: number): void {
    const row = item.need('', ActTaskItem);
    row.setData(this.entries[index]);
    row.nNotEnough.need('', Label).string = '未完成';
  }

  private draw(): void {
    this.entries = ExmChlM.I.stagePrizse;
    this.list.numItems = this.entries.length;
    this.list.updateAll();
  }
}
