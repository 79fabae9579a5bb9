/** The records that the grade model answers with. */
import type { Row } from '#m/cfg/Config';
import type { Attribute } from '#s/com/attr/Attribute';

export interface GradeUpData {
  type: number;
  level: number;
  star: number;
  curr: number;
  max: number;
  /** What one use consumes. */
  nItem: number;
  nNum: number;
  /** The last progress cap that was not 0: a full bar on the star that waits for its break-through. */
  ninemax: number;
}

export interface SkillData {
  icon: number;
  name: string;
  /** The slot, from 1. */
  part: number;
  /** Only a companion's skill has one. */
  skillID: number;
  lv: number;
  maxLv: number;
  /** The line's level at which the slot opens. */
  openLv: number;
  /** The cost of the next level, or of unlocking. */
  nItem: number;
  nNum: number;
  /** Null while not learnt. */
  attr: Attribute | null;
  /** Null at the top. */
  nAttr: Attribute | null;
}

export enum LookState {
  Locked,
  Owned,
  Shown,
}

/** The look of one level. */
export interface GradeAnimData {
  animId: number;
  state: LookState;
  level: number;
  name: string;
  namePic: string;
  skinId: number;
}

export type TongLingAnimData = GradeAnimData;

/** Mind pills. `list` tells where the cap comes from. */
export interface PillInfo {
  iCfg: Row<'Cfg_Item_Data'> | undefined;
  own: number;
  attr: Attribute;
  list: { name: string; max: number; unlock: boolean }[];
}

/** A level that pills fill with experience: soul infusion, forging. */
export interface PoolInfo {
  lv: number;
  attr: Attribute;
  nAttr: Attribute;
  exp: number;
  max: number;
  item: number;
  /** The pills that fill the level, and how many of them are held. */
  needed: number;
  useNum: number;
}

/** What the grade model reads of a spirit companion. */
export interface CompanionRecord {
  Zorvan: { ObjId: number; Level: number };
  LingDan?: { DrugLevel: number } | null;
  Skills: readonly CompanionSkill[];
  LWSkill?: readonly CompanionSkill[];
}

export interface CompanionSkill {
  Part: number;
  Level: number;
  Unlock: number | boolean;
  /** Stands in for the table's skill when it is not 0. */
  ZVSkillId: number;
}

/** Without `cfg` the skin is unknown. */
export interface SkinInfoData {
  attrStr: string;
  fightValue: number;
  needItem: number;
  animId: string;
  cfg?: Row<'Cfg_Skin_Data'>;
}

/** The skill of one grade of a skin. */
export interface SkinSkillData {
  attr: Attribute | null;
  nAttr: Attribute | null;
  icon: number;
  name: string;
  star: number;
  /** The skin star at which it next rises; 0 at the top. */
  openLv: number;
}

export interface SkinSkillItem {
  id: number;
  icon: number;
  name: string;
  desc: string;
  skillType?: number;
  level?: number;
}

export type MarsSkinSkillData = SkinSkillItem;
