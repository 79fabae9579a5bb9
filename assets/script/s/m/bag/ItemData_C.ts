import { Config } from '#m/cfg/Config';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { attrsAtStar } from '#s/m/role/beast/pieceAttrs';
import { type ItemData, Msg, type Sent } from '#types/proto';
import { EquipType, type ItemRow, ItemType } from './itemKinds';

/** An item as the client holds it: the server's record with its row and its attributes. */
export class ItemData_C {
  /** Null in an empty cell. */
  itemData: ItemData | null = null;
  cfg_Item?: ItemRow;
  attr?: Attribute;
  /** The row's addition, which applies `A` times. */
  additionAttr?: Attribute;
  /** What this one instance has beyond its row. */
  additionAttrEx?: Attribute;
  BaseFightValue = 0;
  fightValue = 0;

  /** Takes over the other's fields. The two then share one `itemData`. */
  set(other: Partial<ItemData_C>): this {
    return Object.assign(this, other);
  }
}

/** A record that lies in the bag, and so has all its parts. */
export type HeldItem = ItemData_C & { itemData: ItemData; cfg_Item: ItemRow };

export function isWhole(record: ItemData_C): record is HeldItem {
  return Boolean(record.itemData && record.cfg_Item);
}

export function wrapItem(item: Sent<ItemData>): ItemData_C & { itemData: ItemData } {
  const record = Object.assign(new ItemData_C(), { itemData: new Msg.ItemData(item) });
  const { IId, A, Attr, Star } = record.itemData;
  const row = Config.I.GetCfgItem(IId);
  if (!row) return record;
  record.cfg_Item = row;
  const isForBeast = row.Type === ItemType.Equipment && row.EquipType === EquipType.Beast;
  record.attr = isForBeast ? attrsAtStar(row.AttrId, Star) : AttrModel.GetAttribute(row.AttrId);
  if (A > 0) record.additionAttr = AttrModel.GetAttribute(row.AdditionAttrId);
  if (Attr.length > 0) record.additionAttrEx = AttrModel.I.SetAttribute(Attr);
  const worth = (set?: Attribute) => set?.fightValue ?? 0;
  record.BaseFightValue = worth(record.attr) + A * worth(record.additionAttr) + worth(record.additionAttrEx);
  return record;
}
