import { Items2String, numbersOf, String2Items } from '#m/uts/itemTexts';
import { MedalFn } from '#s/m/medal/ids';
import { isTaskOpen, starsOf } from '#s/m/medal/rules';
import { CounterType, TaskType } from '#s/m/task/TaskType';
import {
  attrs,
  feature,
  isOpen,
  type Player,
  refreshStrength,
  rowsOf,
  setAttrs,
  sumOf,
  tables,
  taskList,
  taskOf,
} from '#sandbox/services';

const held = (player: Player) => String2Items(attrs(player).Medal);

function setCount(player: Player, id: number, num: number): void {
  if ((held(player).find((medal) => medal.id === id)?.num ?? 0) === num) return;
  setAttrs(player, { Medal: Items2String([...held(player).filter((medal) => medal.id !== id), { id, num }]) });
}

const tasks = taskList({
  type: TaskType.TaskType_Medal,
  rows(player) {
    const owns = (medalId: number) => held(player).some(({ id }) => id === medalId);
    return isOpen(player, MedalFn.medals)
      ? rowsOf(tables.Cfg_MedalTask).filter((row) => isTaskOpen(tables, row, owns))
      : [];
  },
  onClaimed(player, { MedalId }) {
    setCount(player, MedalId, 1);
    setAttrs(player, { MedalGetPrize: attrs(player).MedalGetPrize + 1 });
  },
});

/** The count of a star medal is that of a task whose goal is its last star. */
function countStars(player: Player): void {
  if (!isOpen(player, MedalFn.medals)) return;
  for (const { Id, CounterType, Targets } of rowsOf(tables.Cfg_Medal).filter((row) => row.Targets)) {
    setCount(player, Id, taskOf(player, tasks, { Id, CounterType, Param: Math.max(...numbersOf(Targets)) }).C);
  }
}

/** Honours, which tasks bring, and star medals, which rise by themselves. */
export default feature({
  client: 's/m/medal',
  // After the skills, whose levels a medal counts.
  step: 'sum',
  tasks: [tasks],
  strength: (player) =>
    held(player).map(({ id, num }) => {
      const row = tables.Cfg_Medal[id];
      return row && sumOf(row.AttrId, starsOf(row, num));
    }),
  // The day's visit counts just before the role goes out.
  onCounted(player, counter) {
    if (counter !== CounterType.LoginDays) return;
    countStars(player);
    refreshStrength(player);
  },
  afterChange: countStars,
});
