/** `ActState` while a layer fights. */
export enum CWLayerNumb {
  LAYER1 = 2,
  LAYER2 = 3,
  LAYER3 = 4,
}

/** The templates of the battle map's units. */
export enum MonsterIID {
  CtyCY = 6501,
  CtyYB = 6502,
  CtyJB = 6503,
  Monster = 6504,
  Crystal = 6505,
  Trader = 6506,
}

export enum CityState {
  none,
  declared,
  fighting,
  decided,
}

export enum CrystalState {
  free,
  own,
  enemy,
}

/** `FamilyState` of the family that holds a city. */
export const OCCUPIES = 1;

export enum Preparing {
  begun = 1,
  ended = 2,
}
