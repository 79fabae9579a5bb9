/** What a mount leaves on the ground: a trail that loops under it, and one step for panels. */
import { SHARPNESS, sheetPath, storeFrames } from '#look/figures/sheets';
import { blend, css, shadeOf } from '#look/figures/solid/colour';
import { allRound, fill, oval, type Pen, shifted, stroke, vertical } from '#look/figures/solid/pen';
import { fraction, TAU } from '#look/figures/solid/scalar';
import { recipes } from '#look/workshop/index';
import type { IdOf } from '../figures/roster';
import { framesOf, looping, once } from './Effect';
import { beam, easeOut, fading, glow, hot, motes, onGround, shockwave, solidly, twinkle } from './light';

/**
 * Paints one outline per angle in the given order, so the last lies on top. The more a copy leans,
 * the smaller it is: at 1.4 radians the scale is about 0.75.
 */
function tongues(pen: Pen, outline: string, colour: string, angles: readonly number[]): void {
  for (const angle of angles) {
    shifted(pen, { angle, scale: 1 - Math.abs(angle) * 0.18 }, () => {
      fill(pen, outline, vertical(pen, 0, -26, [0, hot(colour)], [1, colour]));
      stroke(pen, outline, css(shadeOf(colour)), 0.9);
    });
  }
}

/** Each about 40 wide; `open` runs from 0 to 1. */
const PRINTS = {
  // The outer petals come first and the upright one last, so that it covers their feet. At open =
  // 0 all the angles are 0 and the petals lie together as a bud; they fan out as it grows.
  lotus: (pen: Pen, colour: string, open: number) =>
    tongues(
      pen,
      'M 0 2 Q 13 -11 0 -26 Q -13 -11 0 2',
      colour,
      [-1.4, 1.4, -0.75, 0.75, 0].map((angle) => angle * open),
    ),
  frost(pen: Pen, colour: string, open: number) {
    onGround(pen, () => allRound(pen, 6, 0, () => beam(pen, 'M 0 0 V -28 M -7 -24 L 0 -17 L 7 -24', colour, 2.4)));
    tongues(pen, 'M 0 1 L 5 -16 L 0 -26 L -5 -16 Z', colour, [-0.7 * open, 0.6 * open, 0]);
  },
  fire(pen: Pen, colour: string, open: number) {
    const blaze =
      'M 0 3 C 17 3 17 -10 12 -21 Q 10 -13 6 -13 C 9 -24 -1 -27 2 -39 C -10 -30 -5 -20 -8 -13 Q -12 -15 -12 -23 C -19 -9 -15 3 0 3';
    // The sine changes its sign four times while open goes from 0 to 1, and each change mirrors
    // the flame, which makes it flicker from a single outline.
    const scale = [Math.sin(open * 14) > 0 ? 1 : -1, 1] as const;
    shifted(pen, { scale }, () => {
      fill(pen, blaze, vertical(pen, 0, -36, [0, '#ffa024'], [1, colour]));
      stroke(pen, blaze, css(shadeOf(colour)), 0.9);
      shifted(pen, { scale: 0.55 }, () => fill(pen, blaze, '#fff0a0'));
    });
  },
  thunder(pen: Pen, colour: string, open: number) {
    // Here open is the starting angle, so the cracks on the ground turn by one radian as the print
    // opens, while the upright bolt stays still.
    onGround(pen, () => allRound(pen, 5, open, () => beam(pen, 'M 0 0 L 5 -10 L -4 -16 L 3 -30', colour, 3)));
    beam(pen, 'M 0 0 L 5 -13 L -5 -18 L 3 -36', colour, 3);
    twinkle(pen, [0, -3], 16, blend(colour, '#fff', 0.4));
  },
};

type Footprint = readonly [print: keyof typeof PRINTS, colour: string];

const FOOTPRINTS: Record<IdOf<'footprint'>, Footprint> = {
  5401: ['lotus', '#ff6f9c'],
  5402: ['frost', '#5fc0ff'],
  5403: ['fire', '#ff5a1e'],
  5404: ['thunder', '#a05cff'],
};

/**
 * Expects t from 0 to 1 for the life of one print. The shape unfolds more slowly than it grows, at
 * 1.6 against 2.5 times t.
 */
function print(pen: Pen, t: number, [shape, colour]: Footprint): void {
  onGround(pen, () => glow(pen, [0, 0], 36, colour, 0.7 * fading(t)));
  solidly(pen, fading(t, 0.65), () =>
    shifted(pen, { scale: easeOut(t * 2.5) }, () => PRINTS[shape](pen, colour, easeOut(t * 1.6))),
  );
}

/** The trail is not mirrored with its mount, so the prints come up all round the feet. */
function trail(pen: Pen, t: number, footprint: Footprint): void {
  onGround(pen, () => stroke(pen, oval(0, 0, 52), css(footprint[1], 0.3), 6));
  for (let i = 0; i < 6; i++) {
    // Six places round the feet but three phases: t + i / 3 gives places i and i + 3 the same
    // moment, so opposite prints come up together. The fraction lets each start anew within the
    // loop.
    const angle = (i * TAU) / 6;
    shifted(pen, { x: Math.cos(angle) * 52, y: Math.sin(angle) * 21, scale: 0.8 }, () =>
      print(pen, fraction(t + i / 3), footprint),
    );
  }
  motes(pen, t, [50, 40], footprint[1], 5);
}

function step(pen: Pen, t: number, footprint: Footprint): void {
  shockwave(pen, t, 70, footprint[1]);
  shifted(pen, { scale: 2 }, () => print(pen, t, footprint));
}

/**
 * The same table feeds two sets of sheets: the looping trail, and a single step in ten frames.
 */
export default [
  ...recipes('texture/action/skill_effect/action_', FOOTPRINTS, (footprint, folder) =>
    storeFrames(sheetPath(folder, 'show_s'), framesOf(looping(trail, footprint)), SHARPNESS, 0.5),
  ),
  ...recipes('e/grade/ui_', FOOTPRINTS, (footprint, path) =>
    storeFrames(path, framesOf(once(10, step, footprint)), SHARPNESS, 0.5),
  ),
];
