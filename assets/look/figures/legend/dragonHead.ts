/** The head of dragons and their kin, about 10 in radius, at the origin and looking forward. */
import { addBeadEye } from '../beast/eyes';
import type { Motion } from '../beast/motion';
import { leaf } from '../person/locks';
import { blob, egg, melt } from '../solid/blob';
import { Model } from '../solid/Model';
import { gold, material, type Paint } from '../solid/material';
import { ellipsoid, placed, tube } from '../solid/mesh';
import { ease, remembered, TAU, times } from '../solid/scalar';
import { onSide, spike } from '../solid/shapes';
import { rotation, SIDES, type Side, spline, turnedAbout, type Vec, ZERO } from '../solid/vector';

/**
 * Each field is a colour. `antlers` is also the switch for the antlered form, so leaving it out
 * changes the shape and not just the paint.
 */
export interface DragonHead {
  colour: string;
  belly: string;
  eye: string;
  mane: string;
  /** With antlers come whiskers and a beard; without, it is a serpent with a frill. */
  antlers?: string;
}

/** Points written as one row of numbers, three for each. */
export const points = (...numbers: number[]): Vec[] =>
  times(numbers.length / 3, (i) => [numbers[i * 3], numbers[i * 3 + 1], numbers[i * 3 + 2]]);

/**
 * Lets a pair of parts be written once as a single row of numbers: inside a loop over `SIDES`,
 * `onSide` fits the row to the side at hand.
 */
export const sided = (side: Side, ...numbers: number[]): Vec[] => onSide(side, points(...numbers));

/**
 * The inner melt runs the snout into the cranium; the outer, tighter one adds nostrils and brows
 * so that they still stand out. Colour and mood stay out of it, so one remembered shape does for
 * every head.
 */
const skull = remembered(() =>
  blob(
    melt(
      1.6,
      melt(3, egg([0, 1, 0], [8.4, 7.4, 8.4]), egg([0, -0.8, 10], [5.4, 3.4, 8])),
      ...SIDES.flatMap((side) => [
        egg([side * 2.8, 1.6, 15.6], [2.6, 2.4, 2.4]),
        egg([side * 4.6, 5.4, 4], [3, 2, 3.6]),
      ]),
    ),
    0.7,
  ),
);

export function dragonHead({ colour, belly, eye, mane, antlers }: DragonHead, { phase, mood }: Motion): Model {
  const head = new Model();
  // The nostril test comes second and so wins over the belly colour. Taking `Math.abs(x)` folds
  // the two sides together, and one circle at x 3 marks both nostril bulges of `skull`, which sit
  // at x 2.8 on either side.
  const paint: Paint = (dab, x, y, z) => {
    if (y < -2.2) dab.set(belly);
    if (z > 16.4 && Math.hypot(Math.abs(x) - 3, y - 1.6) < 1) dab.set('#401424');
  };
  head.add(skull(), material(colour, { rim: 0.7, gloss: 0.25, threshold: 0, paint }));
  // The hinge of the jaw, opened wide for a roar or a cry of pain. The beard at the end takes the
  // same turn, or it would come away from the chin.
  const jaw = turnedAbout([0, -3, 0], rotation(mood === 'roaring' || mood === 'hurt' ? 0.65 : 0.2));
  const tongue: Paint = (dab, x, y) => dab.mix('#b82c48', y > 0.8 && Math.abs(x) < 3.6 ? 1 : 0);
  head.add(placed(ellipsoid([0, -4.6, 7.5], [4.8, 2, 9]), jaw), material(belly, { paint: tongue }));
  const hair = material(mane, { jump: 1, glow: 0.2, paint: (dab, _, v) => dab.mix('#fff', ease(0.5, 1, v) * 0.5) });
  const locks = antlers ? 13 : 7;
  for (let i = 0; i < locks; i++) {
    // Angle 0 points straight up, and the locks share 0.85 of a circle evenly about it. With 13
    // locks the first is at (0.5 / 13 - 0.5) * 306 degrees, about -141, and the last at 141, which
    // leaves the throat bare.
    const angle = ((i + 0.5) / locks - 0.5) * TAU * 0.85;
    const out = (radius: number, z: number): Vec => [Math.sin(angle) * radius, Math.cos(angle) * radius, z];
    // Moves only the outermost point of a lock, between radius 12 and 14; the step of 2 in phase
    // keeps neighbours from waving together.
    const flick = Math.sin(phase + i * 2);
    head.add(leaf([out(6, 0), out(10.5, -5), out(13 + flick, antlers ? -17 : -9)], 3.8, ZERO, 0.5), hair, 'mane');
  }
  for (const side of SIDES) {
    addBeadEye(head, { at: [5.6, 2.8, 5.6], radius: 2.3, colour: eye, pupil: 0.45 }, side, mood);
    head.add(leaf(sided(side, 2.4, 4.6, 8.8, 6.4, 6.6, 6.6, 10.5, 10, 2), 1.9, ZERO), hair);
    for (const z of [10, 14.5])
      head.add(spike(sided(side, 3.9, -2.6, z, 3.9, -6.4, z + 0.4), 1.1), material('#fffdf0'));
    // Antlers and whiskers follow, so a head without antlers is done with this side here.
    if (!antlers) continue;
    // The first branch is the main beam and gets the greater thickness below. The other two start
    // close to points on it, so a change to the beam means moving them too.
    const branches = [
      sided(side, 3.6, 7, 0, 5.6, 14, -4, 7.6, 20, -11, 8, 28, -14),
      sided(side, 5, 12.5, -3, 6, 17, 0, 6, 21, 0),
      sided(side, 7, 18, -9, 10, 19, -15, 12, 22, -20),
    ];
    for (const [i, branch] of branches.entries())
      head.add(spike(branch, i ? 1.4 : 2.1), gold(antlers), `antler${side}`);
    // Five points from lip to tip. Only the second and fourth carry a sine, one radian apart, so
    // the whisker ripples while its root stays on the snout.
    const whisker = sided(
      side,
      4.6,
      0,
      15.5,
      11,
      -2 + Math.sin(phase),
      18,
      17,
      3,
      14,
      22,
      Math.sin(phase + 1) * 3,
      8,
      27,
      5,
      2,
    );
    head.add(
      tube(spline(whisker), (t) => 0.75 - t * 0.55),
      gold(antlers, { line: 0.5 }),
    );
  }
  if (antlers) head.add(placed(leaf(points(0, -5, 12, 0, -10, 11, 0, -15, 6), 2.8, [0, -8, 0]), jaw), hair);
  return head;
}
