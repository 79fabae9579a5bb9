import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { GradeM } from '../../GradeM';

/** The awards for the levels of a line. */
export class GradeAward extends WinSm<WinFS1> {
  static Show(type: number): void {
    UIMgr.I.showWinFSmall1<GradeAward>({ prefabName: 'p/m/grade/GradeAward', title: '进阶奖励' }, type);
  }

  list!: List;

  private awards: ReturnType<GradeM['gAwadList']> = [];

  override onShow([type]: [number]): void {
    const refill = () => {
      this.awards = GradeM.I.gAwadList(type);
      this.list.numItems = this.awards.length;
    };
    this.addE(EId.On_Task_Change, refill);
    refill();
  }

  renderAward(row: Node, index: number): void {
    const { desc, prize, state, tType, tId } = this.awards[index];
    row.need('', ActTaskItem).setData({
      title: desc,
      itemList: prize,
      state: state || TaskState.Running,
      reddot: true,
      rewardCall: () => TaskNet.I.C2SGetTaskPrize(tId, tType),
    });
  }
}
