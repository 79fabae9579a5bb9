import { DEPTH_SCALE, diagonalGrid, type Point } from '../geometry/camera';
import { TAU, times } from '../geometry/math';
import { type GrownKind, thing } from '../things/catalogue';
import { DUSK, HAUNTED, HEAVEN, SPRING } from '../world/moods';
import type { Plan } from '../world/Plan';
import { points } from './sketching';

/** A screen of scenery round a floor that stays quiet from y 480 to 1130. */
export interface BattleGround extends Omit<Plan, 'size'> {
  /** The colours of the veils over its top and its bottom. */
  air: { light: string; dark: string };
}

const MIDDLE: Point = [360, 815];
const at = diagonalGrid([360, 800]);

const ringOfThree = (kind: GrownKind, radius: number, firstAngle: number, size: number) =>
  times(3, (i) => {
    const angle = (i / 3) * TAU + firstAngle;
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
        const place: Point = [((i * 137) % 860) - 60, 40 + Math.floor(i / 5) * 140 + ((i * 53) % 60)];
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
};
