import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { ActTaskItemData, TaskItem } from '#s/com/actCom/records';
import { taskRow } from '#s/com/actCom/taskRow';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { childActCfg, figureIn } from '#s/m/newAct/opnAct/containers';
import { OpnActM } from '#s/m/newAct/opnAct/OpnActM';
import { TaskState } from '#s/m/task/TaskType';

const byId = (a: TaskItem, b: TaskItem) => a.Id - b.Id;

/** The opening carnival: its themes, their task lists and its milestones. */
export class OpnHM extends ModBse {
  static get I(): OpnHM {
    return single(OpnHM);
  }

  readonly childActCfg = childActCfg;

  /** Of a list that is over, what was not claimed stays in view, but leads nowhere. */
  getItem(actId: number, isOver = false): ActTaskItemData[] {
    const tasks = OpnActM.I.taskItemList(actId);
    if (!isOver) return tasks.map((task) => taskRow(task));
    const isClaimed = ({ State }: TaskItem) => Number(State === TaskState.Claimed);
    return tasks.sort((a, b) => isClaimed(a) - isClaimed(b) || byId(a, b)).map((task) => taskRow(task, true));
  }

  getML(actId: number): TaskItem[] {
    return OpnActM.I.taskItemList(actId).sort(byId);
  }

  gAnmiId(actId: number): number {
    return figureIn(CountActTaskN.I.GetTaskInfoByTaskIdMaxPrize(actId)?.Prize);
  }
}
