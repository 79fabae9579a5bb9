import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config, type Row } from '#m/cfg/Config';
import { MapMove } from '#m/map/MapMove';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { showLayer } from '#m/ui/mapCover';
import { UIMgr } from '#m/ui/UIMgr';
import { single } from '#m/uts/single';
import { BatRtN } from '#s/m/result/BatRtN';
import { Outcome } from '#s/m/result/kinds';
import { GameRunTime } from '#s/reg/GameRunTime';
import {
  type J2CSZFight,
  type J2CSZMainCity,
  type J2CSZMineInfo,
  Msg,
  type S2CEnterShenYu,
  type S2CLeaveShenYu,
  type S2CShenYuData,
  type S2CSZInfo,
  type SZGuard,
  type SZPrize,
} from '#types/proto';
import { ActionPoints } from './ActionPoints';
import { Buffs } from './Buffs';
import { DomainLink } from './DomainLink';
import { SYFBM } from './dungeon/SYFBM';
import { EventInvoke } from './EventInvoke';
import { GuideBook } from './GuideBook';
import { campColor, getCityGidByCamp, getCityName, gGidConfig } from './gridTypes';
import { DOMAIN_ITEM, DomainFn } from './ids';
import { blockOf } from './main/domainMap';
import { Marks } from './marks';
import { DOMAIN_VIEW, showLoading } from './openers';
import { Ranks } from './Ranks';
import { Reports } from './Reports';
import { SeasonLine } from './SeasonLine';
import { SeasonTimes } from './SeasonTimes';
import { ShenYN } from './ShenYN';
import { GuideTag } from './SYConfig';
import { SyMapM } from './SyMapM';
import { SYSearchM } from './search/SYSearchM';
import { SYFBStage, SYStage } from './stages';
import { DragM } from './vein/DragM';

/** A line of the output panel. */
export interface EssenceItem {
  Icon: string;
  iconName: string;
  desc: string;
  Info: number;
}

const OUTSIDE = -1;
const REPORTED_HERE: readonly number[] = [BATTLE_TYPE.SY_ZYSS, BATTLE_TYPE.SY_LM_Nomrall];
const TO_THE_DOMAIN = '<color=#8D5D2C>是否前往神域参加活动</color>';

/** The divine domain: the season, the player's way in and out, and what is theirs inside. */
export class ShenYM extends ModBse {
  static get I(): ShenYM {
    return single(ShenYM);
  }

  /** When the season's parts begin and end. */
  readonly times = new SeasonTimes();
  readonly season = new SeasonLine();
  readonly marks = new Marks();
  readonly link = new DomainLink(() => this.offerWayBack());
  readonly reports = new Reports();
  readonly ranks = new Ranks();
  readonly buffs = new Buffs();
  readonly points = new ActionPoints();
  readonly guideBook = new GuideBook();

  /** The stage of the map that the player is on, and the latest of the season, which may wait for the end of a guide. */
  private stage: SYStage | typeof OUTSIDE = OUTSIDE;
  private latestStage: SYStage | typeof OUTSIDE = OUTSIDE;
  private dungeonStage = SYFBStage.Normall;
  private outside: S2CShenYuData | null = null;
  private camp = 0;
  private entry: S2CEnterShenYu | null = null;
  /** The guides that are through. */
  private finishedGuides = new Set<GuideTag>();
  private afterEntry: EventInvoke | null = null;
  private isBackInLine = false;
  /** Windows that wait for each other. */
  private readonly locked = new Set<string>();
  private essence = { MainCity: 0, Mine: 0 };
  private altarRewards: readonly SZPrize[] = [];
  private mainCity: J2CSZMainCity | null = null;
  private guards: readonly SZGuard[] = [];
  private position = 1;

  /** The next entry rebuilds the map for another stage. */
  isChangeStage = false;
  /** The player is inside the domain's dungeon. */
  isSYFB = false;
  /** The panel of a dungeon's end is due. */
  isNeedShowSyAtst = false;
  /** The main screen points at the task. */
  isTaskPointerShown = true;
  /** The player wants no more questions before a prayer window closes. */
  isPrayerCloseSilent = false;

  override init(): void {
    this.addE(EId.On_SYMap_EnterCompleted, this.arrive);
  }

  override onDrop(): void {
    this.season.stop();
    this.link.checkSYNetEnd();
  }

  // The season

  setActInfo(info: S2CSZInfo): void {
    this.marks.beginSeason(info.Term);
    const isSound = info.Term > 0 && info.StartTime < info.EndTime && info.PrepareStartTime <= info.PrepareEndTime;
    this.times.info = isSound ? info : null;
    if (isSound) this.season.start(info);
    else this.season.stop();
  }

  setOutsideData(data: S2CShenYuData): void {
    this.outside = data;
  }

  getActInfo = () => this.times.info;
  getTermId = () => this.times.info?.Term ?? this.entry?.Term ?? 0;
  /** The level of monsters that have none of their own. */
  getWorldLevel = () => this.entry?.WorldLevel ?? 0;
  /** The play count that reward groups take when none is given. */
  getMaxOpenNum = () => this.getTermId();

  /** The season runs, and the player may take part. */
  isOpenSy(): boolean {
    const stage = this.gSyStateOut();
    return stage !== 0 && stage !== SYStage.SY_CLOSE && OpenLmtM.isOpen(DomainFn.domain);
  }

  /** As known outside the domain; 0 while no season runs. */
  gSyStateOut(): SYStage | 0 {
    return this.times.stageAt();
  }

  gDetialState(): SYStage | 0 {
    return this.isShow && this.latestStage > 0 ? (this.latestStage as SYStage) : this.gSyStateOut();
  }

  /** The rankings are final, and their rewards can be claimed. */
  isEndSJ(): boolean {
    return this.gDetialState() >= SYStage.SY_OVER;
  }

  /** The season is in the outer domain, where the chat has no world page. */
  get isOuterStage(): boolean {
    return this.gDetialState() === SYStage.WY;
  }

  getSYStage = () => this.stage;
  getNewSyStage = () => this.latestStage;
  getSYFBStage = () => this.dungeonStage;
  isWYStage = () => this.stage === SYStage.WY;
  isNYStage = () => this.stage === SYStage.NY;

  setSYStage(stage: SYStage | typeof OUTSIDE): void {
    this.stage = stage;
  }

  setNewSyStage(stage: SYStage): void {
    this.latestStage = stage;
  }

  setSYFBStage(stage: SYFBStage): void {
    if (stage === this.dungeonStage) return;
    this.dungeonStage = stage;
    E.I.onE(EId.On_SY_FBStageChange);
  }

  /** The server tells the season's stage. While a guide runs, the map's rebuilding waits for its end. */
  seasonMoved(stage: SYStage): void {
    if (stage === this.latestStage) return;
    this.latestStage = stage;
    if (!this.isNeedGuide) E.I.onE(EId.On_SYMap_ChangeSYStage, stage);
  }

  // The player inside

  /** From a successful entry until the domain is left. */
  get isShow(): boolean {
    return this.entry !== null;
  }

  get isFighting(): boolean {
    return RoleM.I.isFighting;
  }

  getSYServerTime = () => this.link.getSYServerTime();
  getSYServerTimeMS = () => this.link.getSYServerTimeMS();
  netStatus = () => this.link.netStatus;
  isReLogin = () => this.isBackInLine;

  getCampId = () => this.camp || (this.outside?.Camp ?? 0);
  isMyCamp = (camp: number) => camp === this.getCampId();
  getCampName = (camp = this.getCampId()) => getCityName(camp);
  getCampColor = (camp = this.getCampId()) => campColor(camp);

  // Into the domain

  /** Asks the player, goes there, and runs `func` once inside. */
  enterShenYuWithFunc(question?: string, func?: () => void): void {
    const go = () => {
      if (!this.isOpenSy()) {
        MsgToast.Show('神域暂未开启');
        return;
      }
      GmMgr.I.chatUI.getChildByName('NewCht')?.destroy();
      if (this.isShow) func?.();
      else this.enterShenYu(func && new EventInvoke(func));
    };
    MsgBox.Ask(question || TO_THE_DOMAIN, go, { cross: true, yes: '前往' });
  }

  enterShenYu(invoke?: EventInvoke): void {
    if (invoke) this.afterEntry = invoke;
    ShenYN.I.c_C2SEnterShenYu();
  }

  /** Rebuilds the map for the season's present stage. */
  changeStageEnter(): void {
    this.isChangeStage = true;
    this.enterShenYu();
  }

  /** The domain's server has forgotten the player: the map stays, and no loading screen comes. */
  reLogin(): void {
    if (this.isBackInLine || !this.isShow) return;
    this.isBackInLine = true;
    E.I.onE(EId.On_SYMap_Relogin);
    this.enterShenYu();
  }

  enterShenYuSuccess(reply: S2CEnterShenYu): void {
    E.I.onE(EId.On_Guide_Change, '');
    const changed = (this.stage > 0 && this.stage !== reply.State) || this.isChangeStage;
    this.isChangeStage = false;
    this.entry = reply;
    this.link.checkServerTime();
    this.setSyInfo(reply);
    if (this.isNeedGuide) SyMapM.I.setGuideMapInfo();
    else SyMapM.I.setMapInfo(reply);
    if (!this.isSYFB) this.showOtherUI(false);
    E.I.onE(EId.On_CLEAN_CHACT_FIGHT_BTN);
    E.I.onE(EId.On_STOP_FIGHT, true);
    if (this.isBackInLine) {
      this.isBackInLine = false;
      E.I.onE(EId.On_SY_ReloginSuccess);
      // The season may have moved on meanwhile, and its map with it.
      if (!changed) {
        this.arrive();
        return;
      }
    }
    GameRunTime.I.ClearAll();
    // One that still stands leads back, or to an earlier map.
    UIMgr.I.closePrefab(DOMAIN_VIEW.loading);
    showLoading();
    E.I.onE(EId.On_MOVE_END);
    E.I.onE(EId.On_SYMap_Enter, changed);
    E.I.onE(EId.On_Hide_LobUI_Bottom, changed);
  }

  /** Refused, or not answered. */
  enterShenYuFail(): void {
    this.afterEntry = null;
    this.isChangeStage = false;
    if (!this.isBackInLine) return;
    this.isBackInLine = false;
    E.I.onE(EId.On_SY_ReloginFail);
  }

  setSyInfo({ State, ZoneState, Camp, GuideState }: S2CEnterShenYu): void {
    this.stage = this.latestStage = State;
    this.setSYFBStage(ZoneState);
    this.camp = Camp;
    this.finishedGuides = new Set(GuideState);
    if (State >= SYStage.SY_OVER) for (const tag of [GuideTag.SY, GuideTag.NY]) this.sendGuideState(tag);
    E.I.onE(EId.On_SY_SYStageChange);
  }

  private arrive(): void {
    // A window that covered the ordinary map has shown it again as it closed on the way in.
    if (!this.isSYFB) this.showOtherUI(false);
    const call = this.afterEntry;
    this.afterEntry = null;
    call?.run();
  }

  // Back to the ordinary world

  /** `left` runs unless the server refuses. `On_SY_LoadingClose` follows when the ordinary map is there. */
  sureExitShenYu(left?: () => void): void {
    ShenYN.I.c_C2SLeaveShenYu(left);
  }

  exitShenYu(reply?: S2CLeaveShenYu): void {
    if (reply?.Tag || !this.isShow) return;
    MapMove.I.moveStop();
    MsgBox.I?.colse();
    SYFBM.I.exitFB(true);
    this.clearData();
    SyMapM.I.exitMap();
    // The season's close comes over whatever window is open.
    GameRunTime.I.clearWindows();
    // The entering screen may still stand, and would wait for a map that is gone.
    UIMgr.I.closePrefab(DOMAIN_VIEW.loading);
    showLoading();
    E.I.onE(EId.On_SYMap_Exit);
    E.I.onE(EId.On_Show_LobUI_Bottom);
    this.showOtherUI(true);
  }

  /** The season's dates and marks, reports, rankings and buffs stay. */
  clearData(): void {
    this.link.checkSYNetEnd();
    this.points.clear();
    this.locked.clear();
    this.finishedGuides.clear();
    SYSearchM.I.clearData();
    this.entry = this.mainCity = null;
    this.camp = 0;
    this.stage = OUTSIDE;
    this.dungeonStage = SYFBStage.Normall;
    this.isSYFB = this.isNeedShowSyAtst = this.isBackInLine = this.isChangeStage = false;
  }

  private showOtherUI(isShown: boolean): void {
    showLayer(GmMgr.I.map, isShown);
  }

  private offerWayBack(): void {
    if (!this.isShow) return;
    E.I.onE(EId.On_SY_LinkLost);
    MsgBox.Show('<color=#8D5D2C>神域网络断开了，请返回仙界！</color>', {
      btnType: MsgBoxBtnType.Click_Confirm,
      btnConfirm: { text: '返回仙界', func: () => this.sureExitShenYu() },
    });
  }

  // Guides

  /** The first visit's guide is still due. */
  get isNeedGuide(): boolean {
    return this.isShow && !this.finishedGuides.has(GuideTag.SY);
  }

  get isNeedGuideNY(): boolean {
    return this.isShow && this.latestStage === SYStage.NY && !this.finishedGuides.has(GuideTag.NY);
  }

  isNeedFBGuide(tag: GuideTag): boolean {
    return this.isShow && !this.finishedGuides.has(tag);
  }

  /** A guide is through. */
  sendGuideState(tag: GuideTag): void {
    if (this.finishedGuides.has(tag)) return;
    this.finishedGuides.add(tag);
    ShenYN.I.c_C2SShenYuGuide(tag);
  }

  /** The first visit's guide ends, and the real map follows. */
  sendGuideOver(): void {
    this.sendGuideState(GuideTag.SY);
    E.I.onE(EId.On_SYGuide_Over);
  }

  /** The cell that a step points at, where camps differ that of the own one; undefined for a step without one. */
  getGuideGridIndex(step: number): number | undefined {
    const cells = (Config.I.Cfg_SY_GuideTask_Data[step]?.Cell ?? '').split('|');
    const [x, y] = (cells[this.getCampId() - 1] ?? cells[0]).split(',').map(Number);
    return y === undefined ? undefined : blockOf({ x, y });
  }

  // Windows that hold each other back

  canShowView(path: string): boolean {
    if (this.locked.has(path)) return false;
    this.locked.add(path);
    return true;
  }

  clearLockView(path: string): void {
    this.locked.delete(path);
  }

  // Fights

  /** Makes the prize report of the fights for which the server sends none. */
  fightStart({ Report, Prize, MyDamage }: J2CSZFight): void {
    if (!this.isShow || !Report) return;
    const { T, Win, Idx } = Report;
    const isElite = T === BATTLE_TYPE.SY_LM_Elite;
    const isReported = isElite ? Prize.length === 0 : REPORTED_HERE.includes(T);
    BatRtN.I.curPrizeReport = isReported
      ? new Msg.S2CPrizeReport({
          FBType: T,
          Type: Win > 0 ? Outcome.win : Outcome.loss,
          Idx,
          Data: [MyDamage],
          Items: Prize.map(
            ({ ItemId, ItemNum, ItemValid, Bind, DSL, DSS }) =>
              new Msg.ItemData({ IId: ItemId, N: ItemNum, V: ItemValid, B: Bind, DSL, DSS }),
          ),
        })
      : null;
    if (isElite) DragM.I.setFightEliteReward(Prize);
  }

  // The god position, and what lies ready

  get positionRow(): Row<'Cfg_ShenWei_Data'> | undefined {
    return Config.I.Cfg_ShenWei_Data[this.position];
  }

  setPosition(position: number): void {
    this.position = position;
    E.I.onE(EId.On_sShenW);
  }

  /** The season's first chest waits. */
  get isFirstRewardDue(): boolean {
    return this.entry !== null && this.entry.FirstReward !== this.entry.Season;
  }

  claimFirstReward(): void {
    if (this.entry) this.entry.FirstReward = this.entry.Season;
  }

  getZgId = () => DOMAIN_ITEM.merit;
  getSwjhId = () => DOMAIN_ITEM.essence;

  gEssenceData = () => this.essence;

  setEssenceData(output: J2CSZMineInfo, isAsked: boolean): void {
    this.essence = output;
    E.I.onE(EId.On_sEssenceData, isAsked);
  }

  gEssenceInfo(): EssenceItem[] {
    const hours = Math.floor((gGidConfig(getCityGidByCamp(this.getCampId()))?.ValidTime ?? 0) / 3600);
    const line = (icon: number, iconName: string, desc: string, Info: number) => ({
      Icon: `i/m/sklIcn/sklIcn/${icon}`,
      iconName,
      desc,
      Info,
    });
    return [
      line(640014, '主城挂机', `(最多累计${hours}小时收益)`, this.essence.MainCity),
      line(641047, '神坛总产出', '(个人或阵营祈祷神坛越多,产出越高)', this.essence.Mine),
    ];
  }

  getAltarRewards = () => this.altarRewards;

  setAltarRewards(rewards: readonly SZPrize[]): void {
    this.altarRewards = rewards;
    E.I.onE(EId.On_SY_AltarRewardShow);
  }

  clearAltarRewards(): void {
    this.altarRewards = [];
  }

  getMainCityInfo = () => this.mainCity;

  setMainCityInfo(city: J2CSZMainCity): void {
    this.mainCity = city;
    E.I.onE(EId.On_SYMap_UpdateMainCityInfo);
  }

  /** The partners that pray at an altar. */
  getGuards = () => this.guards;

  setGuards(guards: readonly SZGuard[]): void {
    this.guards = guards;
    E.I.onE(EId.On_SYMap_UpdatePetList);
  }
}
