import { TaskState } from '#s/m/task/TaskType';
import type { Player } from '#sandbox/feature';
import { type TaskList, type TaskRow, taskOf } from '#sandbox/features/task';

/** Rows that state their goal as `TargetCount`, as the task service wants them. */
export function counted<Row extends { TargetCount: number }>(rows: readonly Row[] = []) {
  return rows.map((row) => ({ ...row, Param: row.TargetCount }));
}

export function areClaimed(player: Player, list: TaskList, rows: readonly TaskRow[] = list.rows(player)): boolean {
  return rows.every((row) => taskOf(player, list, row).S === TaskState.Claimed);
}
