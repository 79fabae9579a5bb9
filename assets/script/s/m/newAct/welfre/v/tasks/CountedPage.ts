import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { TaskState } from '#s/m/task/TaskType';
import type { ActTaskInfo } from '#types/proto';
import { CountedRow, progressOf } from './CountedRow';

const ORDER = [TaskState.Done, TaskState.Running, TaskState.Claimed];
const rankOf = (task: ActTaskInfo) => ORDER.indexOf(progressOf(task)?.State ?? TaskState.Running);

/** Base of the pages that list the counted tasks of one activity. */
export abstract class CountedPage extends BaseActivity {
  scroll!: List;
  protected _data: ActTaskInfo[] = [];

  override Show(actId: number): void {
    super.Show(actId);
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.stList);
    this.stList();
    CountActTaskN.I.C2SGetActTask(actId);
  }

  stList(): void {
    this._data = (CountActTaskN.I.GetTaskByActId(this.actId) ?? []).toSorted((a, b) => rankOf(a) - rankOf(b));
    this.scroll.numItems = this._data.length;
    this.roleCh();
  }

  /** For a page that tells the sum of it. */
  protected roleCh(): void {}

  renderRow(item: Node, index: number): void {
    item.need('', CountedRow).stData(this._data[index]);
  }
}
