export enum CardFn {
  handbook = 12101,
  pavilion = 12102,
}

export enum CardClass {
  spirits = 1,
  lords = 2,
  toys = 3,
  /** The pavilion's floors count up from here. */
  firstFloor = 11,
}

/** The classes on the handbook's pictures page, in the order of its tabs. */
export const PICTURE_CLASSES = [CardClass.spirits, CardClass.lords];
export const CARD_RULES = { handbook: 112_310, pavilion: 112_311 };

export enum CardBadge {
  /** + class. */
  Hb_Bk_Class = 448_310,
}

/** Star rows scale a card's attributes in parts of this. */
export const WHOLE_SCALE = 10_000;
/** A new card stands at this strengthening level, which gives nothing. */
export const FIRST_STRENGTH = 1;
export const COLLECTION_PRIZE = 2;
