/*
 * Lists complete scenes as plain data, built once when the module loads. An entry is a plan
 * without its size, so whoever draws it has to add one. Things are placed in two ways: by plan
 * pixels, written out or parsed by `points`, and by `at`, which counts along the edges of a square
 * floor turned by 45 degrees. Where a list of points is mapped to things, the index often picks
 * the turn, the seed or the colour, so reordering the points changes the look as well. Outlines
 * and walls run far past the sides, for example from x -300 to 1100.
 */
import { DEPTH_SCALE, diagonalGrid, type Point } from '../geometry/camera';
import { TAU, times } from '../geometry/math';
import { type GrownKind, thing } from '../things/catalogue';
import { DUSK, HAUNTED, HEAVEN, SPRING } from '../world/moods';
import type { Plan } from '../world/Plan';
import { AUTUMN, GILDED, SCORCHED, SNOWBOUND, STARLIT, STEPPE, TEMPLE, TOURNEY } from './moods.list';
import { points } from './sketching';

/** A screen of scenery round a floor that stays quiet from y 480 to 1130. */
export interface BattleGround extends Omit<Plan, 'size'> {
  /** The colours of the veils over its top and its bottom. */
  air: { light: string; dark: string };
  /** Pixels per design pixel. Up to 1.4 it is drawn in two pieces, not four. */
  scale?: number;
}

/**
 * The centre of the round floors: terraces, inlays and clearings share it, so that they stay
 * concentric when it moves. The origin of `at` lies 15 higher and the centre of `ringOfThree` 5
 * higher, and neither follows a change made here. A level circle of radius 440 round this point is
 * squashed by DEPTH_SCALE, about 0.588, and covers y 556 to 1074, which is inside the quiet band
 * from 480 to 1130. A radius above about 535 would leave that band at the lower edge.
 */
const MIDDLE: Point = [360, 815];
/**
 * The first number runs down to the right, the second down to the left, so swapping them mirrors a
 * place about x 360: `at(-370, 60)` is about [56, 671] and `at(60, -370)` about [664, 671]. In
 * `cloud` the plinth is 800 wide and its edges lie at 400; the barriers at 394 keep 6 inside them
 * and close a full square, from y 472 at its top corner to 1128 at its bottom one. In `tower` the
 * plinth is centred on 200 and 1700 wide, so its far edges lie at -650, and the two walls at -642
 * keep 8 inside.
 */
const at = diagonalGrid([360, 800]);

/**
 * Three things of one kind, a third of a turn apart on a level circle. The angle is in radians
 * and, as y grows downwards, runs clockwise in the picture from the right. `forest` calls this
 * twice with nearly equal radii, 430 and 440, and first angles of 0.5 and 1.7, so each pink
 * mushroom stands about 69 degrees on from a blue one and the two kinds alternate. Both radii
 * exceed that scene's clearing of 360, which keeps the mushrooms round the floor and not on it.
 */
const ringOfThree = (kind: GrownKind, radius: number, firstAngle: number, size: number) =>
  times(3, (i) => {
    // For a first angle of 0.5 the three angles are 0.5, about 2.59 and about 4.69. With radius
    // 430 they give roughly [737, 931], [-7, 942] and [350, 557]: one at the right, one at the
    // left and one at the top.
    const angle = (i / 3) * TAU + firstAngle;
    // Places are plan pixels, in which depth is already foreshortened, so the sine has to be
    // multiplied by DEPTH_SCALE while the cosine is not. Without it the ring would be as high as
    // it is wide and would seem to stand upright: radius 430 would reach up to y 380 instead of
    // 557. The centre is written out as 360 and 810, so it does not move along with MIDDLE.
    return thing(kind, [360 + Math.cos(angle) * radius, 810 + Math.sin(angle) * radius * DEPTH_SCALE], {
      size,
      passable: true,
    });
  });

/** By the name that a map's `BossMap` gives. */
export const BATTLE_GROUNDS: Record<string, BattleGround> = {
  valley: {
    seed: 31,
    mood: SPRING,
    air: { light: '#eef6e2', dark: '#20404a' },
    plantSpacing: 420,
    clearings: [{ at: MIDDLE, radius: 470 }],
    levels: [{ height: 210, outline: points('-300,-400 1100,-400 1100,470 760,480 560,440 330,455 100,440 -300,500') }],
    waters: [
      { level: 200, width: 110, line: points('560,100 570,300 570,440') },
      { level: -10, outline: points('400,470 560,440 760,470 840,540 640,565 440,535') },
    ],
    falls: [{ at: [570, 462], width: 110, height: 210, level: -10 }],
    roads: [{ paving: 'dirt', width: 110, line: points('360,1000 330,1250 260,1700') }],
    things: [
      thing('terrace', MIDDLE, { radius: 440 }),
      thing('inlay', MIDDLE, { radius: 330, level: 15 }),
      thing('peach', [40, 560]),
      thing('plum', [150, 500], { turn: 70 }),
      thing('peach', [60, 1330], { size: 0.9 }),
      thing('peach', [700, 1370], { turn: 120 }),
      thing('pavilion', [190, 400], { size: 0.9 }),
      thing('pine', [390, 400]),
      thing('peach', [700, 420], { turn: 50 }),
      thing('green', [30, 400]),
      thing('boulder', [600, 1190]),
      thing('bloom', [520, 1250]),
      thing('azalea', [130, 1180]),
      thing('lamp', [30, 1010]),
      thing('lamp', [700, 640]),
      thing('bush', [690, 1120]),
      thing('peach', [520, 390], { turn: 90, size: 0.8 }),
    ],
  },
  town: {
    seed: 32,
    mood: DUSK,
    air: { light: '#ffd0a0', dark: '#2a1c44' },
    grain: 45,
    roads: [{ paving: 'brick', straight: true, outline: points('-300,-300 1100,-300 1100,2000 -300,2000') }],
    things: [
      thing('hall', [360, 350], { floors: 2, halfWidth: 118, size: 0.92 }),
      thing('inlay', MIDDLE, { radius: 330 }),
      thing('house', [20, 480], { turn: 45, sign: '#c8402f', size: 0.9 }),
      thing('house', [705, 470], { turn: -45, tiles: 'blue', sign: '#2b6f9a', size: 0.9 }),
      thing('lanternPole', [170, 520]),
      thing('lanternPole', [550, 520]),
      thing('stall', [40, 1250], { turn: 45, seed: 2 }),
      thing('stall', [690, 1300], { turn: -45, cloth: '#2f86a8', seed: 4 }),
      thing('lanternPole', [30, 1120]),
      thing('lanternPole', [700, 1130]),
      thing('lamp', [36, 900]),
      thing('lamp', [690, 760]),
      thing('jars', [150, 1230]),
      thing('crates', [590, 1240], { turn: 10 }),
      thing('peach', [700, 600], { size: 0.7 }),
    ],
  },
  forest: {
    seed: 33,
    mood: HAUNTED,
    air: { light: '#a8a0f0', dark: '#120c30' },
    plantSpacing: 420,
    moss: 0.8,
    clearings: [{ at: MIDDLE, radius: 360 }],
    levels: [{ height: 150, outline: points('-300,-400 1100,-400 1100,400 700,400 400,330 100,380 -300,440') }],
    roads: [
      { paving: 'stone', outline: points('30,660 360,590 690,660 740,820 640,1000 360,1060 70,990 -20,820') },
      { paving: 'dirt', width: 130, line: points('360,800 380,500 330,420') },
      { paving: 'dirt', width: 130, line: points('360,1000 420,1300 400,1700') },
    ],
    things: [
      thing('ruinArch', [360, 470], { size: 0.95 }),
      thing('ruinPillar', [90, 560], { seed: 2 }),
      thing('ruinPillar', [640, 560], { seed: 5 }),
      thing('dark', [20, 480]),
      thing('violet', [700, 470]),
      thing('dark', [200, 340], { turn: 40 }),
      thing('dark', [560, 330], { turn: 80 }),
      thing('violet', [380, 310], { turn: 10 }),
      thing('dead', [700, 1160], { size: 0.8 }),
      thing('dark', [20, 1340]),
      thing('violet', [690, 1390]),
      ...ringOfThree('blueMushroom', 430, 0.5, 0.9),
      ...ringOfThree('pinkMushroom', 440, 1.7, 0.8),
      thing('violetCrystal', [200, 500]),
      thing('crystal', [540, 505]),
      thing('blueMushroom', [150, 1200]),
      thing('pinkMushroom', [560, 1200]),
      thing('inlay', MIDDLE, { radius: 250, yin: '#6a58a8' }),
    ],
  },
  cloud: {
    seed: 34,
    mood: HEAVEN,
    air: { light: '#ffffff', dark: '#4a6a9c' },
    aloft: true,
    grain: 45,
    things: [
      thing('plinth', at(0, 0), { turn: 45, width: 800, depth: 800 }),
      thing('inlay', at(0, 0), { radius: 320 }),
      thing('plinth', at(-700, -700), { turn: 45, width: 420, depth: 420 }),
      thing('pagoda', at(-700, -700), { turn: 45, tiles: 'blue', size: 0.85 }),
      thing('peach', at(-330, -330), { size: 0.9 }),
      thing('lamp', at(-370, 60)),
      thing('lamp', at(60, -370)),
      thing('peach', at(-340, 310), { turn: 60, size: 0.8 }),
      thing('plum', at(320, -330), { size: 0.8 }),
      ...times(60, (i) => {
        // Scatters the clouds by remainders instead of a random source, so the places are the same
        // on every load. Five clouds share a row and the 12 rows are 140 apart. x stays between
        // -60 and 799, and since 137 and 860 have no common factor, no two of the 60 clouds get
        // the same x. The last term shifts a cloud down by 0 to 59, which breaks up the rows
        // without letting them overlap. Cloud 7 lands on x 959 % 860 - 60 = 39 and y 40 + 140 + 11
        // = 191.
        const place: Point = [((i * 137) % 860) - 60, 40 + Math.floor(i / 5) * 140 + ((i * 53) % 60)];
        // Seeds go round from 1 to 4, levels lie between -190 and -121 and sizes between 1 and
        // 1.75, so the whole field floats well below height 0, where the plinth is placed. Cloud 7
        // gets seed 4, level 49 - 190 = -141 and size 1 + 3 / 12 = 1.25. A low level also moves a
        // thing down in the picture, by HEIGHT_SCALE or about 0.81 per unit, here some 114 pixels.
        // The five clouds added after these are larger and lie at -60, above the whole field.
        return thing('cloud', place, {
          seed: 1 + (i % 4),
          level: ((i * 37) % 70) - 190,
          size: 1 + ((i * 29) % 10) / 12,
        });
      }),
      ...points('-30,1330 130,1420 620,1420 760,1330 380,1470').map((place, i) =>
        thing('cloud', place, { seed: 1 + (i % 4), level: -60, size: 1.5 }),
      ),
    ],
    barriers: [-394, 394].flatMap((side) => [
      { from: at(-394, side), to: at(394, side) },
      { from: at(side, -394), to: at(side, 394) },
    ]),
  },
  arena: {
    seed: 35,
    scale: 1.4,
    mood: TOURNEY,
    air: { light: '#fff0d0', dark: '#4a2418' },
    roads: [{ paving: 'brick', straight: true, outline: points('-300,-300 1100,-300 1100,2000 -300,2000') }],
    things: [
      thing('terrace', MIDDLE, { radius: 460 }),
      thing('inlay', MIDDLE, { radius: 320, level: 15, yin: '#b8402e' }),
      thing('hall', [360, 300], { tiles: 'red', halfWidth: 130 }),
      thing('censer', [360, 470]),
      ...points('50,540 200,480 520,480 670,540').map((place, i) =>
        thing('banner', place, { cloth: i % 3 ? '#e0a030' : '#c8402f' }),
      ),
      ...points('10,330 715,330 -10,1380 730,1380').map((place, i) => thing('maple', place, { turn: i * 70 })),
      ...points('170,1230 550,1230').map((place) => thing('lion', place)),
    ],
  },
  tower: {
    seed: 36,
    scale: 1.4,
    mood: STARLIT,
    air: { light: '#8890e8', dark: '#101440' },
    aloft: true,
    grain: 45,
    things: [
      thing('plinth', at(200, 200), { turn: 45, width: 1700, depth: 1700 }),
      thing('inlay', at(0, 0), { radius: 320, yin: '#4a54b0' }),
      thing('pagoda', [360, 400], { tiles: 'violet', size: 0.8 }),
      ...points('60,540 660,540 30,1130 690,1130').map((place) => thing('lamp', place, { turn: 45 })),
      ...points('190,480 530,480').map((place) => thing('crystal', place)),
      ...points('0,60 200,20 520,40 720,80 20,260 700,240').map((place, i) =>
        thing('cloud', place, { seed: 1 + (i % 4), level: -170, size: 1.8 }),
      ),
    ],
    barriers: [at(-642, 600), at(600, -642)].map((to) => ({
      from: at(-642, -642),
      to,
      wall: { tiles: 'violet', plaster: '#e8e4f0', height: 60 },
    })),
  },
  warField: {
    seed: 37,
    scale: 1.4,
    mood: STEPPE,
    air: { light: '#f4e4c0', dark: '#38301c' },
    bareWater: true,
    waters: [{ level: -12, width: 130, line: points('-200,400 360,390 900,400') }],
    bridges: [{ from: [360, 490], to: [360, 290], width: 190, rise: 30 }],
    roads: [
      { paving: 'dirt', outline: points('0,620 360,520 720,620 780,850 660,1080 360,1140 60,1080 -60,850') },
      { paving: 'dirt', width: 160, line: points('360,-100 360,1700') },
    ],
    things: [
      thing('gate', [360, 230], { tiles: 'red' }),
      ...points('50,270 670,270').map((place) =>
        thing('pagoda', place, { tiles: 'red', floors: 2, turn: 45, size: 0.8 }),
      ),
      ...points('40,560 200,500 520,500').map((place) => thing('banner', place, { cloth: '#c8402f' })),
      ...points('690,1180 560,1300').map((place) => thing('banner', place)),
      thing('sword', [670, 570], { turn: -20 }),
      thing('cart', [70, 1200], { turn: 30 }),
      thing('crates', [180, 1260]),
    ],
    barriers: [
      { from: [-100, 250], to: [190, 250], wall: {} },
      { from: [530, 250], to: [820, 250], wall: {} },
    ],
  },
  park: {
    seed: 38,
    scale: 1.4,
    mood: AUTUMN,
    air: { light: '#fff0c8', dark: '#48300c' },
    plantSpacing: 700,
    clearings: [{ at: MIDDLE, radius: 420 }],
    waters: [{ level: -10, outline: points('200,250 500,170 860,240 820,420 480,440 260,390') }],
    roads: [{ paving: 'dirt', outline: points('60,680 360,600 660,680 700,850 600,1020 360,1070 110,1010 20,840') }],
    things: [
      thing('pavilion', [130, 350], { tiles: 'green', turn: 30 }),
      thing('boat', [540, 320], { turn: 20, level: -8 }),
      ...points('10,560 300,160 690,130 730,1370').map((place, i) => thing('maple', place, { turn: i * 70 })),
      ...points('60,160 500,110 715,560 10,1360').map((place, i) => thing('gold', place, { turn: i * 70 })),
      thing('azalea', [150, 1190]),
      thing('boulder', [590, 1200]),
    ],
    barriers: [{ from: [60, 510], to: [660, 510] }],
  },
  waste: {
    seed: 39,
    scale: 1.4,
    mood: SCORCHED,
    air: { light: '#ff9868', dark: '#280c14' },
    moss: 0,
    bareWater: true,
    plantSpacing: 1800,
    levels: [{ height: 200, outline: points('-300,-400 1100,-400 1100,340 700,300 360,250 20,300 -300,340') }],
    waters: [{ level: -10, width: 110, line: points('-200,1130 100,1210 400,1250 900,1170') }],
    roads: [{ paving: 'stone', outline: points('30,620 360,480 690,620 740,820 640,1000 360,1070 70,990 -20,820') }],
    things: [
      thing('gate', [360, 440], { tiles: 'violet', size: 1.15, tint: [0.75, 0.55, 0.7] }),
      thing('inlay', MIDDLE, { radius: 270, yin: '#a02848' }),
      ...points('10,430 710,430').map((place, i) => thing('peak', place, { turn: i * 60, size: 1.2 })),
      ...points('100,530 620,530').map((place, i) => thing('violetCrystal', place, { turn: i * 60 })),
      ...points('120,250 620,240 710,1120').map((place, i) => thing('dead', place, { turn: i * 60, size: 0.8 })),
    ],
  },
  sites: {
    seed: 40,
    scale: 1.4,
    mood: { ...SNOWBOUND, plants: { pebble: 1 } },
    air: { light: '#f0f8ff', dark: '#28486c' },
    moss: 0,
    plantSpacing: 3000,
    levels: [{ height: 170, outline: points('-300,-400 1100,-400 1100,400 700,350 360,300 20,350 -300,400') }],
    roads: [{ paving: 'stone', width: 150, line: points('360,420 360,1700') }],
    things: [
      thing('terrace', MIDDLE, { radius: 420 }),
      thing('inlay', MIDDLE, { radius: 310, level: 15, yin: '#3a72b4' }),
      thing('pavilion', [360, 430], { tiles: 'blue' }),
      ...points('170,500 560,500 110,1190').map((place, i) => thing('crystal', place, { turn: i * 60 })),
      ...points('20,520 120,290 590,280 700,310 10,1390').map((place, i) => thing('pine', place, { turn: i * 70 })),
      ...points('705,540 710,1370').map((place, i) => thing('plum', place, { turn: i * 70, size: 0.9 })),
    ],
  },
  hall: {
    seed: 41,
    scale: 1.4,
    mood: GILDED,
    air: { light: '#ffe8b8', dark: '#48200c' },
    roads: [{ paving: 'brick', straight: true, outline: points('-300,-300 1100,-300 1100,2000 -300,2000') }],
    things: [
      thing('gate', [360, 420], { tiles: 'red' }),
      thing('hall', [360, 130], { tiles: 'red', halfWidth: 170 }),
      thing('inlay', MIDDLE, { radius: 330, yin: '#b8862e' }),
      ...points('130,490 590,490').map((place) => thing('lion', place)),
      ...points('30,580 690,580').map((place) => thing('banner', place, { cloth: '#e0a030' })),
      ...points('60,1220 660,1220').map((place) => thing('censer', place)),
      ...points('20,330 700,330').map((place, i) => thing('gold', place, { turn: i * 70 })),
    ],
    barriers: [
      [-100, 190],
      [530, 820],
    ].map(([from, to]) => ({ from: [from, 410], to: [to, 410], wall: { tiles: 'red', plaster: '#d8604c' } })),
  },
  temple: {
    seed: 42,
    scale: 1.4,
    mood: { ...TEMPLE, plants: { pebble: 1 } },
    air: { light: '#ffe4d0', dark: '#2c1840' },
    moss: 0,
    plantSpacing: 3000,
    levels: [{ height: 170, outline: points('-300,-400 1100,-400 1100,400 700,350 360,300 20,350 -300,400') }],
    roads: [{ paving: 'stone', width: 150, line: points('360,420 360,1700') }],
    things: [
      thing('terrace', MIDDLE, { radius: 420 }),
      thing('inlay', MIDDLE, { radius: 310, level: 15, yin: '#b8402e' }),
      thing('hall', [360, 340], { tiles: 'violet', halfWidth: 130 }),
      ...points('150,500 570,500 110,1190').map((place, i) => thing('violetCrystal', place, { turn: i * 60 })),
      ...points('20,520 90,290 630,280 710,520').map((place, i) => thing('gold', place, { turn: i * 70 })),
      ...points('10,1390 710,1370').map((place, i) => thing('maple', place, { turn: i * 70 })),
    ],
  },
};
