export enum QmdjFn {
  formations = 14130,
}

export enum QmdjBadge {
  /** A formation's badge is this plus its number. */
  QMDJ_Base = 441_210,
}

export enum FormationState {
  inactive = 0,
  active = 1,
  inUse = 3,
}

export enum PositionState {
  locked,
  canOpen,
  open,
}

/** The `PType` of a position: the kinds of partners, as the grade model numbers them. */
export enum CompanionKind {
  pet = 1,
  warGod = 3,
}

export const FORMATION_RULES = 20187;
/** The indexes of the formations whose picture is the left half of a mirrored pair. */
export const MIRRORED: readonly number[] = [2, 3, 4];
