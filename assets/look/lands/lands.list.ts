/*
 * Holds the data for four painted lands: one valley laid out in full, a second layout that borrows
 * from it, and a table that joins a layout to a set of colours under the path of the finished
 * picture. The recipe beside it turns each entry of the table into a painting and, where the entry
 * asks for them, strips cut from that painting.
 */
import { DAY, DUSK, NIGHT, SNOW } from './moods.list';
import type { Mood, Scene } from './scene';

/**
 * TERRACE takes entries from these lists by position: terrace 1, buildings 1 and 2, and the trees
 * from 6 on. Reordering or inserting entries here therefore changes that scene too. Terraces give
 * z before y, whereas buildings and trees give y before z.
 */
export const LAKE_HALL: Scene = {
  seed: 3.1,
  eye: [0, 9.5, -6],
  pitch: -0.1,
  view: 1.15,
  sun: [-0.42, 0.66, -0.52],
  disc: [-0.13, 0.3, 1],
  peaks: [
    [-12.2, 9, 7, 3.4],
    [11.2, 12, 8, 3],
    [-10.6, 23, 14, 3.4],
    [9.2, 29, 17, 3.7],
    [-14, 33, 20, 4],
    [3.5, 50, 21, 4.4],
    [-7, 52, 16, 3.6],
    [11, 54, 26, 4.6],
    [-17, 56, 25, 5],
    [19, 46, 19, 4.5],
    [-3, 78, 30, 6],
    [15, 84, 35, 7],
    [-21, 88, 34, 7],
    [28, 74, 27, 6],
    [4, 108, 39, 8],
    [-36, 84, 27, 7],
  ],
  terraces: [
    [0.2, 25, 1.5, 5.4],
    [7.1, 27.2, 14.6, 1.3],
  ],
  buildings: [
    { at: [0.2, 1.6, 26.2, 1.12], storeys: 2, hall: true },
    { at: [7.1, 14.6, 27.2, 0.46], storeys: 4, turn: 0.5 },
    { at: [-5.6, 19, 32, 0.5], storeys: 3, turn: 0.3 },
    { at: [-3.5, 1.55, 23.4, 0.52], storeys: 1, turn: 0.4 },
    { at: [3.9, 1.55, 23.2, 0.52], storeys: 1, turn: -0.4 },
  ],
  islands: [
    [-5.4, 18.6, 32, 2.7],
    [4.4, 27, 52, 2.5],
  ],
  trees: [
    { at: [-4.9, 2.5, 25.4, 0.95], blossom: true },
    { at: [-3, 2.3, 27.6, 0.9] },
    { at: [5.3, 2.6, 25.3, 1], blossom: true },
    { at: [3.6, 2.4, 27.8, 0.9] },
    { at: [-2.2, 2, 22.2, 0.42] },
    { at: [2.5, 2, 22, 0.45], blossom: true },
    { at: [-7, 19.7, 31.4, 0.62], blossom: true },
    { at: [-4.3, 19.6, 31.6, 0.55] },
    { at: [5.9, 15.3, 26.8, 0.58], blossom: true },
    { at: [8.2, 15.2, 26.6, 0.5] },
  ],
  falls: [
    [-4.75, 30.2, 18.5, 9.5, 0.17],
    [6.5, 25.3, 13.2, 12.2, 0.26],
  ],
  clouds: [
    [36, 3.6, 1.9, 0.85],
    [47, 9.5, 2.4, 0.7],
    [64, 9, 4.6, 0.95],
    [76, 21, 3.2, 0.65],
    [98, 18, 8, 0.95],
  ],
};

/** The same valley with an empty terrace for a figure to stand on, 240 design pixels below the middle. */
export const TERRACE: Scene = {
  ...LAKE_HALL,
  terraces: [[0, 20, 1.5, 7.4], LAKE_HALL.terraces[1]],
  buildings: [
    ...LAKE_HALL.buildings.slice(1, 3),
    { at: [-4.6, 1.55, 22.6, 0.7], storeys: 2, turn: 0.4 },
    { at: [4.6, 1.55, 22.6, 0.7], storeys: 2, turn: -0.4 },
  ],
  trees: [
    ...LAKE_HALL.trees.slice(6),
    { at: [-6.1, 2.6, 19.6, 1], blossom: true },
    { at: [6.2, 2.6, 19.8, 1], blossom: true },
    { at: [-2.8, 2.2, 24, 0.7] },
    { at: [2.9, 2.2, 24, 0.7] },
  ],
};

/**
 * Layout and colours are kept apart so that one valley can serve several hours and seasons.
 */
export interface Land {
  scene: Scene;
  mood: Mood;
  /** Strips for the top of a window are cut under this path, with "-peaks" and "-hall" after it. */
  strips?: string;
}

/**
 * Keys are full resource paths, since the recipe adds no prefix to them.
 */
export const LANDS: Record<string, Land> = {
  'i/com/prev/bg_dl': { scene: LAKE_HALL, mood: DAY, strips: 'i/com/land/day' },
  'i/com/prev/bg_cj': { scene: TERRACE, mood: { ...DUSK, mossLow: [0.5, 0.52, 0.3] }, strips: 'i/com/land/dusk' },
  'i/com/land/night': { scene: LAKE_HALL, mood: NIGHT, strips: 'i/com/land/night' },
  'i/com/land/snow': { scene: LAKE_HALL, mood: SNOW, strips: 'i/com/land/snow' },
};
