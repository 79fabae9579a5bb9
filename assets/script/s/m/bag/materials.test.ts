import { expect, test } from 'vitest';
import { numbersOf } from '#m/uts/itemTexts';
import { Cfg_Item, ITEM } from '#table/items';
import { Cfg_Drop } from '#table/materials';
import { Cfg_ShopCity } from '#table/shop';
import { Cfg_Stick } from '#table/smelting';

test('no plain good is sold that nothing takes', () => {
  const byFeatures = [ITEM.forgeStone, ITEM.talisman];
  const mixed = Cfg_Stick.flatMap(({ NeedItem = '' }) => numbersOf(NeedItem.replaceAll(':', '|')));
  const taken = [...byFeatures, ...mixed, ...Cfg_Drop.map(({ DropId }) => DropId)];
  const sold = new Set(Cfg_ShopCity.map(({ ItemID }) => ItemID));
  const idle = Cfg_Item.filter(({ Id, Type }) => Type === 2 && sold.has(Id) && !taken.includes(Id));
  expect(idle.map(({ Name }) => Name)).toEqual([]);
});
