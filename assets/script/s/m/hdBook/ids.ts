export enum CardClass {
  toys = 3,
  /** The pavilion's floors count up from here. */
  firstFloor = 11,
}

/** Star rows scale a card's attributes in parts of this. */
export const WHOLE_SCALE = 10_000;
/** A new card stands at this strengthening level, which gives nothing. */
export const FIRST_STRENGTH = 1;
export const COLLECTION_PRIZE = 2;
