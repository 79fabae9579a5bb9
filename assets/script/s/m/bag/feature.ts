import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { AmeN } from '#s/m/ameTip/AmeN';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BagM } from './BagM';
import { BagN } from './BagN';
import { FenJieM } from './FenJieM';
import { BagFn, MeltTab } from './ids';
import { ItemType } from './itemKinds';
import { SmlM } from './SmlM';
import { SmlN } from './SmlN';
import { StickM } from './StickM';
import { TempBagN } from './TempBagN';
import { TunJinN } from './TunJinN';

const needsMelting = (tab: MeltTab) => SmlM.I.isNearlyFull() && SmlM.I.candidates(tab).length > 0;

const on = [EId.On_Bag_Item_Change];
const onRoom = [...on, EId.On_Bag_Size_Change];

export default {
  models: () => StickM.I,
  packets: () => [SmlN.I, TempBagN.I, TunJinN.I, BagN.I, AmeN.I],
  routes: {
    [BagFn.bag]: ({ Cfg, param1 }) => Views.Bag.Show(Number(param1) || Cfg?.Param1),
    [BagFn.combine]: ({ param1 }) => Views.Bag.ShowCombine(Number(param1)),
    [BagFn.refine]: () => Views.Bag.ShowRefine(),
    [BagFn.smelt]: () => Views.EqpMelt.Show(),
    [BagFn.breakBeast]: () => Views.BagFJ.Show(0),
    [BagFn.breakZorvan]: () => Views.BagFJ.Show(1),
    [BagFn.breakKing]: () => Views.BagFJ.Show(2),
  },
  badges: () => [
    { id: RId.Bag_Equip, parent: RId.Bag_Btn },
    {
      id: RId.Bag_JS_ICON,
      parent: RId.Bag_Equip,
      when: () => BagM.I.hasBetterGear(),
      on: [...on, EId.On_Role_LevelUp],
    },
    { id: RId.Bag_Equip_Smelt, parent: RId.Bag_Equip },
    { id: RId.Bag_Smelt_Normal, parent: RId.Bag_Equip_Smelt, when: () => needsMelting(MeltTab.normal), on: onRoom },
    { id: RId.Bag_smelt_Hong, parent: RId.Bag_Equip_Smelt, when: () => needsMelting(MeltTab.red), on: onRoom },
    ...[RId.Bag_XS_Icon, RId.Bag_ZV_Icon, RId.Bag_WZ_Icon].map((id) => ({ id, parent: RId.Bag_Equip })),
    { id: RId.Bag_XSFJBtn_Base, parent: RId.Bag_XS_Icon, when: () => FenJieM.I.gBeastSizeIsFull(), on: onRoom },
    { id: RId.Bag_ZVFJBtn_Base, parent: RId.Bag_ZV_Icon, when: () => FenJieM.I.gZorvanIsFull(), on: onRoom },
    { id: RId.Bag_WZFJBtn_Base, parent: RId.Bag_WZ_Icon },
    // The server keeps these three.
    { id: RId.Bag_FJ_Sign + 1, parent: RId.Bag_XS_Icon },
    { id: RId.Bag_FJ_Sign + 2, parent: RId.Bag_ZV_Icon },
    { id: RId.Bag_FJ_Sign + 3, parent: RId.Bag_WZFJBtn_Base },
    { id: RId.Stick_Tab, parent: RId.Bag_Btn },
    { id: RId.Bag_TunJin_Tab, parent: RId.Bag_Btn },
    { id: RId.Bag_Item, parent: RId.Bag_Btn, when: () => BagM.I.rules.canOneKey(0), on },
    { id: RId.Bag_Stone, parent: RId.Bag_Btn, when: () => BagM.I.rules.canOneKey(ItemType.Gem), on },
  ],
} satisfies Feature;
