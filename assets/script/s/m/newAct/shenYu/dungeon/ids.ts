/** The buttons of the dungeons' own controls. */
export enum DungeonBadge {
  Achievements = 496_400,
  Ranks,
}

/** Refusals of the dungeons' server. */
export const DUNGEON_TAG = {
  closed: 124_100,
  notBordering: 124_101,
  coolingDown: 124_102,
  refilling: 124_103,
  preparing: 124_104,
  targetGone: 124_105,
  nothingToClaim: 124_106,
};
