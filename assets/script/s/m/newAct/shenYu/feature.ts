import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { ActKinds } from '#s/m/activy/ActKinds';
import { ActivityId } from '#s/m/activy/kinds';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { RId } from '#s/m/redDot/RId';
import type { Feature } from '#s/reg/Feature';
import { GameRunTime } from '#s/reg/GameRunTime';
import { ActKHType, SYActM } from './activity/SYActM';
import { SYActN } from './activity/SYActN';
import { SYCptM } from './activity/SYCptM';
import { SYShpM } from './activity/SYShpM';
import { DomainBadge, DomainFn } from './ids';
import { showActKH, showSY, showSYS2Op } from './openers';
import { ShenYM } from './ShenYM';
import { ShenYN } from './ShenYN';
import { SYGXZDM } from './SYGXZDM';
import { SYSWM } from './SYSWM';
import { SyMapM } from './SyMapM';
import { SYSearchM } from './search/SYSearchM';
import { SYFB_TYPE, ZNPage } from './stages';
import { DragM } from './vein/DragM';

/** The partners' panel of the exploration. */
const ADD_PARTNER = 999;
/** The state of a task whose prize waits. */
const DONE = 2;

function models(): void {
  const domain = ShenYM.I;
  const blackActEvent = () => domain.season.blackActEvent();
  ActKinds.I.byId[ActivityId.SyFirstId] = { open: () => showSY(), blackActEvent };
  ActKinds.I.byId[ActivityId.SyActKH] = { open: () => showActivities() };
  // A login tells the season before the activities.
  const greet = (actId: number) => {
    if (actId === ActivityId.SyFirstId && domain.isOpenSy()) showSYS2Op();
  };
  E.I.addE(EId.On_OpenNewActivity, greet, domain);
  LobbyPlugs.I.due.btnShen = () => domain.reports.getUnReadReportsCount() > 0;
}

function showActivities(tab?: unknown): void {
  ShenYM.I.enterShenYuWithFunc(undefined, () => showActKH(tab));
}

function showVein(): void {
  GmMgr.I.chatUI.getChildByName('NewCht')?.destroy();
  if (!DragM.I.moveToDragonVein()) MsgToast.Show('龙脉暂未开启');
}

/** Inside, what leads to the domain leads back to the own cell, which no window may hide. */
function goToDomain(): void {
  if (!ShenYM.I.isShow) {
    showSY();
    return;
  }
  GameRunTime.I.clearWindows();
  E.I.onE(EId.On_SYMap_MoveToGridPos, SyMapM.I.getMyBlock());
}

function goToShop(): void {
  const domain = ShenYM.I;
  if (domain.isShow) Views.SyShop.Show();
  else domain.enterShenYuWithFunc(undefined, goToShop);
}

function goToVein(): void {
  const domain = ShenYM.I;
  if (!domain.isOpenSy()) MsgToast.Show('神域暂未开启');
  else if (domain.isShow) showVein();
  else domain.enterShenYuWithFunc('<color=#8D5D2C>是否前往神域龙脉</color>', showVein);
}

const ACTIVITY_EVENTS = [
  EId.On_SYAct_Update,
  EId.On_SYAct_UpdateActs,
  EId.On_SYAct_Pass_UpdateReward,
  EId.On_SYAct_Pass_UpdateTask,
  EId.On_SYAct_Pass_UpdateOneTask,
];

function badges() {
  const activities = SYActM.I;
  const leaf = (id: RId, parent: RId, when: () => boolean) => ({ id, parent, when });
  return [
    ...[RId.SYAct_Wish, RId.SYAct_Trea].map((id) => ({ id, parent: RId.SYAct_Main })),
    leaf(RId.SYAct_Login, RId.SYAct_Main, () => activities.hasActPrize(ActKHType.Login)),
    leaf(RId.SYAct_Charge, RId.SYAct_Main, () => activities.hasActPrize(ActKHType.Recharge)),
    leaf(RId.SYAct_Wish_Person, RId.SYAct_Wish, () => activities.checkWishRankRed(ActKHType.WishPerson)),
    leaf(RId.SYAct_Wish_Camp, RId.SYAct_Wish, () => activities.checkWishRankRed(ActKHType.WishCamp)),
    leaf(RId.SYAct_Trea_Level, RId.SYAct_Trea, () => activities.checkTreaRedLevel()),
    leaf(RId.SYAct_Trea_Task, RId.SYAct_Trea, activities.checkTreaRedTask),
    leaf(RId.SYAct_Trea_Qmfl, RId.SYAct_Trea, activities.checkTreaRedQmfl),
  ].map((badge) => ({ ...badge, on: ACTIVITY_EVENTS }));
}

/** Of the buttons beside the map. */
function menuBadges() {
  const domain = ShenYM.I;
  const dungeons = SYGXZDM.I;
  const leaf = (id: DomainBadge, when: () => boolean, ...on: string[]) => ({ id, when, on });
  const { ranks, guideBook } = domain;
  const hasRankPrize = () => Array.from({ length: ranks.rankCount }, (_, at) => at + 1).some(ranks.hasPrize);
  const hasSeasonPrize = () => [1, 2].some((stage) => SYCptM.I.achiTaskNum(DONE, stage));
  const pages = [ZNPage.WY, ZNPage.GQ, ZNPage.NY, ZNPage.TG];
  const isFightDue = () =>
    dungeons.isDue(SYFB_TYPE.GQ) ||
    dungeons.isDue(SYFB_TYPE.TG) ||
    (!domain.isWYStage() && SyMapM.I.beast.getSSBossRedStatus());
  return [
    leaf(DomainBadge.Menu_SaiJi, hasSeasonPrize, EId.On_sState_TaskChange, EId.On_sStateGetTaskPrize),
    leaf(DomainBadge.Menu_PaiHang, hasRankPrize, EId.On_SYMap_UpdateRank, EId.On_SYRank_UpdateRewardState),
    leaf(
      DomainBadge.Menu_ShenWei,
      () => SYSWM.I.hasPrize(),
      EId.On_sShenW,
      EId.On_sGetTaskPrize,
      EId.On_sTaskChange,
      EId.On_sSZTask,
    ),
    leaf(
      DomainBadge.Menu_HuoDong,
      isFightDue,
      EId.On_SYMap_ShenS_State,
      EId.On_SY_FBStageChange,
      EId.On_SYHD_AchInfo,
      EId.On_SYHD_RankInfo,
    ),
    leaf(
      DomainBadge.Menu_ZhiNan,
      () => domain.isShow && pages.some(guideBook.gEveryPageRedP),
      EId.On_ShenYu_Help_Reward,
      EId.On_SYMap_Enter,
      EId.On_SY_FBStageChange,
    ),
    {
      id: RId.ShenYu_Shop_Icon,
      on: [
        EId.On_RandomShop_Change,
        RoleM.I.getAttrEId('ShenyuShop_RefreshCount'),
        EId.On_SYMap_Enter,
        EId.On_SY_SYStageChange,
      ],
      // The truce closes the shop.
      when: () => domain.isShow && !domain.isEndSJ() && SYShpM.I.hasFreeRefresh,
    },
    { id: RId.SYMain_Notifi_Rept },
    { id: RId.SYMain_Notifi_Gain },
  ];
}

export default {
  models,
  badges: () => [...badges(), ...menuBadges()],
  packets: () => [ShenYN.I, SYActN.I],
  routes: {
    [DomainFn.domain]: goToDomain,
    [DomainFn.activities]: ({ param1 }) => showActivities(param1),
    [DomainFn.vein]: goToVein,
    [DomainFn.shop]: goToShop,
    [DomainFn.search]({ param1, param4 }) {
      const [first, second = ''] = String(param4 ?? '').split('_');
      if (param1 === ADD_PARTNER) SYSearchM.I.showSYSPartnerAddPanel(first, second);
    },
  },
} satisfies Feature;
