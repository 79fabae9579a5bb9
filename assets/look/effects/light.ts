/** What effects are painted with. Design pixels, y down, the origin where the effect is placed. */
import { blend, type Colour, css } from '#look/figures/solid/colour';
import {
  fill,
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
import { clamp, ease, fraction, hash, TAU, times } from '#look/figures/solid/scalar';

/** How much a circle on the ground is flattened. */
export const GROUND = 0.42;
/** Where blows land, above a figure's ground point. */
export const CHEST = -58;

export const hot = (colour: Colour) => blend(colour, '#fff', 0.85);

/** Rises from 0 to 1 and falls again. */
export const pulse = (t: number) => Math.sin(clamp(t) * Math.PI);
export const easeOut = (t: number) => 1 - (1 - clamp(t)) ** 2.4;
/** 1 until `from`, then down to 0 at the end. */
export const fading = (t: number, from = 0.55) => ease(1, from, t);

export function glow(pen: Pen, [x, y]: Point, radius: number, colour: Colour, alpha = 1): void {
  if (radius > 0)
    fill(
      pen,
      oval(x, y, radius),
      radial(pen, x, y, radius, [0, colour, alpha], [0.35, colour, alpha * 0.45], [1, colour, 0]),
    );
}

export function star(pen: Pen, [x, y]: Point, radius: number, colour: Colour, alpha = 1, angle = 0): void {
  const corners = times(8, (i) => polar((i * TAU) / 8, i % 2 ? radius * 0.14 : radius));
  shifted(pen, { x, y, angle }, () => fill(pen, `${polyline(corners)} Z`, css(colour, alpha)));
}

export function twinkle(pen: Pen, at: Point, radius: number, colour: Colour, alpha = 1, angle = 0): void {
  glow(pen, at, radius * 1.1, colour, alpha * 0.8);
  star(pen, at, radius, '#fff', alpha, angle);
}

/** A line of light: a wide faint halo, the colour, and a nearly white core. */
export function beam(pen: Pen, outline: string, colour: Colour, width: number, alpha = 1): void {
  stroke(pen, outline, css(colour, alpha * 0.18), width * 3.6);
  stroke(pen, outline, css(colour, alpha * 0.6), width * 1.9);
  stroke(pen, outline, css(hot(colour), alpha), width * 0.8);
}

export function arc(radius: number, from: number, to: number): string {
  return polyline(times(33, (i) => polar(from + ((to - from) * i) / 32, radius)));
}

/** Draws flattened, as if on the ground, `y` below the origin. */
export const onGround = (pen: Pen, draw: () => void, y = 0) => shifted(pen, { y, scale: [1, GROUND] }, draw);

/** A ring that runs outwards over the ground and fades. */
export function shockwave(pen: Pen, t: number, radius: number, colour: Colour): void {
  if (t <= 0) return;
  onGround(pen, () => {
    glow(pen, [0, 0], radius * 1.1, colour, 0.8 * fading(t, 0.4));
    beam(pen, oval(0, 0, radius * (0.25 + 0.75 * easeOut(t))), colour, 5 * (1 - t) + 0.5, fading(t, 0.3));
  });
}

/** Needles of light that fly outwards. */
export function sparks(pen: Pen, t: number, radius: number, colour: Colour, count = 12): void {
  for (let i = 0; i < count; i++) {
    const tip = radius * (0.65 + 0.35 * hash(i + 3)) * easeOut(t * 1.1 + 0.1);
    const [tail, halfWidth] = [tip * (0.25 + 0.65 * t), radius * 0.05 * (1 - t * 0.7)];
    const needle = path`M ${tail} 0 L ${(tail + tip * 2) / 3} ${halfWidth} L ${tip} 0 L ${(tail + tip * 2) / 3} ${-halfWidth} Z`;
    shifted(pen, { angle: ((i + hash(i) * 0.6) * TAU) / count }, () =>
      fill(pen, needle, css(i % 2 ? hot(colour) : colour, fading(t))),
    );
  }
}

/** Twinkles that rise from the origin's level; they loop. */
export function motes(pen: Pen, t: number, [halfWidth, height]: Point, colour: Colour, count = 12, alpha = 1): void {
  for (let i = 0; i < count; i++) {
    const life = fraction(t + i / count);
    const x = Math.sin(i * 2.4) * halfWidth + Math.sin(life * 5 + i) * 4;
    twinkle(pen, [x, -life * height], 4 + 6 * hash(i + 5), colour, pulse(life) * alpha);
  }
}

/** Paints over what is there instead of adding light to it: for things with a body, such as fire, ice and smoke. */
export function solidly(pen: Pen, alpha: number, draw: () => void): void {
  pen.save();
  pen.globalCompositeOperation = 'source-over';
  pen.globalAlpha = clamp(alpha);
  draw();
  pen.restore();
}
