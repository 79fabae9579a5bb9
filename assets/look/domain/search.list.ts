/*
 * Describes as plain data the small scenes from which the exploration's pictures are cut. A group
 * joins a box, given as left, top, right and bottom round the ground point, with the things
 * standing in it: kind, place on the ground and options. The recipe in search.recipe.ts numbers
 * the pictures by their position in these lists, from 6331 and 6341, so a group inserted in the
 * middle renumbers those after it.
 */
import type { Group } from './cutOut';

/** The middle of each box is the ground point, as in every sheet. */
const WELL: Group['box'] = [-130, -150, 130, 150];
const FIND: Group['box'] = [-70, -96, 70, 96];

const ground = ['terrace', 0, 0, { radius: 84 }] as const;
const well = ['well', 0, 0, { size: 0.86, level: 15 }] as const;
/**
 * The first scene puts crystals here and the third steles. The half sealed one repeats the same
 * three places by hand, so a corner moved here has to be moved there too.
 */
const corners = [
  [-0.52, 0.52],
  [0.52, -0.52],
  [0.55, 0.55],
] as const;

/** Soul wells: open, half sealed, sealed. */
export const WELLS: readonly Group[] = [
  {
    box: WELL,
    things: [
      ground,
      well,
      ...corners.map(([x, y]) => ['violetCrystal', x, y, { size: 0.62, level: 15 }] as const),
      ['dead', -0.75, -0.5, { size: 0.34 }],
    ],
  },
  {
    box: WELL,
    things: [
      ground,
      well,
      ['violetCrystal', 0.55, 0.55, { size: 0.62, level: 15 }],
      ['stele', -0.52, 0.52, { size: 0.42, level: 15 }],
      ['stele', 0.52, -0.52, { size: 0.42, level: 15 }],
    ],
  },
  {
    box: WELL,
    things: [
      ground,
      ['sword', 0, 0, { size: 0.9, level: 15 }],
      ...corners.map(([x, y]) => ['stele', x, y, { size: 0.42, level: 15 }] as const),
    ],
  },
];

/** What can be collected: mushrooms, crystals, an old chest of jars. */
export const FINDS: readonly Group[] = [
  {
    box: FIND,
    things: [
      ['blueMushroom', -0.08, 0.04, { size: 1.5 }],
      ['pinkMushroom', 0.14, -0.06, { size: 1.1 }],
      ['blueFlower', 0.1, 0.2, { size: 1 }],
    ],
  },
  {
    box: FIND,
    things: [
      ['crystal', 0, 0, { size: 0.95 }],
      ['boulder', 0.2, 0.06, { size: 0.4 }],
      ['boulder', -0.1, 0.2, { size: 0.3, turn: 40 }],
    ],
  },
  {
    box: FIND,
    things: [
      ['jars', 0, 0, { size: 0.8 }],
      ['yellowFlower', 0.18, 0.14, { size: 1 }],
    ],
  },
];
