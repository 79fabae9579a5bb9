/** Beast park: a round of paths through autumn meadows, past four open pens and a lake, to the den under the fall. */
import { PARK } from '../landmarks.list';
import { mapRecipe } from '../mapRecipe';
import { thing } from '../things/catalogue';
import { along, beside, circleOf, onCell, thicket } from './layout';
import { AUTUMN } from './moods.list';
import { points } from './sketching';

const [start, den] = [onCell(PARK.start), onCell(PARK.den)];
/**
 * The order carries meaning: pens with an even index are furnished and fenced as left-hand ones,
 * those with an odd index as right-hand ones. The first two get a well, the others a cart. The
 * list of banner cloths has four colours, so a fifth pen would have none.
 */
const pens = PARK.pens.map(onCell);
/**
 * Shares its first and last point with `east`, so that the two roads close into a round about the
 * lake. The walk takes this half.
 */
const west = [start, ...points('1130,2230 980,1800 1060,1330 1300,1030'), den];
const east = [start, ...points('1940,2270 2100,1820 2020,1350 1780,1030'), den];

/**
 * The fall ties the waters together: it drops 202 from the stream at 190 to the pool at -12, and
 * stands just past the end of the stream. Change these numbers together.
 */
export default [
  mapRecipe(1008, {
    size: [3072, 3072],
    seed: 44,
    mood: AUTUMN,
    moss: 0.5,
    plantSpacing: 900,
    start,
    walk: west,
    levels: [
      {
        height: 200,
        outline: points('-300,-400 3400,-400 3400,860 2700,780 2200,660 1536,540 900,650 400,800 -300,860'),
      },
    ],
    waters: [
      { level: 190, width: 130, line: points('2250,100 2230,400 2260,670') },
      { level: -12, outline: points('2090,720 2260,680 2520,780 2480,920 2200,900') },
      { level: -12, outline: points('1250,1560 1540,1430 1830,1560 1850,1860 1560,1990 1240,1860') },
    ],
    falls: [{ at: [2260, 695], width: 130, height: 202, level: -12 }],
    roads: [
      ...[west, east, [start, beside(start, 0, 1100)]].map((line) => ({ paving: 'dirt' as const, width: 130, line })),
      { paving: 'stone', outline: circleOf(den, 300, 9) },
    ],
    things: [
      thing('gate', beside(start, 0, 470), { tiles: 'green' }),
      thing('stele', beside(start, -230, 110), { turn: 20 }),
      thing('pavilion', [1540, 1380], { tiles: 'green' }),
      thing('boat', [1600, 1760], { turn: 25, level: -10 }),
      thing('ruinArch', beside(den, 0, -190), { size: 1.2 }),
      ...[-340, 340].map((right) => thing('peak', beside(den, right, -170), { turn: right, size: 1.3 })),
      ...pens.flatMap((pen, i) => [
        thing(i < 2 ? 'well' : 'cart', beside(pen, i % 2 ? 170 : -170, -110), { turn: 30 }),
        thing('jars', beside(pen, i % 2 ? 250 : -250, -40), { seed: i + 1 }),
        thing('banner', beside(pen, 0, -230), { cloth: ['#3f9068', '#2b6f9a', '#8a56c8', '#c8402f'][i] }),
      ]),
      ...points('1190,1700 1900,1660').map((at) => thing('willow', at)),
    ],
    // A pen is fenced at its back and its outer side.
    barriers: pens.flatMap((pen, i) => {
      // Twelve posts stand 30 degrees apart, clockwise from the right: 0 is right, 3 front, 6 left
      // and 9 back.
      const posts = circleOf(pen, 340, 12);
      // Either fence has seven posts: 8 to 11 and on to 0 to 2 for a right-hand pen, 4 to 10 for a
      // left-hand one, its mirror image. The first list passes the end of the circle, so its two
      // parts must stay in this order, or a barrier would cut across the pen from post 2 to post
      // 8.
      return along(i % 2 ? [...posts.slice(8), ...posts.slice(0, 3)] : posts.slice(4, 11));
    }),
    clearings: [...pens, den, start].map((at) => ({ at, radius: 430 })),
    woods: [
      thicket({ maple: 3, gold: 2, pine: 2 }, '-60,100 2100,100 2080,520 1536,440 800,580 -60,760', 160),
      thicket({ maple: 2, gold: 2, pine: 2 }, '2400,100 3130,100 3130,780 2420,620', 160),
      thicket({ gold: 3, maple: 2 }, '-60,900 230,950 200,1700 280,2500 1200,2820 1250,3400 -60,3400', 160),
      thicket({ maple: 3, gold: 2 }, '3130,900 2860,980 2890,1750 2820,2560 1880,2820 1830,3400 3130,3400', 160),
    ],
    grove: { trees: { maple: 2, gold: 3, green: 1 }, gap: 280, threshold: 0.5 },
  }),
];
