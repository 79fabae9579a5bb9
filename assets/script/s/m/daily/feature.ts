/*
 * Ties the daily window into the program through one object: conditions for lobby buttons, packet
 * handlers, badges and routes by function id. A badge pairs a `when` check on the models with the
 * events listed in `on`, and `parent` hangs it below another, up to `RId.Daily_Btn`. The routes
 * turn a function id into a tab and, for the activities, a page of `Daily`.
 */
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import { TaskState } from '#s/m/task/TaskType';
import type { Feature } from '#s/reg/Feature';
import { DailyFn, DailyPage, DailyTab, FindKind } from './ids';
import { type PointTier, PraM } from './PraM';
import { PraN } from './PraN';
import { ShenVM } from './ShenVM';
import { ShenVN } from './ShenVN';
import { TradeM } from './TradeM';
import { TradeN } from './TradeN';

/**
 * True as soon as one tier stands at `Done`; an empty list gives false.
 */
const hasPrize = (tiers: PointTier[]) => tiers.some(({ State }) => State === TaskState.Done);

export default {
  models() {
    // These are functions, not values, so each call reads the state that the models have at that
    // moment.
    LobbyPlugs.I.due.Bt_BJ = () => ShenVM.I.wasRobbed;
    LobbyPlugs.I.due.btnHu = () => Boolean(ShenVM.I.Westdata?.IsHavePrize);
    LobbyPlugs.I.due.btnPao = () => TradeM.I._isGetR;
    return PraM.I;
  },
  packets: () => [PraN.I, ShenVN.I, TradeN.I],
  badges: () => [
    { id: RId.Daily_Btn, when: () => OpenLmtM.isOpen(DailyFn.window) },
    { id: RId.Pra_Bt, parent: RId.Daily_Btn, when: () => OpenLmtM.isOpen(DailyFn.practice) },
    {
      id: RId.Pra_MR,
      parent: RId.Pra_Bt,
      // Two separate reasons light this badge, a possible level-up or a daily tier at `Done`,
      // hence both the task event and the level events in `on`.
      when: () => PraM.I.canLevelUp() || hasPrize(PraM.I.getDExp()),
      on: [EId.On_Task_Change, EId.On_XL_LEVEL_DAT, EId.On_XL_LEVEL_UP],
    },
    { id: RId.Pra_MZ, parent: RId.Pra_Bt, when: () => hasPrize(PraM.I.getWExp()), on: [EId.On_Task_Change] },
    {
      id: RId.Daily_Res_Find,
      parent: RId.Pra_Bt,
      when: () => PraM.I.hasUnseen(FindKind.resources),
      on: [EId.On_XL_RES_DAT],
    },
    {
      id: RId.Daily_XL_Find,
      parent: RId.Pra_Bt,
      when: () => PraM.I.hasUnseen(FindKind.practice),
      on: [EId.On_XL_XL_DAT],
    },
    { id: RId.ShenNv_Act, parent: RId.Daily_Btn, when: () => OpenLmtM.isOpen(DailyFn.escort) },
    { id: RId.ShenNv_Page, parent: RId.ShenNv_Act, when: () => ShenVM.I.isDue(), on: [EId.On_S2CWestExp] },
    {
      id: RId.Trade_Tab,
      parent: RId.ShenNv_Act,
      // A waiting reward alone is not enough: with `remain` at 0 the badge stays dark even while
      // `_isGetR` is true.
      when: () => TradeM.I._isGetR && TradeM.I.gTimes().remain > 0,
      on: [EId.On_Trade_RTip],
    },
  ],
  routes: {
    [DailyFn.window]: () => Views.Daily.Show(),
    [DailyFn.practice]: () => Views.Daily.Show(DailyTab.practice),
    [DailyFn.escort]: () => Views.Daily.Show(DailyTab.activities, DailyPage.escort),
    [DailyFn.trade]: () => Views.Daily.Show(DailyTab.activities, DailyPage.trade),
    [DailyFn.calendar]: () => Views.Daily.Show(DailyTab.calendar),
    [DailyFn.preview]: () => Views.Daily.Show(DailyTab.preview),
  },
} satisfies Feature;
