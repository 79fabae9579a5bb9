import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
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
    [DungeonFn.forestShop]: () => ShopM.I.openTypeOf(DungeonFn.forestShop),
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
