/** Where the light falls. Units are those of figure space. */
import { ease, TAU, times } from '../solid/scalar';
import { LIGHT } from './camera';
import { type Film, scratch } from './Film';

const SHADOW_REACH = 14;
const SHADOW_STEPS = 12;
/** Blurring the light and cutting it again gives the clean, simple shadow shapes of a painter. */
const SMOOTHING = 0.62;

/**
 * Both arrays are scratch memory: the next call of `lightingOf` clears and refills them, so use
 * them up before that.
 */
export interface Lighting {
  /** 1 in the light, 0 in the shade. */
  lit: Float32Array;
  /** How much lies closely in front of the sample, 0..1. */
  overlapped: Float32Array;
}

export function lightingOf(film: Film): Lighting {
  const { width, height, density, depth, normals, partAt, firstFresh } = film;
  const [lightX, lightY, lightZ] = LIGHT;
  const lit = scratch('lit', depth.length);
  const overlapped = scratch('overlapped', depth.length);
  // The distances grow with the square, from about 0.7 units to 14.6, so contact shadows are
  // sampled finely and far ones coarsely. `dy` is negated because rows run downwards while y runs
  // up; `dz` is how far the ray has come towards the viewer.
  const towardsLight = times(SHADOW_STEPS, (i) => {
    const distance = ((i + 1) / SHADOW_STEPS) ** 2 * SHADOW_REACH + 0.6;
    const samples = distance * density;
    return { dx: Math.round(lightX * samples), dy: Math.round(-lightY * samples), dz: lightZ * distance };
  });
  // Directions alternate between a near ring of 2.2 units and a far one of 5.
  const neighbours = times(8, (i) => {
    const angle = (i / 8) * TAU + 0.3;
    const radius = (i % 2 ? 5 : 2.2) * density;
    return { dx: Math.round(Math.cos(angle) * radius), dy: Math.round(Math.sin(angle) * radius) };
  });

  // Walks towards the light and looks for a surface in front of the ray. Under 0.7 units counts as
  // grazing, and 12 or more as too far in front to cast a shadow here. A part doesn't shadow
  // itself; its normals do that. Only the left and top edges are tested because `LIGHT` points up
  // and left: another direction would need the other edges too.
  const inShadow = (x: number, y: number, sample: number) => {
    for (const { dx, dy, dz } of towardsLight) {
      if (x + dx < 0 || y + dy < 0) return false;
      const other = sample + dy * width + dx;
      const nearer = depth[other] - depth[sample] - dz;
      if (nearer > 0.7 && nearer < 12 && partAt[other] !== partAt[sample]) return true;
    }
    return false;
  };
  // The sum is divided by all eight neighbours, including those off the film, which count as open.
  // Two neighbours lying 2 units nearer give (0.5 + 0.5) / 8 = 0.125.
  const overlap = (x: number, y: number, sample: number) => {
    let sum = 0;
    for (const { dx, dy } of neighbours) {
      if (x + dx < 0 || y + dy < 0 || x + dx >= width || y + dy >= height) continue;
      const nearer = depth[sample + dy * width + dx] - depth[sample];
      if (nearer > 0.5 && nearer < 14) sum += Math.min(1, nearer / 4);
    }
    return sum / neighbours.length;
  };

  const { left, top, right, bottom } = film.fresh;
  for (let y = top; y < bottom; y++) {
    for (let x = left; x < right; x++) {
      const sample = y * width + x;
      if (partAt[sample] < firstFresh) continue;
      const { threshold, shadowed, occluded } = film.parts[partAt[sample]].material;
      const facing = normals[sample * 3] * lightX + normals[sample * 3 + 1] * lightY + normals[sample * 3 + 2] * lightZ;
      lit[sample] = ease(threshold - 0.12, threshold + 0.12, facing);
      // The walk is skipped where the surface is already dark. With `shadowed` at 1, 0.06 of the
      // light remains.
      if (shadowed > 0 && lit[sample] > 0 && inShadow(x, y, sample)) lit[sample] *= 1 - shadowed * 0.94;
      if (occluded > 0) overlapped[sample] = overlap(x, y, sample);
    }
  }

  const between = { lit: scratch('litBetween', lit.length), overlapped: scratch('overlappedBetween', lit.length) };
  blurWithinGroups(film, { lit, overlapped }, between, 1);
  blurWithinGroups(film, between, { lit, overlapped }, width);
  return { lit, overlapped };
}

/**
 * Averages only fresh samples of the same group, so light doesn't leak across the line between two
 * groups but runs on over the joints within one. The sample itself qualifies, so `count` is at
 * least 1. An index off the array yields undefined, matches no group and is skipped.
 */
function blurWithinGroups(film: Film, from: Lighting, to: Lighting, stride: number): void {
  const { width, partAt, firstFresh } = film;
  const groups = film.groups();
  const reach = Math.max(1, Math.round(SMOOTHING * film.density)) * stride;
  const { left, top, right, bottom } = film.fresh;
  for (let y = top; y < bottom; y++) {
    for (let sample = y * width + left; sample < y * width + right; sample++) {
      if (partAt[sample] < firstFresh) continue;
      const group = groups[partAt[sample]];
      let lit = 0;
      let overlapped = 0;
      let count = 0;
      for (let other = sample - reach; other <= sample + reach; other += stride) {
        if (partAt[other] < firstFresh || groups[partAt[other]] !== group) continue;
        lit += from.lit[other];
        overlapped += from.overlapped[other];
        count++;
      }
      to.lit[sample] = lit / count;
      to.overlapped[sample] = overlapped / count;
    }
  }
}
