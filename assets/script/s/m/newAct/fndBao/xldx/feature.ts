import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { DailyFn, DailyTab } from '#s/m/daily/ids';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { BOARD_TAB } from './ids';
import { XldxM } from './XldxM';
import { XldxN } from './XldxN';

/** Dragon board (寻龙点穴). */
export default {
  models() {
    const page = 'p/m/newAct/fndBao/xldx/XldxUi';
    ActKinds.I.tabs[BOARD_TAB] = { page, init: (node) => Views.XldxUi.of(node)?.upUi() };
    return XldxM.I;
  },
  packets: () => XldxN.I,
  badges: () => [
    { id: RId.Xldx_Btn, parent: RId.Daily_Btn, when: () => OpenLmtM.isOpen(DailyFn.board) },
    {
      id: RId.Xldx_Btn2,
      parent: RId.Xldx_Btn,
      on: [EId.On_S2CSeDPrize, EId.On_RoleAttr_Change],
      when: () => XldxM.I.hasFloorReward(),
    },
    { id: RId.Xldx_Btn3, parent: RId.Xldx_Btn },
    {
      id: RId.Xldx_fjdx,
      on: [EId.On_Bag_Item_Change, EId.On_SeekingDragonData, EId.On_RoleAttr_Change],
      when: () => XldxM.I.chargeFjdx() && XldxM.I.getLeftT() > 0,
    },
    {
      id: RId.Xldx_xshjp,
      parent: RId.Xldx_Btn,
      on: [EId.On_S2CSeekingDragonGetAllTimeEvent, EId.On_XldxEventClick],
      when: () => XldxM.I.RedBol,
    },
    { id: RId.Xldx_yjlq, parent: RId.Xldx_Btn },
  ],
  routes: { [DailyFn.board]: () => Views.Daily.Show(DailyTab.board) },
} satisfies Feature;
