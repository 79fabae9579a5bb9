/** The stones of the boards. */
import { box, ellipse } from '#look/interface/paint/index';
import type { MaterialName } from '#look/interface/paint/materials';
import { inlay, thing } from '#look/make/index';

/**
 * The edge is laid first and centred 10 units lower than the top. With y growing downwards it
 * reaches 93 against the top's 81, which leaves a lip 12 units deep under the face.
 */
const stone = (edge: MaterialName, top: MaterialName, mark: string) =>
  thing([ellipse(50, 60, 48, 33), edge, 6], [ellipse(50, 50, 46, 31), top, 7], inlay(mark, 2.4, 'gold'));

/**
 * Two half arcs, because an SVG arc that ends where it starts draws nothing.
 */
const RING = 'M16 50A34 21 0 1 0 84 50A34 21 0 1 0 16 50';

/**
 * The end tile adds a diamond to the same path. Its own M starts a new subpath, which stays inside
 * the ring.
 */
export const TILES = {
  plain: stone('wood', 'paper', RING),
  lit: stone('darkgold', 'jade', RING),
  end: stone('darkgold', 'red', `${RING}M50 33L72 50L50 67L28 50Z`),
};

/** A ruin's cell before it is opened. */
export const COVER = thing(
  [box(3, 5, 94, 92, 12), 'darkgold', 5],
  [box(8, 8, 84, 82, 9), 'teal', 8],
  inlay('M50 26A22 22 0 1 1 28 48A15 15 0 1 1 43 63A9 9 0 1 1 52 52M18 20H34M66 20H82M18 78H34M66 78H82', 3.2, 'gold'),
);
