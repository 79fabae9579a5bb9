import { String2Items } from '#m/uts/itemTexts';
import { CounterType, TaskState, TaskType } from '#s/m/task/TaskType';
import { feature, type Player, slice } from '#sandbox/feature';
import { Cfg_LinkTask } from '#table/task';
import { ProtoId, type TaskEntry } from '#types/proto';
import { grant } from './bag';
import { attrs, onAttrsChanged, setAttrs } from './role';

const FAILED = 1;
const TAKEN = 8;

const session = slice(() => ({ told: false }));

/** `HistoryTaskId` is the id of the task that the role is on. */
const currentRow = (player: Player) => Cfg_LinkTask.find(({ Id }) => Id === attrs(player).HistoryTaskId);

/** The role's task of the main line; none once the line is at its end. */
function currentTask(player: Player): TaskEntry[] {
  const row = currentRow(player);
  if (!row) return [];
  const { CurrStage, Level } = attrs(player);
  const C = Math.min(row.CounterType === CounterType.Stage ? CurrStage : Level, row.Param);
  return [{ Id: row.Id, T: TaskType.TaskType_Main, C, S: C < row.Param ? TaskState.Running : TaskState.Done }];
}

onAttrsChanged((player, changes) => {
  if (!session(player).told || !('CurrStage' in changes || 'Level' in changes)) return;
  player.send(ProtoId.S2CRoleTask_ID, { Task: currentTask(player) });
});

export default feature({
  onLogin(player) {
    if (!attrs(player).HistoryTaskId) setAttrs(player, { HistoryTaskId: Cfg_LinkTask[0].Id });
    session(player).told = true;
    player.send(ProtoId.S2CRoleTask_ID, { Task: currentTask(player) });
  },
  onLeave(player) {
    session(player).told = false;
  },
  answers: {
    C2SGetTaskPrize(player, { TaskId, TaskType: type }) {
      const answer = (Tag: number) => player.send(ProtoId.S2CGetTaskPrize_ID, { Tag, TaskId, TaskType: type });
      const [task] = currentTask(player);
      if (type !== TaskType.TaskType_Main) return answer(FAILED);
      if (TaskId < attrs(player).HistoryTaskId) return answer(TAKEN);
      if (task?.Id !== TaskId || task.S !== TaskState.Done) return answer(FAILED);

      const prize = String2Items(currentRow(player)?.Prize).map(({ id, num }) => ({ IId: id, N: num }));
      answer(0);
      setAttrs(player, { HistoryTaskId: TaskId + 1 });
      player.send(ProtoId.S2CRoleTask_ID, { Task: [{ ...task, S: TaskState.Claimed }, ...currentTask(player)] });
      grant(player, prize);
    },
    C2SAchieveShow(player, { Ids }) {
      player.send(ProtoId.S2CAchieveShow_ID, { Ids });
    },
  },
});
