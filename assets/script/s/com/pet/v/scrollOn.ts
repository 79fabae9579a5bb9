import type { List } from '#m/cmp/List';

/** What a list's "next" arrow does. */
export function scrollOn(list: List, entries: number): void {
  list.scrollTo(Math.min((list.displayData[0]?.id ?? 0) + entries, list.numItems - 1));
}
