import type { List } from '#m/cmp/List';

/** Whether entries lie out of sight, so that a "next" arrow has somewhere to lead. */
export function hasMore(list: List): boolean {
  const view = list.node.$ScrollView;
  return !!view && view.getMaxScrollOffset()[view.horizontal ? 'x' : 'y'] >= 1;
}

/** What a list's "next" arrow does. */
export function scrollOn(list: List, entries: number): void {
  list.scrollTo(Math.min((list.displayData[0]?.id ?? 0) + entries, list.numItems - 1));
}
