import { single } from '#m/uts/single';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState, TaskType } from '#s/m/task/TaskType';

/** A day's recharge task with what stands beside it. */
export interface DayRgInfo {
  id: number;
  itemPz: string;
  target: number;
  name: string;
  state: TaskState;
  /** The figure `aniId` of the line `aniT`. */
  aniId: string;
  aniT: string;
  scaleN: number;
  offY: number;
  btnThm: string;
}

/** The gifts for what is recharged in one day, with what stands beside each. */
export class DayRrgM {
  static get I(): DayRrgM {
    return single(DayRrgM);
  }

  gList(actId: number): DayRgInfo[] {
    return (CountActTaskN.I.GetTaskByActId(actId) ?? []).map(({ Id: id, Prize: itemPz, Target, Name, AnimId }) => {
      const [figure, btnThm = ''] = AnimId.split('|');
      const [aniId = '', aniT = '', scale, offY] = figure.split(':');
      const state = TaskData.I.GetTaskByIdType(TaskType.TaskType_Activity, id)?.State ?? TaskState.Running;
      const look = { aniId, aniT, scaleN: Number(scale) || 1, offY: Number(offY) || 0, btnThm };
      return { id, itemPz, target: Target, name: Name, state, ...look };
    });
  }
}
