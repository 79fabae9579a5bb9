/** What lasts on and under a figure that stands on the origin. All but the lotus loop. */
import { blend, css, shadeOf } from '#look/figures/solid/colour';
import {
  allRound,
  fill,
  inside,
  oval,
  type Pen,
  path,
  polar,
  polyline,
  radial,
  shifted,
  stroke,
  vertical,
} from '#look/figures/solid/pen';
import { fraction, TAU, times } from '#look/figures/solid/scalar';
import { pillar } from './elements';
import { arc, beam, easeOut, fading, glow, hot, onGround, pulse, solidly, twinkle } from './light';

/**
 * A stride above 1 joins corners that are not neighbours and so makes a star. With 7 corners and a
 * stride of 3 the line visits 0, 3, 6, 2, 5, 1, 4 and closes. Stride and corners must share no
 * divisor, or some corners are left out.
 */
const regular = (corners: number, radius: number, stride = 1) =>
  `${polyline(times(corners, (i) => polar((i * stride * TAU) / corners, radius)))} Z`;

/** The middles of magic circles, within a radius of 54. Each looks the same again after `1 / symmetry` of a turn. */
const EMBLEMS = {
  taiji: {
    symmetry: 1,
    // The last path is half of the disc, bounded by two arcs of half its radius. As just one half
    // is filled, the figure repeats after a full turn and no sooner, hence the symmetry of 1.
    draw(pen: Pen, colour: string) {
      allRound(pen, 4, 0, () => fill(pen, 'M 0 -54 Q 9 -42 0 -31 Q -9 -42 0 -54', css(colour, 0.85)));
      stroke(pen, oval(0, 0, 27), css(hot(colour), 0.9), 2.2);
      fill(pen, 'M 0 -27 A 27 27 0 0 1 0 27 A 13.5 13.5 0 0 1 0 0 A 13.5 13.5 0 0 0 0 -27', css(hot(colour), 0.8));
    },
  },
  snowflake: {
    symmetry: 6,
    draw: (pen: Pen, colour: string) =>
      allRound(pen, 6, 0, () =>
        beam(pen, 'M 0 0 V -52 M -11 -44 L 0 -34 L 11 -44 M -9 -27 L 0 -18 L 9 -27', colour, 2.4, 0.85),
      ),
  },
  lotus: {
    symmetry: 8,
    draw(pen: Pen, colour: string) {
      const petal = 'M 0 -8 Q 22 -30 0 -54 Q -22 -30 0 -8';
      allRound(pen, 8, 0, () => {
        fill(pen, petal, css(colour, 0.35));
        stroke(pen, petal, css(hot(colour), 0.9), 1.8);
      });
    },
  },
  stars: {
    symmetry: 7,
    // Takes every third corner for a seven-pointed star and sets a twinkle on its points, at the
    // same radius of 54.
    draw(pen: Pen, colour: string) {
      beam(pen, regular(7, 54, 3), colour, 2.2, 0.85);
      allRound(pen, 7, 0, () => twinkle(pen, [54, 0], 12, colour));
    },
  },
};

/**
 * Loops without a jump, because each part has turned by a whole step of its own symmetry when `t`
 * reaches 1. A new emblem needs a true `symmetry`, and a drawing that stays inside the ring at 56.
 */
export function magicCircle(pen: Pen, t: number, emblem: keyof typeof EMBLEMS, colour: string, halo: string): void {
  const breath = 0.82 + 0.18 * Math.sin(t * TAU);
  const { symmetry, draw } = EMBLEMS[emblem];
  shifted(pen, { scale: 0.72 }, () =>
    onGround(pen, () => {
      glow(pen, [0, 0], 98, halo, 0.45 * breath);
      beam(pen, oval(0, 0, 88), halo, 3.2, breath);
      stroke(pen, oval(0, 0, 80), css(colour, 0.9), 1.5);
      beam(pen, oval(0, 0, 56), halo, 2.4, 0.85);
      // The signs repeat after two, so a quarter turn closes the loop.
      allRound(pen, 8, (t * TAU) / 4, (sign) => {
        // The three bars lie at -74, -68 and -62, between the rings at 80 and 56. An even sign
        // reads whole, broken, whole and an odd one the reverse. A broken bar of 6.5, 5 and 6.5 is
        // as wide as a whole one of 18.
        const bars = times(3, (bar) =>
          (sign + bar) % 2 ? path`M -9 ${-74 + bar * 6} h 6.5 m 5 0 h 6.5` : path`M -9 ${-74 + bar * 6} h 18`,
        );
        stroke(pen, bars.join(' '), css(hot(colour), 0.95), 3);
      });
      // Turns against the signs, by 60 degrees in a loop for the snowflake and by a full turn for
      // the taiji.
      shifted(pen, { angle: (-t * TAU) / symmetry }, () => draw(pen, colour));
      allRound(pen, 10, (t * TAU) / 10, () => glow(pen, [88, 0], 10, hot(colour), 0.8 * breath));
    }),
  );
}

/**
 * The ball hangs 60 above the origin and breathes between radii of 74.5 and 77.5. Its fill is
 * faint up to half the radius and densest at the rim, so the figure inside stays visible.
 */
export function shield(pen: Pen, t: number, colour: string, cells: boolean): void {
  const radius = 76 + Math.sin(t * TAU) * 1.5;
  const ball = oval(0, 0, radius);
  shifted(pen, { y: -60, scale: [0.88, 1] }, () => {
    fill(pen, ball, radial(pen, 0, 0, radius, [0.5, colour, 0.04], [0.85, colour, 0.3], [1, colour, 0.7]));
    beam(pen, ball, colour, 2, 0.8);
    stroke(pen, arc(radius * 0.84, -2.7, -1.9), css('#fff', 0.65), 5);
    if (cells) inside(pen, ball, () => honeycomb(pen, t, colour));
    shifted(pen, { angle: -0.35, scale: [1, 0.3] }, () => {
      // Two arcs half a turn apart travel half a turn in a loop, so one ends where the other
      // began.
      allRound(pen, 2, (t * TAU) / 2, () => beam(pen, arc(radius + 7, 0, 1.7), colour, 4, 0.75));
    });
  });
}

/** Cells that light up in a wave, clear in the middle so that the face stays free. */
function honeycomb(pen: Pen, t: number, colour: string): void {
  for (let column = -4; column <= 4; column++) {
    for (let row = -4; row <= 4; row++) {
      // Odd columns are moved down by half a cell, 12.1, so that the cells interlock. `column & 1`
      // is 1 for -3 as well, where a remainder would give -1 and move the left columns the other
      // way.
      const [x, y] = [column * 21, (row + (column & 1) / 2) * 24.2];
      // The first factor grows with the square of the distance: a cell next to the middle, 24.2
      // away, gets about a tenth of the light of one at 76. The sine's shift by `y` makes the wave
      // run vertically.
      const alpha = (Math.hypot(x, y) / 76) ** 2 * (0.35 + 0.3 * Math.sin(t * TAU + y * 0.05));
      shifted(pen, { x, y }, () => stroke(pen, regular(6, 12.5), css(hot(colour), alpha), 1.3));
    }
  }
}

/** Rings and arrows that sink. */
export function slowed(pen: Pen, t: number, colour: string): void {
  onGround(pen, () => glow(pen, [0, 0], 62, colour, 0.7));
  for (let i = 0; i < 3; i++) {
    // The three copies are a third of the loop apart, so while one starts again at the top the
    // others are still on their way.
    const sunk = fraction(t + i / 3);
    onGround(pen, () => beam(pen, oval(0, 0, 34 + sunk * 16), colour, 3, pulse(sunk)), -70 * (1 - sunk));
    shifted(pen, { x: (i - 1) * 36, y: -105 + sunk * 60 }, () =>
      beam(pen, 'M -8 -14 L 0 -6 L 8 -14 M -8 -4 L 0 4 L 8 -4', colour, 3.4, pulse(sunk)),
    );
  }
}

/** Tongues of light that stream upwards. */
export function rage(pen: Pen, t: number, colour: string): void {
  onGround(pen, () => glow(pen, [0, 0], 62, colour, 0.9));
  for (let i = 0; i < 14; i++) {
    // Steps of 0.38 scatter the starts, with 0, 0.38, 0.76 and 0.14 for the first four, so that
    // neighbours do not rise together.
    const life = fraction(t + i * 0.38);
    const [x, y] = polar((i * TAU) / 14, 40);
    // The ring of feet is flattened to 0.35 to lie on the ground, and the small angle leans a
    // tongue outwards to its own side.
    shifted(pen, { x, y: y * 0.35 - life * 60, angle: x * 0.004 }, () => {
      fill(
        pen,
        'M 0 8 Q 16 -20 0 -84 Q -16 -20 0 8',
        vertical(pen, 8, -84, [0, colour, 0.75 * pulse(life)], [1, '#ffd24c', 0.3 * pulse(life)]),
      );
    });
  }
}

export function lotusBloom(pen: Pen, t: number, colour: string): void {
  const open = easeOut(t * 1.8);
  pillar(pen, t, '#ffd98a');
  solidly(pen, fading(t, 0.7), () => {
    // Painted from the outermost pair inwards, so that the middle petal covers the others.
    for (const petal of [-3, 3, -2, 2, -1, 1, 0]) {
      // With `open` at 0 the petals stand upright on top of one another at a scale of 0.45. At 1
      // the outermost lean 1.38 radians and have a scale of 1.1, the middle one 0.8.
      shifted(pen, { y: 10, angle: petal * 0.46 * open, scale: 0.45 + open * (0.35 + Math.abs(petal) * 0.1) }, () => {
        const outline = 'M 0 0 C 26 -14 20 -46 0 -66 C -20 -46 -26 -14 0 0';
        fill(pen, outline, vertical(pen, 0, -66, [0, '#fff8e6'], [0.5, blend(colour, '#fff', 0.5)], [1, colour]));
        stroke(pen, outline, css(shadeOf(colour)), 1.2);
      });
    }
  });
}

/** A small constellation round the origin. */
export function constellation(pen: Pen, t: number, colour: string): void {
  const stars = [
    [-44, 12],
    [-24, -4],
    [-4, -2],
    [14, -12],
    [18, 12],
    [42, 14],
    [46, -14],
  ] as const;
  // After the seventh star the line returns to the fourth, which closes the last four into a bowl
  // and leaves the first three as its handle.
  beam(pen, polyline([...stars, stars[3]]), colour, 1.6, 0.8);
  for (const [i, at] of stars.entries()) twinkle(pen, at, 11 + 4 * Math.sin(t * TAU + i * 2), colour);
}
