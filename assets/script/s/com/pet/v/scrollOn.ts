import type { List } from '#m/cmp/List';

/** What a list's "next" arrow does. From the end it leads back to the start. */
export function scrollOn(list: List, entries: number): void {
  const view = list.node.$ScrollView;
  const axis = view?.horizontal ? 'x' : 'y';
  const isAtEnd = !!view && Math.abs(view.getScrollOffset()[axis]) >= view.getMaxScrollOffset()[axis] - 1;
  list.scrollTo(isAtEnd ? 0 : Math.min((list.displayData[0]?.id ?? 0) + entries, list.numItems - 1));
}
