import { GridType } from '#s/m/newAct/shenYu/main/mapTiles';
import type { MapPlan } from './mapPlan';

const ALTARS = [
  [16, 12],
  [12, 14],
  [17, 1],
  [12, 3],
  [9, 9],
  [9, 0],
  [5, 7],
  [7, 3],
  [4, 1],
] as const;

const altars = ALTARS.map((at, index) => ({ type: GridType.Altar_1 + index, at }));

export const OUTER: MapPlan = {
  size: 51,
  seed: 4,
  reach: [21, 31],
  grades: [5, 8, 11, 14, 17],
  middle: GridType.CheckPoint,
  buildings: [{ first: GridType.Feng, side: 3, at: [14, 6] }],
  altars: [...altars, { type: GridType.Altar_1, at: [10, 18] }, { type: GridType.Altar_2, at: [4, 17] }],
  woods: 0.4,
  water: 0.15,
  quarters: 4,
};

export const INNER: MapPlan = {
  size: 51,
  seed: 23,
  reach: [21, 31],
  grades: [6, 9, 12, 15, 18],
  middle: GridType.GentingTemple,
  buildings: [
    { first: GridType.Feng, side: 3, at: [12, 12] },
    { first: GridType.Boss1, side: 2, at: [9, 5] },
    { first: GridType.Teleport, side: 1, at: [17, 8], same: true },
  ],
  altars: [
    [17, 3],
    [6, 17],
    [13, 2],
    [4, 13],
    [8, 9],
    [10, 1],
    [4, 9],
    [6, 5],
    [5, 1],
  ].map(([x, y], index) => ({ type: GridType.Altar_1 + index, at: [x, y] as const })),
  woods: 0.41,
  water: 0.17,
  quarters: 4,
};

/** On a first visit the player's own cell lies three below the middle, and one cell of land parts it from an altar. */
export const GUIDE: MapPlan = {
  size: 23,
  seed: 7,
  reach: [10, 14],
  grades: [0, 0, 0, 2, 5],
  buildings: [{ first: GridType.City, side: 3, at: [-6, -3], same: true }],
  altars: [
    { type: GridType.Altar_1, at: [0, 1] },
    { type: GridType.Altar_2, at: [4, -4] },
    { type: GridType.Altar_3, at: [-2, 6] },
  ],
  woods: 0.3,
  water: 0.16,
  quarters: 1,
};
