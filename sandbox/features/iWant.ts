import { TaskType } from '#s/m/task/TaskType';
import { feature, taskList } from '#sandbox/services';
import { Cfg_IWant, Cfg_IWantTask } from '#table/iWant';

/** Their `Prize` is a score to show, and nothing to claim. */
const counted = Cfg_IWantTask.filter(({ Param }) => Param > 0).map((row) => ({ ...row, Prize: '' }));

/** The growth guide's goals, and the progress of its ways. */
export default feature({
  client: 's/m/iWant',
  tasks: [
    taskList({ type: TaskType.TaskType_IWant, rows: () => Cfg_IWant }),
    taskList({ type: TaskType.TaskType_IWantTask, rows: () => counted }),
  ],
});
