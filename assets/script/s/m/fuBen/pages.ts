import type { Page } from '#s/com/v/PagedWindow';
import { DungeonBadge, DungeonFn } from './ids';

/**
 * The tabs of the dungeon window, in their order. A row is all that a page needs: its function jumps to it, and its
 * badge, which the page's own feature lists with the parent `RId.FuBen`, marks the tab.
 */
export const DUNGEON_PAGES: readonly (Page & { name: string; opensWith: number })[] = [
  {
    name: '材料',
    prefabName: 'p/m/fuBen/material/MatUI',
    opensWith: DungeonFn.material,
    badge: DungeonBadge.FuBen_Material,
  },
  { name: '试炼', prefabName: 'p/m/fuBen/test/TestUI', opensWith: DungeonFn.trial, badge: DungeonBadge.FuBen_Trial },
  { name: '挖宝', prefabName: 'p/m/fuBen/treasu/TreaUI', opensWith: DungeonFn.dig, badge: DungeonBadge.FuBen_Dig },
  { name: '组队', prefabName: 'p/m/fuBen/team/TeamUI', opensWith: DungeonFn.team, badge: DungeonBadge.FuBen_Team },
  { name: '爬塔', prefabName: 'p/m/fuBen/paTa/TowerUI', opensWith: DungeonFn.tower, badge: DungeonBadge.FuBen_Tower },
  { name: '探险', prefabName: 'p/m/fuBen/mjtx/MJTX', opensWith: DungeonFn.grid, badge: DungeonBadge.FuBen_Grid },
  { name: '仙林', prefabName: 'p/m/fuBen/xlsl/XLSL', opensWith: DungeonFn.forest, badge: DungeonBadge.FuBen_Forest },
];
