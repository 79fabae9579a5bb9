/*
 * Moves a player up a ladder of steps held in the `FeiShengId` attribute, one step per request.
 * The task list offers the rows of the step above the current one, and `ascend` stores that step
 * once those tasks are claimed and the fight value suffices. A new step therefore changes both the
 * tasks on offer and the attribute set that counts as strength.
 */
import { TaskType } from '#s/m/task/TaskType';
import { CultivationFn, CultivationTag } from '#s/m/xiuXan/ids';
import { attrs, feature, isOpen, type Player, rowsOf, setAttrs, TAG, tables, taskList } from '#sandbox/services';
import { areClaimed, counted } from './countedTasks';

const VETERAN_STEP = 4;

const stepOf = (player: Player) => attrs(player).FeiShengId;

function setStep(player: Player, FeiShengId: number): void {
  // Step 0 is allowed without a row. A missing `feisheng` query becomes NaN, finds no row and
  // leaves the step alone.
  if (FeiShengId === 0 || tables.Cfg_FeiSheng_Data[FeiShengId]) setAttrs(player, { FeiShengId });
}

const tasks = taskList({
  type: TaskType.TaskType_FeiSheng,
  rows: (player) =>
    isOpen(player, CultivationFn.ascension)
      ? counted(rowsOf(tables.Cfg_FeiShengTask_Data).filter(({ FeiShengId }) => FeiShengId === stepOf(player) + 1))
      : [],
});

function ascend(player: Player): number {
  const next = tables.Cfg_FeiSheng_Data[stepOf(player) + 1];
  // Must precede the task check: a closed feature lists no tasks, and an empty list counts as
  // claimed.
  if (!isOpen(player, CultivationFn.ascension)) return TAG.closed;
  if (!next) return TAG.atTop;
  if (!areClaimed(player, tasks)) return CultivationTag.tasksOpen;
  if (attrs(player).FightValue < next.FightValue) return CultivationTag.tooWeak;
  setStep(player, next.Id);
  return TAG.done;
}

/** `?feisheng=6` sets the step. */
export default feature({
  client: 's/m/xiuXan',
  tasks: [tasks],
  strength: (player) => tables.Cfg_FeiSheng_Data[stepOf(player)]?.AttrId,
  visits: [
    { title: 'Ascension: before the first step', query: { veteran: 1, feisheng: 0 } },
    { title: 'Ascension: at the top', query: { veteran: 1, feisheng: 12 } },
  ],
  commands: { feisheng: setStep },
  onVeteran: (player) => setStep(player, Math.max(VETERAN_STEP, stepOf(player))),
  onVisit: (player, { feisheng }) => setStep(player, Number(feisheng)),
  answers: { C2SFeiSheng: (player, _, respond) => respond({ Tag: ascend(player) }) },
});
