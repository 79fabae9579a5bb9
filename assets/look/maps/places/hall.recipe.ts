/** Hall of champions: a walled court with four columns of pedestals, and the gate to the other floor at its head. */
import { BOTH_SIDES } from '../geometry/math';
import { HALL } from '../landmarks.list';
import { mapRecipe } from '../mapRecipe';
import { thing } from '../things/catalogue';
import { along, beside, onCell, thicket } from './layout';
import { GILDED } from './moods.list';
import { points, steps } from './sketching';

/**
 * Both come from the shared landmarks, but the points of the walk between them are fixed and don't
 * follow if a landmark moves.
 */
const [start, gate] = [onCell(HALL.start), onCell(HALL.gate)];
/**
 * The order matters, because `along` joins each corner to the next: up the left side, across the
 * back and down the right. The front, from the last corner to the first, is closed by a second
 * call that passes no wall.
 */
const court = points('300,2680 300,800 1748,800 1748,2680');

/**
 * The posts at both sides stand at 1024 ± 655, which is 69 inside the court's walls. Their five
 * rows begin with a banner and alternate, so a side has three banners and two lantern poles.
 */
export default [
  mapRecipe(1011, {
    size: [2048, 3072],
    seed: 47,
    mood: GILDED,
    start,
    walk: [start, ...points('1024,1900 1024,1500 1024,1150'), gate],
    levels: [{ height: 110, straight: true, outline: points('-300,-400 2350,-400 2350,740 -300,740') }],
    roads: [
      { paving: 'brick', straight: true, outline: points('280,300 1768,300 1768,2700 280,2700') },
      { paving: 'stone', straight: true, width: 220, line: points('1024,2700 1024,3600') },
    ],
    things: [
      thing('hall', [1024, 560], { tiles: 'red', floors: 2, halfWidth: 190, size: 1.1 }),
      thing('gate', beside(gate, 0, -60), { tiles: 'red', size: 1.1 }),
      thing('inlay', start, { radius: 200, yin: '#b8862e' }),
      thing('inlay', [1024, 1820], { radius: 150, yin: '#b8402e' }),
      ...HALL.pedestals.flatMap((cell, i) => {
        const [at, radius] = [beside(onCell(cell), 0, 24), i < 2 ? 72 : 60];
        // Two discs make a stepped pedestal. For the first two cells they have radii of 98 and 68,
        // for the others 86 and 56, so a rim of 30 shows around the upper one.
        return [
          thing('terrace', at, { radius: radius + 26, tint: [1, 0.82, 0.45] }),
          thing('terrace', at, { radius: radius - 4, level: 15 }),
        ];
      }),
      ...BOTH_SIDES.flatMap((side) => [
        thing('pagoda', [1024 + side * 620, 600], { tiles: 'red', floors: 3, turn: 45 }),
        thing('lion', beside(gate, side * 290, 10)),
        thing('censer', beside(start, side * 330, 0)),
        thing('pond', [1024 + side * 560, 960], { seed: 2 + side }),
        ...steps(1300, 2500, 256).map((y, i) =>
          i % 2
            ? thing('lanternPole', [1024 + side * 655, y])
            : thing('banner', [1024 + side * 655, y], { cloth: '#e0a030' }),
        ),
      ]),
    ],
    barriers: [...along(court, { tiles: 'red', plaster: '#d8604c', height: 60 }), ...along([court[3], court[0]])],
    woods: [
      thicket({ gold: 3, pine: 1 }, '-60,820 190,820 190,2860 800,2900 800,3400 -60,3400', 170),
      thicket({ gold: 3, pine: 1 }, '2110,820 1860,820 1860,2860 1250,2900 1250,3400 2110,3400', 170),
    ],
  }),
];
