/** War field: two camps, each behind a moat of three bridges, and the paved court between them. */
import type { Point } from '../geometry/camera';
import { mix } from '../geometry/math';
import { WAR_FIELD } from '../landmarks.list';
import { mapRecipe } from '../mapRecipe';
import { thing } from '../things/catalogue';
import { beside, circleOf, onCell, thicket } from './layout';
import { STEPPE } from './moods.list';
import { points } from './sketching';

/**
 * Centre of the medallion, the ring of censers and the widest clearing, and the point where the
 * two halves of the walk meet.
 */
const middle = onCell(WAR_FIELD.middle);
/**
 * Needs four corners in order round the court, since they serve as its outline and also as the
 * edges of the halves: side 0 takes corners 2 and 3, side 1 takes 0 and 1.
 */
const court = WAR_FIELD.court.map(onCell);
/**
 * Share 0 is `a` and 1 is `b`. The moats also ask for shares beyond the ends, from -1.3 to 2, so
 * that they run on past the court.
 */
const between = (a: Point, b: Point, share: number): Point => [mix(a[0], b[0], share), mix(a[1], b[1], share)];

/** One half is the other turned about the middle, so that neither side has the shorter way. */
const halves = WAR_FIELD.camps.map((camp, side) => {
  // The sign that turns one half into the other. With `out` 100, side 0 is shifted by (-76, 39)
  // and side 1 by (76, -39). A step of `out` is thus about 0.85 of a unit on the map.
  const way = side === 0 ? 1 : -1;
  const [cloth, tiles] = side === 0 ? (['#2b6f9a', 'blue'] as const) : (['#c8402f', 'red'] as const);
  /** `share` runs along this half's edge of the court, `out` away from it. */
  const at = (share: number, out: number) =>
    beside(between(court[2 - 2 * side], court[3 - 2 * side], share), -way * out * 0.76, way * out * 0.39);
  // First point of the walk, end of all three lanes and centre of the camp's paving.
  const home = onCell(camp.start);
  // Bridges, dirt roads, banners and lions all follow these shares. They are even about 0.5, so
  // the outer lanes lie equally far from the middle one.
  const lanes = [0.12, 0.5, 0.88];
  // The numbers for `out` belong together: the moat runs at 250, and the bridges from 60 to 440
  // are centred on it. The roads start at 400, so they reach under the bridge ends. Banners at 470
  // stand just beyond the bridge, lions at -40 just inside the court.
  return {
    walk: [home, at(0.5, 480), at(0.5, 0)],
    moat: { level: -12, width: 170, line: [-1.3, -0.5, 0, 0.5, 1, 1.5, 2].map((share) => at(share, 250)) },
    bridges: lanes.map((share) => ({ from: at(share, 60), to: at(share, 440), width: 190, rise: 34 })),
    roads: [
      ...lanes.map((share) => ({ paving: 'dirt' as const, width: 150, line: [at(share, 400), at(share, 620), home] })),
      { paving: 'stone' as const, outline: circleOf(home, 520, 10) },
    ],
    things: [
      thing('inlay', home, { radius: 170, yin: cloth }),
      ...[camp.guardian, camp.statue, camp.crystal].map((cell) =>
        thing('terrace', beside(onCell(cell), 0, 12), { radius: 70 }),
      ),
      thing('hall', beside(home, side ? 300 : -720, side ? -300 : 150), { tiles, floors: 2, turn: side ? -45 : 45 }),
      ...[-0.15, 1.15].map((share) => thing('pagoda', at(share, 560), { tiles, floors: 2, turn: 45, size: 0.9 })),
      ...lanes.flatMap((share) =>
        [-0.1, 0.1].flatMap((hand) => [
          thing('banner', at(share + hand, 470), { cloth }),
          thing('lion', at(share + hand, -40), { turn: way * 45 }),
        ]),
      ),
      ...[0.3, 0.7].flatMap((share) => [
        thing('stall', at(share, 560), { cloth, turn: -45 }),
        thing('crates', at(share - 0.08, 590)),
      ]),
      thing('cart', at(0, 820), { turn: 30 }),
      thing('jars', at(1, 820)),
    ],
  };
});

/**
 * The walk goes from one home over the middle to the other. `toReversed` makes a copy, which
 * matters because the clearings read `walk[0]` as the home of each half; reversing in place would
 * put the second clearing at the edge of the court. Boats lie at -10, 2 above the lake and the
 * moats.
 */
export default [
  mapRecipe(1007, {
    size: [6144, 4096],
    seed: 43,
    mood: STEPPE,
    grain: 45,
    moss: 0.4,
    plantSpacing: 2600,
    bareWater: true,
    start: halves[0].walk[0],
    walk: [...halves[0].walk, middle, ...halves[1].walk.toReversed()],
    levels: [
      {
        height: 190,
        outline: points('1500,-400 6500,-400 6500,560 5600,520 4700,640 3900,480 3000,380 2200,420 1600,200'),
      },
    ],
    waters: [
      ...halves.map(({ moat }) => moat),
      {
        level: -12,
        outline: points(
          '-400,-500 1300,-500 1500,600 1900,1300 1650,2100 1500,2900 1650,3700 1800,4800 -400,4800 -500,2000',
        ),
      },
    ],
    roads: [{ paving: 'brick', straight: true, outline: court }, ...halves.flatMap(({ roads }) => roads)],
    bridges: halves.flatMap(({ bridges }) => bridges),
    things: [
      thing('terrace', beside(middle, 0, 12), { radius: 430 }),
      thing('inlay', beside(middle, 0, 12), { radius: 320, level: 15, yin: '#b8862e' }),
      ...circleOf(middle, 580, 4).map((at) => thing('censer', at)),
      ...court.map((corner) => thing('sword', between(corner, middle, 0.2), { size: 1.5, turn: 20 })),
      ...points('3350,1950 3700,1780 4900,2720 4550,2890').map((at, i) => thing('ruinPillar', at, { seed: i + 1 })),
      ...points('3200,1560 5150,3120').map((at, i) => thing('ruinWall', at, { seed: i + 2, turn: 40 })),
      ...points('1300,1500 1150,2500 1350,3400').map((at, i) =>
        thing('boat', at, { turn: i * 40 - 20, level: -10, size: 1.5 }),
      ),
      ...points('1850,900 2050,1700 700,900 500,3000 4300,560').map((at, i) =>
        thing('peak', at, { turn: i * 40, size: 1.8 }),
      ),
      ...halves.flatMap(({ things }) => things),
    ],
    clearings: [{ at: middle, radius: 1300 }, ...halves.map(({ walk }) => ({ at: walk[0], radius: 1000 }))],
    woods: [
      thicket({ pine: 3, gold: 1 }, '1700,100 6200,100 6200,470 4700,560 3000,320 1800,330', 190),
      thicket({ pine: 2, gold: 1 }, '1800,700 2800,650 3000,1050 2500,1500 2050,1400', 190),
      thicket({ pine: 2, gold: 1 }, '5500,3400 6200,3100 6200,4400 5200,4400 5100,3900', 190),
    ],
    grove: { trees: { pine: 2, dead: 1, gold: 1 }, gap: 380, threshold: 0.55 },
  }),
];
