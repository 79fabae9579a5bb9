export enum GhostBadge {
  /** Something waits on the main view itself: activation, a piece to wear, a skill, a pill, a skin. */
  Ghost_Care = 426_000,
  /** Of the first companion; the others follow. */
  Ghost_Compose = 426_010,
}

export const COMPANIONS = [1, 2, 3, 4, 5];
/** A skill row's id leaves its slot when divided by this, and 0 for the weapon's. */
export const SKILL_ROWS = 5;
/** So many pieces of a star become one of the next. */
export const PIECES_PER_STAR = 3;

export enum SkillOwner {
  companion = 1,
  weapon,
}

/** How far the id of a skill's skin form lies above its own, and where the skin forms begin. */
export const SKIN_FORM = {
  [SkillOwner.companion]: { offset: 20, from: 171 },
  [SkillOwner.weapon]: { offset: 5, from: 9806 },
};
