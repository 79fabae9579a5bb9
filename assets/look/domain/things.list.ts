/*
 * Describes as plain data the scenes that things.recipe.ts cuts into pictures for the domain's
 * maps. A group joins a box round the ground point with the things in it: kind, place on the
 * ground and options. The order of the lists carries meaning, since an index decides a tile's slot
 * in its sheet or the number in a picture's name. The boxes of woods and altars must also keep the
 * tile sizes given in tileSets.ts.
 */
import type { Group } from './cutOut';

/**
 * This is 192 by 200, the size of a 'wood' tile. The ground point lies 48 above the lower edge;
 * with that set's drop of 8 it comes to 40 above the cell's lower edge, the middle of a cell 80
 * high. Sideways, 96 with the shift of -16 gives 80, half a cell's width.
 */
const TREE: Group['box'] = [-96, -152, 96, 48];

/** The obstacles of a cell, in the order of their tiles. */
export const WOODS: readonly Group[] = [
  {
    box: TREE,
    things: [
      ['pine', -0.28, -0.1, { size: 0.44 }],
      ['pine', 0.1, -0.3, { size: 0.4, turn: 40 }],
      ['pine', 0.22, 0.24, { size: 0.38, turn: 70 }],
      ['bush', 0.3, -0.08, { size: 0.5 }],
    ],
  },
  {
    box: TREE,
    things: [
      ['peach', -0.22, -0.16, { size: 0.46 }],
      ['plum', 0.26, -0.2, { size: 0.4 }],
      ['peach', 0.1, 0.26, { size: 0.42, turn: 60 }],
      ['bloom', 0.34, 0.2, { size: 0.5 }],
    ],
  },
  {
    box: TREE,
    things: [
      ['maple', -0.22, -0.16, { size: 0.46 }],
      ['gold', 0.26, -0.2, { size: 0.42 }],
      ['maple', 0.1, 0.26, { size: 0.4, turn: 60 }],
      ['azalea', 0.36, 0.14, { size: 0.45 }],
    ],
  },
  {
    box: TREE,
    things: [
      ['bamboo', -0.2, -0.2, { size: 0.46 }],
      ['bamboo', 0.24, -0.16, { size: 0.42, turn: 50 }],
      ['bamboo', -0.05, 0.25, { size: 0.4, turn: 20 }],
      ['boulder', 0.3, 0.22, { size: 0.4 }],
    ],
  },
  {
    box: TREE,
    things: [
      ['crag', -0.1, -0.12, { size: 0.5 }],
      ['boulder', 0.26, 0.1, { size: 0.75 }],
      ['boulder', -0.05, 0.32, { size: 0.55, turn: 30 }],
      ['bush', 0.32, -0.2, { size: 0.4 }],
    ],
  },
  {
    box: TREE,
    things: [
      ['peak', 0, 0, { size: 0.42 }],
      ['boulder', 0.32, 0.1, { size: 0.5 }],
      ['pine', -0.05, 0.34, { size: 0.2 }],
    ],
  },
  {
    box: TREE,
    things: [
      ['crystal', -0.14, -0.14, { size: 0.85 }],
      ['violetCrystal', 0.22, -0.1, { size: 0.65 }],
      ['crystal', 0.08, 0.26, { size: 0.55 }],
      ['boulder', -0.24, 0.2, { size: 0.4 }],
    ],
  },
  {
    box: TREE,
    things: [
      ['ruinPillar', -0.22, -0.18, { size: 0.4, seed: 2 }],
      ['ruinPillar', 0.24, -0.16, { size: 0.34, seed: 5 }],
      ['violet', 0, 0.12, { size: 0.36 }],
      ['boulder', 0.3, 0.2, { size: 0.4 }],
    ],
  },
];

/**
 * This is 160 by 204, the size of an 'altar' tile. That set has neither drop nor shift, so the 40
 * below and the 80 beside the ground point are exactly half a cell.
 */
const ALTAR: Group['box'] = [-80, -164, 80, 40];
const stage = ['terrace', 0, 0, { radius: 46 }] as const;
/**
 * The order matters, because grades 2, 3 and 5 pick the last two by index, while grades 4, 7, 8
 * and 9 take the whole row.
 */
const lamps = [
  ['lamp', -0.34, 0.1, { size: 0.3 }],
  ['lamp', 0.1, -0.34, { size: 0.3 }],
  ['lamp', 0.36, 0.04, { size: 0.3 }],
  ['lamp', 0.04, 0.36, { size: 0.3 }],
] as const;

/** Altars of grades 1 to 9. */
export const ALTARS: readonly Group[] = [
  { box: ALTAR, things: [stage, ['censer', 0, 0, { size: 0.62, level: 15 }]] },
  { box: ALTAR, things: [stage, ['stele', 0, 0, { size: 0.6, level: 15 }], lamps[2], lamps[3]] },
  { box: ALTAR, things: [stage, ['sword', 0, 0, { size: 0.62, level: 15 }], lamps[2], lamps[3]] },
  { box: ALTAR, things: [stage, ['crystal', 0, 0, { size: 0.9, level: 15 }], ...lamps] },
  { box: ALTAR, things: [stage, ['pavilion', 0, 0, { size: 0.36, level: 15, tiles: 'jade' }], lamps[2], lamps[3]] },
  {
    box: ALTAR,
    things: [
      ['altar', 0, 0, { size: 0.34 }],
      ['violetCrystal', 0, 0, { size: 0.7, level: 22 }],
    ],
  },
  { box: ALTAR, things: [stage, ['pavilion', 0, 0, { size: 0.38, level: 15, tiles: 'violet' }], ...lamps] },
  { box: ALTAR, things: [stage, ['pagoda', 0, 0, { size: 0.3, level: 15, floors: 2, tiles: 'blue' }], ...lamps] },
  { box: ALTAR, things: [stage, ['pagoda', 0, 0, { size: 0.31, level: 15, floors: 3, tiles: 'red' }], ...lamps] },
];

/**
 * The ground point lies 300 below the upper edge and 126 above the lower one. The recipe declares
 * the difference of 174 as overhang, which leaves a height of 252 centred on the ground point.
 */
const PLACE: Group['box'] = [-250, -300, 250, 126];
const ground = ['terrace', 0, 0, { radius: 132 }] as const;

/**
 * Taken from the group's own type, so that the tree names handed to `city` are checked against the
 * kinds a thing may have.
 */
type Kind = Group['things'][number][0];

/**
 * Builds the same layout for each camp, with its own roofs, banner cloth and pair of trees. The
 * spread of `roof` comes after `floors` and `halfWidth` but before `size` and `level`, so a roof
 * could change the first two but not the last two. Whatever it holds reaches the hall, both
 * pagodas and the gate: the fourth camp's tint colours these four and leaves the banners alone.
 */
const city = (roof: object, cloth: string, trees: readonly [Kind, Kind]): Group => ({
  box: PLACE,
  things: [
    ground,
    ['hall', -0.42, -0.42, { floors: 3, halfWidth: 92, ...roof, size: 0.54, level: 15 }],
    ['pagoda', -0.72, 0.86, { floors: 2, ...roof, size: 0.4, level: 15 }],
    ['pagoda', 0.86, -0.72, { floors: 2, ...roof, size: 0.4, level: 15 }],
    ['gate', 0.78, 0.78, { ...roof, size: 0.4, level: 15 }],
    ['banner', 0.2, 0.98, { cloth, size: 0.6, level: 15 }],
    ['banner', 0.98, 0.2, { cloth, size: 0.6, level: 15 }],
    [trees[0], -1.2, 0.5, { size: 0.42 }],
    [trees[1], 0.5, -1.2, { size: 0.42 }],
    [trees[1], -0.3, 1.3, { size: 0.3 }],
    [trees[0], 1.3, -0.3, { size: 0.3 }],
  ],
});

/** The cities of camps 1 to 4. */
export const CITIES: readonly Group[] = [
  city({ tiles: 'red' }, '#fd9f18', ['maple', 'gold']),
  city({ tiles: 'violet' }, '#d135ed', ['peach', 'plum']),
  city({ tiles: 'blue' }, '#00a3e8', ['teal', 'pine']),
  city({ tiles: 'stone', tint: [1.12, 0.92, 0.5] }, '#ffe125', ['gold', 'willow']),
];

/**
 * Apart from the gate on the diagonal, things stand in pairs with x and y swapped, such as the
 * lions at (0.5, 0.86) and (0.86, 0.5). To keep the picture balanced, move both of a pair. The
 * recipe renders this group in the SNOWBOUND mood, unlike the cities and the temple.
 */
export const PASS: Group = {
  box: PLACE,
  things: [
    ground,
    ['gate', 0.1, 0.1, { tiles: 'grey', size: 0.8, level: 15 }],
    ['pagoda', -1, 0.55, { floors: 2, tiles: 'grey', size: 0.46 }],
    ['pagoda', 0.55, -1, { floors: 2, tiles: 'grey', size: 0.46 }],
    ['lion', 0.5, 0.86, { size: 0.6, level: 15 }],
    ['lion', 0.86, 0.5, { size: 0.6, level: 15 }],
    ['banner', -0.1, 1.1, { cloth: '#b82c24', size: 0.66, level: 15 }],
    ['banner', 1.1, -0.1, { cloth: '#b82c24', size: 0.66, level: 15 }],
    ['crag', -1.1, -0.6, { size: 0.5 }],
    ['crag', -0.6, -1.1, { size: 0.5 }],
  ],
};

/**
 * The box reaches 80 higher than that of the cities, to make room for a pagoda of four floors. The
 * lower edge stays at 126, so the overhang grows to 254 and the remaining height is again 252.
 */
export const TEMPLE: Group = {
  box: [-250, -380, 250, 126],
  things: [
    ground,
    ['terrace', -0.1, -0.1, { radius: 84, level: 15 }],
    ['pagoda', -0.12, -0.12, { floors: 4, tiles: 'jade', size: 0.62, level: 30 }],
    ['pavilion', -0.84, 0.84, { tiles: 'jade', size: 0.36, level: 15 }],
    ['pavilion', 0.84, -0.84, { tiles: 'jade', size: 0.36, level: 15 }],
    ['censer', 0.8, 0.8, { size: 0.6, level: 15 }],
    ['lamp', 0.3, 0.98, { size: 0.5, level: 15 }],
    ['lamp', 0.98, 0.3, { size: 0.5, level: 15 }],
    ['peach', -1.1, -0.2, { size: 0.34 }],
    ['peach', -0.2, -1.1, { size: 0.34 }],
  ],
};
