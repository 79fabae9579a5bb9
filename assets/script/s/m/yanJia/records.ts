import type { Row } from '#m/cfg/Config';
import type { Attribute } from '#s/com/attr/Attribute';
import type { HeldItem } from '#s/m/bag/BagM';
import type { EquipCore, EquipInfo, S2CGetYanJiaSoldierSoulData, SkinsExtData } from '#types/proto';
import type { CoreState, SuitState } from './ids';

/** Whose mecha the rules look at: the role's, or a viewed player's. */
export interface MechaOwner {
  /** 0 before the activation. */
  mechaId(): number;
  record(): Pick<EquipInfo, 'Lev_YanJia' | 'SuitType' | 'CoreList'> | undefined;
  /** Of a slot from 1 to 6. */
  worn(slot: number): HeldItem | null;
  spare(slot: number): readonly HeldItem[];
  count(itemId: number): number;
  /** The casting of the worn skin. */
  casting(): SkinsExtData | undefined;
  soldierSouls(): S2CGetYanJiaSoldierSoulData | null;
}

export type CoreRow = Row<'Cfg_YanJiaCore_Data'>;

export interface YJSuitInfo {
  Quality: number;
  Typ: number;
  SuitName: string;
  SuitItemId: number[];
  equipMap: (HeldItem | null)[];
  SuitLev: number;
  state: SuitState;
}

/** A piece that could go into a slot. */
export interface YJPartEquip {
  cfg_Item: Row<'Cfg_Item_Data'>;
  equipMap: HeldItem | null;
  Typ: number;
  Lev: number;
  /** 2 when held, else 1. */
  state: number;
}

export interface YJCoreInfo {
  core_cfg: CoreRow;
  core_sev: EquipCore | null;
  state: CoreState;
}

export interface YJCoreAttr {
  core_attr: Attribute;
  core_addattr: Attribute;
}

export interface YJBHPartInfo {
  Id: number;
  Name: string;
  Lev: number;
  curC: number;
  needC: number;
  ItemID: number;
  skillUp: boolean;
  isFull: boolean;
  curAttr: Attribute;
  nexAttr: Attribute;
}
