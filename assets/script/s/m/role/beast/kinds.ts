export const BEAST_PARTS = [1, 2, 3, 4, 5];
/** The `Part` of a beast's awakening skill. */
export const AWAKENING = 0;
export const PIECES_PER_STAR_UP = 3;

/** Who opens the popup of a piece. */
export enum BeastPieceMode {
  worn = 2,
}

/** A still: on the map a beast only shows itself for a moment. */
export const beastPicture = (figureId: number) => `i/m/role/beast/figure-${figureId}`;

export const beastBadge = (beastId: number) => 2_010_000 + 1000 * beastId;

/** The attribute set of a skill at that level; 0 for one that is not learnt. */
export const skillSet = (skill: { AttrId: number }, level: number) => (level > 0 ? skill.AttrId + level - 1 : 0);

/** How many of its item the step from that level takes. */
export const skillCost = (skill: { CostBase: number; CostAdd: number }, level: number) =>
  skill.CostBase + skill.CostAdd * level;
