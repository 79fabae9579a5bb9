/** Copies for the next visits: every frame makes several, and new ones would soon be garbage. */
const spares: unknown[][] = [];

/** Visits all that the set holds now, though each visit may change it. */
export function visitEach<T, V>(items: ReadonlySet<T>, visit: (item: T, value: V) => void, value: V): void {
  if (items.size === 0) return;
  const copy = (spares.pop() ?? []) as (T | undefined)[];
  let count = 0;
  for (const item of items) copy[count++] = item;
  for (let index = 0; index < count; index++) visit(copy[index] as T, value);
  // What has gone by now must not be kept alive.
  copy.fill(undefined, 0, count);
  spares.push(copy);
}
