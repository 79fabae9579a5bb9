export enum DiceFn {
  board = 120_020,
}

export const DICE_KIND = 120_201;

/** The client messages with the rules: two rounds have their own. */
export const DICE_RULES = 20_207;
export const RULES_OF: Partial<Record<number, number>> = { 1931: 20_112, 3631: 20_140 };

/** The plain die, and the one that falls as it is told. */
export const DIE = { plain: 120_102, chosen: 120_103 };
