import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { type DayRgInfo, DayRrgM } from '../../DayRrgM';
import { DyRgIt } from './DyRgIt';

/** The gifts for what is recharged in one day. */
export class DayRrg extends BaseActivity {
  list!: List;
  private tiers: DayRgInfo[] = [];

  override onLoad(): void {
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.draw);
  }

  override Show(actId: number): void {
    super.Show(actId);
    CountActTaskN.I.C2SGetActTask(actId);
    this.draw();
  }

  renderRow(item: Node, index: number): void {
    item.need('', DyRgIt).stData(this.tiers[index]);
  }

  private draw(): void {
    this.tiers = DayRrgM.I.gList(this.actId);
    this.list.numItems = this.tiers.length;
  }
}
