import { DEPTH_SCALE, fromPlan, type Point } from '../geometry/camera';
import { add, DEGREE, type Random, seededRandom, type Vec3, vec3 } from '../geometry/math';
import { build, type GrownKind, isGrown, speciesOf, type Thing, thing } from '../things/catalogue';
import type { Glow, Model } from '../things/Model';
import { Footprints } from './Footprints';
import { Land } from './Land';
import type { Mixture } from './moods';
import type { Plan } from './Plan';

export interface Instance {
  position: Vec3;
  /** In radians. */
  turn: number;
  scale: Vec3;
  tint: Vec3;
  /** Varies its pattern, and tells it from its neighbours when outlines are drawn. */
  seed: number;
}

export interface Lamp extends Omit<Glow, 'height'> {
  position: Vec3;
}

/** Plants have no leaves at the back, so they turn no further than this either way, in degrees. */
const PLANT_TURN = 35;
const UNTINTED: Vec3 = [1, 1, 1];

/** The ground of a plan, and everything that has been put on it so far. */
export class World {
  readonly land: Land;
  readonly random: Random;
  readonly instances = new Map<Model, Instance[]>();
  readonly lamps: Lamp[] = [];
  readonly footprints = new Footprints();
  private readonly models = new Map<string, Model>();
  private readonly thickets: Float32Array[] = [];
  private placed = 0;

  constructor(readonly plan: Plan) {
    this.land = new Land(plan);
    this.random = seededRandom(plan.seed);
  }

  /** The height on which things and figures stand. */
  levelAt([x, y]: Point): number {
    return this.plan.aloft ? 0 : this.land.heightAt(x, y);
  }

  put(item: Thing): void {
    const { kind, at, turn = 0, size = 1, level = this.levelAt(at), passable, tint } = item;
    const model = this.modelOf(item);
    const scale = typeof size === 'number' ? vec3(() => size * (model.scale ?? 1)) : size;
    const position = fromPlan(at, level);
    const siblings = this.instances.get(model) ?? [];
    this.instances.set(model, siblings);
    siblings.push({
      position,
      turn: (isGrown(kind) ? plantTurn(turn) : turn) * DEGREE,
      scale,
      tint: tint ?? (model.ofStone ? this.plan.mood.stoneTint : undefined) ?? UNTINTED,
      seed: (this.placed++ % 997) + 1,
    });
    if (model.foot && !passable) this.footprints.add({ foot: model.foot, at, turn: turn * DEGREE, scale: scale[0] });
    if (model.shedsPetals) this.put(thing('petals', [at[0] + 24, at[1] + 6], { level: level + 0.4 }));
    if (model.needsSoil && this.plan.aloft) this.put(thing('planter', at, { turn: this.plan.grain }));
    this.light(model, position, scale[0]);
  }

  choose(mixture: Mixture): GrownKind {
    const shares = Object.entries(mixture) as [GrownKind, number][];
    let rest = shares.reduce((sum, [, share]) => sum + share, 0) * this.random();
    for (const [kind, share] of shares) {
      rest -= share;
      if (rest < 0) return kind;
    }
    return shares[0][0];
  }

  /** Closes the ground under this layer, except for its roads. */
  addThicket(cover: Float32Array): void {
    this.thickets.push(cover);
  }

  /** For each grid point, 1 where a figure can stand and 0 elsewhere. */
  walkable(): Float32Array {
    const { land } = this;
    const inThicket = (index: number) => land.roadAt(index) < 0.5 && this.thickets.some((cover) => cover[index] > 0.5);
    return land.grid
      .paint((pen) => this.footprints.draw(pen))
      .map((taken, index) => Number(taken < 0.5 && land.isPassable(index) && !inThicket(index)));
  }

  /** Near stairs and waterfalls no cliff stone or tree may stand. */
  isKeptClear(x: number, y: number, margin = 0): boolean {
    const near = (atX: number, atY: number, radius: number) => Math.hypot(x - atX, (y - atY) * 1.1) <= radius + margin;
    const { stairs = [], falls = [] } = this.plan;
    return (
      stairs.some(
        ({ top, bottom, width }) =>
          near(...top, width / 2 + 34) ||
          near((top[0] + bottom[0]) / 2, (top[1] + bottom[1]) / 2, width / 2 + 34) ||
          near(...bottom, width / 2 + 20),
      ) ||
      falls.some(({ at, width }) => [-0.3, 0, 0.3].some((side) => near(at[0] + side * width, at[1], width * 0.24 + 12)))
    );
  }

  /** Level, dry, off the roads and outside the clearings. */
  isSoil(x: number, y: number): boolean {
    const { land } = this;
    if (this.plan.clearings?.some(({ at, radius }) => Math.hypot(x - at[0], (y - at[1]) / DEPTH_SCALE) < radius))
      return false;
    const index = land.grid.indexAt(x, y);
    const { stone, dirt, brick } = land.paved;
    const slope =
      Math.abs(land.heightAt(x + 14, y) - land.heightAt(x - 14, y)) +
      Math.abs(land.heightAt(x, y + 10) - land.heightAt(x, y - 10));
    return stone[index] < 0.12 && dirt[index] < 0.2 && brick[index] < 0.1 && land.wet[index] < 0.12 && slope < 9;
  }

  private modelOf({ kind, shape }: Thing): Model {
    if (!isGrown(kind)) return this.cached(kind + JSON.stringify(shape), () => build(kind, shape));
    const species = speciesOf(kind);
    const variant = Math.floor(this.random() * species.shapes);
    return this.cached(kind + variant, () => species.grow(variant * 31 + kind.length * 7 + 3));
  }

  private cached(key: string, make: () => Model): Model {
    const model = this.models.get(key) ?? make();
    this.models.set(key, model);
    return model;
  }

  /** The light hangs before the thing, so that it falls on its front. */
  private light({ glow, foot }: Model, position: Vec3, scale: number): void {
    const { lamps } = this.plan.mood;
    if (!glow || !lamps) return;
    const forward = Array.isArray(foot) ? foot[0].depth / 2 + 10 : 12;
    this.lamps.push({
      position: add(position, [0, glow.height, forward]),
      colour: glow.colour,
      reach: glow.reach * scale,
      strength: glow.strength * lamps,
    });
  }
}

function plantTurn(turn: number): number {
  const range = PLANT_TURN * 2;
  return (((turn % range) + range) % range) - PLANT_TURN;
}
