/*
 * Describes carved poles, wings and a spark as stacks of layers, each with an outline, a material
 * and a number. Outlines are laid out on a square of 100 and mostly written for the left half
 * only, then completed on the right. A crown passed to pole must therefore be a left half too.
 * Order matters: the crown comes before the body, which covers its root, and the pupils come after
 * the whites of the eyes.
 */
import { inlay, type MaterialName, thing } from '#look/icons/icon';
import { box, circle, diamond, ellipse, pair, star } from '#look/interface/paint/shapes';

/**
 * Completes a left half about x = 50, so a tip at x = 3 gets its twin at 97.
 */
const both = (path: string) => pair(path, 50);

/** Of wood, water, fire and thunder. */
export const CROWNS = [
  'M50 26C48 14 42 9 30 8C34 12 35 15 34 18C30 15 25 15 21 17C28 20 30 27 40 29ZM50 24C45 16 45 8 50 1Z',
  'M50 27C44 12 30 6 24 15C21 21 28 24 31 20C32 25 36 29 42 30ZM50 22C44 17 45 9 50 2Z',
  'M50 28V1C45 7 43 11 44 17C39 14 36 10 35 6C31 13 32 18 35 22C31 21 27 19 25 16C25 24 31 29 38 30Z',
  'M50 27V2L44 17L38 12L39 19L23 6L30 19L23 19L38 30Z',
];

/**
 * Three feathers a side, from the lowest to the highest and widest. Their roots end at x = 40,
 * inside the 33 to 67 of the pole's body.
 */
export const wings = (feathers: MaterialName) =>
  thing(
    [both('M40 62C28 62 16 58 10 48C20 52 30 52 40 50Z'), feathers, 5],
    [both('M40 54C24 56 8 48 3 34C14 41 28 42 40 40Z'), 'gold', 5],
    [both('M40 46C24 46 6 36 1 18C13 28 27 32 40 32Z'), feathers, 6],
  );

export const spark = (light: MaterialName) => thing([star(50, 50, 48, 12, 4), light, 10]);

/** Two carved faces on a stepped foot. */
export const pole = (crown: string, body: MaterialName, trim: MaterialName) =>
  thing(
    [both(crown), trim, 5],
    [box(23, 91, 54, 8, 2), 'darkgold', 3],
    [box(30, 85, 40, 8, 2), 'gold', 3],
    [box(36, 58, 28, 28, 3), 'wood', 9],
    [box(33, 24, 34, 34, 8), body, 12],
    [box(32, 56, 36, 5, 2), 'gold', 2],
    [both('M48 40C45 34 40 32 35 33C36 40 41 43 48 40Z'), 'white', 2],
    [pair(circle(42.5, 37.6, 2.3), 50), 'ink', 1],
    inlay('M34 31Q42 28 48 37M66 31Q58 28 52 37', 1.8, 'gold'),
    [diamond(50, 28, 4.4), 'red', 4],
    [box(40, 47, 20, 6, 3), 'ink', 1],
    [both('M42 47H46L44 54Z'), 'white', 1],
    [ellipse(50, 44, 4, 2.6), 'gold', 3],
    [pair(circle(43, 68, 4), 50), trim, 4],
    [pair(circle(43, 68, 1.5), 50), 'ink', 1],
    ['M50 70L55 75L50 83L45 75Z', 'gold', 4],
  );
