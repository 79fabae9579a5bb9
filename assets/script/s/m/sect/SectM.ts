import type { Node } from '#engine';
import type { Role } from '#m/act/Role';
import { AiaCfg } from '#m/cfg/AiaCfg';
import type { RoleParts } from '#m/cfg/CfgPse';
import { Config, rowsOf } from '#m/cfg/Config';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { dateFormat } from '#m/uts/calendar';
import { String2Item } from '#m/uts/itemTexts';
import { jsonList } from '#m/uts/records';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { WorldStrFormat } from '#m/uts/texts';
import { showFigure } from '#s/m/role/showFigure';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import type * as Msg from '#types/proto';
import { Msg as Messages } from '#types/proto';
import * as trial from './beast/trialRules';
import * as family from './family';
import { ContestStage, DUEL_ROUNDS, hasPost, PrizeState } from './ids';
import * as park from './park';
import { ParkKind } from './zoo/ids';

export { ActId } from './ids';

const DEFAULT_NOTICE = '欢迎各位仙友加入本宗，同心修行，共登仙途！';
const SORT_FROM = { [PrizeState.ready]: 1, [PrizeState.ahead]: 1000, [PrizeState.claimed]: 2000 };
const SEATS_FOR_ADDITION = 2;

const points = (...all: [number, number][]) => all.map(([x, y]) => ({ x, y }));
const setting = (name: string) => String(Config.I.Cfg_Config_Sect_Data[name] ?? '');

function levelPrizes<Row extends { Level: number }>(rows: readonly Row[], level: number, claimed: readonly number[]) {
  const entries = rows.map((reward, at) => {
    const reached = claimed.includes(reward.Level) ? PrizeState.claimed : PrizeState.ready;
    const get = reward.Level > level ? PrizeState.ahead : reached;
    return { sort: SORT_FROM[get] + at, reward, get };
  });
  return entries.sort((a, b) => a.sort - b.sort);
}

/** All that the client knows of the own sect and family. */
export class SectM extends ModBse {
  static get I(): SectM {
    return single(SectM);
  }

  SectInfo: Msg.SectInfo | null = null;
  LeaderInfo: RoleM | null = null;
  StatueInfo: RoleParts | null = null;
  nodeAvatar: Role | null = null;
  members: Msg.SectMember[] = [];
  prestige: Pick<Msg.S2CSectPrestige, 'Total' | 'Today' | 'Claimed'> = { Total: 0, Today: 0, Claimed: [] };

  // The contest
  TStamp: Msg.S2CSectActTime | null = null;
  CandiInfo: RoleM | null = null;
  CandiSkin: RoleParts | null = null;
  duel: Msg.SectFightReport[] = [];
  _s2cJobRank: Msg.S2CSectJobRank | null = null;

  // The family
  _s2cFamInfo: Msg.S2CFamilyInfo | null = null;
  famList: Msg.S2CFamilyList | null = null;
  _GetLevelPrize: number[] = [];
  _FamDonTimes: Msg.FamilyDonateTimes[] = [];
  FamApySel = 0;
  famApplies: Msg.FamilyApplication[] = [];

  /** A fight of the god-beast trial has shown its result. */
  testFightF = false;
  trialLayer: Msg.GodAnimalLayer = new Messages.GodAnimalLayer();
  trialAllies: Msg.SectFigure[] = [];

  // The mountains
  MonAllPInfo: Msg.S2CSectIMInfo | null = null;
  selecInx = 1;
  /** The page shows the seats of `selecInx`, not the five peaks. */
  openMontn = false;
  myMountain = 0;
  MyMonPos = 0;
  /** When the own seat pays next. */
  Timestamp = 0;
  /** No seat may be challenged before this. */
  FightTstamp = 0;
  robbery: Msg.S2CSectIMRobbed | null = null;
  readonly WZ_Point = points([0, 265], [-205, 100], [205, 50], [-5, -30], [-215, -185], [215, -225], [5, -270]);
  readonly Mon_Point = points([210, 400], [-160, 50], [130, 100], [200, -100], [-170, 335]);

  // The own park
  parkType = ParkKind.own;
  parkGId = 0;
  /** Until then the park's divine beast is out of its seal. */
  GodAniTimestamp = 0;
  /** When the park's divine beast breaks out of its seal next. */
  CollapseTimestamp = 0;
  FightBossInfo: Pick<Msg.S2CUpMonsterInfo, 'Id' | 'Hp' | 'MHp' | 'Hp1' | 'MHp1'> | null = null;
  FightBossClearCD = 0;
  SearchRecords: Msg.ParkSearchRecord[] = [];
  BstPetRec: Msg.ParkCatchRecord[] = [];
  Pets: Msg.ParkPet[] = [];
  Buffs: Msg.ParkBuff[] = [];
  /** Automatic fighting, and searching. */
  aFgtF = false;
  aSchF = false;
  /** The pending catch notice. */
  AniPrkCthT: (Pick<Msg.S2CAniParkCatch, 'World' | 'Nick'> & { Pet2: Msg.Pet2 }) | null = null;

  // The cross-server pasture
  YBTrapList: Msg.PastureTrap[] = [];
  ZDPetList: park.Seizable[] = [];
  CanChoicePet: Msg.SeizablePet[] = [];
  autoSchItems: number[] = [];
  CrsCatchRecord: Msg.ParkCatchRecord[] = [];
  SeizeRecord: Msg.ParkCatchRecord[] = [];
  CrsBossBoxs: Msg.PastureBox[] = [];
  /** Null until it is told. */
  CrsBossRank: Msg.S2CPastureBossRank | null = null;
  CrsBossPrizeTimes = 0;
  CrsBossId = 0;
  _CrsFightBossCD = 0;
  /** Automatic fighting, and catching. */
  aCrsAFgt = false;
  aCrsASch = false;
  /** What each player is busy with. */
  readonly PlayerTData = new Map<number, { PPBar: Msg.S2CPastureProgress }>();

  readonly showSS = trial.showBeast;
  readonly getSSFreshData = trial.layers;
  readonly gTotleLVCfg = trial.topLevel;
  readonly getSSSkills = trial.skillSlots;
  readonly gCfgSGAR = trial.layerRow;
  readonly gCfgAGD = trial.debuffs;

  readonly getFamBuff = family.bonusGrades;
  readonly getFamHaloList = family.haloGrades;
  readonly getHoleInfo = family.haloOfLevel;
  readonly getHaloDesc = family.haloAt;
  readonly getIncreaseInfo = family.bonusAt;
  readonly getPglInfo = family.levelAttrs;

  readonly getSeachRInit = park.searchText;
  readonly getSeachInfo = park.searchItem;
  readonly getGroupPet = park.groupPets;
  readonly getCrossPet = park.pasturePets;
  readonly getPetById = park.parkPet;
  readonly getCrsPetById = park.pasturePet;
  readonly getCrsZDPetById = park.seizablePet;
  readonly getParkBuffInfo = park.buffRow;
  readonly gYBItemList = park.trapItems;
  readonly gYBItemInfo = park.trapItem;
  readonly gCfgCrsBoss = park.pastureBoss;
  readonly getCrsCatchTime = park.catchTime;
  readonly getAreaPoint = park.areaPoint;
  readonly gCrsBossRankP = park.bossRankPrize;

  get isMember(): boolean {
    return RoleM.I.d.SectJob > 0;
  }

  get isMaster(): boolean {
    return this.SectInfo?.Leader === RoleM.I.d.UserId;
  }

  getNotice(): string {
    return this.SectInfo?.Notice || DEFAULT_NOTICE;
  }

  getSectZH() {
    return Config.I.Cfg_Sect_Symbol_Data;
  }

  getSectLevPSort() {
    return levelPrizes(Config.I.getScetLevelInfo(), this.SectInfo?.Level ?? 0, jsonList(RoleM.I.d.LevelReward));
  }

  prestigeState(boxId: number): PrizeState {
    const { Today, Claimed } = this.prestige;
    if (Claimed.includes(boxId)) return PrizeState.claimed;
    return Today >= (Config.I.Cfg_SectPrestige_Data[boxId]?.Need ?? Infinity) ? PrizeState.ready : PrizeState.ahead;
  }

  /** The master's statue, as the parent's only child. */
  showLeader(withName: boolean, parent: Node, scale: number): void {
    if (!this.StatueInfo) return void parent.clearChildren();
    const figure = AiaMgr.I.getRoleNodeByConfig(this.StatueInfo);
    this.nodeAvatar = figure;
    figure.scale = scale;
    showFigure(parent, figure);
    if (!withName || !this.LeaderInfo) return;
    const { WorldName, Nick, FamilyName, MarryPartnerName, RealmLevel } = this.LeaderInfo.d;
    figure.setRoleModel(this.LeaderInfo);
    figure.plates.userName = WorldStrFormat(WorldName) + Nick;
    figure.plates.famName = FamilyName;
    figure.plates.partName = MarryPartnerName;
    figure.plates.realm = RealmLevel;
  }

  /** The title of a post, as the holder's only child. Any other job empties it. */
  showTitle(job: number, holder: Node): void {
    if (hasPost(job)) loopOn(holder, `e/sect/title_${job}`);
    else emptyHolder(holder);
  }

  addAni(path: string, parent: Node, scale = 1): void {
    AiaCfg.I.showEffect(path, parent, 'loop', (effect) => effect.setScale(scale));
  }

  /** The two stage times and the present minute, as numbers that compare as times of day. */
  getTimeN(): { FT: number; ST: number; NT: number } {
    const { SectFirstStageEndTime = '', SectSecondStageStartTime = '' } = Config.I.Cfg_Config_Data;
    const clock = (text: string | number) => Number(String(text).replaceAll(':', ''));
    return {
      FT: clock(SectFirstStageEndTime),
      ST: clock(SectSecondStageStartTime),
      NT: clock(dateFormat(Now(), 'H:i:00')),
    };
  }

  // Skills

  /** In the order of the slots, each once. */
  get skills(): { I: number; L: number }[] {
    const all = jsonList<{ I: number; L?: number }>(RoleM.I.d.SectSkills);
    return all.filter(({ I }, at) => all.findIndex((each) => each.I === I) === at).map(({ I, L = 0 }) => ({ I, L }));
  }

  getSCD(skillId: number) {
    return Config.I.Cfg_SectSkill_Data[skillId];
  }

  getSSD(skillId: number): number {
    return this.skills.find(({ I }) => I === skillId)?.L ?? 0;
  }

  /** The cost of reaching that level. */
  getSSLC(level: number): { Id: number; num: number } {
    const { id, num } = String2Item(Config.I.Cfg_SectSkillCost_Data[level]?.Cost ?? '');
    return { Id: id, num };
  }

  /** The levels of all skills together. */
  getSML(): number {
    return this.skills.reduce((sum, { L }) => sum + L, 0);
  }

  // The contest

  actIsStart(): boolean {
    return this.TStamp !== null && this.TStamp.StartTime <= Now() && Now() < this.TStamp.OverTime;
  }

  get contestStage(): ContestStage {
    if (!this.actIsStart()) return ContestStage.waiting;
    const end = this.TStamp?.FirstOverTime;
    return end && Now() >= end ? ContestStage.defence : ContestStage.first;
  }

  /** Null until all rounds are in. */
  get duelWinner(): 'master' | 'candidate' | null {
    if (this.duel.length < DUEL_ROUNDS) return null;
    return this.duel.filter(({ Win }) => Win !== 1).length > 1 ? 'candidate' : 'master';
  }

  /** The player stands in the duel, and a round is still to be fought. */
  get mayDuel(): boolean {
    const isSide = this.CandiInfo !== null && (this.isMaster || this.CandiInfo.userID === RoleM.I.d.UserId);
    return isSide && this.contestStage === ContestStage.defence && !this.duelWinner;
  }

  /** Today's worship, or the master's tribute, is still to be had. */
  get mayPayRespects(): boolean {
    const { SectTribute, SectWorship } = RoleM.I.d;
    return Boolean(this.SectInfo?.Leader) && !this.actIsStart() && !(this.isMaster ? SectTribute : SectWorship);
  }

  getLeadFightB(): string {
    return setting('SectFightLimit');
  }

  getShouLS(): string {
    return dateFormat(this.TStamp?.SecondStartTime ?? 0, 'H:i');
  }

  getShouLE(): string {
    return dateFormat(this.TStamp?.OverTime ?? 0, 'H:i');
  }

  gJRank() {
    return this._s2cJobRank;
  }

  // The mountains

  getMonInfo() {
    if (!this.MonAllPInfo) return undefined;
    const { Players } = this.MonAllPInfo;
    const held = Players.filter(({ UserId }) => UserId);
    const haveNum = held.filter(({ SectId }) => SectId === this.SectInfo?.Id).length;
    const AddExp = haveNum >= SEATS_FOR_ADDITION ? (Config.I.Cfg_Sect_OccupyNum_Data[haveNum]?.Addition ?? 0) : 0;
    return { AllNum: held.length, haveNum, length_N: Players.length, AddExp };
  }

  /** In ten-thousandths. */
  getPosAdd(seat: number): number {
    return Config.I.Cfg_Sect_Seat_Data[seat]?.Addition ?? 0;
  }

  /** The seconds between two payouts. */
  getSendReward(): string {
    return setting('SendRewardTime');
  }

  // The trial

  getGASPData() {
    return this.trialLayer;
  }

  getGAI(): number[] {
    return this.trialAllies.map(({ UserId }) => UserId);
  }

  // The family

  donationsLeft(itemId: number): number {
    return this._FamDonTimes.find(({ ItemId }) => ItemId === itemId)?.RemainTimes ?? 0;
  }

  getFamInfo() {
    return this._s2cFamInfo;
  }

  getFamListInfo() {
    return this.famList;
  }

  clecrFamListInfo(): void {
    this.famList = null;
  }

  clecrSectListInfo(): void {
    this.members = [];
  }

  get createFamCfg() {
    return Config.I.Cfg_Config_Family_Data;
  }

  getFamZH() {
    return Config.I.Cfg_Family_Symbol_Data;
  }

  getFamGiveInfo() {
    return rowsOf(Config.I.Cfg_Family_Donate_Data);
  }

  getFamLevPSort() {
    return levelPrizes(Config.I.getFamLevelInfo(), this._s2cFamInfo?.Level ?? 0, this._GetLevelPrize);
  }

  // The parks

  getPreviewPet() {
    return park.previewOf(this.parkType === ParkKind.own ? this.getGroupPet(this.parkGId) : this.getCrossPet());
  }

  getReviewItrem() {
    const own = () => Config.I.Cfg_Sect_ShowDrop_Data.filter(({ GroupId }) => GroupId === this.parkGId);
    return park.dropsOf(this.parkType === ParkKind.own ? own() : Config.I.Cfg_Sect_C_ShowDrop_Data);
  }

  getPetByPosAndId(unitId: number, x: number, y: number) {
    return this.Pets.find(({ Id, PointX, PointY }) => Id === unitId && PointX === x && PointY === y);
  }

  setSeachPet(result: park.SearchResult): void {
    if (result.Pet?.PetId) this.Pets.push(result.Pet);
    if (result.Buff?.BuffId) this.Buffs = park.withBuff(this.Buffs, result.Buff);
    E.I.onE(EId.On_Spark_PetOrBuff, result);
  }

  takeCatchNotice() {
    const notice = this.AniPrkCthT;
    this.AniPrkCthT = null;
    return notice;
  }

  /** The rare beast has gone. */
  endHunt(): void {
    this.CrsBossRank = null;
  }

  /** The fallen pets are nobody's to choose any more. */
  endSeizing(): void {
    this.CanChoicePet = [];
  }

  setAddYBTrapList(trap: Msg.PastureTrap): void {
    this.YBTrapList = park.withTrap(this.YBTrapList, trap);
    E.I.onE(EId.On_CrossPastureTrap);
  }

  setZDPetList(pets: readonly Msg.SeizablePet[]): void {
    this.ZDPetList = park.seizables(pets);
    E.I.onE(EId.On_Crs_SeizePet);
  }
}
