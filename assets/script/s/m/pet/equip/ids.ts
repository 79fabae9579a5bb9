export enum PetEquipFn {
  petStarUp = 62,
  petResolve = 63,
  petCompose = 64,
}

export enum PetEquipBadge {
  Pet_EquipWork = 436_400,
}

/** From `forge` on, a tab's function is its number plus 60. */
export enum EquipTab {
  wear,
  forge,
  starUp,
  resolve,
  compose,
}

/** The optional material selects it. */
export enum ForgeKind {
  plain = 1,
  fine = 2,
  withEffect = 3,
  chosenEffect = 4,
}

export const PARTS = [1, 2, 3, 4];
export const PART_NAMES = ['兽盔', '兽甲', '护爪', '项圈'];
export const TOP_STAR = 5;
export const NO_EFFECT = -1;
export const MOST_IN_A_SMELT = 200;
export const STAR_STONE = 2_020_099;
/** The keys of the additional attributes that are shares of the master's life, attack and defence. */
export const SHARE_KEYS = [51, 52, 53];

/** An optional material of the forge. */
export interface LuckStuff {
  id: number;
  kind: ForgeKind;
  need: number;
  own: number;
}
