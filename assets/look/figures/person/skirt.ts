/** Skirts, coat tails, aprons and capes: cloth that hangs round the body, is pushed out by the legs and blown by the wind. */
import { rgb, shadeOf } from '../solid/colour';
import type { Paint } from '../solid/material';
import { grid } from '../solid/mesh';
import { clamp, DEGREE, ease, lerp, times } from '../solid/scalar';
import { add, mix, rotate, type Vec } from '../solid/vector';
import type { Body } from './Body';
import { cloth, type Fabric, NO_EDGE } from './cloth';
import type { Leg } from './rig';

/**
 * Makes one hanging layer of cloth as a grid of rings from belt to hem. For every ring `addSkirt`
 * finds how far the cloth stands from its middle, taking the larger of its own cut and the reach
 * of the legs, and then smooths the ring. Pleats, ripples and wind are added when the grid is
 * built, and the same fold function drives the painted shading, so relief and colour coincide.
 * Rings must be worked out from the top down, because each one depends on the ring above.
 */
export interface SkirtCut {
  length: number;
  /** How much wider it is at the hem. */
  flare: number;
  /** The angles between which it hangs, 0 being the front; all round when absent. */
  span?: readonly [from: number, to: number];
  /** How far it parts in a stride, 0..1. */
  parts?: number;
  /** Distance from the innermost layer. */
  lift?: number;
  /**
   * Counted for the full turn, so a span of 90 degrees shows about a quarter of them. With 0 no
   * folds are painted.
   */
  folds?: number;
  foldDepth?: number;
  /** How strongly the wind takes it. */
  lightness?: number;
}

const ROWS = 22;
const BELT = 45;
const SEATED_LENGTH = 0.6;
const SEATED_FLARE = 1.35;

/**
 * Stands in for the leg with balls that narrow downwards, from 4.4 to 3.68 on the thigh and 3.5 to
 * 3 on the shin. The shin starts at i + 1 because the thigh already has a ball at the knee.
 */
function legBalls({ hip, knee, ankle }: Leg) {
  const thigh = times(7, (i) => ({ centre: mix(hip, knee, i / 6), radius: 4.4 - i * 0.12 }));
  return [...thigh, ...times(6, (i) => ({ centre: mix(knee, ankle, (i + 1) / 6), radius: 3.5 - i * 0.1 }))];
}

/** How far from `centre` the legs reach in the direction `angle`. */
function legReach(balls: ReturnType<typeof legBalls>, centre: Vec, angle: number): number {
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  let furthest = -Infinity;
  for (const ball of balls) {
    const above = Math.abs(centre[1] - ball.centre[1]);
    // Balls more than 8 above or below the ring are ignored. If none is left the result is
    // -Infinity, which loses every `Math.max` in `addSkirt`.
    if (above > 8) continue;
    const x = ball.centre[0] - centre[0];
    const z = ball.centre[2] - centre[2];
    const aside = Math.abs(x * cos - z * sin);
    const bulge = ball.radius * Math.sqrt(Math.max(0, 1 - (aside / (ball.radius * 2.2)) ** 2));
    // A ball straight ahead at the ring's height counts in full: 5 away with radius 4.4 gives 9.4.
    // Height difference and distance to the side reduce it gradually, so the cloth slopes off
    // round a leg.
    furthest = Math.max(furthest, x * sin + z * cos + bulge - (above + Math.max(0, aside - ball.radius)) * 0.35);
  }
  return furthest;
}

function smoothed(row: readonly number[], closed: boolean): number[] {
  const last = row.length - 1;
  // In a closed ring the last column is the same place as the first. Wrapping by `last` skips that
  // duplicate, so both ends get equal values and the seam stays shut. An open edge repeats its end
  // value.
  const at = (i: number) => row[closed ? (i + last) % last : clamp(i, 0, last)];
  return row.map((radius, i) => (at(i - 1) + 2 * radius + at(i + 1)) / 4);
}

/** Hangs from the belt, or from the costume height `top` and then without regard to the legs. */
export function addSkirt(body: Body, skirt: Fabric & SkirtCut, top = BELT): void {
  const { span, lift = 0, folds = 8, foldDepth = 1.5, lightness = 1 } = skirt;
  const { pose, torso, skeleton } = body;
  // Both edges draw back by this angle: `parts` 0.5 with `coatOpen` 22 turns a span of 20 to 340
  // into 31 to 329. A skirt without a span does not part.
  const parting = (skirt.parts ?? 0) * pose.coatOpen;
  const [from, to] = (span ? [span[0] + parting, span[1] - parting] : [-180, 180]).map((angle) => angle * DEGREE);
  const columns = Math.max(14, Math.round((to - from) * 12));
  const length = skirt.length * (pose.seated ? SEATED_LENGTH : 1);
  const flare = skirt.flare * (pose.seated ? SEATED_FLARE : 1);
  const hanger = skeleton.spine(top);
  const balls = top === BELT ? skeleton.legs.flatMap(legBalls) : [];
  // Grows faster than the length, so the wind hardly moves the top: 40 below the belt it is 1
  // times the lightness, at 20 about a third.
  const blown = (v: number) => ((v * length) / 40) ** 1.6 * lightness;
  const middle = (v: number) => add(hanger.centre, [pose.wind[0] * blown(v), -v * length, pose.wind[2] * blown(v)]);

  const radii: number[][] = [];
  for (let row = 0; row <= ROWS; row++) {
    const v = row / ROWS;
    const overHips = ease(0, 0.25, v);
    const spread = flare * v ** (top === BELT ? 0.9 : 1.1);
    const width = lerp(torso.width(top), torso.width(38) + 0.6, overHips) + lift + spread;
    const ring = times(columns + 1, (column) => {
      const angle = lerp(from, to, column / columns);
      const depth = lerp((Math.cos(angle) > 0 ? torso.front : torso.back)(top), 6.9, overHips) + lift + spread * 0.86;
      // The radius of an ellipse with these half axes in the direction of the angle.
      const free = 1 / Math.hypot(Math.sin(angle) / width, Math.cos(angle) / depth);
      // Cloth may draw in by at most 2 from one row to the next, so below a raised knee it falls
      // in a slope and does not cling to the shin.
      const pushed = Math.max(legReach(balls, middle(v), angle) + lift + 0.9, row > 0 ? radii[row - 1][column] - 2 : 0);
      // A rounded maximum: where the two are equal it adds 2.2² / 8.8 = 0.55, and from a
      // difference of 2.2 on nothing, which avoids a crease.
      return Math.max(free, pushed) + Math.max(2.2 - Math.abs(free - pushed), 0) ** 2 / 8.8;
    });
    radii.push(ring);
  }
  const draped = radii.map((ring) => smoothed(smoothed(smoothed(ring, !span), !span), !span));

  const hemRadius = torso.width(38) + lift + flare * 0.8;
  const hemLength = (to - from) * hemRadius;
  const fold = (angle: number) => Math.cos(angle * folds + Math.sin(angle * 2) * 0.8);
  const mesh = grid(
    columns,
    ROWS,
    (u, v) => {
      const angle = lerp(from, to, u);
      const pleat = foldDepth * v ** 0.8 * fold(angle) * (fold(angle) > 0 ? 1 : 0.55);
      const ripple = 0.6 * v * v * Math.sin(body.flutter - v * 3 + angle * 3);
      const radius = draped[Math.round(v * ROWS)][Math.round(u * columns)] + pleat + ripple;
      const level: Vec = [Math.sin(angle) * radius, 0, Math.cos(angle) * radius];
      const raised = (Math.hypot(pose.wind[0], pose.wind[2]) * 0.3 + pose.wind[1]) * blown(v);
      // At the belt the ring tilts with the body; the exponential fades this to under 1 percent at
      // the hem, so the cloth hangs level there.
      const [x, y, z] = add(middle(v), mix(level, rotate(hanger.turn, level), Math.exp(-v * 5)));
      return [
        x,
        y + raised,
        z,
        (u - 0.5) * hemLength,
        (1 - v) * length,
        span ? Math.min(u, 1 - u) * hemLength : NO_EDGE,
      ];
    },
    { flip: true },
  );

  const base = rgb(skirt.colour);
  // The shade as a factor per channel, so that it can darken whatever is painted beneath. The
  // floor of 0.05 prevents division by zero for a channel without colour.
  const [red, green, blue] = shadeOf(base).map((value, k) => value / Math.max(0.05, base[k]));
  const paintFolds: Paint = (dab, x, toHem) => {
    // Turns the sideways cloth coordinate back into the angle used for the mesh, so that dark
    // valleys fall where the pleats go in.
    const wave = fold((from + to) / 2 + x / hemRadius);
    const down = 1 - toHem / skirt.length;
    const valley = ease(-0.8 - 0.14 * down, -0.97, wave) * ease(0.04, 0.3, down) * 0.55;
    dab.multiply(lerp(1, red, valley), lerp(1, green, valley), lerp(1, blue, valley));
    dab.lighten(ease(0.75, 0.95, wave) * 0.07 * ease(0.1, 0.5, down));
  };
  const fabric = cloth(skirt, skirt.length, { paint: folds ? paintFolds : undefined });
  body.add(mesh, fabric, undefined, top === BELT ? lift * 0.9 + 0.9 : 1);
}
