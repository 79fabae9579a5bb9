/** Field of sites: round stages in the snow, joined by straight roads; the boss's is the furthest. */
import { SITES } from '../landmarks.list';
import { mapRecipe } from '../mapRecipe';
import { thing } from '../things/catalogue';
import { beside, circleOf, onCell, thicket } from './layout';
import { SNOWBOUND } from './moods.list';
import { points } from './sketching';

/**
 * The order of the cells is a contract: the roads name their ends by index, the walk takes 0, 1,
 * 3, 7 and 8, and index 0 is the start. A cell added in the middle of the list shifts them all.
 */
const sites = SITES.cells.map(onCell);
/**
 * The lair is the same array object as the last site, and the recipe finds it with `at === lair`.
 * A second `onCell` of the same cell could be a different object and fail that test.
 */
const lair = sites[sites.length - 1];

/**
 * Terrace and paving grow together: 190 within 250 at an ordinary site, 270 within 330 at the
 * lair, so a rim of 60 shows at both. After `slice(1, 4)` the index starts from 0 again, so site 1
 * has its crystal on the left at -290 and sites 2 and 3 have theirs at 290. Pairs are mirrored
 * about x 1536, half the width: the pavilions stand at 416 and 2656. The temple recipe spreads the
 * params of this first entry, so changes here show there too unless it replaces them.
 */
export default [
  mapRecipe(1010, {
    size: [3072, 3072],
    seed: 46,
    mood: SNOWBOUND,
    moss: 0,
    plantSpacing: 3000,
    bareWater: true,
    start: sites[0],
    walk: [0, 1, 3, 7, 8].map((site) => sites[site]),
    levels: [
      {
        height: 170,
        outline: points('-300,-400 3400,-400 3400,1050 2700,860 2150,520 1536,380 920,520 380,860 -300,1050'),
      },
    ],
    waters: points('1536,2110 1040,1570 2032,1570 1536,1200').map((at) => ({
      level: -12,
      outline: circleOf(at, 170, 7),
    })),
    roads: [
      ...SITES.roads.map((ends) => ({
        paving: 'stone' as const,
        width: 130,
        straight: true,
        line: ends.map((site) => sites[site]),
      })),
      ...sites.map((at) => ({ paving: 'stone' as const, outline: circleOf(at, at === lair ? 330 : 250, 10) })),
    ],
    things: [
      ...sites.flatMap((at, i) => [
        thing('terrace', beside(at, 0, 12), { radius: at === lair ? 270 : 190 }),
        thing('inlay', beside(at, 0, 12), {
          radius: at === lair ? 220 : 130,
          level: 15,
          yin: at === lair ? '#b8402e' : i ? '#3a72b4' : '#3f9068',
        }),
      ]),
      ...sites.slice(1, 4).map((at, i) => thing('crystal', beside(at, i ? 290 : -290, 20), { turn: i * 60 })),
      ...[-1, 1].flatMap((side) => [
        thing('banner', beside(lair, side * 300, -130), { cloth: '#c8402f' }),
        thing('lamp', beside(sites[0], side * 260, 70)),
        thing('pavilion', [1536 + side * 1120, 1900], { tiles: 'blue', turn: -side * 35 }),
        thing('peak', [1536 + side * 760, 720], { size: 1.6, turn: side * 30 }),
        thing('crystal', [1536 + side * 90, 1080], { size: 1.2, turn: side * 30 }),
        thing('plum', [1536 + side * 560, 2560]),
      ]),
      thing('hall', beside(lair, 0, -225), { tiles: 'blue' }),
    ],
    clearings: [{ at: [1536, 1600], radius: 1050 }, ...sites.map((at) => ({ at, radius: 420 }))],
    woods: [
      thicket(
        { pine: 1 },
        '-60,1100 200,1150 180,2200 600,2600 1250,2880 1800,2880 2470,2600 2890,2200 2870,1150 3130,1100 3130,3400 -60,3400',
        190,
      ),
      thicket({ pine: 1 }, '-60,100 1100,100 850,440 330,760 -60,920', 190),
      thicket({ pine: 1 }, '3130,100 1970,100 2220,440 2740,760 3130,920', 190),
    ],
  }),
];
