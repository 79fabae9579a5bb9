import type { Road } from './RoadBook';

/** The places that are reached from nowhere but the start, by roads alone. */
export function reachableBy(roads: readonly Road[]): Set<string> {
  const reached = new Set<string>();
  let left = roads;
  for (let before = -1; before < reached.size; ) {
    before = reached.size;
    const open = new Set(left.filter(({ from }) => from.every((place) => reached.has(place))));
    for (const { to } of open) for (const place of to) reached.add(place);
    left = left.filter((road) => !open.has(road));
  }
  return reached;
}
