export enum PetFn {
  devour = 12,
}

export enum PetBadge {
  Pet_Deploy = 436_000,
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
