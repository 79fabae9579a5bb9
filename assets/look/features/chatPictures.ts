/** The faces of the chat's emoji, and the ground of its bubbles and tabs. */
import { inlay, type Piece, thing } from '#look/icons/icon';
import { begonia, circle, ellipse, type MaterialName, Sprite, star } from '#look/interface/paint/index';

/** It stretches both ways. `shade` below 0 darkens it, so that light letters stand out. */
export function lacquerPanel(width: number, height: number, material: MaterialName, shade: number): Sprite {
  // The gold shape goes down first and the panel over it, set in by 1.8, so that much gold stays
  // visible as a rim. Slicing at 16 keeps the corners out of the part that stretches. Both ends of
  // the glow get the same shade, which tones the panel evenly.
  return new Sprite(width, height, 4)
    .sliced(16, 16)
    .solid(begonia(width, height, 6), { material: 'gold', bevel: 1.2, line: 1, shadow: [2, 1.5] })
    .solid(begonia(width, height, 5, 1.8), { material, bevel: 2, line: 0, glow: [shade, shade] });
}

/**
 * The shadow is named with undefined, not left out: when options are spread over defaults, only a
 * key that is present can clear one.
 */
const FLAT = { line: 0, shadow: undefined };

const flat = (shape: Piece[0], material: MaterialName): Piece => [shape, material, 1.5, FLAT];
const stroke = (path: string) => inlay(path, 4.5, 'ink');
/**
 * The eyes stand 15 units either side of the middle, 50. The result is ordered left, then right,
 * which the wink relies on.
 */
const both = (piece: (x: number) => Piece) => [35, 65].map(piece);
/**
 * The arguments are in painting order: skin, eyes, then the rest over them.
 */
const face = (skin: MaterialName, eyes: Piece[], ...more: Piece[]) =>
  thing([circle(50, 50, 44), skin, 14], ...eyes, ...more);

const OPEN = both((x) => flat(ellipse(x, 42, 4.5, 7), 'ink'));
/**
 * The control point lies above the ends, so the eye arches: at x 35 it runs from 27 to 43 and
 * peaks at y 39. SHUT puts it below, so the lid sags.
 */
const HAPPY = both((x) => stroke(`M${x - 8} 45Q${x} 33 ${x + 8} 45`));
const SHUT = both((x) => stroke(`M${x - 8} 42Q${x} 50 ${x + 8} 42`));
const HEARTS = both((x) => flat(`M${x} 53L${x - 11} 41Q${x - 10} 28 ${x} 36Q${x + 10} 28 ${x + 11} 41Z`, 'red'));
const CHEEKS = [24, 76].map((x) => flat(ellipse(x, 59, 8, 5), 'pink'));
const SMILE = stroke('M33 62Q50 78 67 62');
const FROWN = stroke('M36 72Q50 60 64 72');
const LAUGH = flat('M29 57H71Q68 82 50 82Q32 82 29 57Z', 'red');
/**
 * The point given is the tip, and the drop hangs 24 units below it: drop(28, 50) ends at y 74.
 */
const drop = (x: number, y: number) =>
  flat(`M${x} ${y}Q${x + 14} ${y + 22} ${x} ${y + 24}Q${x - 14} ${y + 22} ${x} ${y}Z`, 'blue');

/**
 * A face is known by its position alone, so inserting one shifts those after it. The fifth winks
 * by taking the left eye of OPEN and the right of HAPPY. The dark glasses reach 15 units either
 * side of each eye, 20 to 50 and 50 to 80, so the lenses meet in the middle.
 */
export const FACES = [
  face('gold', OPEN, SMILE),
  face('gold', HAPPY, LAUGH),
  face('gold', SHUT, ...CHEEKS, stroke('M42 66Q50 73 58 66')),
  face('gold', HEARTS, SMILE),
  face('gold', [OPEN[0], HAPPY[1]], SMILE),
  face(
    'gold',
    both((x) => flat(star(x, 41, 13, 6), 'white')),
    LAUGH,
  ),
  face('gold', OPEN, flat(ellipse(50, 70, 8, 10), 'red')),
  face('gold', OPEN, stroke('M37 69H63'), drop(80, 16)),
  face('gold', SHUT, FROWN, drop(28, 50), drop(72, 50)),
  face('red', OPEN, stroke('M24 27L43 35'), stroke('M76 27L57 35'), FROWN),
  face(
    'gold',
    both((x) => flat(`M${x - 15} 35H${x + 15}Q${x + 13} 54 ${x} 54Q${x - 13} 54 ${x - 15} 35Z`, 'ink')),
    stroke('M40 70Q56 74 66 63'),
  ),
  face('gold', SHUT, flat(circle(50, 70, 5), 'red'), inlay('M68 10H86L68 26H86', 4.5, 'blue')),
];
