import { Config } from '#m/cfg/Config';
import type { RawRow } from '#m/cfg/table';
import * as attributes from '#table/attributes';
import * as items from '#table/items';
import { type ItemData, Msg, type Sent } from '#types/proto';
import { BagM } from './BagM';

/** The sample rows of items and attributes, with further rows by raw table name. */
export function useRows(more: Record<string, RawRow[]> = {}): void {
  const { Cfg_Item, Cfg_Attribute, Cfg_Drop, Cfg_ItemSource, Cfg_Item_Map, Cfg_Config } = items;
  const tables: Record<string, RawRow[]> = {
    Cfg_Item,
    Cfg_Attribute,
    Cfg_Drop,
    Cfg_ItemSource,
    Cfg_Item_Map,
    Cfg_Config,
    ...attributes,
  };
  for (const [name, rows] of Object.entries(more)) tables[name] = [...(tables[name] ?? []), ...rows];
  Config.I.load({ Items: structuredClone(tables) });
}

export function fillBag(Items: Sent<ItemData>[], Size = 20): BagM {
  BagM.I.setRoleBag({ Size, BeastSize: 10, Items }, 1, 1);
  return BagM.I;
}

export const change = (T: number, Item: Sent<ItemData>) => new Msg.BagChange({ T, Item: new Msg.ItemData(Item) });
