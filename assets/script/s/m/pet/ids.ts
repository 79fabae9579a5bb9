export enum PetFn {
  devour = 12,
  skills = 13,
  wash = 15,
  rebirth = 16,
  recycling = 19,
  totems = 21,
  awakening = 40,
  undoAwakening = 41,
  conversion = 42,
  /** The use of a material that is composed with another. */
  composing = 109_000,
}

export enum PetBadge {
  Pet_Deploy = 436_000,
  // The tabs of the pet window.
  Pet_Main = 436_001,
  Pet_Awakening = 436_003,
  Pet_Totems = 436_004,
  // Of the pet in position 1; those of the other two follow each.
  Pet_Wash = 436_010,
  Pet_Rebirth = 436_020,
}

/** The parts that an attribute or a fight value counts. */
export enum PetAttrPerType {
  All = 1,
  NoEquip = 2,
  /** Neither skills nor equipment. */
  NoSkill = 3,
}

/** The places in a `PetAttrs`. */
export enum AttrIndex {
  Hp = 0,
  Atk = 1,
  Def = 2,
}

/** What cultivation raises. */
export enum TrainKind {
  Grow = 0,
  Atk = 1,
  Def = 2,
  Hp = 3,
}

/** The first digit of an awakening's cost code. From `BTXY1` on a second digit names the paid pet's awakening level. */
export enum L_PetAwkCostType {
  /** The same species. */
  BT = 1,
  /** Any. */
  RY = 2,
  BTXY1 = 11,
}

export const BATTLE_POSITIONS = [1, 2, 3];
export const LIST_FULL_TEXT = 20_410;

/** A pet is made of so many pieces times its rarity. */
export const PIECES_BY_RARITY = 10;
