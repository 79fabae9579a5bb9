/** The stage line's wheel, and the road of the idle scene. */
import { around, box, circle, design, ellipse, polygon, ring, Sprite, sprites, stored } from './paint';
import { MIDDLE, SIDE, wheelHub, wheelRim } from './parts/wheel';

/**
 * The wedge colours alternate by odd and even, which closes cleanly round the wheel because this
 * number is even.
 */
const SLOTS = 10;

/** The first slot is at the top. */
function wheelFace(): Sprite {
  const face = new Sprite(SIDE, SIDE);
  // Of 20 points the odd ones are kept (1, 3, 5 up to 19), so the 10 edges lie half a slot away
  // from the even directions, which run through the middles of slots.
  const edges = around(MIDDLE, MIDDLE, 2 * SLOTS, () => SIDE).filter((_, index) => index % 2);
  face.within(circle(MIDDLE, MIDDLE, 270), () => {
    edges.forEach((edge, index) => {
      // The remainder closes the wheel: the last wedge runs from edge 9 back to edge 0.
      const wedge = polygon([[MIDDLE, MIDDLE], edge, edges[(index + 1) % SLOTS]]);
      face.solid(wedge, { material: index % 2 ? 'paper' : 'jade', bevel: 6, rise: 0.4 });
    });
    for (const [x, y] of edges) face.stroke(`M${MIDDLE} ${MIDDLE}L${x} ${y}`, 3, '#d9a648');
  });
  return face.solid(ring(MIDDLE, MIDDLE, 128, 122), { material: 'gold', bevel: 3 });
}

/** Its two ends meet. */
function road(): Sprite {
  const [width, height] = [580, 110];
  const tile = new Sprite(width, height)
    .fill(box(0, 14, width, height), '#6fae6a')
    .fill(box(0, 34, width, 58), '#c9b98e')
    .fill(box(0, 92, width, 18), '#4f9160');
  // Eleven clumps at steps of 58 reach from 0 to 580. The first and last both have a sway of 0, so
  // the halves cut off at either end match.
  for (let index = 0; index <= 10; index++) {
    const x = index * 58;
    const sway = (index % 5) * 2;
    tile.fill(ellipse(x, 18, 38, 8 + sway), '#6fae6a').fill(ellipse(x, 96, 36, 6 + sway / 2), '#4f9160');
    // The clump at 580 gets no slabs, as they would start beyond the tile.
    for (const [shift, y] of index < 10
      ? [
          [3, 38],
          [9 - sway / 2, 63],
        ]
      : []) {
      tile.solid(box(x + shift, y, 48 - sway, 21, 9), { material: 'paper', bevel: 5, rise: 0.5 });
    }
  }
  return tile;
}

export default sprites('i/m/guanKa/', {
  'wheel-face': stored({ scale: 1 }, design(wheelFace)),
  'wheel-rim': stored({ scale: 1.2 }, design(wheelRim, SLOTS, 'red')),
  'wheel-hub': stored({ scale: 1.5 }, design(wheelHub, 'red')),
  road: stored({ scale: 1.5 }, design(road)),
});
