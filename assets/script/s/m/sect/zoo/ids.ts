export enum ZooFn {
  park = 11009,
  catchNotice = 11013,
  autoSearch = 11014,
  pasture = 11016,
  autoTrap = 11017,
  shop = 12007,
}

/** The function of the demon gate, which the park's entry window leads to. */
export const GATE_FN = 11066;

export enum ParkKind {
  own = 1,
  pasture,
  gate,
}

export const PARK_RULES = { own: 20_065, pasture: 20_126, beast: 20_097, seizing: 20_128, rareBeast: 20_129 };
/** Of the search items; the one after them counts the score that they bring. */
export const FIRST_SEARCH_ITEM = 500;
export const SEARCH_SLOTS = 3;
export const SCORE_ITEM = FIRST_SEARCH_ITEM + SEARCH_SLOTS;

/** What a search can set off, in place of a plain pet or with it. */
export enum ParkEvent {
  none = 0,
  rampage = 4,
  blessing = 5,
  king = 6,
}

export enum ParkBuffId {
  doubleScore = 1,
  keenEye,
}

/** The `MT` of a pasture's pets. */
export enum PetKind {
  lured = 2,
  seizable,
}

/** What somebody is busy with on the pasture. */
export enum Busy {
  pickUp = 1,
  box,
}

/** What the tip over the scene announces. */
export enum TipKind {
  allGain = 5,
  ownGain = 7,
  caught = 8,
}

export enum RankTab {
  personal = 1,
  sect,
}

export const RANKED = 50;
