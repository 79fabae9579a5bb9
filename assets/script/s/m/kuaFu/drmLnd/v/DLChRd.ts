import type { Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { ActTaskItemData } from '#s/com/actCom/records';
import { ActTaskItem } from '#s/com/v/ActTaskItem';
import { TaskData } from '#s/m/task/TaskData';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState, TaskType } from '#s/m/task/TaskType';

const TYPE = TaskType.TaskType_Illusion;
const ORDER = [TaskState.Done, TaskState.Running, TaskState.Claimed];

/** The chapter rewards of one illusion type. */
export class DLChRd extends WinSm<WinFS1> {
  static Show(type: number): void {
    UIMgr.I.showWinFSmall1<DLChRd>({ prefabName: 'p/m/kuafu/drmLnd/DLChRd', title: '章节奖励' }, type);
  }

  list!: List;

  private rows: ActTaskItemData[] = [];

  override onShow([type]: [number]): void {
    this.addE(EId.On_Task_Change, () => this.draw(type));
    this.draw(type);
  }

  renderRow(item: Node, index: number): void {
    item.need('', ActTaskItem).setData(this.rows[index]);
  }

  private draw(type: number): void {
    const tasks = rowsOf(Config.I.Cfg_IllusionTask).filter(({ IsType }) => IsType === type);
    this.rows = tasks.map(({ Id, Name, TargetCount, Prize }) => {
      const state = TaskData.I.GetTaskByIdType(TYPE, Id)?.State ?? TaskState.Running;
      const progress = { state, target: 1, curr: Math.min(1, state), reddot: state === TaskState.Done };
      const rewardCall = () => TaskNet.I.C2SGetTaskPrize(Id, TYPE);
      return { title: Name, param1: TargetCount, param2: 0, itemList: Prize, ...progress, rewardCall };
    });
    this.rows.sort((a, b) => ORDER.indexOf(a.state) - ORDER.indexOf(b.state));
    this.list.numItems = this.rows.length;
  }
}
