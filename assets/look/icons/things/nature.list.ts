/*
 * Builds icons from stacked shapes, each given a material, on a field of about 100 by 100 units.
 * Parts are listed from back to front, so their order decides what covers what. Icons whose
 * materials vary are functions of material names; the others are constants, built once when the
 * module loads.
 */
import { box, circle, ellipse, line, pair } from '#look/interface/paint/shapes';
import { inlay, type MaterialName, thing, tilted } from '../icon';

export const lotus = (petals: MaterialName) =>
  thing(
    [ellipse(50, 86, 46, 10), 'green', 6],
    [pair('M50 84C22 84 4 66 2 46C18 44 34 56 44 74Z', 50), petals, 8],
    [pair('M48 84C24 74 16 46 22 24C38 32 50 54 50 80Z', 50), petals, 9],
    ['M50 86C32 70 32 34 50 8C68 34 68 70 50 86Z', petals, 12, { glow: [0.26, 0] }],
  );

/**
 * The jade veins are written out for both sides, stopping at 44 and 56, 6 units either side of the
 * middle. They follow the leaves, which would otherwise hide them.
 */
export const peach = thing(
  ['M56 4C60 20 90 26 90 56C90 78 70 88 50 84C30 88 10 78 10 56C10 28 44 24 56 4Z', 'pink', 34, { glow: [0.04, 0.2] }],
  inlay('M54 16C40 34 38 58 48 80', 2, 'red'),
  [pair('M50 84C38 70 16 70 2 82C16 98 40 98 50 84Z', 50), 'green', 7],
  inlay('M14 83H44M56 83H86', 1.8, 'jade'),
);

export const lingzhi = thing(
  [line('M46 94C36 76 58 66 50 44M48 82C60 80 70 76 76 66', 11), 'wood', 5],
  ['M58 62C58 48 96 46 97 62C97 74 58 76 58 62Z', 'red', 8],
  ['M4 36C2 14 30 4 46 8C66 2 88 16 84 36C82 52 58 54 46 46C32 54 6 52 4 36Z', 'red', 14],
  inlay('M16 34C16 20 34 16 46 20C58 15 74 22 72 34M30 35C32 29 40 28 46 31C50 28 58 29 59 35', 3, 'amber'),
  [ellipse(46, 94, 26, 6), 'green', 4],
);

/**
 * The berries are two parts so that they overlap: centres 10 across and 12 down are 15.6 apart,
 * less than two radii of 9.
 */
export const herb = (leaves: MaterialName, berries: MaterialName) =>
  thing(
    [line('M50 98C46 70 54 50 50 24', 5), 'green', 2.5],
    [pair('M49 88C28 92 8 80 2 60C24 56 44 68 49 88Z', 50), leaves, 7],
    [pair('M50 62C32 62 16 48 16 28C36 30 48 44 50 62Z', 50), leaves, 7, { glow: [0.22, 0] }],
    [circle(50, 11, 9), berries, 9],
    [pair(circle(40, 23, 9), 50), berries, 9],
  );

/**
 * The cup comes last to hide the shell's foot: its rim dips to 84.5 in the middle, while the shell
 * reaches 92.
 */
export const egg = (shell: MaterialName) =>
  thing(
    ['M50 3C72 3 86 40 84 60C82 82 68 92 50 92C32 92 18 82 16 60C14 40 28 3 50 3Z', shell, 32, { glow: [0.24, -0.04] }],
    inlay('M22 46L34 38L44 48L56 38L66 48L78 42M40 66C40 56 58 56 58 66C58 72 48 72 49 66', 3.4, 'gold'),
    ['M6 74C28 88 72 88 94 74C92 92 76 99 50 99C24 99 8 92 6 74Z', 'gold', 6],
  );

export const feather = (vane: MaterialName) =>
  tilted(
    0.65,
    [
      'M50 -10C74 10 78 36 70 54L62 54L67 62C64 72 58 80 50 84C42 80 34 70 31 58L38 56L29 48C24 28 32 6 50 -10Z',
      vane,
      9,
      { glow: [0.24, -0.1] },
    ],
    [line('M50 34V108', 4), 'gold', 2],
    [ellipse(50, 22, 11, 14), 'gold', 4],
    [ellipse(50, 23, 6, 8), 'teal', 6],
  );

/**
 * The gold box hides the fang's top edge at 20 and the cord's ends at 12, and the jade sits on its
 * centre, (48, 18.5).
 */
export const fang = tilted(
  0.25,
  ['M30 20H66C74 50 66 82 30 102C42 74 40 48 30 20Z', 'paper', 14],
  [line('M40 12C36 -4 60 -4 56 12', 3.6), 'red', 2],
  [box(25, 10, 46, 17, 5), 'gold', 5],
  [circle(48, 18.5, 5), 'jade', 5],
);

/**
 * The white face repeats the head's jaw curve one unit further in at the cheeks, so reshape both
 * paths together.
 */
export const foxCub = thing(
  [pair('M10 50C2 32 6 12 12 2C28 6 40 18 44 30Z', 50), 'amber', 7],
  [pair('M17 38C13 28 14 20 16 13C24 17 30 23 33 30Z', 50), 'pink', 3, { line: 0 }],
  ['M50 22C76 22 90 40 90 54L99 66C86 84 66 94 50 94C34 94 14 84 1 66L10 54C10 40 24 22 50 22Z', 'amber', 24],
  [
    'M2 66C20 56 40 62 50 76C60 62 80 56 98 66C86 84 66 94 50 94C34 94 14 84 2 66Z',
    'white',
    10,
    { line: 0, shadow: undefined },
  ],
  [[pair(ellipse(31, 57, 6, 7.5), 50), ellipse(50, 76, 5.5, 4)], 'ink', 6, { line: 0, shadow: undefined }],
  ['M50 30C44 38 45 44 50 48C55 44 56 38 50 30Z', 'red', 3, { line: 0 }],
);
