/** What drifts over a landscape. */
import { ALL, box, circle, ellipse, line, outward, rays, type Sprite, star } from '#look/interface/paint/index';
import { crane } from '#look/interface/parts/scenery';

/**
 * A kind of drifting thing. Place and size are chosen by scatter, so a drawing need only care for
 * its own shape round the origin.
 */
interface Drift {
  /** On a page top; a picture of another size gets as many for its area. */
  count: number;
  /** The share of the picture's height, from the top, in which they are found. */
  reach?: number;
  /** One of them, at the origin; `lot` is from 0 to 1. */
  draw(on: Sprite, lot: number): void;
}

const LEAF = 'M-7 0Q-2 -6 7 -1Q2 6 -7 0Z';
/** Pointed at one end, with a stem at the other. */
const AUTUMN_LEAF = 'M-8 0Q-3 -7.5 10 -2Q4 7 -8 0ZM-7 -0.6L-14 3.4L-13.4 4.4L-6.4 0.6Z';
const light = (colour: string, blur = 6) => ({ colour, blur });

const speck = (count: number, core: string, halo: string): Drift => ({
  count,
  // Drawn twice so that a tight glow lies inside a wide one.
  draw: (on) => on.fill(circle(0, 0, 2.2), core, light(halo)).fill(circle(0, 0, 2), core, light(halo, 3)),
});

const tumbling = (count: number, shape: string, ...colours: string[]): Drift => ({
  count,
  // One lot settles both the turn and the colour: with three colours, 0.5 gives floor(1.5) = 1,
  // the second. It has to stay below 1, or the index runs past the last colour.
  draw: (on, lot) =>
    on.moved({ turn: lot * 40 }, () =>
      on.fill(shape, colours[Math.floor(lot * colours.length)], light('#50201040', 2)),
    ),
});

export const AIRS = {
  clear: { count: 0, draw() {} },
  petals: tumbling(34, LEAF, '#ffc4d6', '#ff9cbc', '#fff0f4'),
  leaves: tumbling(26, AUTUMN_LEAF, '#e8502a', '#f59a2a', '#c03018'),
  bamboo: tumbling(20, 'M-12 0Q0 -5 13 0Q0 3 -12 0Z', '#2f9a58', '#8fd070', '#1c7050'),
  snow: speck(90, '#ffffff', '#6f98c0'),
  embers: speck(54, '#ffe9a0', '#ff5a10'),
  fireflies: speck(34, '#f0ffd8', '#50f0c0'),
  stars: { count: 34, reach: 0.55, draw: (on) => on.fill(star(0, 0, 5.5, 1, 4), '#fffdf0', light('#b8d8ff')) },
  rain: { count: 110, draw: (on) => on.fill(line('M4 -13L-4 13', 0.9), '#e4f4fa70') },
  coins: {
    count: 16,
    draw: (on) =>
      on
        .fill(circle(0, 0, 10), outward(-3, -4, 0, 15, ['#fff0bd', '#e3b252', '#a86c14']), light('#fff0a0'))
        .stroke(circle(0, 0, 8), 0.8, '#8a4f1a')
        .fill(box(-2.6, -2.6, 5.2, 5.2), '#8a4f1a'),
  },
  lanterns: {
    count: 15,
    reach: 0.66,
    draw: (on) =>
      on
        .fill(ellipse(0, 0, 9, 10), outward(0, 2, 0, 11, ['#fff4b8', '#ffa03c', '#e0401c']), light('#ffc050', 12))
        .fill([box(-4, -12, 8, 3), box(-4, 9, 8, 2.5), box(-0.7, 11, 1.4, 8)], '#f7d784'),
  },
  cranes: {
    count: 4,
    reach: 0.45,
    // The lot picks the pose, so about half the cranes have their wings each way.
    draw: (on, lot) =>
      on.blended({ filter: 'drop-shadow(0 1px 2px #1c4a78)' }, () => on.centre(crane(lot < 0.5 ? 'up' : 'down'), 0, 0)),
  },
  bubbles: {
    count: 22,
    draw: (on) =>
      on
        .fill(circle(0, 0, 7), '#ffffff30')
        .stroke(circle(0, 0, 7), 1, '#ffffffd0')
        .fill(circle(-2.5, -2.5, 1.5), '#fff'),
  },
} satisfies Record<string, Drift>;

export type Air = keyof typeof AIRS;

/**
 * Takes four numbers from `random` for each thing, in the order x, y, scale, lot. The same
 * sequence therefore gives the same picture, and another call in between would shift all that
 * follow.
 */
export function scatter(on: Sprite, air: Air, random: () => number): void {
  // Read as a Drift because some entries have no reach of their own.
  const { count, reach = 1, draw }: Drift = AIRS[air];
  // Counts are for 656 by 288, so 34 petals become 58 on a picture of 800 by 400. A count of 0
  // draws nothing.
  for (let left = Math.round((count * on.width * on.height) / (656 * 288)); left > 0; left--) {
    // Lanterns, with a reach of 0.66, hang between 5% and 71% of the height. Squaring favours
    // small things: scales run from 0.45 to 1.35, but a middling 0.5 gives 0.675.
    const place = {
      x: random() * on.width,
      y: (0.05 + random() * reach) * on.height,
      scale: 0.45 + random() ** 2 * 0.9,
    };
    on.moved(place, () => draw(on, random()));
  }
}

/** The light behind whatever a picture is about. */
export function radiance(on: Sprite, x: number, y: number, radius: number): void {
  // The colour has faded out at 1.6 radii, before the rays end at 1.7, so their tips do not show.
  on.fill(rays(x, y, 18, radius * 1.7, radius * 0.13), outward(x, y, 0, radius * 1.6, ['#fff6d060', '#fff6d000']));
  // Fills everything, yet the last colour is fully transparent, so the glow ends at the radius.
  on.fill(ALL, outward(x, y, 0, radius, ['#fffbe8c0', '#fff0c040', '#fff0c000']));
}
