/** The part of the map studio that runs in Chromium. One page draws one plan. */
import type { Vec2 } from './geometry/math';
import { Renderer } from './render/Renderer';
import { mapFile } from './ways/mapFile';
import type { MapPlan, Plan } from './world/Plan';
import { populate } from './world/populate';
import type { World } from './world/World';

let world: World;
let renderer: Renderer;

export function open(plan: Plan): void {
  world = populate(plan);
  renderer = new Renderer(world);
}

export const piece = (corner: Vec2, scale: number) => renderer.piece(corner, scale);

export const survey = (plan: MapPlan) => mapFile(plan, world, renderer);
