import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { Views } from '#m/ui/Views';
import { FUNCTION } from '#s/m/main/functionIds';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { MatchTab } from './hubTabs';

export default {
  badges: () => [
    { id: RId.Arena, when: () => OpenLmtM.isOpen(FUNCTION.arena) },
    { id: RId.Arena_JZJJ, parent: RId.Arena },
  ],
  routes: { [FUNCTION.arena]: () => Views.MatchP.Show(MatchTab.arena) },
} satisfies Feature;
