import type { Row } from '#m/cfg/Config';
import { CounterType, TaskType } from '#s/m/task/TaskType';
import { attrs, feature, rowsOf, setAttrs, tables, taskList } from '#sandbox/services';

type TaskRow = Row<'Cfg_LinkTask_Data'>;

const FIRST_TASK = 1;

/** The main line has one task at a time: `HistoryTaskId` is the id of the one that the role is on. */
export default feature({
  client: 's/m/task',
  onVeteran(player) {
    const { CurrStage, HistoryTaskId } = attrs(player);
    const isAhead = ({ CounterType: counter, Param }: TaskRow) => counter === CounterType.Stage && Param > CurrStage;
    const next = rowsOf(tables.Cfg_LinkTask_Data).find(isAhead);
    setAttrs(player, { HistoryTaskId: Math.max(HistoryTaskId, next?.Id ?? FIRST_TASK) });
  },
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
