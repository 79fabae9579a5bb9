import type { Keyed } from '#m/cfg/Config';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import type { CEquipM } from '#s/com/equip/CEquipM';
import type { WZTZM } from '#s/m/role/WZTZ/WZTZM';
import type * as msg from '#types/proto';

/** Another player's item together with that player's equipment. The maps are by part, the suits by suit id. */
export class ItemDataDetail {
  itemdata: msg.ItemData | null = null;
  eqpPos: Keyed<msg.ItemData> = {};
  EquipDuJins: Keyed<msg.EquipDuJin> = {};
  EquipJL: msg.EquipJingLian | null = null;
  EquipZh: msg.EquipZhuHun | null = null;
  dicZhLvInfo: Keyed<msg.EquipZhuHunLevelInfo> = {};
  dicZhSuitInfo: Keyed<msg.EquipZhuHunSuitInfo> = {};
  EquipShenDuan: Keyed<msg.EquipShenDuanInfo> = {};
  roleD: RoleAttrs | null = null;
  /** What the heroes and the merged fairy wear. */
  gear: CEquipM | null = null;
  kings: WZTZM | null = null;
}

/** Whose thing a popup shows. Null: the own role's, or nobody's yet. */
export type Owner = ItemDataDetail | null;
