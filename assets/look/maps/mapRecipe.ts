/*
 * Makes the files of one map within a single studio: the plan is surveyed for its data, then
 * photographed once, and the tiles and both small pictures come from that one photograph. The
 * divisors apply to its size, so a width of 2048 gives a thumbnail of 128 and a mini-map of 256.
 */
import { json, picture, type Recipe, recipe, resize } from '#look/workshop/index';
import { mapPaths } from '#types/MapFile';
import { photograph, wholeOf, withStudio } from './studio';
import { MAP_JPEG, tiles } from './tiles';
import type { MapPlan } from './world/Plan';

const THUMBNAIL_DIVISOR = 16;
const MINI_MAP_DIVISOR = 8;

/** Tiles, cells, thumbnail and mini-map of the map with this `ResId`. */
export function mapRecipe(resId: number, plan: MapPlan): Recipe {
  return recipe(`map/${resId}`, plan, () =>
    withStudio(plan, async (studio) => {
      const paths = mapPaths(resId);
      const file = await studio.survey(plan);
      const whole = await photograph(studio, wholeOf(plan));
      const reduced = async (path: string, divisor: number) =>
        picture(path, await resize(whole, whole.width / divisor, whole.height / divisor), MAP_JPEG);
      return [
        json(paths.data, file),
        tiles(whole, paths.tile),
        reduced(paths.thumbnail, THUMBNAIL_DIVISOR),
        reduced(paths.miniMap, MINI_MAP_DIVISOR),
      ];
    }),
  );
}
