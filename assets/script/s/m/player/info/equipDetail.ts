import { Config } from '#m/cfg/Config';
import { indexRows } from '#m/cfg/table';
import { ItemDataDetail } from '#s/com/item/ItemDataDetail';
import type {
  EquipDuJin,
  EquipJingLian,
  EquipShenDuanInfo,
  EquipZhuHun,
  ItemData,
  S2COtherInfoEquip,
} from '#types/proto';

/** What a piece's tip needs to know of all that its owner wears and has developed. */
export function stEeqD(
  worn: readonly ItemData[] = [],
  gildings: readonly EquipDuJin[] = [],
  refining: EquipJingLian | null = null,
  souls: EquipZhuHun | null = null,
  forged: readonly EquipShenDuanInfo[] = [],
): ItemDataDetail {
  const detail = new ItemDataDetail();
  const soulLevels = souls?.EquipZhuHunLevelInfos ?? [];
  for (const level of soulLevels) level.MingHunID ||= 1;
  for (const item of worn) {
    const part = Config.I.GetCfgItem(item.IId)?.EquipPart;
    if (part) detail.eqpPos[part] = item;
  }
  detail.EquipDuJins = indexRows(gildings, {}, 'EquipPart');
  detail.EquipJL = refining;
  detail.EquipZh = souls;
  detail.dicZhLvInfo = indexRows(soulLevels, {}, 'EquipPart');
  detail.dicZhSuitInfo = indexRows(souls?.EquipZhuHunSuitInfos ?? [], {}, 'SuitID');
  detail.EquipShenDuan = indexRows(forged, {}, 'Part');
  return detail;
}

export function detailOf(gear: S2COtherInfoEquip): ItemDataDetail {
  const detail = stEeqD(gear.Items, gear.EquipDuJins, gear.EquipJingLians, gear.EquipZhuHuns, gear.EquipShenDuan);
  for (const record of gear.EquipPos) {
    const piece = detail.eqpPos[record.Pos];
    if (piece) piece.Forge ??= record;
  }
  return detail;
}
