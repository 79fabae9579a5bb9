/** Dark forest: a path winds past ruins, glowing plants and a black pool to the altar. */
import type { Point } from '../geometry/camera';
import { times } from '../geometry/math';
import { mapRecipe } from '../mapRecipe';
import { type GrownKind, thing } from '../things/catalogue';
import { HAUNTED, type Mixture } from '../world/moods';
import type { Wood } from '../world/Plan';
import { points } from './sketching';

/**
 * Serves both as paving and as the first part of the walk, so the points must stay in walking
 * order, beginning at the start. The last one lies at the foot of the stairs, whose bottom is
 * [2800, 1430]. The spur to the black pool branches off at 1300,2230 and has to move with that
 * point.
 */
const lowRoad = points(`
  3700,2880 3500,2600 2950,2480 2600,2700 2050,2760 1500,2560 1300,2230
  1700,2000 2250,2060 2750,2080 3250,1960 3560,1640 3250,1370 2800,1420`);
/**
 * Begins at the head of the stairs, whose top is [2580, 1290], and ends beside the altar. The two
 * roads don't touch: the stairs fill the gap between them, and the walk simply goes on from one
 * list to the other.
 */
const highRoad = points('2550,1300 2150,1180 1650,1230 1150,1370 760,1180 900,860 1330,740 1750,780');

/** A loose spiral of glowing things. */
const patch = (kind: GrownKind, [x, y]: Point, count: number, radius: number) =>
  times(count, (i) => {
    // Grows from half the radius outwards and stays below 1.1 times the radius. With 6 things and
    // a radius of 90, the first stands 45 from the middle and the last 90 * (0.5 + 5 / 6 * 0.6) =
    // 90. The step of 2.4 radians, about 137 degrees, keeps neighbours in the list well apart.
    const reach = radius * (0.5 + (i / count) * 0.6);
    const at: Point = [x + Math.cos(i * 2.4) * reach, y + Math.sin(i * 2.4) * reach * 0.6];
    // Sizes look irregular but need no random numbers, so a patch stays the same on every run. The
    // remainders for i = 0 to 5 are 0, 7, 4, 1, 8 and 5, which gives sizes between 0.7 and 1.2.
    return thing(kind, at, { turn: i * 50, size: 0.7 + ((i * 37) % 10) / 16 });
  });

/**
 * Seeds count up from `firstSeed` in the order of the places, so inserting a place changes the
 * seeds of the pillars after it.
 */
const pillars = (firstSeed: number, places: string) =>
  points(places).map((at, i) => thing('ruinPillar', at, { seed: firstSeed + i }));

/**
 * Unlike the function of the same name in `layout.ts`, this one adds undergrowth and takes no gap.
 */
const thicket = (trees: Mixture, outline: string): Wood => ({
  thick: true,
  trees,
  undergrowth: { darkBush: 4, blueMushroom: 0.4, pinkMushroom: 0.3 },
  outline: points(outline),
});

/**
 * Heights belong together here: the upper pool at 118 lies 12 below its ground of 130, just as the
 * lower waters lie 12 below 0. A new height for the upper level needs a new one for that pool.
 */
export default [
  mapRecipe(1003, {
    size: [4096, 3072],
    seed: 13,
    mood: HAUNTED,
    swell: 12,
    moss: 0.8,
    plantSpacing: 560,
    bareWater: true,
    start: lowRoad[0],
    walk: [...lowRoad, ...highRoad],
    levels: [
      {
        height: 130,
        outline: points(`
          -300,-400 4400,-400 4400,900 3700,1010 3150,1130 2700,1290
          2250,1420 1700,1480 1100,1640 500,1560 -300,1700`),
      },
    ],
    waters: [
      { level: -12, outline: points('200,2000 620,1900 1000,2050 1020,2350 640,2500 230,2380') },
      { level: -12, width: 130, line: points('800,2350 1000,2700 1130,3200 1150,3700') },
      { level: 118, outline: points('2700,560 3200,480 3500,640 3300,820 2850,800') },
    ],
    roads: [
      { paving: 'dirt', width: 130, line: lowRoad },
      { paving: 'dirt', width: 130, line: highRoad },
      { paving: 'dirt', width: 90, line: points('1300,2230 1150,2130 1060,2200') },
      { paving: 'dirt', width: 100, line: points('2150,1180 2350,900 2620,760') },
      { paving: 'stone', outline: points('1500,620 2100,600 2200,860 1850,960 1450,900') },
      { paving: 'stone', outline: points('1950,1940 2500,1920 2560,2170 2000,2190') },
    ],
    stairs: [{ top: [2580, 1290], bottom: [2800, 1430], width: 190 }],
    things: [
      thing('altar', [1800, 740]),
      thing('ruinArch', [2250, 1940]),
      thing('ruinArch', [1280, 960], { turn: 30 }),
      thing('ruinWall', [2560, 1900], { turn: 30, seed: 2 }),
      thing('ruinWall', [1880, 1900], { turn: -20, seed: 3 }),
      ...pillars(1, '1480,640 2120,640 1420,860 2180,880'),
      ...pillars(4, '2020,2240 2520,2220 3000,2330 1160,2420 3400,2250'),
      thing('stele', [3420, 2760], { turn: -15 }),
      thing('stele', [2700, 1500], { turn: 10 }),
      thing('lamp', [2480, 1390]),
      thing('lamp', [2930, 1530]),
      ...patch('blueMushroom', [3250, 2400], 6, 90),
      ...patch('pinkMushroom', [2300, 2600], 6, 100),
      ...patch('crystal', [1120, 1960], 5, 110),
      ...patch('blueMushroom', [1700, 2300], 5, 110),
      ...patch('violetCrystal', [3560, 1380], 5, 90),
      ...patch('pinkMushroom', [3050, 1760], 5, 100),
      ...patch('blueMushroom', [620, 1060], 5, 90),
      ...patch('violetCrystal', [1750, 1040], 4, 130),
      ...patch('crystal', [2640, 900], 4, 80),
      ...patch('pinkMushroom', [1500, 1400], 4, 90),
      ...patch('blueMushroom', [2950, 2800], 5, 100),
      ...patch('crystal', [1950, 2500], 3, 60),
      ...patch('pinkMushroom', [700, 2600], 5, 110),
    ],
    woods: [
      thicket({ dark: 4, violet: 2, dead: 1 }, '-60,2600 700,2640 880,3000 880,3500 -60,3500'),
      thicket({ dark: 4, violet: 2 }, '1300,2860 3200,2900 3400,3100 3400,3500 1300,3500'),
      thicket({ dark: 3, violet: 2 }, '3780,1100 4180,1100 4180,2700 3900,2600 3740,2200'),
      thicket({ dark: 4, violet: 1 }, '-60,200 1100,200 650,600 450,1100 -60,1400'),
      thicket({ dark: 4, violet: 2 }, '2300,200 4180,200 4180,700 3600,560 2600,440'),
      thicket({ violet: 3, dead: 1 }, '1800,1520 2500,1500 2900,1700 2700,1880 1900,1840'),
      thicket({ dark: 3, violet: 1 }, '1750,2230 2500,2260 2750,2420 2400,2500 1800,2440'),
    ],
    grove: {
      trees: { dark: 3, violet: 1, dead: 2 },
      gap: 230,
      threshold: 0.3,
      undergrowth: { darkBush: 3, boulder: 1, blueMushroom: 0.6, pinkMushroom: 0.4 },
    },
  }),
];
