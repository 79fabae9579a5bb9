import type { Row } from '#m/cfg/Config';

export type ItemRow = Row<'Cfg_Item_Data'>;

/** The `Pos` of an item that is worn or inlaid. */
export const WORN = 2;

/** What has happened to an item. */
export enum ChangeCode {
  New = 0,
  Changed = 1,
  /** As an effective code it also stands for "nothing gained". */
  Removed = 2,
}

/** The `Type` of an item's row. */
export enum ItemType {
  Skin = 5,
  Equipment = 6,
  Rune = 7,
  Ring = 10,
  Gem = 14,
  PetEgg = 15,
  Fairy = 16,
  Pet = 17,
  Special = 20,
  /** A box of which the player chooses one content. */
  Choice = 21,
  SwordSoul = 23,
  Emblem = 24,
  DragonSoul = 26,
  BeastPill = 27,
  BeastBook = 28,
}

/** The `EquipType` of equipment; 0 to 2 are the role's. */
export enum EquipType {
  Grade = 3,
  Beast = 4,
  Partner = 5,
  Zorvan = 6,
  Mecha = 7,
  KingSuit = 8,
  Relic = 9,
  Pet = 11,
}

/** The `DetailType` of equipment. */
export const EQUIPMENT_DETAIL = 2;
/** The `DetailType`s of items that unlock a skin. */
export const SKIN_DETAILS = [1, 3, 4];

/** Item ids that code names. */
export const ConstItem = {
  /** Silver. */
  Coin1: 3,
  /** Immortal jade. */
  Coin3: 1,
  /** Ingots. */
  Coin4: 2,
  Exp: 4,
  LianQiJingHua: 2200401,
  LianQiLucky: 2200402,
  XiLianShi: 2200201,
  XiLianFu1: 2200202,
  XiLianFu2: 2200203,
  ExcAttrStone: 2200841,
  PerfBuildStone: 2200831,
  StroneStone: 2200101,
  JinLiuLu: 2010004,
  ExpPill1: 2010001,
  ExpPill2: 2010002,
  ExpPill3: 2010003,
  ExpPill4: 2020066,
  RebornPill: 2010006,
} as const;

/** Where an item is shown from. */
export enum ShowSrc {
  Normall = 0,
  Bag = 1,
  PetEquipList = 3,
  DuanZao = 4,
  /** The item lists of `ViewBlock`. */
  List = 6,
  BuildPreView = 9,
}
