import { RId } from '#s/m/redDot/RId';
import { FuncType } from './FuncType';

/** The tabs of the grade window. `rush` is the ranking activity that marks the tab. */
export const GRADE_TABS: readonly { type: FuncType; badge: RId; rush?: number }[] = [
  { type: FuncType.Horse, badge: RId.G_Horse, rush: 51_001 },
  { type: FuncType.Wing, badge: RId.G_Wing, rush: 51_301 },
  { type: FuncType.Weapon, badge: RId.G_Weapon, rush: 51_101 },
  { type: FuncType.Precious, badge: RId.G_Precious, rush: 51_601 },
  { type: FuncType.Circle, badge: RId.G_Circle },
];

export const CIRCLE_TAB = 4;
export const LINE_TABS = GRADE_TABS.slice(0, CIRCLE_TAB);
