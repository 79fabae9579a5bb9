import { Views } from '#m/ui/Views';
import { ItemDataDetail, type Owner } from '#s/com/item/ItemDataDetail';
import { FuncType } from '#s/m/grade/FuncType';
import type { ItemData, Sent } from '#types/proto';
import { ItemData_C, wrapItem } from './ItemData_C';
import { EQUIPMENT_DETAIL, EquipType, type ItemRow, ItemType, ShowSrc } from './itemKinds';

/** The `DetailType`s that have no popup: as a held item, and as a row. */
const SILENT_ITEM = 7;
const SILENT_ROW = 11;
/** Beside the bag, this opener may offer to use an item. */
const QUICK_USE = 5;

/** Opens the information popup that fits an item. A kind whose own popup is not there gets the general one. */
export class BagInf {
  static Show(item: Sent<ItemData> | ItemDataDetail, from = 0, jumpLink = true, showSell = false): void {
    const detail = item instanceof ItemDataDetail ? item : null;
    const record = wrapItem(item instanceof ItemDataDetail ? (item.itemdata ?? {}) : item);
    const row = record.cfg_Item;
    if (!row || row.DetailType === SILENT_ITEM) return;
    if (row.DetailType === EQUIPMENT_DETAIL) {
      showEquipment(record, row, from, detail, showSell);
    } else if (row.Type === ItemType.Rune) {
      Views.InfFuShi.Show(row.Id, record.itemData.Id, showSell);
    } else {
      const useFunction = from === ShowSrc.Bag || from === QUICK_USE ? row.ClientFunc : '0';
      Views.InfItm.Show(record, from, useFunction, 0, jumpLink, showSell);
    }
  }

  static ShowCfg(row: ItemRow, num = 1, from = 0, extra = 0, jumpLink = true): void {
    const record = num >= 1 ? wrapItem({ IId: row.Id, N: num }) : new ItemData_C();
    record.set({ cfg_Item: row, fightValue: record.BaseFightValue });
    if (row.DetailType === SILENT_ROW) return;
    if (row.DetailType !== EQUIPMENT_DETAIL) {
      Views.InfItm.Show(record, from, from === ShowSrc.Bag ? row.ClientFunc : '0', extra, jumpLink);
    } else if (row.ObjType === FuncType.PetEquip) {
      Views.InfPEq.Show(wrapItem({ IId: row.Id }));
    } else {
      (row.ObjType === FuncType.RoleEquip ? Views.InfEqp : Views.InfEqpG).Show(record, from, null);
    }
  }
}

function showEquipment(record: ItemData_C, row: ItemRow, from: number, detail: Owner, sell: boolean) {
  const general = (mode = from) => Views.InfEqp.Show(record, mode, detail, sell);
  const special = (popup: Pick<typeof Views.InfEqpG, 'Show'>) => popup.Show(record, from, detail, sell);
  if (row.ObjType === FuncType.RoleEquip) return general();
  if (row.EquipType === EquipType.Beast) return Views.InfEqpB.Show(record, from, null, sell);
  if (row.EquipType === EquipType.Partner) return Views.InfEqTX.Show(record);
  if (row.EquipType === EquipType.KingSuit) return special(Views.InfEqpWZ);
  if (row.ObjType === FuncType.Hero) return special(Views.InfEqHero);
  if (row.ObjType === FuncType.Zorvan) return general(FuncType.Zorvan);
  if (row.ObjType === FuncType.PetEquip) return Views.InfPEq.Show(record, from);
  return special(Views.InfEqpG);
}
