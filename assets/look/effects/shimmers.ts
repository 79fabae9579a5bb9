/** Light on buttons, cells and counters, round the origin. */
import { css } from '#look/figures/solid/colour';
import {
  allRound,
  fill,
  inside,
  oval,
  type Pen,
  type Point,
  path,
  polar,
  polyline,
  radial,
  shifted,
  stroke,
} from '#look/figures/solid/pen';
import { fraction, hash, lerp, TAU, times } from '#look/figures/solid/scalar';
import { crescent, swordOfLight } from './blows';
import { arc, beam, easeOut, fading, glow, hot, motes, onGround, pulse, solidly, sparks, twinkle } from './light';

/** The point `way` (0..1) round a box with round corners. */
function alongEdge([width, height]: Point, corner: number, way: number): Point {
  // The way starts at the left end of the top side and runs clockwise, each straight followed by
  // its bend. For a box of 100 by 60 with corner 10 the straights are 80 and 40 and a bend is
  // 15.7; way 0 gives (-40, -30) and way 0.5 the opposite point (40, 30). The corner must be above
  // 0, since the angle is divided by it, and at most half the shorter side.
  const sides = [width, height, width, height].map((side) => side - 2 * corner);
  const bend = (corner * TAU) / 4;
  let rest = fraction(way) * (2 * (sides[0] + sides[1]) + 4 * bend);
  let side = 0;
  // Takes off whole sides until the rest lies on the current one; the limit of 3 keeps a rounding
  // error at the very end on the last side.
  while (side < 3 && rest > sides[side] + bend) rest -= sides[side++] + bend;
  // The angle into the bend, 0 while still on the straight, where sine and cosine then add nothing
  // and the full corner.
  const turned = Math.max(0, rest - sides[side]) / corner;
  const along = Math.min(rest, sides[side]) - sides[side] / 2 + Math.sin(turned) * corner;
  const out = sides[(side + 1) % 4] / 2 + Math.cos(turned) * corner;
  const [cos, sin] = polar((side * TAU) / 4, 1);
  return [along * cos + out * sin, along * sin - out * cos];
}

const edgeOf = (size: Point, corner: number) => `${polyline(times(96, (i) => alongEdge(size, corner, i / 96)))} Z`;

/** Two comets that chase each other round a box; with `corner` half its side, round a disc. */
export function runningLight(pen: Pen, t: number, size: Point, corner: number, ...colours: string[]): void {
  const steps = 36;
  beam(pen, edgeOf(size, corner), colours[0], 1.6, 0.35);
  for (const start of [0, 0.5]) {
    // In one loop each comet runs half the way round and arrives where the other set out, so the
    // loop closes without a jump. The tail covers 0.26 of the edge.
    const at = (behind: number) => alongEdge(size, corner, start + t / 2 - behind * 0.26);
    for (let i = 0; i < steps; i++) {
      const colour = colours[Math.floor((i / steps) * colours.length)];
      // Round caps would overlap where the short pieces of the tail meet and show as brighter
      // knots.
      pen.lineCap = 'butt';
      beam(pen, polyline([at(i / steps), at((i + 1) / steps)]), colour, lerp(4, 1, i / steps), 1 - i / steps);
    }
    twinkle(pen, at(0), 13, colours[0], 1, t * Math.PI);
  }
}

/** A band of light that crosses a box. */
export function glint(pen: Pen, t: number, size: Point, colour: string): void {
  const [width, height] = size;
  // A round glow squeezed to a slanting band and cut off at the box's edge. Its centre starts and
  // ends outside the box, beyond half the width.
  inside(pen, edgeOf(size, height * 0.3), () =>
    shifted(pen, { x: lerp(-0.6, 0.75, t) * width, angle: 0.45, scale: [0.35, 2] }, () =>
      glow(pen, [0, 0], height, hot(colour), 0.9),
    ),
  );
  // These come after the clipping, so they may spill over the edge; each peaks a third of a loop
  // after the one before.
  for (let i = 0; i < 3; i++) {
    twinkle(pen, [(i - 1) * width * 0.38, (i % 2 ? 0.36 : -0.36) * height], 10 * pulse(fraction(t - i / 3)), colour);
  }
}

export function invitingButton(pen: Pen, t: number, size: Point, colour: string): void {
  runningLight(pen, t, size, size[1] * 0.4, colour);
  glint(pen, t, size, colour);
}

/** Rays that turn behind an icon. */
export function sunburst(pen: Pen, t: number, radius: number, colour: string): void {
  glow(pen, [0, 0], radius, colour, 0.75 + 0.2 * Math.sin(t * TAU));
  // Twelve rays lie a twelfth of a circle apart, but long and short ones alternate. The loop
  // therefore turns by two steps, a sixth; a single step would swap long and short at the seam.
  allRound(pen, 12, (t * TAU) / 6, (ray) => {
    const reach = radius * (ray % 2 ? 0.85 : 1.1);
    fill(
      pen,
      path`M 0 0 L ${polar(-0.13, reach)} L ${polar(0.13, reach)} Z`,
      radial(pen, 0, 0, reach, [0.3, hot(colour), 0.9], [1, colour, 0]),
    );
  });
}

export function swirl(pen: Pen, t: number, radius: number, colour: string): void {
  beam(pen, oval(0, 0, radius), colour, 1.4, 0.5);
  // Half a turn is enough for a loop, as the two arms then trade places.
  allRound(pen, 2, (t * TAU) / 2, () => {
    crescent(pen, radius + 3, -2.4, 0, radius * 0.26, colour, 0.85);
    crescent(pen, radius + 2, -2.2, 0, radius * 0.1, hot(colour), 1);
    twinkle(pen, [radius, 0], 11, colour);
  });
}

export function risingLights(pen: Pen, t: number, colour: string): void {
  // The lights start 36 below the origin and climb 84, so they go out 48 above it.
  shifted(pen, { y: 36 }, () => motes(pen, t, [38, 84], colour, 8));
}

export function flash(pen: Pen, t: number, radius: number, colour: string): void {
  beam(pen, oval(0, 0, radius * (0.2 + 0.55 * easeOut(t))), colour, radius * 0.07 * (1 - t), fading(t, 0.2));
  sparks(pen, t, radius, colour, 10);
  twinkle(pen, [0, 0], radius * 0.7 * fading(t, 0.1), colour, 1, t * 0.8);
}

export function tap(pen: Pen, t: number, colour: string): void {
  glow(pen, [0, 0], 30, colour, fading(t, 0));
  beam(pen, oval(0, 0, 10 + 26 * easeOut(t)), colour, 3.4 * (1 - t), fading(t, 0.3));
  for (let i = 0; i < 6; i++)
    twinkle(pen, polar(i * 1.05 + t, (26 + 18 * hash(i)) * easeOut(t)), 8 * (1 - t * 0.6), '#ffd98a', fading(t));
}

/** Four arrows close in on the place where the player has tapped. */
export function destination(pen: Pen, t: number, colour: string): void {
  onGround(pen, () => {
    glow(pen, [0, 0], 44, colour, 0.7 * fading(t));
    beam(pen, oval(0, 0, 8 + 16 * easeOut(t)), colour, 3, fading(t));
    // The tip moves in from 62 to 20 while the tail points outwards; the eighth of a turn below
    // sets the four arrows on the diagonals.
    const tip = lerp(62, 20, t);
    const dart = path`M ${tip} 0 l 24 -15 l -7 15 l 7 15 Z`;
    allRound(pen, 4, TAU / 8, () =>
      solidly(pen, fading(t, 0.6), () => {
        // Added light cannot darken, so this outline needs to be painted solidly. The fill comes
        // second and covers the inner half of the line.
        stroke(pen, dart, '#1f7a54', 4);
        fill(pen, dart, css(hot(colour)));
      }),
    );
  });
}

/** Marks a fight: two swords that clash. */
export function clash(pen: Pen, t: number, colour: string): void {
  // 0 at both ends of the loop and 1 in the middle. The swords are tilted most at 0, where the
  // twinkle has its full size of 22; at 1 they stand nearly upright and it is gone.
  const apart = 0.5 - 0.5 * Math.cos(t * TAU);
  for (const side of [-1, 1]) {
    shifted(pen, { x: side * 17, y: 20, angle: Math.PI - side * lerp(0.72, 0.15, apart), scale: 0.68 }, () =>
      shifted(pen, { y: 76 }, () => swordOfLight(pen, colour, 1)),
    );
  }
  twinkle(pen, [0, -2], 22 * (1 - apart) ** 2, colour, 1, 0.4);
}

/** Marks work in progress: light wound into a point. */
export function winding(pen: Pen, t: number, colour: string): void {
  allRound(pen, 3, (t * TAU) / 3, () => beam(pen, arc(24, 0, 1.3), colour, 3.2));
  // Each light runs from 40 out to the centre, and pulse has it dark at both ends, so its return
  // to the outside is not seen.
  for (let i = 0; i < 6; i++)
    twinkle(pen, polar(i * 2.4, 40 * (1 - fraction(t + i / 6))), 6, colour, pulse(fraction(t + i / 6)));
  twinkle(pen, [0, 0], 15 + 3 * Math.sin(t * TAU), colour);
  fill(pen, oval(0, 0, 4), css('#fff'));
}
