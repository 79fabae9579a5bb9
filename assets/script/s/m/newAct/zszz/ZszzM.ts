import type { Node, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { isToday, TodayTimestamp_bj } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { setSprite } from '#m/uts/sprites';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { DAY } from '#m/uts/timeUnits';
import { E_ZhanLiShowType, ZhanLiNode } from '#s/com/ZhanLiNode';
import { ActivityId } from '#s/m/activy/kinds';
import { FUNCTION } from '#s/m/main/functionIds';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import type * as proto from '#types/proto';
import { Fights } from './Fights';
import { Stage, ZsNotice } from './ids';
import { KnockOut } from './KnockOut';
import { lookAgain, zoneName } from './rules';
import { ScoreRace } from './ScoreRace';
import * as season from './season';
import { ZszzN } from './ZszzN';

export { FinState, Stage } from './ids';
export type { RRPlayer } from './pairings';

export interface OpenRegion extends proto.ZSRegion {
  name: string;
}

const POLL_MS = 3000;
const MOST_POLLS = 2;
const LIT_LINE = 'i/m/newAct/zszz/img_di_xianliang';
/** Between two seasons the champions can be liked. */
const BETWEEN_SEASONS = [Stage.Over, Stage.Unopen, Stage.Join, Stage.Allocate];
const TEXT_ATTRIBUTE = 2;

/**
 * The cross-server season tournament. This is the season itself: its stage, its zones and its badges. `race`, `finals`
 * and `fights` are the score race, the knock-out, and the fights of both.
 */
export class ZszzM extends ModBse {
  static get I(): ZszzM {
    return single(ZszzM);
  }

  readonly fights = new Fights();
  race = new ScoreRace();
  finals = new KnockOut();

  _stateInfo: proto.ZSStateCfg | null = null;
  _stagePre = -1;
  /** A fourth phase, the championship, is on the progress bar. */
  championOpen = false;
  isSignUp = false;
  myRegionId = 0;
  /** The zone that the pages show. */
  curRegionId = 0;
  /** The player wants no more reminders of the sign-up that was missed. */
  gMState = false;
  _newestSession = 1;
  _sessionData: readonly proto.ZSFinalRankName[] = [];
  _regionRed: readonly number[] = [];
  /** The players of the newest season may be looked at. */
  _userFlag = true;
  /** The tabs to return to. */
  _zszzTab = 0;
  _zsdzTab = 0;
  _myRtTab = 0;

  /** When the window was asked for last, in milliseconds. */
  shownAt = 0;

  private stageNow = Stage.Unopen;
  private _sendMsg = false;
  private _isAllocted = false;
  private _CRCount = 0;
  /** Whether the lobby shows the entrance; null until that is known. */
  private isEntranceShown: boolean | null = null;
  private _seasonData: season.SeasonEntry[] = [];
  private _timer: TimerHandle | null = null;
  private _CRtimer: TimerHandle | null = null;
  private _ActBtnTimer: TimerHandle | null = null;

  override init(): void {
    this.addE(EId.On_FightResult_Close, (fight?) => this.fights.onFightOver(fight?.T));
    // No result follows a replay.
    this.addE(EId.On_FIGHT_REAL_END, (_, { T }) => this.fights._isReport && this.fights.onFightOver(T));
    for (const name of ['ZhuShenGiveStar', 'ZhuShenSessionAward'] as const) {
      this.addE(RoleM.I.getAttrEId(name), this.checkMainRed);
    }
  }

  override onDrop(): void {
    for (const timer of [this._timer, this._CRtimer, this._ActBtnTimer]) {
      TaskQueue.I.clearInterval(timer);
    }
    this.finals.stop();
    this.fights.stop();
  }

  // The season

  get stage(): Stage {
    return this.stageNow;
  }

  getStateInfo(): proto.ZSStateCfg | null {
    return this._stateInfo;
  }

  /** The role and its server are far enough. */
  isRoleOpen(): boolean {
    const info = this._stateInfo;
    if (!info?.SignUpStart) return false;
    const isOld = OpenLmtM.getSerOpenDay(FUNCTION.godsWar) >= info.PlayerOpenDay;
    return isOld && RoleM.I.getLevel() >= info.PlayerOpenLevel;
  }

  /** One who competes cannot bet. */
  get isContestant(): boolean {
    return this.isSignUp && this.myRegionId > 0;
  }

  /** A season runs, and the player may take part in it or watch. */
  get isOpen(): boolean {
    return this.stage >= Stage.Join && this.stage < Stage.Over && this.isRoleOpen();
  }

  get isBetweenSeasons(): boolean {
    return BETWEEN_SEASONS.includes(this.stage);
  }

  /** The score race is on, with the nights between its days. */
  get isRaceOn(): boolean {
    return this.stage >= Stage.Jifen1 && this.stage <= Stage.Jifen3;
  }

  /** A day of the score race is running. */
  get isRaceDay(): boolean {
    return this.isJifen1 || this.isJifen2 || this.isJifen3;
  }

  get isJifen1(): boolean {
    return this.stage === Stage.Jifen1;
  }

  get isJifen2(): boolean {
    return this.stage === Stage.Jifen2;
  }

  get isJifen3(): boolean {
    return this.stage === Stage.Jifen3;
  }

  get isTaotai(): boolean {
    return this.stage >= Stage.Taotai && this.stage <= Stage.Taotai2;
  }

  setStateInfo({ Cfg }: proto.S2CZSStateInfo): void {
    if (!Cfg) return;
    if (this._stateInfo && this._stateInfo.Session !== Cfg.Session) this.forgetSeason();
    this._stateInfo = { ...Cfg, Regions: [...Cfg.Regions].sort((a, b) => a.RegionId - b.RegionId) };
    if (Cfg.SignUpStart && !this._sendMsg) {
      this._sendMsg = true;
      ZszzN.I.sendMsg();
    }
    E.I.onE(EId.On_CfgInfo);
    this.setStage();
    this.uptStage();
    this.finals.setFinState();
    this.checkAllocate();
    this.blackActEvent();
  }

  setStage(): void {
    if (!this._stateInfo) return;
    this.stageNow = season.stageAt(this._stateInfo, Now());
    if (this.stage === this._stagePre) return;
    this._stagePre = this.stage;
    if (this.stage === Stage.Unopen) {
      this.showEntrance(false);
      this.finals.resetScrollTo();
    } else if (this.stage === Stage.Over) {
      E.I.onE(EId.On_ZszzClose);
      this.closeActBtn();
      ZszzN.I.sendRegionRed();
    } else this.showEntrance(true);
    E.I.onE(EId.On_StateInfo);
    this.checkMainRed();
  }

  /** Keeps the stage current without a message of the server. */
  uptStage(): void {
    TaskQueue.I.clearTimeout(this._timer);
    const next = this._stateInfo && season.nextStamp(this._stateInfo, Now());
    if (!next) return;
    this._timer = lookAgain(next, () => {
      const { stage } = this;
      this.setStage();
      if (this.stage !== stage) this.checkAllocate();
      this.uptStage();
    });
  }

  createSeasonData(): season.SeasonEntry[] {
    this._seasonData = this._stateInfo ? season.seasonEntries(this._stateInfo, Now()) : [];
    return this._seasonData;
  }

  uptSeasonData(): season.SeasonEntry[] {
    for (const entry of this._seasonData) entry.state = season.getState(entry.startT, entry.endT, Now());
    return this._seasonData;
  }

  /** Today's number in the season. */
  get joinCur(): number {
    return this._stateInfo ? season.getDays(this._stateInfo, Now()) : 1;
  }

  getSeasonPro(): number {
    const info = this._stateInfo;
    if (!info) return 0;
    const share = this.championOpen ? 0.3333 : 0.5;
    return season.seasonProgress(this.stage, share, season.getDays(info, info.SignUpEnd), this.joinCur);
  }

  // The lobby's entrance

  /** Raises again what was said last, for a lobby that is built later. */
  blackActEvent(): void {
    if (this.isEntranceShown === null) return;
    E.I.onE(this.isEntranceShown ? EId.On_Act_RemoveBlackActId : EId.On_Act_AddBlackActId, ActivityId.ZszzAct);
  }

  // The zones

  getRegion(): readonly proto.ZSRegion[] {
    return this._stateInfo?.Regions ?? [];
  }

  getOpenRegions(): OpenRegion[] {
    return this.getRegion()
      .filter(({ Open }) => Open > 0)
      .map((region) => ({ ...region, name: zoneName(region.RegionId) }));
  }

  /** Asks for the player's zone as soon as there is one. */
  checkAllocate(): void {
    if (this.stage < Stage.Allocate) this._isAllocted = false;
    else if (this.stage > Stage.Allocate && this.isRoleOpen() && this.isSignUp && !this._isAllocted) {
      ZszzN.I.sendRegionInfo();
    }
    this.checkRegion();
  }

  setRegionID({ RegionId }: proto.P2CZSRegionInfo): void {
    this._isAllocted = RegionId > 0;
    this.myRegionId = RegionId;
    this.curRegionId = RegionId > 0 ? RegionId : (this.getOpenRegions()[0]?.RegionId ?? this.curRegionId);
    E.I.onE(EId.On_Region);
  }

  // Past seasons and what lies ready

  get gNewestSession(): number {
    return this._newestSession;
  }

  get gsessionData(): readonly proto.ZSFinalRankName[] {
    return this._sessionData;
  }

  getRegionRed(): readonly number[] {
    return this._regionRed;
  }

  getUserFlag(): boolean {
    return this._userFlag;
  }

  /** Today's like is still to be given. Only the champions of the newest season can be liked. */
  gZanRed(session = this._newestSession): boolean {
    return session === this._newestSession && this._sessionData.length > 0 && !RoleM.I.d.ZhuShenGiveStar;
  }

  isSessionAwardRed(): boolean {
    return RoleM.I.d.ZhuShenSessionAward > 0;
  }

  /** A match of the score race can be played. */
  gJFFightRed(): boolean {
    return this.isSignUp && this.isRaceDay && this.race.matchesLeft > 0 && this.race.revivesLeft > 0;
  }

  /** The badge of the own competition. */
  isOwnRed(): boolean {
    return (
      this.isSignUp &&
      this.stage >= Stage.Jifen1 &&
      this.stage <= Stage.TaotaiPre &&
      (this.race.gCYRed() || this.gJFFightRed())
    );
  }

  isZoneRed(): boolean {
    return this.isSessionAwardRed() || (this.isBetweenSeasons && this.gZanRed() && this._regionRed.length > 0);
  }

  checkMainRed(): void {
    RDM.I.ChgSta(RId.ZSZZMain, Boolean(this.isEntranceShown) && (this.isOwnRed() || this.isZoneRed()));
    E.I.onE(EId.On_RedDot_State_Change);
  }

  // What the pages share

  setZszzTab(tab: number): void {
    this._zszzTab = tab;
  }

  setZsdzTab(tab: number): void {
    this._zsdzTab = tab;
  }

  /** From the texts with `kind` 2, else from the numbers. */
  gAttrById(attr: Partial<proto.ZSFinalAttr> | null | undefined, key: number, kind?: 1): number;
  gAttrById(attr: Partial<proto.ZSFinalAttr> | null | undefined, key: number, kind: 2): string;
  gAttrById(attr: Partial<proto.ZSFinalAttr> | null | undefined, key: number, kind = 1): number | string {
    const isKey = ({ k }: { k: number }) => k === key;
    return kind === TEXT_ATTRIBUTE ? (attr?.StrAttr?.find(isKey)?.v ?? '') : (attr?.IntAttr?.find(isKey)?.v ?? 0);
  }

  showZhanLi(node: Node, power: number): void {
    ZhanLiNode.ShowParam(node, power, E_ZhanLiShowType.e_hideBtn);
  }

  /** A line of a bracket, lit unless a picture is named. */
  setSprite(sprite: Sprite, path = LIT_LINE): void {
    setSprite(sprite, path);
  }

  openPrize(): void {
    Views.ZSRdPv.Show();
  }

  gReportNotice(notice: proto.S2CZSReportNotice): void {
    const layer = GmMgr.I.defaultUI;
    const show = (name: string, fill: (node: Node) => void) => {
      if (layer.getChildByName(name)) return;
      UIMgr.I.createUi({ prefabName: `p/m/newAct/zszz/${name}`, parent: layer, callFunc: fill });
    };
    if ([ZsNotice.signUp, ZsNotice.race, ZsNotice.knockOut].includes(notice.State)) {
      show('ZSAD', (node) => Views.ZSAD.of(node)?.updateUI(notice));
    } else if (notice.State === ZsNotice.qualifiers) show('ZSTTKB', (node) => Views.ZSTTKB.of(node)?.init(notice));
    else if (notice.State === ZsNotice.lastFour) show('ZSFour', (node) => Views.ZSFour.of(node)?.updateUI(notice));
    else if (notice.State === ZsNotice.winner) show('ZSTTJS', (node) => Views.ZSTTJS.of(node)?.updateUI(notice));
  }

  /** All that one season knew of the player. The follow-up requests go out again. */
  private forgetSeason(): void {
    this.finals.stop();
    this.race = new ScoreRace();
    this.finals = new KnockOut();
    this.isSignUp = false;
    this.myRegionId = 0;
    this.curRegionId = 0;
    this.gMState = false;
    this._regionRed = [];
    this._sendMsg = false;
    this._isAllocted = false;
    this._CRCount = 0;
  }

  /** The last word counts, so a hiding that was still to come is off. */
  private showEntrance(isShown: boolean): void {
    TaskQueue.I.clearTimeout(this._ActBtnTimer);
    if (isShown === this.isEntranceShown) return;
    this.isEntranceShown = isShown;
    this.blackActEvent();
    this.checkMainRed();
  }

  /** The entrance stays to the end of the season's last day. */
  private closeActBtn(): void {
    const { Final2End } = this._stateInfo!;
    this.showEntrance(isToday(Final2End));
    if (!this.isEntranceShown) return;
    this._ActBtnTimer = lookAgain(TodayTimestamp_bj(Final2End) + DAY, () => this.closeActBtn());
  }

  /** The zones open a moment after the allocation. Asks a few times, once a season. */
  private checkRegion(): void {
    const isDue = this.getRegion().length > 0 && this.stage >= Stage.JifenPre1 && this.stage <= Stage.Taotai2;
    const isClosed = () => this.getOpenRegions().length === 0;
    if (!isDue || !isClosed() || this._CRtimer || this._CRCount) return;
    ZszzN.I.sendStateInfo();
    this._CRtimer = TaskQueue.I.setInterval(() => {
      if (isClosed()) ZszzN.I.sendStateInfo();
      if (++this._CRCount <= MOST_POLLS && isClosed()) return;
      TaskQueue.I.clearInterval(this._CRtimer);
      this._CRtimer = null;
    }, POLL_MS);
  }
}
