/** The trade map: its stations and roads, counted from its middle with y up. */

export const TRADE_MAP = { width: 1100, height: 900 };

/** The first is home. */
export const STATIONS = [
  { id: 1, name: '青云城', x: -390, y: -290 },
  { id: 2, name: '桃花渡', x: -90, y: -320 },
  { id: 3, name: '东海港', x: 330, y: -280 },
  { id: 4, name: '落霞镇', x: -410, y: 30 },
  { id: 5, name: '聚仙集', x: -60, y: -20 },
  { id: 6, name: '碧波坊', x: 360, y: 20 },
  { id: 7, name: '昆仑墟', x: -260, y: 290 },
  { id: 8, name: '天机阁', x: 220, y: 290 },
];

/** The smaller id first. */
export const ROADS = [
  [1, 2],
  [1, 4],
  [2, 3],
  [2, 5],
  [3, 6],
  [4, 5],
  [4, 7],
  [5, 6],
  [5, 8],
  [6, 8],
  [7, 8],
] as const;

const WAYPOINTS = 9;
const BEND = 26;

/** From station `a` to station `b`, without either. */
export function waypointsOf(a: number, b: number): { x: number; y: number }[] {
  const from = STATIONS[a - 1];
  const to = STATIONS[b - 1];
  const dx = to.x - from.x;
  const dy = to.y - from.y;
  return Array.from({ length: WAYPOINTS }, (_, index) => {
    const share = (index + 1) / (WAYPOINTS + 1);
    const aside = (Math.sin(share * 2 * Math.PI) * BEND) / Math.hypot(dx, dy);
    return { x: Math.round(from.x + dx * share - dy * aside), y: Math.round(from.y + dy * share + dx * aside) };
  });
}
