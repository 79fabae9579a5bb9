import type { Vec2 } from '#engine';
import { Config } from '#m/cfg/Config';
import { MapMgr } from '#m/mgr/MapMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { OpenRequests } from '#m/ui/OpenRequests';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { BagM } from '#s/m/bag/BagM';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { BatRtN } from '#s/m/result/BatRtN';
import { GATE_FIGHTS, Outcome } from '#s/m/result/kinds';
import type { SkillRecord } from '#s/m/skill/SkillM';
import * as proto from '#types/proto';
import { ProtoId as P } from '#types/proto';
import { YMBatMap } from './YMBatMap';
import { YMBatN } from './YMBatN';
import {
  type BOX_INDEX,
  CHESTS,
  FB_STATE,
  GATE_FN,
  MONSTER_CD_KEY,
  type MONSTER_TYPE,
  RANK_TYPE,
  REWARD_TYPE,
  SETTING,
} from './YMConfig';
import { cellOf, YMMonsterInfo } from './YMMonsterInfo';

const CHECK_MS = 1000;
const CHECKS_TO_HEART = 5;
const MOST_CHECKS = 30;
const BUSY = { collecting: 20_195, opening: 20_196 };

/** Without an answer the role is freed as well. */
const refused = (tag: number) => E.I.onE(EId.On_YJYMFB_COLLECT_FAIL, tag);
const textOf = (setting: SETTING) => Config.I.Cfg_YJYM_Data[setting]?.StringValue ?? '';

/** All that the client knows of the demon gate. */
export class YMBatM extends ModBse {
  static get I(): YMBatM {
    return single(YMBatM);
  }

  /** The role is inside. */
  isFbing = false;
  isInitFB = false;
  isEnterYM = false;
  isAutoFight = false;
  fbState = FB_STATE.Normall;
  clocks: proto.J2CYJRound | null = null;
  /** What is being collected or opened. */
  CurrCollectId: number | null = null;
  ynRankData: { Ranking: proto.YJRank[]; RankingId: number } = { Ranking: [], RankingId: 0 };
  myCamp = 0;
  worldLevel = 0;
  enterMapPos: Vec2 | null = null;
  YJYMBaseInfo: proto.S2CYJInfo | null = null;
  bossShowTime = 0;
  /** How often the kings' anger has boiled over, and how far it has risen since. */
  MaxAngerLv = 0;
  ymBossAnger = 0;
  ymAddition = 0;
  openNum = 0;
  mostOpen = 0;
  net_status = false;
  check_net_count = 0;
  is_need_check = false;

  private readonly players = new Map<number, proto.YJPlayer>();
  private readonly units = new Map<number, YMMonsterInfo>();
  private readonly kings = new Map<number, YMMonsterInfo>();
  private readonly coolDowns = new Map<string, number>();
  private readonly gained = new Map<number, number>();
  private readonly most = new Map<number, number>();
  private clockAhead = 0;
  private check_server_time_id: TimerHandle | null = null;

  override onDrop(): void {
    this.clearCheckServerTime();
  }

  // Coming and going

  doEnterYJYM({ Camp, WorldLevel, YjState, Grid }: proto.S2CEnterYJYM): void {
    this.isEnterYM = this.isFbing = true;
    this.myCamp = Camp;
    this.worldLevel = WorldLevel;
    this.fbState = YjState;
    this.enterMapPos = cellOf(Grid);
    this.net_status = this.is_need_check = true;
    this.clearCheckServerTime();
    this.checkServerTime();
    YMBatN.I.c_C2JYJHeart();
    E.I.onE(EId.On_YJYMFB_ENTER_YJ_SUCCEED);
    this.upYjymRed();
  }

  /** The ranking, the times, the keys and the kings' anger stay. */
  clearData(): void {
    this.forgetUnits();
    this.gained.clear();
    this.clearAllAttackCD();
    this.isAutoFight = this.isFbing = this.net_status = this.is_need_check = false;
    this.fbState = FB_STATE.Normall;
    this.CurrCollectId = this.enterMapPos = null;
    this.myCamp = this.check_net_count = 0;
    this.clearCheckServerTime();
  }

  forgetUnits(): void {
    for (const book of [this.players, this.units, this.kings]) book.clear();
    this.isInitFB = false;
  }

  sendEnterYJYM(): void {
    OpenRequests.I.ask(P.C2SEnterYJYM_ID);
  }

  sendQuitYJYM(): void {
    OpenRequests.I.ask(P.C2SLeaveYJYM_ID);
  }

  // What the role does to a unit

  sendAttackMonster(MonsterId: number): void {
    OpenRequests.I.ask(P.C2JYJAttackMonster_ID, { MonsterId });
  }

  sendAttackBoss(MonsterId: number): void {
    OpenRequests.I.ask(P.C2JYJAttackBoss_ID, { MonsterId });
  }

  sendCollect(MonsterId: number): void {
    OpenRequests.I.ask(P.C2JYJCollect_ID, { MonsterId }, { refused });
  }

  sendOpenBox(MonsterId: number, MonsterModelId: number): void {
    OpenRequests.I.ask(P.C2JYJChest_ID, { MonsterId, MonsterModelId }, { refused });
  }

  sendClearCD(): void {
    OpenRequests.I.ask(P.C2JYJClearCD_ID);
  }

  /** Walks there and acts on arrival. */
  startFindTarget(id: number, cell: Vec2): void {
    YMBatMap.I.startFindTarget(id, cell);
  }

  // The link

  private checkServerTime(): void {
    let checks = 0;
    this.check_server_time_id = TaskQueue.I.setInterval(() => {
      if (!this.is_need_check) return;
      if (++checks % CHECKS_TO_HEART === 0) YMBatN.I.c_C2JYJHeart();
      this.checkYMNetStart();
    }, CHECK_MS);
  }

  private clearCheckServerTime(): void {
    TaskQueue.I.clearInterval(this.check_server_time_id);
    this.check_server_time_id = null;
  }

  checkYMNetStart(): void {
    this.check_net_count++;
    if (!this.net_status || this.check_net_count <= MOST_CHECKS) return;
    this.net_status = false;
    MsgBox.ShowWithColor('异界妖门网络断开了，请返回仙界！', {
      btnType: MsgBoxBtnType.Click_Confirm,
      btnConfirm: { text: '确定', func: () => this.isFbing && this.sendQuitYJYM() },
    });
  }

  linkAnswers(serverTime: number): void {
    this.check_net_count = 0;
    this.clockAhead = serverTime - Now();
  }

  getYMSerTime(): number {
    return Now() + this.clockAhead;
  }

  // Units and players

  addUnits(units: readonly proto.YJUnit[], areKings = false): YMMonsterInfo[] {
    const infos = units.map((unit) => new YMMonsterInfo().initData(unit));
    for (const info of infos) (areKings ? this.kings : this.units).set(info.Id, info);
    return infos;
  }

  delUnit(id: number): void {
    this.units.delete(id);
    this.kings.delete(id);
  }

  addPlayer(player: proto.YJPlayer): void {
    this.players.set(player.UserId, player);
  }

  delPlayer(userId: number): void {
    this.players.delete(userId);
  }

  getPlayerShowInfo(userId: number): proto.YJPlayer | undefined {
    return this.players.get(userId);
  }

  getCellPaths(steps: readonly number[]): Vec2[] {
    return steps.map(cellOf);
  }

  getTargetByMId(id: number): YMMonsterInfo | undefined {
    return this.kings.get(id) ?? this.units.get(id);
  }

  getMonsterInfoById(id: number): YMMonsterInfo | undefined {
    return this.units.get(id);
  }

  getBossInfoById(id: number): YMMonsterInfo | undefined {
    return this.kings.get(id);
  }

  getAllMonsterInfo(): YMMonsterInfo[] {
    return [...this.units.values()];
  }

  getAllBossInfo(): YMMonsterInfo[] {
    return [...this.kings.values()].sort((a, b) => a.Index - b.Index);
  }

  getMonsterCountByType(type: MONSTER_TYPE): number {
    return this.getAllMonsterInfo().filter(({ Type }) => Type === type).length;
  }

  getFbStartCell(): Vec2 {
    const map = Config.I.Cfg_Map_Data[Config.I.Cfg_YJYM_Data[SETTING.map]?.IntValue ?? 0];
    return this.enterMapPos ?? { x: map?.Relive_X ?? 0, y: map?.Relive_Y ?? 0 };
  }

  setRoleMapPos({ x: X, y: Y }: Vec2): void {
    MapMgr.I.walks.chacterMoveNewSerial({ UserId: RoleM.I.userID, X, Y });
  }

  // Times

  get gYMFirstEndTime(): number {
    return this.clocks?.FirstEndTime ?? 0;
  }

  get gYMSecondEndTime(): number {
    return this.clocks?.SecondEndTime ?? 0;
  }

  get gYMEndTime(): number {
    return this.clocks?.EndTime ?? 0;
  }

  setCoolDowns(entries: readonly proto.YJCooldown[]): void {
    for (const { Key, EndTime } of entries) this.coolDowns.set(Key, EndTime);
    E.I.onE(EId.On_YJYMFB_ATTACK_CD);
  }

  clearAllAttackCD(): void {
    this.coolDowns.clear();
  }

  /** Seconds until the next fight; after a defeat they count in every stage. */
  getAttackCDByState(stage = this.fbState): number {
    const key = stage === FB_STATE.TWO ? MONSTER_CD_KEY.Boss : MONSTER_CD_KEY.Monster;
    return Math.max(this.secondsLeft(key), this.secondsLeft(MONSTER_CD_KEY.Die));
  }

  /** Seconds until what is being collected or opened is done. */
  getCollectCD(): number {
    return Math.max(this.secondsLeft(MONSTER_CD_KEY.CJ), this.secondsLeft(MONSTER_CD_KEY.BOX));
  }

  getCaiJiTips(): string {
    const isOpening = this.secondsLeft(MONSTER_CD_KEY.BOX) > 0;
    return Config.I.getMsgC(isOpening ? BUSY.opening : BUSY.collecting);
  }

  // Ranking, rewards and keys

  doRankingChange({ Ranking, RankingId }: proto.J2CYJRankingChange): void {
    if (!Ranking) return;
    const { ynRankData } = this;
    const known = ynRankData.Ranking.find(({ RankKey }) => RankKey === Ranking.RankKey);
    if (known) {
      known.RankTime = Ranking.RankTime;
      known.RankValue = Ranking.RankValue;
    } else this.ynRankData = { Ranking: [...ynRankData.Ranking, Ranking], RankingId };
    this.ynRankData.Ranking.sort((a, b) => b.RankValue - a.RankValue);
    E.I.onE(EId.On_YJYMFB_RANK_CHANGE);
  }

  get gynRankData() {
    return this.ynRankData;
  }

  get gCampId(): number {
    return this.myCamp;
  }

  get ranksByPoints(): boolean {
    return this.ynRankData.RankingId === RANK_TYPE.MONSTER_POINT;
  }

  gCampName(camp = this.myCamp): string {
    return this.nameAt(SETTING.campNames, camp);
  }

  gStageName(stage: number = this.fbState): string {
    return this.nameAt(SETTING.stageNames, stage);
  }

  setGained(counts: readonly proto.YJCount[]): void {
    for (const { RewardType, Num } of counts) this.gained.set(RewardType, Num);
    E.I.onE(EId.On_YJYMFB_REWARD_CHANGE);
  }

  setLimits({ MaxRewards, OpenNum, MaxOpenNum }: proto.J2CYJPlayer): void {
    for (const { RewardType, Num } of MaxRewards) this.most.set(RewardType, Num);
    this.openNum = OpenNum;
    this.mostOpen = MaxOpenNum;
    E.I.onE(EId.On_YJYMFB_REWARD_CHANGE);
  }

  chestsAreDone(): void {
    this.openNum = this.mostOpen;
    E.I.onE(EId.On_YJYMFB_REWARD_CHANGE);
  }

  /** "3/20" of some rewards together. */
  countText(...types: REWARD_TYPE[]): string {
    const sum = (book: Map<number, number>) => types.reduce((all, type) => all + (book.get(type) ?? 0), 0);
    return `${sum(this.gained)}/${sum(this.most)}`;
  }

  get isMonsterRewardMax(): boolean {
    return this.hasAllOf(REWARD_TYPE.T1, REWARD_TYPE.T2);
  }

  get isCollectRewardMax(): boolean {
    return this.hasAllOf(REWARD_TYPE.T3, REWARD_TYPE.T4);
  }

  get isBossRewardMax(): boolean {
    return this.hasAllOf(REWARD_TYPE.T5);
  }

  /** By `BOX_INDEX`. */
  get keyItems(): number[] {
    return this.numbersAt(SETTING.keyItems);
  }

  getBoxKeyCount(index: BOX_INDEX): number {
    return BagM.I.getNumByIId(this.keyItems[index] ?? 0);
  }

  getkeyMaxListCfg(): number[] {
    return this.numbersAt(SETTING.keyMaxima);
  }

  gIsHaveKey(): boolean {
    return CHESTS.some((_, index) => this.getBoxKeyCount(index) > 0);
  }

  gIsOpenMaxNum(): boolean {
    return this.mostOpen > 0 && this.openNum >= this.mostOpen;
  }

  // The kings

  gYWAddition(): number {
    return this.ymAddition;
  }

  gBuffData(): SkillRecord {
    const Desc = '妖王的怒气每次爆发，攻击都会提高。怒气越盛，讨伐越难。';
    return { Id: 1, Name: '妖王之怒', Icon: 13, Level: this.ymAddition, Quality: 5, Circle: 0, Desc };
  }

  // Fights

  doFightPrizeReport({ Report, Prize, MyDamage }: proto.J2CYJFightInit): void {
    const hasPrize = Report && GATE_FIGHTS.includes(Report.T) && Report.Win > 0;
    BatRtN.I.curPrizeReport = hasPrize
      ? new proto.Msg.S2CPrizeReport({
          Type: Outcome.win,
          FBType: Report.T,
          Idx: Report.Idx,
          Data: [MyDamage],
          Items: Prize.map(({ ItemId: IId, ItemNum: N }) => new proto.Msg.ItemData({ IId, N })),
        })
      : null;
  }

  doAutoFight(on: boolean): void {
    if (this.isAutoFight === on) return;
    this.isAutoFight = on;
    E.I.onE(EId.On_YJYMFB_AUTO_FT_CHANGE);
  }

  // Outside

  get isRunning(): boolean {
    const { StartTime = 0, EndTime = 0 } = this.YJYMBaseInfo ?? {};
    return StartTime <= Now() && Now() < EndTime;
  }

  /** The chat has its channels, also for those outside. */
  isOpenYm(): boolean {
    return this.isFbing || (this.isRunning && OpenLmtM.isOpen(GATE_FN));
  }

  upYjymRed(): void {
    RDM.I.recheck(RId.Sect_YJYM);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  private nameAt(setting: SETTING, place: number): string {
    return (place > 0 && textOf(setting).split('|')[place - 1]) || '';
  }

  private numbersAt(setting: SETTING): number[] {
    return textOf(setting).split('|').map(Number);
  }

  private secondsLeft(key: MONSTER_CD_KEY): number {
    return Math.max(0, (this.coolDowns.get(key) ?? 0) - this.getYMSerTime());
  }

  private hasAllOf(...types: REWARD_TYPE[]): boolean {
    return types.every((type) => this.most.has(type) && (this.gained.get(type) ?? 0) >= this.most.get(type)!);
  }
}
