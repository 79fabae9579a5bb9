import type { ActTaskItemData, TaskItem } from '#s/com/actCom/records';
import { taskRow } from '#s/com/actCom/taskRow';
import { TaskState } from '#s/m/task/TaskType';

/** A task that counts as done or not done, whatever it measures. */
export function onceRow(task: TaskItem): ActTaskItemData {
  return { ...taskRow(task), target: 1, curr: task.State === TaskState.Running ? 0 : 1 };
}
