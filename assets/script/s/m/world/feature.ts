import { SceneMap } from '#m/map/SceneMap';
import type { Feature } from '#s/reg/Feature';

export default { mapScene: () => SceneMap.create() } satisfies Feature;
