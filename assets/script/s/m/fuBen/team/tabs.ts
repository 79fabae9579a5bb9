import { BATTLE_TYPE as T } from '#m/cfg/battleKinds';
import { RId } from '#s/m/redDot/RId';
import { DungeonFn as Fn } from '../ids';

/** The four kinds of the team instance, as its page lists them. */
export const TEAM_TABS = [
  { name: '灵气秘境', kind: T.FB_ZD_LQ, opensWith: Fn.team, help: 20077, badge: RId.FuBen_ZD_LQ },
  { name: '进阶秘境', kind: T.FB_ZD_JJ, opensWith: Fn.teamAdvance, help: 20077, badge: RId.FuBen_ZD_JJ },
  { name: '兽装秘境', kind: T.FB_ZD_PetZB, opensWith: Fn.teamPetGear, help: 20280, badge: RId.FuBen_ZD_PetZB },
  { name: '星图秘境', kind: T.FB_ZD_XingTu, opensWith: Fn.teamStarChart, help: 20315, badge: RId.FuBen_ZD_XingTu },
];
