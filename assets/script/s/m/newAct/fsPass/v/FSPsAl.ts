import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { PassTasks } from '../kinds';
import { FsPassM } from './FsPassM';

/** The tasks of the pass that bring goods to everybody. */
export class FSPsAl extends WinSm<WinFS1> {
  static Show(): void {
    const size = { width: 650, height: 760 };
    UIMgr.I.showWinFSmall1<FSPsAl>({ prefabName: 'p/m/newAct/fsPass/FSPsAl', size, title: '全民奖励' });
  }

  list!: List;

  private tasks: ReturnType<FsPassM['tasks']> = [];

  override onShow(): void {
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.draw);
    this.draw();
  }

  renderTask(item: Node, index: number): void {
    const { row, state, count } = this.tasks[index];
    item.need('', ActTaskItem).setData({
      title: row.Name,
      itemList: row.Prize,
      target: row.TargetCount,
      curr: count,
      funcId: row.ClientFuncId,
      state,
      tipTxt: row.Exp ? `经验+${row.Exp}` : '',
      reddot: state === TaskState.Done,
      rewardCall: () => TaskNet.I.C2SGetTaskPrize(row.Id, row.Type),
    });
  }

  private draw(): void {
    this.tasks = FsPassM.I.tasks(PassTasks.everybody);
    this.list.numItems = this.tasks.length;
  }
}
