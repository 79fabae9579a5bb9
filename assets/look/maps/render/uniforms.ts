/*
 * Turns a plan, its world and a view into the values that the shaders read, keyed by their uniform
 * names. Mood and land don't depend on the view, whereas lamps and sun are worked out for the view
 * they are given. The view also yields two tests of what is in sight, one for the camera and one
 * for the sun, and the sun's test uses the same two axes as its uniforms, so both agree on what
 * the shadows cover.
 */
import { fromPlan, HEIGHT_SCALE, toPicture } from '../geometry/camera';
import { rgb } from '../geometry/colour';
import { cross, DEGREE, dot, scaled, unit, type Vec3 } from '../geometry/math';
import { ABYSS } from '../world/Land';
import type { Plan } from '../world/Plan';
import type { World } from '../world/World';
import type { Gpu, Uniforms } from './Gpu';
import type { Sight } from './Solid';
import { MOST_LAMPS } from './shaders/light';

/** A part of the picture, in map pixels. */
export type View = readonly [left: number, top: number, width: number, height: number];

/** The heights between which shadows are received. */
const SHADOW_FLOOR = -60;
const SHADOW_CEILING = 420;

export function moodUniforms({ mood, grain = 0, moss = 1 }: Plan): Uniforms {
  const { tone, haze = { from: 0, to: -1, density: 0 } } = mood;
  return {
    uGrass: mood.grass.flatMap(rgb),
    uRock: mood.rock.flatMap(rgb),
    uSlab: mood.slab.flatMap(rgb),
    uDirt: mood.dirt.flatMap(rgb),
    uWater: mood.water.flatMap(rgb),
    uGrain: grain * DEGREE,
    uMoss: moss,
    uWindows: mood.windows ?? 0,
    uSwept: mood.swept ? 1 : 0,
    uSunlight: rgb(mood.sunlight),
    uShade: rgb(mood.shade),
    uSky: rgb(mood.sky),
    uFog: rgb(mood.fog),
    uHaze: [haze.from, haze.to, haze.density],
    uMist: mood.mist ?? 0,
    uTone: [tone.saturation, tone.gamma, tone.contrast],
    uLift: tone.lift ?? [0, 0, 0],
  };
}

/**
 * Each grid point becomes one texel, so all three textures share one size and one order of points.
 */
export function landUniforms(gpu: Gpu, world: World): Uniforms {
  const { grid, heights, paved, wet, waterNumbers } = world.land;
  const size = [grid.columns, grid.rows] as const;
  const walkable = world.walkable();
  const cover = new Uint8Array(grid.count * 4);
  const ways = new Uint8Array(grid.count * 4);
  for (let i = 0; i < grid.count; i++) {
    // Shares from 0 to 1 become bytes: 0.5 gives 127.5, stored as 127. A share above 1 would wrap
    // round, since a Uint8Array keeps only the low eight bits.
    cover.set([paved.stone[i] * 255, paved.dirt[i] * 255, paved.brick[i] * 255, wet[i] * 255], i * 4);
    // The water's number goes in as it is, so this texture is not smoothed: halfway between waters
    // 2 and 4 a blend would name water 3.
    ways.set([walkable[i] * 255, waterNumbers[i]], i * 4);
  }
  return {
    uLand: [grid.left, grid.top, grid.columns * grid.step, grid.rows * grid.step],
    uCover: gpu.texture(size, 'bytes', { data: cover, smooth: true }),
    uWays: gpu.texture(size, 'bytes', { data: ways }),
    uHeights: gpu.texture(size, 'float', { data: heights, smooth: true }),
  };
}

export function lampUniforms(world: World, view: View): Uniforms {
  // Lamps out of sight are dropped before the cut to MOST_LAMPS, so they can't use up places.
  // Beyond that limit the order of world.lamps decides which ones stay.
  const inSight = cameraSight(view);
  const lamps = world.lamps.filter(({ position, reach }) => inSight(position, reach)).slice(0, MOST_LAMPS);
  return {
    uLampCount: lamps.length,
    uLampPlaces: lamps.flatMap(({ position, reach }) => [...position, reach]),
    uLampLights: lamps.flatMap(({ colour, strength }) => scaled(rgb(colour), strength)),
  };
}

export function cameraSight([left, top, width, height]: View): Sight {
  return (centre, radius) => {
    // The circle is tested as a square, with its radius in map pixels. In a view starting at 0, a
    // centre at x = -20 passes with radius 30 and fails with 20, as touching isn't enough.
    const [x, y] = toPicture(centre);
    return x + radius > left && x - radius < left + width && y + radius > top && y - radius < top + height;
  };
}

/** Fits the sun's view round everything that the camera can see. */
export function sunView(
  { mood, aloft }: Plan,
  [left, top, width, height]: View,
): { uniforms: Uniforms; inSight: Sight } {
  const corners = [aloft ? ABYSS : SHADOW_FLOOR, SHADOW_CEILING].flatMap((level) =>
    [left, left + width].flatMap((x) => [top, top + height].map((y) => fromPlan([x, y + level * HEIGHT_SCALE], level))),
  );
  // The axis must have unit length, or the radius in holds would not be in the same measure as the
  // distances along it.
  const fit = (axis: Vec3) => {
    const along = corners.map((corner) => dot(corner, axis));
    const [least, most] = [Math.min(...along), Math.max(...along)];
    const holds: Sight = (centre, radius) => dot(centre, axis) + radius > least && dot(centre, axis) - radius < most;
    // Maps least to -1 and most to 1. From 100 to 500 the factor is 0.005 and the offset -1.5, so
    // 100 gives -1 and 500 gives 1.
    return { row: [...scaled(axis, 2 / (most - least)), (least + most) / (least - most)], holds };
  };
  const sun = unit(mood.sun);
  // Level and square to the sun. It needs a slanting sun: straight overhead, both parts would be
  // 0.
  const sideways = unit([sun[2], 0, -sun[0]]);
  const [right, up] = [fit(sideways), fit(cross(sun, sideways))];
  return {
    uniforms: { uSun: sun, uSunRight: right.row, uSunUp: up.row },
    // Nothing is tested along the sun's own direction, so a thing outside the camera's view still
    // counts when its shadow may fall into it.
    inSight: (centre, radius) => right.holds(centre, radius) && up.holds(centre, radius),
  };
}
