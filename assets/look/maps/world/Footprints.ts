/*
 * Remembers where things stand, so that `touch` can test a single point and `draw` can fill the
 * same shapes into a whole layer at once. Both turn and scale a foot about its `at` and shorten
 * depth by DEPTH_SCALE, so their geometry must change together. Answers cover only the prints
 * added so far.
 */
import { DEPTH_SCALE, type Point } from '../geometry/camera';
import { TAU } from '../geometry/math';
import type { Footprint } from '../things/Model';
import type { Pen } from './Grid';

interface Print {
  foot: Footprint;
  at: Point;
  /** In radians. */
  turn: number;
  scale: number;
}

/** No footprint reaches further from its middle. */
const REACH = 420;

/** The ground that things have taken. */
export class Footprints {
  private readonly prints: Print[] = [];

  add(print: Print): void {
    this.prints.push(print);
  }

  /** Whether the point lies on a footprint or within `margin` of one. */
  touch(x: number, y: number, margin: number): boolean {
    return this.prints.some(({ foot, at, turn, scale }) => {
      const dx = x - at[0];
      const dz = (y - at[1]) / DEPTH_SCALE;
      if (Math.abs(dx) > REACH || Math.abs(dz) > REACH) return false;
      if ('radius' in foot) return Math.hypot(dx, dz) < foot.radius * scale + margin;
      const across = dx * Math.cos(turn) - dz * Math.sin(turn);
      const along = dx * Math.sin(turn) + dz * Math.cos(turn);
      return foot.some(
        (plot) =>
          Math.abs(across - (plot.x ?? 0) * scale) < (plot.width * scale) / 2 + margin &&
          Math.abs(along) < (plot.depth * scale) / 2 + margin,
      );
    });
  }

  draw(pen: Pen): void {
    for (const { foot, at, turn, scale } of this.prints) {
      pen.save();
      pen.translate(...at);
      // Transforms act on the foot in reverse order, so it is turned on flat ground first and
      // shortened in depth afterwards; swapped, a turned foot would get the wrong outline.
      pen.scale(scale, scale * DEPTH_SCALE);
      pen.rotate(-turn);
      pen.beginPath();
      if ('radius' in foot) pen.arc(0, 0, foot.radius, 0, TAU);
      else for (const { x = 0, width, depth } of foot) pen.rect(x - width / 2, -depth / 2, width, depth);
      pen.fill();
      pen.restore();
    }
  }
}
