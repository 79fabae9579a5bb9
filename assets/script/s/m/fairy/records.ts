import type { Row } from '#m/cfg/Config';
import type { Attribute } from '#s/com/attr/Attribute';
import type { PetA, SkinsExtData } from '#types/proto';
import type { Fairy_State, FairySkillType } from './ids';

export type FairyRow = Row<'Cfg_PetA_ById'>;
export type FormRow = Row<'Cfg_PetAMerge_Data'>;

export interface FairyEntry<Kind = FairyRow> {
  /** Null while she is not owned. */
  Get_Item: PetA | null;
  Cfg_Item: Kind;
  /** 0 on an entry that is only shown. */
  State_Type: Fairy_State | 0;
}

/** Of the merged fairy, the third is her awakening. */
export interface FairyAttrs {
  ActiveAttr: Attribute;
  UpLevAttr: Attribute;
  StarUpAttr: Attribute;
}

export interface SkillLevel {
  skillId: number | string;
  type: FairySkillType;
  level: number;
}

/** What the skill cell and the skill tip show, for every line that uses them. */
export interface SkillInfo {
  name: string;
  iconId: number;
  level: number;
  type: number;
  Desc: string;
  /** Empty and 0 at the top. */
  NDesc: string;
  NLev: number;
  id?: number;
  /** The top level, where the tip tells it. */
  maxStar?: number;
  /** The tip's condition, where it isn't that of its skill type. */
  limitDesc?: string;
  skinExtInfo?: SkinsExtData | null;
}
