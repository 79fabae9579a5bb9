import type { Player } from '#sandbox/feature';
import { pay } from '#sandbox/features/bag';
import type { Goods } from './amounts';
import { TAG } from './tags';

export interface Raising<Row> {
  /** The row that prices the step up from this level; none at the top. */
  step(level: number): Row | undefined;
  cost(row: Row): Goods;
  /** A tag above 0 forbids the step. */
  refusal?(row: Row): number;
  /** Steps to take at most, for "raise all"; 1 when absent. */
  most?: number;
  /** What is lacking is bought at the shop's price. */
  autoBuy?: boolean;
}

/** Raises `state[field]` level by level and pays for each. Done if it rose at all, else the reason why not. */
export function raise<Field extends PropertyKey, Row>(
  player: Player,
  state: Record<NoInfer<Field>, number>,
  field: Field,
  { step, cost, refusal, most = 1, autoBuy }: Raising<Row>,
): number {
  for (let risen = 0; risen < most; risen++) {
    const row = step(state[field]);
    const tag = row === undefined ? TAG.atTop : refusal?.(row) || pay(player, cost(row), { autoBuy });
    if (tag) return risen > 0 ? TAG.done : tag;
    state[field]++;
  }
  return most > 0 ? TAG.done : TAG.failed;
}
