type SortKey = number | string;
type KeyOf<T> = ((entry: T) => SortKey) | null;

export function FetchComparableValue<T>(value: T, keyOf?: KeyOf<T>): SortKey {
  return keyOf ? keyOf(value) : (value as SortKey);
}

/** Walks towards the first entry that is not before the value; with `stopAtHit`, any equal entry will do. */
function search<T>(
  list: readonly T[],
  value: T,
  stopAtHit: boolean,
  keyOf?: KeyOf<T>,
  from?: number | null,
  to?: number | null,
  ascending = true,
): { index: number; hit: boolean } {
  const within = (bound: number | null | undefined, otherwise: number) =>
    typeof bound === 'number' && bound >= 0 && bound < list.length ? Math.floor(bound) : otherwise;
  const wanted = FetchComparableValue(value, keyOf);
  let low = within(from, 0);
  let high = within(to, list.length - 1);
  while (low <= high) {
    const middle = low + ((high - low) >> 1);
    const key = FetchComparableValue(list[middle], keyOf);
    if (stopAtHit && key === wanted) return { index: middle, hit: true };
    if (ascending ? key < wanted : key > wanted) low = middle + 1;
    else high = middle - 1;
  }
  return { index: low, hit: false };
}

/** Where the value belongs in a sorted list, in front of its equals. */
export function lower_bound<T>(
  list: readonly T[] | null | undefined,
  value: T,
  keyOf?: KeyOf<T>,
  low?: number | null,
  high?: number | null,
  ascending?: boolean,
): number {
  return search(list ?? [], value, false, keyOf, low, high, ascending).index;
}

/** The position of a number in a sorted list, or the bitwise complement of the place where it belongs. */
export function binary_search<T>(
  list: readonly T[] | null | undefined,
  value: T,
  keyOf?: KeyOf<T>,
  low?: number | null,
  high?: number | null,
  ascending?: boolean,
): number {
  if (!list || typeof value !== 'number') return -1;
  const { index, hit } = search(list, value, true, keyOf, low, high, ascending);
  return hit ? index : ~index;
}

/** Inserts into an ascending list, equal keys too, and answers the position. */
export function InsertToAscUniqueArray<T>(list: T[], item: T, keyOf?: KeyOf<T>): number {
  const key = FetchComparableValue(item, keyOf);
  const keyAt = (index: number) => FetchComparableValue(list[index], keyOf);
  let position: number;
  if (list.length === 0 || key >= keyAt(list.length - 1)) position = list.length;
  else position = key === keyAt(0) ? 1 : lower_bound(list, item, keyOf);
  list.splice(position, 0, item);
  return position;
}

/** Inserts one item and answers its position, or several and answers whether there were any. */
export function insertToAscUniqueArray<T>(list: T[], items: T[], keyOf?: KeyOf<T>): boolean;
export function insertToAscUniqueArray<T>(list: T[], item: T, keyOf?: KeyOf<T>): number;
export function insertToAscUniqueArray<T>(list: T[], items: T | T[], keyOf?: KeyOf<T>): number | boolean {
  if (!Array.isArray(items)) return InsertToAscUniqueArray(list, items, keyOf);
  for (const item of items) InsertToAscUniqueArray(list, item, keyOf);
  return items.length > 0;
}
