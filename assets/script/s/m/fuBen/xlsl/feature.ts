import { Config, rowsOf } from '#m/cfg/Config';
import { Link } from '#m/mgr/Link';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { ItemType } from '#s/m/bag/itemKinds';
import { FUNCTION } from '#s/m/main/functionIds';
import { RId } from '#s/m/redDot/RId';
import { ShopM } from '#s/m/shop/ShopM';
import type { Feature } from '#s/reg/Feature';
import { DungeonBadge, DungeonFn } from '../ids';
import { XLSLM } from './XLSLM';
import { XLSLN } from './XLSLN';

const parent = DungeonBadge.FuBen_Forest;

/** Trial of the fairy forest. */
export default {
  packets: () => [XLSLN.I],
  routes: {
    /** The shelf that sells the illusion beasts' books. */
    [DungeonFn.forestShop]() {
      const book = rowsOf(Config.I.Cfg_Item_Data).find(({ Type }) => Type === ItemType.BeastBook);
      const shelf = ShopM.I.shelfOf(book?.Id ?? 0);
      Link.I.To(FUNCTION.shop, shelf && shelf.ShopId - 1, shelf?.Id);
    },
  },
  badges: () => [
    { id: parent, parent: RId.FuBen, when: () => OpenLmtM.isOpen(DungeonFn.forest) },
    { id: DungeonBadge.FuBen_ForestBox, parent, when: () => XLSLM.I.CanOpenBoxNum > 0, on: [EId.On_XL_Data] },
    { id: RId.FB_XLSL_Team, parent, when: () => XLSLM.I.hadEmptyPos(), on: [EId.On_XL_BatArr, EId.On_S2CAllPet2] },
    {
      id: RId.FB_XLSL_Reset,
      parent,
      when: () => XLSLM.I.passState && RoleM.I.d.JungleHunt_LeftResetTimes > 0,
      on: [EId.On_XL_Data, EId.On_RoleAttr_Change],
    },
  ],
} satisfies Feature;
