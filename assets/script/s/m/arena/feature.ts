import { loader } from '#engine';
import { Views } from '#m/ui/Views';
import { FUNCTION } from '#s/m/main/functionIds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { MATCH_PAGES } from './hubTabs';

export default {
  badges: () => [{ id: RId.Arena_JZJJ, parent: RId.Arena }],
  routes: {
    [FUNCTION.arena]: () =>
      Views.MatchP.Show(MATCH_PAGES.findIndex(({ prefabName }) => loader.has('prefab', prefabName))),
  },
} satisfies Feature;
