/*
 * Draws the small vector marks of the domain's map and the round frame of a totem. Each function
 * builds a fresh sprite and shares no state, so they can be called in any order. Within a sprite
 * the order of layers matters, as later shapes cover the seams of earlier ones. Sizes are in the
 * sprite's own units, and many radii are fixed numbers that suit one size.
 */
import { circle, type MaterialName, polygon, ring, Sprite } from '../interface/paint';

/** A ring with an arrow that points up, to be turned about its middle. */
export function pointer(size: number): Sprite {
  // Size moves the centre but not the radii. At 92 the ring's top lies between y 12 and 18, so it
  // covers the arrow's foot at 18; at 120 the two would come apart.
  const middle = size / 2;
  return new Sprite(size, size, 8)
    .solid(
      polygon([
        [middle, -4],
        [middle + 16, 18],
        [middle - 16, 18],
      ]),
      { material: 'gold', bevel: 4, shadow: [3, 2] },
    )
    .fill(circle(middle, middle, 31), 'rgba(12,40,52,.8)')
    .solid(ring(middle, middle, 34, 28), { material: 'gold', bevel: 3 });
}

/** A bubble with its tip at the foot. */
export function bubble(size: number): Sprite {
  // At 92 the disc reaches down to y 78 and the tip starts at 72, so they join without a gap.
  const middle = size / 2;
  const tip = polygon([
    [middle - 12, middle + 26],
    [middle + 12, middle + 26],
    [middle, size + 2],
  ]);
  return new Sprite(size, size, 6)
    .solid([circle(middle, middle - 6, 38), tip], { material: 'paper', bevel: 5, rise: 0.5, shadow: [3, 2] })
    .solid(ring(middle, middle - 6, 40, 35), { material: 'gold', bevel: 3 });
}

/** A cell in a camp's colour. */
export function landMark(colour: string): Sprite {
  const cell = polygon([
    [26, 2],
    [50, 14],
    [26, 26],
    [2, 14],
  ]);
  return new Sprite(52, 28, 2).fill(cell, colour).stroke(cell, 2, 'rgba(40,20,10,.7)');
}

/** Round a cell or a building, stretched to its size. */
export function cellFrame(): Sprite {
  const [width, height] = [231, 122];
  const edge = polygon([
    [width / 2, 6],
    [width - 10, height / 2],
    [width / 2, height - 6],
    [10, height / 2],
  ]);
  // The wide stroke carries the glow and the thin one over it makes a bright core. The inset of 10
  // and 6 leaves room for the light.
  const glow = { colour: '#ffd860', blur: 14 };
  return new Sprite(width, height).stroke(edge, 5, '#ffe9a0', glow).stroke(edge, 2, '#fffbe6');
}

export function black(): Sprite {
  return new Sprite(16, 16).fill(
    polygon([
      [0, 0],
      [16, 0],
      [16, 16],
      [0, 16],
    ]),
    '#000',
  );
}

/** The round frame of a camp's totem. */
export function campFrame(stone: MaterialName): Sprite {
  const [size, middle] = [280, 140];
  // Eight gems 45 degrees apart at radius 122, near the middle of the stone band from 116 to 127.
  // The first sits at 262, 140.
  const gems = Array.from({ length: 8 }, (_, at) => {
    const turn = (at * Math.PI) / 4;
    return circle(middle + 122 * Math.cos(turn), middle + 122 * Math.sin(turn), 9);
  });
  // The dark disc reaches 112, past the gold ring's inner edge at 108, so no gap shows between
  // them.
  return new Sprite(size, size, 8)
    .fill(circle(middle, middle, 112), 'rgba(12,40,52,.82)')
    .solid(ring(middle, middle, 134, 108), { material: 'gold', bevel: 6, shadow: [4, 3] })
    .solid(ring(middle, middle, 127, 116), { material: stone, bevel: 4 })
    .solid(gems, { material: stone, bevel: 7 });
}
