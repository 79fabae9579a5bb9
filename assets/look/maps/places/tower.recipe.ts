/** Tower floor: one walled platform high in the night, with the way up in its far corner. */
import { diagonalGrid } from '../geometry/camera';
import { BOTH_SIDES, seededRandom } from '../geometry/math';
import { TOWER } from '../landmarks.list';
import { mapRecipe } from '../mapRecipe';
import { thing } from '../things/catalogue';
import { cloudSea } from './cloudSea';
import { along, onCell } from './layout';
import { STARLIT } from './moods.list';

/**
 * Places on the platform are given as grid pairs from its middle, so the layout moves as a whole
 * when the middle cell in the landmarks changes.
 */
const at = diagonalGrid(onCell(TOWER.middle));
/**
 * Half a side of the plinth, which is therefore 1380 by 1380.
 */
const HALF = 690;
/**
 * The barriers stand 8 inside the rim, at 682, so that they rest on the plinth.
 */
const EDGE = HALF - 8;

/**
 * The two runs of barriers share their end corners, (-682, 682) and (682, -682), and so close the
 * square. The run through (-682, -682), behind the pagoda, has tiles and plaster; the other is
 * given no look. The clouds have a generator of their own.
 */
export default [
  mapRecipe(1006, {
    size: [2048, 2048],
    seed: 42,
    mood: STARLIT,
    aloft: true,
    grain: 45,
    start: onCell(TOWER.start),
    walk: [onCell(TOWER.start), at(300, 300), at(-100, 380), onCell(TOWER.stair), at(200, -380)],
    things: [
      thing('plinth', at(0, 0), { turn: 45, width: HALF * 2, depth: HALF * 2 }),
      thing('inlay', at(0, 0), { radius: 360, yin: '#4a54b0' }),
      thing('pagoda', at(-510, -510), { tiles: 'violet', floors: 4 }),
      ...[-220, 80, 380].flatMap((step) => [
        thing('lamp', at(-610, step), { turn: 45 }),
        thing('lamp', at(step, -610), { turn: 45 }),
      ]),
      ...BOTH_SIDES.flatMap((side) => [
        thing('censer', at(side * 570, -side * 570)),
        thing('lion', at(-360 + side * 130, -360 - side * 130)),
        thing('crystal', at(-70 + side * 530, -70 - side * 530), { size: 0.8 }),
        thing('lamp', at(360 + side * 250, 360 - side * 250), { turn: 45 }),
      ]),
      ...cloudSea(seededRandom(6), [2150, 2300]),
    ],
    barriers: [
      ...along([at(-EDGE, EDGE), at(-EDGE, -EDGE), at(EDGE, -EDGE)], {
        tiles: 'violet',
        plaster: '#e8e4f0',
        height: 70,
      }),
      ...along([at(-EDGE, EDGE), at(EDGE, EDGE), at(EDGE, -EDGE)]),
    ],
  }),
];
