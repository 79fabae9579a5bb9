import { TaskType } from '#s/m/task/TaskType';
import { attrs, feature, setAttrs, tables, taskList } from '#sandbox/services';

const FIRST_TASK = 1;

/** The main line has one task at a time: `HistoryTaskId` is the id of the one that the role is on. */
export default feature({
  onLogin(player) {
    if (!attrs(player).HistoryTaskId) setAttrs(player, { HistoryTaskId: FIRST_TASK });
  },
  tasks: [
    taskList({
      type: TaskType.TaskType_Main,
      rows: (player) => [tables.Cfg_LinkTask_Data[attrs(player).HistoryTaskId] ?? []].flat(),
      onClaimed: (player, { Id }) => setAttrs(player, { HistoryTaskId: Id + 1 }),
    }),
  ],
});
