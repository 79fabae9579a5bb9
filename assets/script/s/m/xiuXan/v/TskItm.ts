import { instantiate, type Node, type Prefab, type RichText } from '#engine';
import type { Row } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { ConvertNum } from '#m/uts/numbers';
import { StringFormat } from '#m/uts/placeholders';
import { TaskData } from '#s/m/task/TaskData';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';
import { ViewBlock } from '#s/uts/ViewBlock';
import { offer } from './showing';

export type StepTask = Omit<Row<'_Cfg_RebornTask'>, 'Reborn'>;

export enum TaskUse {
  live,
  /** In the pill window, where the buttons only point to the pill. */
  shown,
  /** Of a step that has been taken, about which the server no longer reports. */
  past,
}

const UNSHORTENED_COUNTER = 500;

/** A task of a rebirth or ascension step. */
export class TskItm extends CmpBse {
  /** Makes one row for each task the holder's children, by rising id. */
  static ShowList(holder: Node, layout: Prefab, tasks: readonly StepTask[], use = TaskUse.live): TskItm[] {
    for (const spare of holder.children.slice(tasks.length)) spare.destroy();
    return tasks
      .toSorted((a, b) => a.Id - b.Id)
      .map((task, index) => {
        const node = holder.children[index] ?? instantiate(layout);
        if (!node.parent) holder.addChild(node);
        const row = node.need('', TskItm);
        row.stData(task, use);
        return row;
      });
  }

  titleD!: RichText;
  itemNd!: Node;
  btnGet!: Node;
  btnGo!: Node;
  getSp!: Node;
  data: StepTask | null = null;
  iType = TaskUse.live;

  override onLoad(): void {
    this.addE(EId.On_Task_Change, this.stTask);
  }

  stData(task: StepTask, type = TaskUse.live): void {
    if (task !== this.data) ViewBlock.ShowItems(this.itemNd, task.Prize);
    this.data = task;
    this.iType = type;
    this.stTask();
  }

  claim(): void {
    this.act(({ Id, Type }) => TaskNet.I.C2SGetTaskPrize(Id, Type));
  }

  go(): void {
    this.act(({ ClientFuncId }) => Link.I.To(ClientFuncId));
  }

  private act(deed: (task: StepTask) => void): void {
    if (this.iType === TaskUse.shown) MsgToast.ShowWithColor('请使用转生丹');
    else if (this.data) deed(this.data);
  }

  private stTask(): void {
    if (!this.data) return;
    const { Id, Type, Name, TargetCount, CounterType, ClientFuncId } = this.data;
    const past = { State: TaskState.Claimed, Count: TargetCount };
    const { State, Count = 0 } = (this.iType === TaskUse.past ? past : TaskData.I.GetTaskByIdType(Type, Id)) ?? {};
    const progress = [Count, TargetCount].map((count) =>
      CounterType === UNSHORTENED_COUNTER ? count : ConvertNum(count),
    );
    const color = State ? this.color_g : this.color_r;
    this.titleD.string = StringFormat(Name, `<color=${color}>${progress.join('/')}</c>`);
    this.btnGo.active = State === TaskState.Running && (ClientFuncId !== 0 || this.iType === TaskUse.shown);
    this.getSp.active = State === TaskState.Claimed;
    offer(this.btnGet, State === TaskState.Done);
  }
}
