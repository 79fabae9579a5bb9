import { mapLife } from '#m/map/mapLife';
import { SceneMap } from '#m/map/SceneMap';
import { lifeOnMap } from '#m/map/units/lifeOnMap';
import type { Feature } from '#s/reg/Feature';

/** The map of a scene. */
export default {
  models() {
    mapLife.current = lifeOnMap();
  },
  mapScene: () => SceneMap.create(),
} satisfies Feature;
