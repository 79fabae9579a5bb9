/** Fabrics with hems and embroidery, and ribbons. Their marks: the way across, the distance to the hem, to a side edge. */
import { css, rgb, shadeOf } from '../solid/colour';
import { Decal } from '../solid/Decal';
import { type Finish, layered, type Material, material, type Paint } from '../solid/material';
import { grid, type Mesh } from '../solid/mesh';
import { allRound, fill, oval, type Pen, type Point, path, polyline, shifted, stroke } from '../solid/pen';
import { ease, fraction, lerp, remembered, TAU, times } from '../solid/scalar';
import { across, cross, length, mul, type Path, spline, step, sub, tangent, unit, type Vec } from '../solid/vector';

export const GOLD_THREAD = '#e8b64c';
/** The third mark of a cloth that has no side edge. */
export const NO_EDGE = 99;
/**
 * Tiles are drawn in one colour because embroidered takes only the cover from them and brings its
 * own colour.
 */
const THREAD = css('#fff');

/**
 * A spiral of 1.35 turns whose radius shrinks to 18% of the start. A `direction` of -1 mirrors it,
 * and the 41 points include both ends.
 */
function curl(x: number, y: number, radius: number, direction: number): string {
  const point = (t: number): Point => {
    const r = radius * (1 - t * 0.82);
    return [x + direction * Math.cos(t * TAU * 1.35) * r, y + Math.sin(t * TAU * 1.35) * r];
  };
  return polyline(times(41, (i) => point(i / 40)));
}

/** Tiles of 256 pixels. */
const MOTIFS = {
  cloud(pen: Pen) {
    stroke(pen, `${curl(78, 120, 42, 1)} ${curl(168, 112, 50, -1)}`, THREAD, 13);
    stroke(pen, 'M 36 150 Q 128 205 226 142 M 110 60 Q 128 34 152 58', THREAD, 13);
  },
  key: (pen: Pen) => stroke(pen, 'M 0 216 H 216 V 60 H 70 V 150 H 148 V 112', THREAD, 16),
  flower(pen: Pen) {
    shifted(pen, { x: 128, y: 128 }, () => allRound(pen, 5, 0, () => fill(pen, oval(0, -50, 27, 34), THREAD)));
  },
  // The four corners repeat the same scale one tile apart, so the parts cut off at one edge
  // continue at the opposite one. The fifth scale, in the middle, gives the staggered rows.
  scale(pen: Pen) {
    for (const [x, y] of [
      [0, 0],
      [256, 0],
      [128, 128],
      [0, 256],
      [256, 256],
    ]) {
      stroke(pen, path`M ${x + 123} ${y - 25} A 124 124 0 0 1 ${x - 123} ${y - 25}`, THREAD, 14);
    }
  },
  wave(pen: Pen) {
    // The arcs at 0 and 256 are two halves of one wave, which join when tiles lie side by side.
    for (const x of [0, 128, 256]) {
      for (const r of [100, 66, 32]) stroke(pen, path`M ${x - r} 200 A ${r} ${r} 0 0 1 ${x + r} 200`, THREAD, 12);
    }
  },
  flame(pen: Pen) {
    fill(pen, 'M 24 236 C 4 160 74 150 58 46 C 114 150 124 190 104 236 Z', THREAD);
    fill(pen, 'M 150 236 C 130 160 200 150 184 106 C 240 150 250 190 230 236 Z', THREAD);
  },
};

export type Motif = keyof typeof MOTIFS;

/**
 * Keeps one tile per motif, shared by the fabrics that use it.
 */
export const tileOf = remembered((motif: Motif) => new Decal(256, MOTIFS[motif]));

export interface Embroidery {
  motif: Motif;
  colour: string;
  /**
   * Side of one square tile, in the units of the cloth's marks.
   */
  size: number;
  /** How many rows stand above the hem; 1 when absent. */
  rows?: number;
  /**
   * How far the thread replaces the cloth's colour where the tile is covered; 0.75 when absent.
   */
  strength?: number;
}

export interface Fabric {
  colour: string;
  /** The colour that it fades to towards the hem, and where (0..1) that begins. */
  hem?: string;
  fadeFrom?: number;
  /** The border, its width, and the thread along it. */
  trim?: string;
  /**
   * 2.4 when absent. With 0 there is neither a border nor a thread along the edge.
   */
  trimWidth?: number;
  line?: string;
  lining?: string;
  embroidery?: Embroidery;
}

/**
 * `y` is the height above the place where the rows begin, and outside the rows nothing is painted.
 */
export function embroidered({ motif, colour, size, rows = 1, strength = 0.75 }: Embroidery): Paint {
  const tile = tileOf(motif);
  return (dab, x, y) => {
    // `fraction` repeats the tile, and the second coordinate is flipped because `y` grows upwards
    // while the tile is read downwards. With size 4, x = 10 and y = 5 the tile is read at 0.5 and
    // 0.75, provided there are at least two rows.
    if (y > 0 && y < size * rows) dab.mix(colour, tile.cover(fraction(x / size), 1 - fraction(y / size)) * strength);
  };
}

/** `more` is painted last. */
export function cloth(fabric: Fabric, total: number, { paint: more, ...finish }: Finish = {}): Material {
  // An absent `hem` or `trim` falls back to the main colour, so the fade and the border blend in.
  // The thread still shows, as it defaults to gold.
  const { colour, hem = colour, fadeFrom = 0.1, trim = colour, trimWidth = 2.4, line = GOLD_THREAD } = fabric;
  const [hemColour, trimColour, lineColour] = [hem, trim, line].map(rgb);
  const embroidery = fabric.embroidery && embroidered(fabric.embroidery);
  // The order matters: fade, embroidery, border, thread, each over the one before.
  const paint: Paint = (dab, x, toHem, toSide) => {
    const toEdge = Math.min(toHem, toSide);
    // `total` has to be in the same units as `toHem`. With a total of 40, a spot 10 above the hem
    // gives 0.75, and the hem colour is complete at the hem itself.
    dab.mix(hemColour, ease(fadeFrom, 1, 1 - toHem / total));
    // The rows start 0.7 above the border. Testing `toEdge` keeps the motifs clear of side borders
    // too, although their height is measured from the hem alone.
    if (toEdge > trimWidth + 0.5) embroidery?.(dab, x, toHem - trimWidth - 0.7, 0);
    // Without this return, the test against 0.42 below would still draw a thread along the bare
    // edge.
    if (!trimWidth) return;
    if (toEdge < trimWidth) dab.set(trimColour);
    // One thread runs along the outer edge, the other over the inner boundary of the border: from
    // 2.06 to 2.74 at a width of 2.4.
    if (toEdge < 0.42 || Math.abs(toEdge - trimWidth) < 0.34) dab.set(lineColour);
  };
  const lining = fabric.lining ?? shadeOf(colour, 0.5);
  // A caller's finish overrides the defaults above it. Its paint was taken out beforehand and is
  // layered on top, so it cannot replace the hem and border.
  return material(colour, {
    lining,
    rim: 0.45,
    threshold: 0.16,
    softness: 0.06,
    ...finish,
    paint: more ? layered(paint, more) : paint,
  });
}

export interface RibbonOptions {
  /** Where its width points. */
  side?: Vec | Path;
  /**
   * In radians, about the ribbon's own length, for t from 0 at the start to 1 at the end.
   */
  twist?: (t: number) => number;
  along?: number;
}

export function ribbon(
  points: readonly Vec[],
  halfWidth: (t: number) => number,
  { side = [1, 0, 0], twist = () => 0, along = 24 }: RibbonOptions = {},
): Mesh {
  const middle = spline(points);
  // The sum of the straight distances between the points. It gives the marks real lengths, so a
  // border is as wide on a long ribbon as on a short one.
  const total = points.slice(1).reduce((sum, point, i) => sum + length(sub(point, points[i])), 0);
  return grid(4, along, (u, v) => {
    const heading = tangent(middle, v, 0.03);
    // `side` is only a hint. The rotation in the next step needs a direction at right angles to
    // the heading, so it is fitted to that first.
    const flat = unit(across(typeof side === 'function' ? side(v) : side, heading));
    const turned = step(mul(flat, Math.cos(twist(v))), cross(heading, flat), Math.sin(twist(v)));
    const x = lerp(-1, 1, u) * halfWidth(v);
    // The marks follow the position in the order that cloth reads them: signed distance across,
    // distance to the hem, distance to the nearer side edge. The hem is the end at v = 1.
    return [...step(middle(v), turned, x), x, (1 - v) * total, halfWidth(v) - Math.abs(x)];
  });
}
