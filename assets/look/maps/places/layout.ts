import type { Cell } from '#types/MapFile';
import { DEPTH_SCALE, type Point } from '../geometry/camera';
import { TAU, times } from '../geometry/math';
import type { Mixture } from '../world/moods';
import type { Plan, Wood } from '../world/Plan';
import { points } from './sketching';

/** Holds for ground of height 0. */
export const onCell = ([x, y]: Cell): Point => [x * 32, y * 32];

export const beside = ([x, y]: Point, right: number, down: number): Point => [x + right, y + down];

/** Points of a circle on the ground, clockwise from the right; `shift` turns them by a share of one step. */
export function circleOf(middle: Point, radius: number, count: number, shift = 0): Point[] {
  return times(count, (i) => {
    const angle = ((i + shift) / count) * TAU;
    return beside(middle, Math.cos(angle) * radius, Math.sin(angle) * radius * DEPTH_SCALE);
  });
}

/** A barrier from each point to the next. */
export function along(corners: readonly Point[], wall?: NonNullable<Plan['barriers']>[number]['wall']) {
  return corners.slice(1).map((to, i) => ({ from: corners[i], to, wall }));
}

export const thicket = (trees: Mixture, outline: string, gap?: number): Wood => ({
  thick: true,
  trees,
  gap,
  outline: points(outline),
});
