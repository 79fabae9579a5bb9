import type { List } from '#m/cmp/List';

const viewOf = (list: List) => {
  const view = list.node.$ScrollView;
  return { view, axis: view?.horizontal ? 'x' : 'y' } as const;
};

/** Whether entries lie out of sight, so that a "next" arrow has somewhere to lead. */
export function hasMore(list: List): boolean {
  const { view, axis } = viewOf(list);
  return !!view && view.getMaxScrollOffset()[axis] >= 1;
}

/** What a list's "next" arrow does. From the end it leads back to the start. */
export function scrollOn(list: List, entries: number): void {
  const { view, axis } = viewOf(list);
  const isAtEnd = !!view && Math.abs(view.getScrollOffset()[axis]) >= view.getMaxScrollOffset()[axis] - 1;
  list.scrollTo(isAtEnd ? 0 : Math.min((list.displayData[0]?.id ?? 0) + entries, list.numItems - 1));
}
