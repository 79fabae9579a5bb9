/*
 * Fills one World from a plan, step by step, with each builder adding to what the earlier ones put
 * there. Planting must stay behind the building steps, since it takes the leftover room.
 */
import { dressCliffs } from './cliffs';
import type { Plan } from './Plan';
import { floatLotus, plantGrove, plantWood, sowSmallPlants } from './planting';
import { World } from './World';
import { buildBarriers, buildBridges, buildStairs, pourFalls } from './works';

/** What is built comes first; what grows takes the room that is left. */
export function populate(plan: Plan): World {
  const world = new World(plan);
  buildStairs(world);
  buildBridges(world);
  pourFalls(world);
  for (const item of plan.things ?? []) world.put(item);
  buildBarriers(world);
  // An aloft plan gets no cliffs, plants or lotus, even if it lists woods.
  if (plan.aloft) return world;

  dressCliffs(world);
  for (const wood of plan.woods ?? []) plantWood(world, wood);
  plantGrove(world);
  sowSmallPlants(world);
  if (!plan.bareWater) floatLotus(world);
  return world;
}
