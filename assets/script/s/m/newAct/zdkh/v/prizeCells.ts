import type { RewardEntry } from '#s/com/v/Reward1';

/** A larger count is an amount, and one cell shows it. */
const MOST_PIECES = 10;
/** The popup has room for no more. */
const MOST_CELLS = 20;

/** Prizes of several pieces get a cell for each, behind the others, if there is room. */
export function prizeCells(items: readonly { ItemId: number; ItemNum: number }[]): RewardEntry[] {
  const isSplit = ({ ItemNum }: { ItemNum: number }) => ItemNum > 1 && ItemNum <= MOST_PIECES;
  const whole = items.filter((item) => !isSplit(item));
  const pieces = items
    .filter(isSplit)
    .flatMap((item) => Array.from({ length: item.ItemNum }, () => ({ ...item, ItemNum: 1 })));
  const cells = whole.length + pieces.length > MOST_CELLS ? items : [...whole, ...pieces];
  return cells.map(({ ItemId, ItemNum }) => ({ Itemid: ItemId, Itemnum: ItemNum }));
}
