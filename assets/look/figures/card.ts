/** A hero's card: head and chest before a moon and ranges of hills. */
import { createCanvas } from '@napi-rs/canvas';
import type { Figure } from './Figure';
import { FACINGS } from './moments';
import { SITTING } from './portrait';
import { render } from './render/render';
import { blend, css } from './solid/colour';
import { fill, oval, type Point, polyline, radial, vertical } from './solid/pen';
import { noise, times } from './solid/scalar';

/** Pixels of the file for each design pixel. */
export const CARD_SHARPNESS = 2;
const [WIDTH, HEIGHT] = [150 * CARD_SHARPNESS, 200 * CARD_SHARPNESS];
const SCALE = 4;

/**
 * Paints from back to front: sky, moon, hills, figure, then a veil over the foot of the card. The
 * order matters, as each layer covers the ones before it. The same seed gives the same landscape.
 */
export function card(figure: Figure, [above, horizon]: readonly [string, string], seed: number) {
  const canvas = createCanvas(WIDTH, HEIGHT);
  const pen = canvas.getContext('2d');
  const whole = `M 0 0 H ${WIDTH} V ${HEIGHT} H 0 Z`;
  fill(pen, whole, vertical(pen, 0, HEIGHT * 0.7, [0, above], [1, horizon]));
  const moon = seed % 2 ? 70 : WIDTH - 70;
  fill(pen, whole, radial(pen, moon, 80, 150, [0, horizon, 0.7], [1, horizon, 0]));
  fill(pen, oval(moon, 80, 48), css(blend(horizon, '#fff', 0.6), 0.9));
  for (let range = 0; range < 3; range++) {
    const foot = 270 + range * 55;
    const peak = (x: number) => noise(x / 46 + seed * 3.7 + range * 11) ** 2 * 110 + noise(x / 9 + range) * 9;
    // 76 points 4 pixels apart end at 300, exactly the right edge, so a wider card would need more
    // of them.
    const ridge = times(76, (i): Point => [i * 4, foot - peak(i * 4)]);
    const rock = blend(blend(above, horizon, 0.45 - range * 0.22), '#1c1830', range * 0.16);
    fill(
      pen,
      `${polyline(ridge)} V ${HEIGHT} H 0 Z`,
      vertical(pen, foot - 90, foot + 40, [0, rock], [1, blend(rock, horizon, 0.7)]),
    );
  }
  const { model, head } = figure(SITTING);
  const shot = render(model, { ...FACINGS.show, scale: SCALE, samples: 2 });
  pen.shadowColor = css(horizon, 0.9);
  pen.shadowBlur = 16;
  // Moves the figure down by the height of its own head, so heads land near 146 for tall and short
  // heroes alike: a head at 60 puts the origin at 386, and 240 pixels above that is 146.
  pen.drawImage(shot.canvas, WIDTH / 2 + 8 + shot.left, Math.round(146 + head.at[1] * SCALE) + shot.top);
  // Without this the veil would cast a glow too.
  pen.shadowBlur = 0;
  fill(pen, whole, vertical(pen, HEIGHT * 0.78, HEIGHT, [0, above, 0], [1, blend(above, '#141020', 0.6), 0.8]));
  return canvas;
}
