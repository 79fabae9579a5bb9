/** Sheets of a firework that bursts and sinks. */
import { framesOf, once } from '#look/effects/Effect';
import { easeOut, fading, glow, twinkle } from '#look/effects/light';
import { SHARPNESS } from '#look/figures/sheets';
import type { Pen } from '#look/figures/solid/pen';
import { maker } from '#look/make/Work';
import { sheet } from '#look/workshop/index';

const [FRAMES, ZOOM, RADIUS] = [10, 0.5, 150];
const RINGS = [
  { radius: 1, stars: 18 },
  { radius: 0.66, stars: 13 },
  { radius: 0.34, stars: 8 },
];

function burst(pen: Pen, t: number, colours: string[]): void {
  glow(pen, [0, 0], RADIUS * (0.4 + 0.5 * t), colours[0], 0.9 * (1 - t) ** 2);
  for (const [ring, { radius, stars }] of RINGS.entries()) {
    const colour = colours[ring % colours.length];
    for (let star = 0; star < stars; star++) {
      const angle = (2 * Math.PI * (star + ring / 2)) / stars;
      // Each star draws a tail of fading embers.
      for (let tail = 0; tail < 4; tail++) {
        const age = Math.max(0, t - 0.05 * tail);
        const reach = RADIUS * radius * easeOut(age);
        const at: [number, number] = [reach * Math.cos(angle), reach * Math.sin(angle) + 44 * age ** 2];
        twinkle(pen, at, (13 - 3 * tail) * (1 - 0.4 * t), colour, fading(t) * (1 - 0.22 * tail), angle);
      }
    }
  }
}

export const fireworkBurst = maker((path, ...colours: string[]) => {
  const frames = framesOf(once(FRAMES, burst, colours), ZOOM).map((image, index) => ({ name: String(index), image }));
  return sheet(path, frames, { scale: SHARPNESS * ZOOM, dither: 0, quality: 60 });
});
