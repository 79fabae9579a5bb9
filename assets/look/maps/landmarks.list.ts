/** The cells on which things of a feature belong. The plans are drawn round them, and tables import them. */
import type { Cell } from '#types/MapFile';

export const ARENA = { middle: [32, 35], start: [32, 46] } satisfies Record<string, Cell>;

export const TOWER = { middle: [32, 35], start: [42, 41], stair: [32, 27] } satisfies Record<string, Cell>;

type Camp = Record<'start' | 'guardian' | 'statue' | 'crystal', Cell>;

export const WAR_FIELD: { middle: Cell; court: Cell[]; camps: [Camp, Camp] } = {
  middle: [129, 73],
  /** The corners of the paved centre. */
  court: [
    [181, 70],
    [135, 47],
    [77, 76],
    [123, 99],
  ],
  camps: [
    { start: [86, 107], guardian: [94, 103], statue: [76, 104], crystal: [94, 113] },
    { start: [172, 39], guardian: [164, 43], statue: [182, 42], crystal: [164, 33] },
  ],
};

export const PARK: { start: Cell; pens: Cell[]; den: Cell } = {
  start: [48, 76],
  pens: [
    [22, 66],
    [74, 68],
    [20, 42],
    [76, 44],
  ],
  den: [48, 26],
};

export const WASTE: { start: Cell; fields: Cell[]; gate: Cell } = {
  start: [26, 76],
  fields: [
    [42, 74],
    [68, 70],
    [72, 54],
    [46, 50],
    [24, 44],
  ],
  gate: [48, 27],
};

/** The first site is the entry, the last the boss's. A square of `radius` cells round a site touches no other's. */
export const SITES: { radius: number; cells: Cell[]; roads: [from: number, to: number][] } = {
  radius: 6,
  cells: [
    [48, 77],
    [28, 66],
    [68, 66],
    [48, 55],
    [18, 47],
    [78, 47],
    [33, 35],
    [63, 35],
    [48, 22],
  ],
  roads: [
    [0, 1],
    [0, 2],
    [1, 3],
    [2, 3],
    [1, 4],
    [2, 5],
    [3, 6],
    [3, 7],
    [4, 6],
    [5, 7],
    [6, 8],
    [7, 8],
  ],
};

/** The first pedestal is the place of honour. One looks at a pedestal from three cells below it. */
export const HALL: { start: Cell; gate: Cell; pedestals: Cell[] } = {
  start: [32, 76],
  gate: [32, 30],
  pedestals: [
    ...[38, 46, 54, 62, 70].flatMap((y): Cell[] => [
      [23, y],
      [41, y],
      [15, y],
      [49, y],
    ]),
  ],
};
