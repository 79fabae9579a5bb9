export enum PlayerInfoFn {
  attributeSheet = 51,
}

/** The slots of the appearance list. */
export enum AppaType {
  title,
  timSkn,
  XanSkn,
  Horse,
  Wing,
  Weapon,
  Precious,
  Circle,
  kingSuit,
  KingSuit_Wing,
}

/** The `Pos` of a special piece. */
export enum SpecialKind {
  amulet = 1,
  pixiu,
  lamp,
  ring,
}

/** The context in which the window has the ladder teams. */
export const LADDER = 'TianTi';

/** The kinds of unit in a ladder team. */
export enum WarUnitType {
  Pet = 1,
  Fairy,
  Mars,
  FyBoy,
  YanJia,
  Rchi,
  Hero,
  Drgon = 9,
}

export enum PInfoTab {
  card,
  teams,
  gear,
  pets,
  partners,
  beasts,
  comparison,
}
