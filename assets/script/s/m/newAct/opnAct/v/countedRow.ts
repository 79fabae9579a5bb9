import { metOrNot } from '#m/uts/tints';
import type { ActTaskItemData, TaskItem } from '#s/com/actCom/records';
import { taskRow } from '#s/com/actCom/taskRow';
import { TaskState } from '#s/m/task/TaskType';

/** A task that tells its progress behind its title. */
export function countedRow(task: TaskItem, progress = `${task.CurrCount}/${task.TargetCount}`): ActTaskItemData {
  const title = `${task.Desc}  ${metOrNot(`(${progress})`, task.State !== TaskState.Running)}`;
  return { ...taskRow(task), title, target: 0 };
}
