import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';

export enum MatchTab {
  arena,
  king,
  peak,
  family,
  ladder,
}

/** The contests of the match hub, in the order of its tabs. */
export const MATCH_PAGES = [
  { prefabName: 'p/m/arena/compet/Compet', opensWith: 72, badge: RId.Arena_JJC },
  { prefabName: 'p/m/arena/wzzb/WZZB', opensWith: 74, badge: RId.Arena_WZZB },
  { prefabName: 'p/m/arena/topCpt/TopCpt', opensWith: 73, badge: RId.Arena_NBA_Sign },
  { prefabName: 'p/m/sect/fam/FamCpt', opensWith: 75, badge: RId.Arena_JZJJ },
  { prefabName: 'p/m/newAct/crosTTi/TTiUI', opensWith: FuncType.KFTianTi, badge: RId.Arena_TianTi },
];
