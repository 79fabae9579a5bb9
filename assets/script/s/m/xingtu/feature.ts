import { Views } from '#m/ui/Views';
import { starRoutes } from '#s/com/sharedRoutes';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { starBadge } from './rules';
import { XTM } from './XTM';

export default {
  // The client has no levels until a window asks, so the server lights the leaves.
  badges: () => [
    { id: RId.StarRoad_SuperStar, parent: RId.StarRoad_Entry },
    ...XTM.I._idxToType.flatMap((type) => [
      { id: starBadge(type), parent: RId.StarRoad_Entry },
      ...XTM.I.gearsOf(type).map(({ Gear }) => ({ id: starBadge(type, Gear), parent: starBadge(type) })),
    ]),
  ],
  routes: starRoutes(() => Views.StrCPn.Show()),
} satisfies Feature;
