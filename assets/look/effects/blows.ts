/** Weapons and claws striking a figure that stands on the origin. */
import { blend, type Colour, css } from '#look/figures/solid/colour';
import {
  fill,
  oval,
  type Pen,
  path,
  polar,
  polyline,
  shifted,
  stroke,
  vertical,
  withStops,
} from '#look/figures/solid/pen';
import { clamp, ease, hash, lerp, TAU, times } from '#look/figures/solid/scalar';
import { beam, CHEST, easeOut, fading, glow, hot, shockwave, solidly, sparks, star, twinkle } from './light';

/** Thick behind its head, sharp at both ends, fading towards its tail. */
export function crescent(
  pen: Pen,
  radius: number,
  tail: number,
  head: number,
  thickness: number,
  colour: Colour,
  alpha: number,
): void {
  // Also covers a head that lies behind its tail. In `slash` the inner crescents start that way,
  // with their tail at -2.4 and their head at -2.7, and so are left out at first.
  if (head - tail < 0.05) return;
  // The sine is 0 at both ends, which makes the points. The power of 1.9 moves the thickest place
  // from the middle to about 0.69 of the way to the head.
  const edge = (share: number) =>
    times(41, (i) =>
      polar(
        lerp(tail, head, i / 40),
        radius + thickness * share * Math.abs(Math.sin(Math.PI * (i / 40) ** 1.9)) ** 0.75,
      ),
    );
  // The arc as a share of a full turn, as a conic gradient counts its stops. The cap at 0.99 keeps
  // the last stop, 0.005 further on, below 1, beyond which a canvas refuses it.
  const sweep = Math.min(0.99, (head - tail) / TAU + 0.01);
  const fade = withStops(pen.createConicGradient(tail - 0.02, 0, 0), [
    [0, colour, 0],
    [sweep * 0.45, colour, alpha * 0.55],
    [sweep * 0.85, colour, alpha],
    [sweep, colour, alpha],
    [sweep + 0.005, colour, 0],
  ]);
  // The outer edge runs forwards and the inner one backwards, to make one closed outline. A
  // thickness of 78 at radius 103 reaches from 25 to about 114.
  fill(pen, `${polyline([...edge(0.14), ...edge(-1).reverse()])} Z`, fade);
}

/**
 * Lays crescents over one another from wide and faint to narrow and bright, with a second, smaller
 * pair inside.
 */
export function slash(pen: Pen, t: number, colour: string, angle = -0.42): void {
  const flat = 0.62;
  // The head has finished its swing at 0.42, while the tail sets out at 0.3 and would arrive at
  // 1.02, so a short piece is still left at the end.
  const head = lerp(-2.5, 1.25, ease(0, 0.42, t));
  const tail = lerp(-2.75, 0.75, ease(0.3, 1.02, t));
  const alpha = fading(t, 0.66);
  shifted(pen, { y: CHEST, angle }, () => {
    shifted(pen, { scale: [1, flat] }, () => {
      crescent(pen, 103, tail, head, 78, colour, 0.2 * alpha);
      crescent(pen, 98, tail, head, 62, colour, 0.55 * alpha);
      crescent(pen, 97, tail, head, 38, blend(colour, hot(colour), 0.55), 0.75 * alpha);
      crescent(pen, 97, tail, head, 16, hot(colour), alpha);
      crescent(pen, 60, tail + 0.35, head - 0.2, 14, colour, 0.35 * alpha);
      crescent(pen, 60, tail + 0.35, head - 0.2, 6, hot(colour), 0.7 * alpha);
    });
    // Painted outside the flattened space so that the twinkle keeps its shape; its height is
    // therefore multiplied by `flat` by hand to stay on the blade's path.
    twinkle(pen, [Math.cos(head) * 97, Math.sin(head) * 97 * flat], 26 * alpha + 4, hot(colour), alpha, 0.3);
    for (let i = 0; i < 16; i++) {
      // Hashes of the index, not random numbers, keep a chip's place and size consistent from
      // frame to frame.
      const along = lerp(tail, head, hash(i));
      const flown = ease(0, 1, t) * (14 + 30 * hash(i + 40));
      const [x, y] = polar(along, 84 + flown * (hash(i + 9) - 0.2));
      const chip = oval(0, 0, 5.5 * (1 - t * 0.5) * (0.5 + hash(i + 3)), 1.2);
      shifted(pen, { x, y: y * flat + flown * 0.2, angle: along + TAU / 4 }, () =>
        fill(pen, chip, css(i % 3 ? hot(colour) : colour, alpha)),
      );
    }
  });
}

export function crossSlash(pen: Pen, t: number, colour: string): void {
  // The first cut runs 1.3 times as fast and is over at about 0.77; the second starts at 0.22,
  // mirrored, and takes the rest.
  slash(pen, clamp(t * 1.3), colour, -0.7);
  if (t > 0.22) shifted(pen, { scale: [-1, 1] }, () => slash(pen, (t - 0.22) / 0.78, colour, -0.7));
}

export function claws(pen: Pen, t: number, colour: string): void {
  // The lower end tears down first, and the upper one follows from 0.45 on, so the gash opens and
  // then closes behind the claw.
  const [from, to] = [lerp(-62, 40, ease(0.45, 1, t)), lerp(-50, 62, easeOut(t * 2.6))];
  shifted(pen, { y: CHEST, angle: 0.6 }, () => {
    glow(pen, [0, 0], 62, colour, 0.4 * fading(t, 0.3));
    for (const x of [-20, 0, 20]) {
      const [top, bottom] = [from, to].map((y) => y * (x ? 0.85 : 1));
      // Two curves share their ends and bend to controls `width` to either side. A quadratic curve
      // goes half as far as its control, so the gash is `width` across at its middle.
      const gash = (width: number) =>
        path`M ${x} ${top} Q ${x + 14 + width} ${(top + bottom) / 2} ${x} ${bottom} Q ${x + 14 - width} ${(top + bottom) / 2} ${x} ${top}`;
      solidly(pen, fading(t), () => fill(pen, gash(13), colour));
      fill(pen, gash(5), css(hot(colour), fading(t)));
    }
    sparks(pen, t, 62, colour, 7);
  });
}

export function impact(pen: Pen, t: number, colour: string): void {
  shifted(pen, { y: CHEST }, () => {
    const size = easeOut(t * 3) * fading(t, 0.25);
    glow(pen, [0, 0], 70, colour, 0.8 * size);
    // Odd points stay at 0.42 of the radius and even ones reach out by their hash, which gives
    // nine uneven spikes. Both bursts share this shape, so the bright core fits into the coloured
    // one.
    const burst = (radius: number) =>
      polyline(times(18, (i) => polar((i * TAU) / 18, radius * (i % 2 ? 0.42 : 0.7 + 0.5 * hash(i)))));
    fill(pen, burst(56 * size), css(colour, 0.9));
    fill(pen, burst(36 * size), css(hot(colour)));
    beam(pen, oval(0, 0, 18 + 46 * easeOut(t)), colour, 4 * (1 - t), fading(t, 0.2));
    sparks(pen, t, 92, colour);
  });
}

/** Point down, its tip on the origin. */
export function swordOfLight(pen: Pen, colour: string, alpha: number): void {
  const outline =
    'M 0 0 L 5.5 -12 L 4.5 -58 L 13 -55 L 10 -64 L 2.5 -65 V -80 L 0 -84 L -2.5 -80 V -65 L -10 -64 L -13 -55 L -4.5 -58 L -5.5 -12 Z';
  solidly(pen, alpha, () => {
    stroke(pen, outline, css(colour, 0.35), 8);
    fill(pen, outline, vertical(pen, 0, -80, [0, '#fff'], [0.7, hot(colour)], [1, colour]));
    stroke(pen, `${outline} M 0 -8 V -56`, colour, 1.4);
  });
}

export function swordRain(pen: Pen, t: number, colour: string): void {
  const count = 7;
  shockwave(pen, (t - 0.25) / 0.75, 95, colour);
  for (let i = 0; i < count; i++) {
    // 0 is the start of a sword's fall and 1 its landing, 0.26 later. The first is already almost
    // halfway down at `t` 0; the last sets out at about 0.31 and lands at about 0.57.
    const fallen = (t + 0.12 - (i / count) * 0.5) / 0.26;
    if (fallen <= 0) continue;
    // The last sword comes down in the middle and is half as large again; the others land round
    // it.
    const [x, y] = i === count - 1 ? [0, 8] : polar(i * 2.4, 56);
    shifted(pen, { x, y: y * 0.4, angle: x * 0.003, scale: i === count - 1 ? 1.5 : 1 }, () => {
      // The clamp holds a landed sword on the ground while `fallen` runs on to time its trail and
      // flash.
      shifted(pen, { y: -130 * (1 - clamp(fallen)) }, () => {
        if (fallen < 1.3) fill(pen, 'M -6 -30 L 0 -150 L 6 -30 Z', css(colour, 0.5));
        swordOfLight(pen, colour, Math.min(fallen * 2, fading(t, 0.72)));
      });
      if (fallen > 0.9) star(pen, [0, 0], 30 * fading(clamp(fallen - 0.9), 0), hot(colour), 1, 0.4);
    });
  }
}
