/** Outlines in coloured ink: round the figure, between groups of parts, and at steps in depth. */
import { vecAt } from '../solid/mesh';
import { clamp, ease, noise2 } from '../solid/scalar';
import { dot } from '../solid/vector';
import { type Area, type Film, scratch } from './Film';

/** Radii in units. */
const OUTER_LINE = 0.56;
const INNER_LINE = 0.31;
const ROUNDING = 0.17;

/** Inks the fresh parts of the film; `weight` scales every line. */
export function ink(film: Film, weight: number, opacity: number): void {
  const { width, density, depth, partAt, firstFresh } = film;
  const groups = film.groups();
  const wet = scratch('wet', depth.length);
  /** The number of the part whose ink lies here. */
  const inkedBy = scratch('inkedBy', depth.length);
  const rounding = Math.max(1, Math.round(ROUNDING * density));

  // Stamps a soft disc round the front sample and keeps the larger amount where discs overlap, so
  // crowded stamps don't thicken a line. With radius 2, distance 1 gives 1, distance 2 gives 0.5
  // and distance 3 gives 0. Even a sample with amount 0 gets an owner if it has none: the blur
  // later carries ink that far, and the last loop needs a part to take the colour from.
  const blot = (centre: number, radius: number) => {
    const reach = Math.ceil(radius) + rounding;
    for (let dy = -reach; dy <= reach; dy++) {
      for (let dx = -reach; dx <= reach; dx++) {
        const sample = centre + dy * width + dx;
        const amount = clamp(radius - Math.sqrt(dx * dx + dy * dy) + 0.5);
        if (amount <= wet[sample] && inkedBy[sample]) continue;
        wet[sample] = amount;
        inkedBy[sample] = partAt[centre];
      }
    }
  };

  const probe = Math.max(2, Math.floor(0.45 * density));
  /** Lines are thick on the side of the shade and thin towards the light. */
  const pressure = (sample: number) => {
    const open = (offset: number) => (depth[sample + offset] < depth[sample] - 1.2 ? 1 : 0);
    // Open on both sides cancels out. One stride can give -2 to 2, so the pressure stays within 1
    // ± 0.336, highest where the drop lies to the right and below.
    const opening = (stride: number) =>
      open(probe * stride) - open(-probe * stride) + open((probe * 2 + 1) * stride) - open(-(probe * 2 + 1) * stride);
    return 1 + 0.12 * (opening(1) * 0.62 + opening(width) * 0.78);
  };
  // Counted from the ground point, not the film's corner, so the waver doesn't shift when the
  // frame is cut differently.
  const tremor = (sample: number) => {
    const x = (sample % width) - film.originX;
    const y = Math.floor(sample / width) - film.originY;
    return 0.88 + 0.24 * noise2(x / density / 5, y / density / 5);
  };

  // Gives a radius in units, 0 for no line. The order of the tests matters: background first, then
  // another group, then a step in depth, and last a crease within one part. A crease ignores the
  // size of `line`, but a `line` of 0 still turns it off.
  const radiusBetween = (front: number, back: number): number => {
    const { line, jump, crease } = film.parts[partAt[front]].material;
    const gap = depth[front] - depth[back];
    if (!partAt[back]) return OUTER_LINE * line * pressure(front) * tremor(front);
    if (groups[partAt[front]] !== groups[partAt[back]]) {
      return INNER_LINE * (gap > 5 ? 1.25 : 1) * line * pressure(front) * tremor(front);
    }
    const samePart = partAt[front] === partAt[back];
    if (gap > jump) return INNER_LINE * (samePart ? 0.9 : 0.8) * line * pressure(front);
    const creased = samePart && crease && dot(vecAt(film.normals, front), vecAt(film.normals, back)) < crease;
    return creased && line ? INNER_LINE * 0.6 : 0;
  };

  // Number 0 is a hole in the array; `Array.from` visits it as undefined, hence the `?.`.
  const creases = Array.from(film.parts, (part) => Boolean(part?.material.crease));
  // The cheap test comes first because nearly flat neighbours within a part need no line. Ink
  // belongs to the nearer sample, and a nearer sample from an earlier exposure gets none, which
  // keeps a mask from being outlined.
  const inkBetween = (a: number, b: number) => {
    if (partAt[a] === partAt[b] && Math.abs(depth[a] - depth[b]) <= 1 && !creases[partAt[a]]) return;
    const [front, back] = depth[a] >= depth[b] ? [a, b] : [b, a];
    if (partAt[front] < firstFresh) return;
    const radius = radiusBetween(front, back);
    if (radius) blot(front, radius * density * weight);
  };

  // Each sample is compared only with its right and lower neighbour, so the loop starts one sample
  // early to find the left and upper outlines.
  const edges = film.around(1);
  for (let y = edges.top; y < edges.bottom; y++) {
    for (let sample = y * width + edges.left; sample < y * width + edges.right; sample++) {
      inkBetween(sample, sample + 1);
      inkBetween(sample, sample + width);
    }
  }

  const area = film.around(Math.ceil(OUTER_LINE * density * 1.6) + 2);
  const blurred = scratch('blurredInk', depth.length);
  // Across, then down. The passes need separate buffers, or sums would take in values that are
  // already blurred.
  blur(wet, blurred, area, width, 1, rounding);
  blur(blurred, wet, area, width, width, rounding);
  for (let y = area.top; y < area.bottom; y++) {
    for (let sample = y * width + area.left; sample < y * width + area.right; sample++) {
      if (wet[sample] <= 0.22 || !inkedBy[sample]) continue;
      const colour = film.parts[inkedBy[sample]].material.ink;
      film.cover(sample, colour[0], colour[1], colour[2], ease(0.22, 0.62, wet[sample]) * opacity * 0.94);
    }
  }
}

/**
 * A plain mean over 2 * reach + 1 samples along the stride. The area must lie `reach` samples
 * inside the film, since an index outside the array would turn the mean into NaN.
 */
function blur(from: Float32Array, to: Float32Array, area: Area, width: number, stride: number, reach: number): void {
  for (let y = area.top; y < area.bottom; y++) {
    for (let sample = y * width + area.left; sample < y * width + area.right; sample++) {
      let sum = 0;
      for (let k = -reach; k <= reach; k++) sum += from[sample + k * stride];
      to[sample] = sum / (2 * reach + 1);
    }
  }
}
