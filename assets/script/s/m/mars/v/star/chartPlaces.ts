export type Place = readonly [x: number, y: number];

/** The chain of stars runs from one side of the war god over his head to the other. */
const ARC = { x: 232, y: 196, from: 1.06 * Math.PI, to: -0.06 * Math.PI };
/** How far in or out the nodes lie, as a share of the arc's radius; each chart begins at another entry. */
const REACH = [1.1, 0.9, 1.04, 1.12, 0.88, 1.0, 1.13];
/** The highest node stays under the name plate. */
const CEILING = 182;

/** The constellation of one tier of one war god: where its nodes lie, from the middle of the chart. */
export function chartPlaces(skinId: number, tier: number, count: number): Place[] {
  const way = (skinId + tier) % 2 ? -1 : 1;
  return Array.from({ length: count }, (_, at) => {
    const reach = REACH[(skinId + 3 * tier + at) % REACH.length];
    const angle = ARC.from + ((ARC.to - ARC.from) * at) / Math.max(1, count - 1);
    return [way * ARC.x * reach * Math.cos(angle), Math.min(ARC.y * reach * Math.sin(angle), CEILING)];
  });
}
