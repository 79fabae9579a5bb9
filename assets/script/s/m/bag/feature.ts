import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { AmeN } from '#s/m/ame/AmeN';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BagM } from './BagM';
import { BagN } from './BagN';
import { BagFn } from './ids';
import { ItemType } from './itemKinds';

function holdsBetterPiece(): boolean {
  const parts = new Set(Object.values(BagM.I.equipedPlayer.un).map(({ cfg_Item }) => cfg_Item.EquipPart));
  return [...parts].some((part) => BagM.I.betterEquip(FuncType.RoleEquip, part));
}

const on = [EId.On_Bag_Item_Change];

export default {
  packets: () => [BagN.I, AmeN.I],
  routes: { [BagFn.bag]: () => Views.Bag.Show() },
  badges: () => [
    { id: RId.Bag_Equip, parent: RId.Bag_Btn },
    { id: RId.Bag_JS_ICON, parent: RId.Bag_Equip, when: holdsBetterPiece, on: [...on, EId.On_Role_LevelUp] },
    { id: RId.Bag_Item, parent: RId.Bag_Btn, when: () => BagM.I.canOneKey(0), on },
    { id: RId.Bag_Stone, parent: RId.Bag_Btn, when: () => BagM.I.canOneKey(ItemType.Gem), on },
  ],
} satisfies Feature;
