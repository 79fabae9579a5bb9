import { DEPTH_SCALE, type Point } from '../geometry/camera';
import { clamp, mix, noise } from '../geometry/math';
import { Grid } from './Grid';
import type { Paving, Plan, Stairs } from './Plan';

/** The height of the bottom under a scene that is aloft. */
export const ABYSS = -420;
const FRAY = 9;
/** The most that one can climb from one grid point to the next. */
const STEEPEST = 3.4;

export interface Water {
  level: number;
  /** Top-left and bottom-right corner. */
  bounds: [Point, Point];
}

export interface SurveyedStairs extends Stairs {
  high: number;
  low: number;
}

/** The ground of a plan: heights, waters and roads, as layers of a grid. */
export class Land {
  readonly grid: Grid;
  readonly heights: Float32Array;
  /** 0 on dry land, 0.5 at the shore, 1 in deep water. */
  readonly wet: Float32Array;
  /** The number of the water at each point, counted from 1. */
  readonly waterNumbers: Uint8Array;
  readonly paved: Record<Paving, Float32Array>;
  readonly waters: Water[] = [];
  readonly stairs: SurveyedStairs[];

  constructor(plan: Plan) {
    const grid = new Grid(plan.size);
    this.grid = grid;
    this.heights = new Float32Array(grid.count).fill(plan.aloft ? ABYSS : 0);
    this.wet = new Float32Array(grid.count);
    this.waterNumbers = new Uint8Array(grid.count);

    for (const level of plan.levels ?? []) {
      const cover = grid.cover([level], { blur: 3, fray: level.straight ? 0 : FRAY });
      this.reshape((height, index) => mix(height, level.height, cover[index]));
    }
    if (plan.swell) this.addSwell(plan.swell);
    this.stairs = (plan.stairs ?? []).map((stairs) => this.survey(stairs));
    for (const stairs of this.stairs) this.cutRamp(stairs);
    for (const water of plan.waters ?? []) this.digBed(water);

    const roads = (paving: Paving, blur: number) =>
      grid.cover(plan.roads?.filter((road) => road.paving === paving) ?? [], { blur });
    this.paved = { stone: roads('stone', 12), dirt: roads('dirt', 22), brick: roads('brick', 9) };
  }

  heightAt(x: number, y: number): number {
    return this.grid.sample(this.heights, x, y);
  }

  /** How much of any road lies at this grid point. */
  roadAt(index: number): number {
    return Math.max(this.paved.stone[index], this.paved.dirt[index], this.paved.brick[index]);
  }

  /** Dry and not too steep. */
  isPassable(index: number): boolean {
    const { heights } = this;
    const climb = (to: number) => (heights[to] ?? heights[index]) - heights[index];
    return (
      this.wet[index] < 0.42 && Math.hypot(climb(index + 1), climb(index + this.grid.columns) * DEPTH_SCALE) < STEEPEST
    );
  }

  private reshape(heightOf: (height: number, index: number) => number): void {
    this.heights.set(this.heights.map(heightOf));
  }

  private addSwell(swell: number): void {
    const { columns } = this.grid;
    this.reshape(
      (height, index) => height + (noise((index % columns) / 40, Math.floor(index / columns) / 28, 3) - 0.5) * swell,
    );
  }

  /** The heights are taken a little beyond both ends, clear of the cliff's edge. */
  private survey(stairs: Stairs): SurveyedStairs {
    const { top, bottom } = stairs;
    const beyond = 26 / Math.hypot(bottom[0] - top[0], bottom[1] - top[1]);
    const heightAlong = (t: number) => this.heightAt(mix(top[0], bottom[0], t), mix(top[1], bottom[1], t));
    return { ...stairs, high: heightAlong(-beyond), low: heightAlong(1 + beyond) };
  }

  private cutRamp({ top, bottom, width, high, low }: SurveyedStairs): void {
    const cover = this.grid.cover([{ line: [top, bottom], width: width + 26, straight: true }], { blur: 2 });
    const [dx, dy] = [bottom[0] - top[0], bottom[1] - top[1]];
    const belowSteps = 9;
    this.reshape((height, index) => {
      if (cover[index] <= 0.02) return height;
      const [x, y] = this.grid.pointOf(index);
      const t = clamp(((x - top[0]) * dx + (y - top[1]) * dy) / (dx * dx + dy * dy));
      return mix(height, mix(high, low, t) - belowSteps, cover[index]);
    });
  }

  private digBed(water: NonNullable<Plan['waters']>[number]): void {
    const { level, depth = 44 } = water;
    const cover = this.grid.cover([water], water.straight ? { blur: 5 } : { blur: 17, fray: FRAY });
    let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
    cover.forEach((wetness, index) => {
      if (wetness <= 0.04) return;
      this.heights[index] = Math.min(this.heights[index], level + (0.5 - wetness) * 2 * depth);
      this.wet[index] = Math.max(this.wet[index], wetness);
      this.waterNumbers[index] = this.waters.length + 1;
      const [x, y] = this.grid.pointOf(index);
      [left, top, right, bottom] = [Math.min(left, x), Math.min(top, y), Math.max(right, x), Math.max(bottom, y)];
    });
    this.waters.push({
      level,
      bounds: [
        [left, top],
        [right, bottom],
      ],
    });
  }
}
