/*
 * Replays a payment in an imagined game and looks for task prizes that vanish when a period ends.
 * The law passes over requests that cost no jade, then tries the eves in turn and stops at the
 * first loss. Each trial compares finished tasks and goods at three moments: before the payment,
 * right after it, and once the period is over.
 */
import { TaskState } from '#s/m/task/TaskType';
import type { Player } from '#sandbox/feature';
import { skipTo } from '#sandbox/features/clock';
import { type TaskList, type TaskRow, taskOf } from '#sandbox/features/task';
import { type Amount, amountsOf } from '#sandbox/services/amounts';
import { ITEM } from '#table/items';
import type { Eve, Law } from './Law';
import { lacking, purseOf, worded } from './purse';

interface Done {
  list: TaskList;
  row: TaskRow;
}

/** What money or jade has earned outlives the night, the round and the season. */
export const owed: Law = {
  name: 'owed',
  *judge({ player, name, paid, repeat, eves }) {
    if (!paid.some(({ IId }) => IId === ITEM.jade)) return;
    for (const eve of eves()) {
      const [lost] = lostOvernight(player, eve, repeat);
      if (lost) {
        yield `${name} earns what is lost: ${lost}`;
        return;
      }
    }
  },
};

/** The prizes of tasks that `spend` has finished, and that are neither there nor in a letter when the period has ended. */
export function lostOvernight(player: Player, { end, play }: Eve, spend: () => void): string[] {
  const lost = play(() => {
    const before = doneTasks(player);
    spend();
    player.runHooks('afterChange');
    // Tasks that were done before the payment are left out, so their loss is not laid to it.
    const earned = [...doneTasks(player)].filter(([key]) => !before.has(key));
    // Counted after the payment but before the clock moves, so that what arrives overnight stands
    // out against it.
    const purse = purseOf(player);
    skipTo(player, (end + 60) * 1000);
    const still = doneTasks(player);
    const come = new Map(lacking(purseOf(player), purse).map(({ IId, N }) => [IId, N]));
    return earned.flatMap(([key, { list, row }]) => {
      const goods = amountsOf(list.prize ? list.prize(player, row) : row.Prize);
      // The order matters: a task that is still done draws nothing from what came. If two vanished
      // tasks owe 10 each and only 10 came, the first is covered and the second is reported.
      return still.has(key) || takeFrom(come, goods) ? [] : `task ${key}, ${worded(goods)}`;
    });
  });
  return lost ?? [];
}

function doneTasks(player: Player): Map<string, Done> {
  const all = player.world.tasks.flatMap((list) => list.rows(player).map((row) => ({ list, row })));
  const done = all.filter(({ list, row }) => taskOf(player, list, row).S === TaskState.Done);
  return new Map(done.map((each) => [`${each.list.type}:${each.row.Id} (counter ${each.row.CounterType})`, each]));
}

function takeFrom(purse: Map<number, number>, goods: readonly Amount[]): boolean {
  // All goods are checked before any is taken, so a refusal leaves the purse as it was. A task
  // without goods counts as paid.
  if (goods.some(({ IId, N }) => (purse.get(IId) ?? 0) < N)) return false;
  for (const { IId, N } of goods) purse.set(IId, (purse.get(IId) ?? 0) - N);
  return true;
}
