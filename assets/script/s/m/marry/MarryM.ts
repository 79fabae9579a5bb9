import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { String2Item, String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { Attribute } from '#s/com/attr/AttrModel';
import { ReportChain } from '#s/com/ReportChain';
import { BagM } from '#s/m/bag/BagM';
import { LobbyPlugs } from '#s/m/main/LobbyPlugs';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import type * as msg from '#types/proto';
import { Msg } from '#types/proto';
import { RewardStatus, TokenAct, TokenView, type WedItem } from './ids';
import { MarryN } from './MarryN';
import { ringGears, ringSkillInfo, ringValues, roomValues, setOrZero, wedItem } from './rules';

export type WedTaskRow = Row<'Cfg_WeddingDayTask_Data'>;
export type WedTaskEntry = { sort: number; reward: WedTaskRow };
export type HeldRing = { Id: string; IId: number; State: number };
export type TokenEntry = ReturnType<MarryM['getTokenList']>[number];

const DAY_SECONDS = 86_400;
const DAY_TASK_SORTS = { [TaskState.Done]: 1000, [TaskState.Running]: 2000, [TaskState.Claimed]: 3000, none: 5000 };
const ONE_TASK_SORTS = { done: 2000, running: 5000 };

const settings = () => Config.I.Cfg_Config_Wedding;
const stateOf = ({ Type, Id }: WedTaskRow) => TaskData.I.GetTaskByIdType(Type, Id)?.State;
const bySort = (a: WedTaskEntry, b: WedTaskEntry) => a.sort - b.sort;

/** The player's marriage: the partner wall, the bond, and all that a couple raises. */
export class MarryM extends ModBse {
  static get I(): MarryM {
    return single(MarryM);
  }

  state = new Msg.S2CWeddingState();
  M_Ring_Info: msg.S2CWeddingRing | null = null;
  M_TarRing_Info: msg.S2CTargetWeddingRing | null = null;
  M_Room_Info: msg.S2CWeddingRoom | null = null;
  M_Intimacy_Info: msg.S2CWeddingIntimacy | null = null;
  TokenInfo: msg.WeddingToken[] = [];
  day_task: msg.WeddingTask[] = [];
  one_task: msg.WeddingTask[] = [];
  /** The proposal that waits for the player's answer. */
  MarrNotify: msg.S2CProposeNotify | null = null;

  /** The wall's pages, and the one page of a search. */
  M_WedTie_Data: msg.WeddingSeeker[][] = [];
  M_Total_N = 0;
  S_WedTie_Data: msg.WeddingSeeker[][] = [];
  S_Total_N = 0;
  isNextPage = true;
  /** Empty while the whole wall shows. */
  soughtName = '';

  /** The token that the token tab and its popups are about. */
  Token_Id = 0;
  GLoadSucc = false;
  /** Of another couple's wedding or the own one, until it is claimed. */
  redBag: msg.S2CWeddingMsg | null = null;
  /** No question before a ring is consumed that could still marry. */
  gMState = false;

  /** The highest gear that was announced. */
  private ringG = 0;
  private cfg_OneTask: WedTaskRow[][] = [];
  private lastIndex = 0;
  private readonly stages = new WeakMap<object, number>();
  private readonly chain = new ReportChain(this, (_kind, request) => MarryN.I.CSWInsReport(this.lastIndex, request));

  override init(): void {
    LobbyPlugs.I.fights[BATTLE_TYPE.Marry_FB] = (report) => {
      const stage = this.stages.get(report) ?? 0;
      return { cur_Stage: stage, floor: stage ? `第${stage}关` : '' };
    };
  }

  // The bond

  getPartner(): number {
    return RoleM.I.d.MarryPartner;
  }

  isBound(): boolean {
    return this.getRoomGear() > 0 && this.getRingGear() > 0;
  }

  getRingGear(): number {
    return RoleM.I.d.RingGear;
  }

  getRoomGear(): number {
    return this.M_Room_Info?.Gear ?? 0;
  }

  getMarDay(): number {
    return this.state.MarryTime;
  }

  getMarDayNum(): number {
    return this.getMarDay() && Math.max(0, Math.floor((Now() - this.getMarDay()) / DAY_SECONDS));
  }

  getIsQH(): number {
    return this.state.IsQH;
  }

  getCanMarry(): { Times: number } {
    return { Times: settings().MarryTimes };
  }

  getCurDayMT(): number {
    return this.state.MarryTimes;
  }

  mayMarryToday(): boolean {
    const { Times } = this.getCanMarry();
    return !Times || this.getCurDayMT() < Times;
  }

  getRelivePay(): { ItemId: number; need: number } {
    const { id, num } = String2Item(settings().RelivePay);
    return { ItemId: id, need: num };
  }

  getReliveMin(): number {
    return settings().ReliveMin;
  }

  getReliveMax(): number {
    return settings().ReliveMax;
  }

  // The wall and proposals

  get isSeachTie(): boolean {
    return this.soughtName !== '';
  }

  getBetGift() {
    return String2Items(settings().BetrothalGift);
  }

  getDefVows(): Row<'Cfg_WeddingVows_Data'> {
    return Config.I.Cfg_WeddingVows_Data[0] ?? { Id: 0, Vows: '' };
  }

  getVowsCusVip(): { isMeet: boolean; NeedV: number } {
    const NeedV = settings().VowsVip;
    return { isMeet: RoleM.I.d.VipLevel >= NeedV, NeedV };
  }

  getVowsLens(): { minNum: number; maxNum: number } {
    return { minNum: settings().VowsMin, maxNum: settings().VowsMax };
  }

  /** The best ring that can still marry. */
  getQHRing(): HeldRing | undefined {
    return this.heldRings().find(({ State }) => !State);
  }

  /** Forgets what was listed, and asks for the wall's first page or for a search. */
  seekAnew(name = ''): void {
    this.soughtName = name;
    this.M_WedTie_Data = [];
    this.S_WedTie_Data = [];
    this.isNextPage = false;
    MarryN.I.CSWedSeek(0, name);
  }

  seekMore(): void {
    if (!this.isNextPage) return;
    this.isNextPage = false;
    MarryN.I.CSWedSeek(this.M_WedTie_Data.length, '');
  }

  setWSeek({ Total, WeddingSeekers, Page, Name }: msg.S2CWeddingSeeking): void {
    if (Name !== this.soughtName || Page !== this.M_WedTie_Data.length) return;
    if (!Total) {
      this.M_Total_N = 0;
      this.S_Total_N = 0;
      this.M_WedTie_Data = [];
      this.S_WedTie_Data = [];
    } else if (this.isSeachTie) {
      this.S_Total_N = Total;
      this.S_WedTie_Data = [WeddingSeekers];
    } else {
      this.M_Total_N = Total;
      this.M_WedTie_Data = [...this.M_WedTie_Data, WeddingSeekers];
    }
    this.isNextPage = !this.isSeachTie && WeddingSeekers.length > 0 && this.M_WedTie_Data.flat().length < Total;
    E.I.onE(EId.On_Marry_Seek);
  }

  checkNotify(): void {
    if (!this.GLoadSucc || !this.MarrNotify) return;
    const { BetrothalGift, Item1, Item2, Ring, UserId, World, Nick, Head, HeadBox, Vip, HideVIP } = this.MarrNotify;
    const BetrothalAmount = BetrothalGift.length ? `${BetrothalGift[0].IId}:${BetrothalGift[0].N}` : '';
    const extras = [Item1, Item2].flatMap((gift) => (gift?.IId ? gift : []));
    Views.MarGft.Show(
      { UserId, World, Nick, Head, HeadFrame: HeadBox, Vip, HideVIP, BetrothalAmount },
      false,
      { IId: Ring?.IId ?? 0 },
      extras,
    );
    E.I.onE(EId.On_Marry_checkRing);
    E.I.onE(EId.On_Marry_PorNotify);
  }

  // Intimacy and tasks

  getWedItem(kind: WedItem) {
    return wedItem(kind);
  }

  getMIntimacy() {
    return this.M_Intimacy_Info;
  }

  getIntimacyInfo(level: number) {
    const rows = Config.I.Cfg_Intimacy_LevelUp_Data;
    return { maxLevel: rowsOf(rows).at(-1)?.Level ?? 0, levD: rows[level] };
  }

  getIntimacyFv(level: number): Attribute {
    return setOrZero(Config.I.Cfg_Intimacy_LevelUp_Data[level]);
  }

  getIntimacyLevReward(level: number) {
    const statusOf = (needed: number) => {
      if (this.M_Intimacy_Info?.Received.includes(needed)) return RewardStatus.claimed;
      return needed <= level ? RewardStatus.claimable : RewardStatus.locked;
    };
    return rowsOf(Config.I.Cfg_Intimacy_LevelUp_Data)
      .filter(({ Prize }) => Prize)
      .map((cfg_P) => ({ cfg_P, status: statusOf(cfg_P.Level) }))
      .sort((a, b) => a.status - b.status);
  }

  getTaskD(tab: number): msg.WeddingTask[] {
    return tab ? this.one_task : this.day_task;
  }

  getWedDayTask(): WedTaskEntry[] {
    const entry = (reward: WedTaskRow, at: number) => ({
      sort: DAY_TASK_SORTS[stateOf(reward) ?? 'none'] + at,
      reward,
    });
    return Config.I.Cfg_WeddingDayTask_Data.map(entry).sort(bySort);
  }

  getOneTaskCfgArr(): WedTaskRow[][] {
    const rows = Config.I.Cfg_WeddingOneTask_Data;
    if (!this.cfg_OneTask.length)
      this.cfg_OneTask = [...new Set(rows.map(({ Chain }) => Chain))].map((id) =>
        rows.filter((row) => row.Chain === id),
      );
    return this.cfg_OneTask;
  }

  getWedonceTask(): WedTaskEntry[] {
    const present = (chain: WedTaskRow[], at: number) => {
      const reward = chain.find((row) => stateOf(row) !== TaskState.Claimed);
      return reward
        ? { sort: ONE_TASK_SORTS[stateOf(reward) === TaskState.Done ? 'done' : 'running'] + at, reward }
        : [];
    };
    return this.getOneTaskCfgArr().flatMap(present).sort(bySort);
  }

  // Ring and house

  getMRingInfo() {
    return this.M_Ring_Info;
  }

  getRingGearInfo() {
    return ringGears();
  }

  getRingLevInfo(level: number) {
    return Config.I.Cfg_WeddingRingLevel_Data[level];
  }

  getRingFV(Gear: number, Level: number, GmLevel: number, itemKind: WedItem) {
    return ringValues({ Gear, Level, GmLevel }, itemKind);
  }

  getRingSkilInfo(level: number, skillId: number) {
    return ringSkillInfo(level, skillId);
  }

  getSkillIcon(skillId: number): string {
    return Config.I.Cfg_WeddingRingSkill_Data[skillId]?.Icon ?? '';
  }

  /** Used rings first, then the cheapest. */
  getCanGMRing(): HeldRing[] {
    return this.heldRings().sort((a, b) => b.State - a.State || a.IId - b.IId);
  }

  /** Offers a ring of a higher gear than the one worn, each gear once. */
  NewRing(): void {
    const { RingGear, MarryPartner } = RoleM.I.d;
    if (!this.GLoadSucc || !RingGear || !MarryPartner) return;
    const higher = ringGears().findLast(
      ({ Level, ItemId }) => Level > Math.max(RingGear, this.ringG) && BagM.I.getNumByIId(ItemId) > 0,
    );
    if (!higher) return;
    this.ringG = higher.Level;
    const ring = this.heldRings().find(({ IId }) => IId === higher.ItemId);
    if (ring?.State === 0) Views.MGeaUp.Show(`${ring.IId}:${ring.Id}`);
  }

  getRoomFV(Gear: number, Level: number) {
    return roomValues({ Gear, Level });
  }

  getRoomGearInfo(gear: number) {
    return Config.I.Cfg_WeddingRoomGear_Data[gear];
  }

  getRoomLevInfo(level: number) {
    return Config.I.Cfg_WeddingRoomLevel_Data[level];
  }

  // Tokens

  tokenOf(tokenId: number): msg.WeddingToken | undefined {
    return this.TokenInfo.find(({ Id }) => Id === tokenId);
  }

  getAllToken() {
    return Config.I.Cfg_WeddingToken_Data;
  }

  tokenName(tokenId: number): string {
    return this.getAllToken().find(({ Id }) => Id === tokenId)?.Name ?? '';
  }

  getTokenLevelByID(tokenId: number) {
    return Config.I.Cfg_WeddingTokenLevel_Data[tokenId] ?? [];
  }

  getTokenGearByID(tokenId: number) {
    return Config.I.Cfg_WeddingTokenGear_Data[tokenId] ?? [];
  }

  getTokenSkillsByID(tokenId: number, skillId: number) {
    return Config.I.Cfg_WeddingTokenSkill_Data[tokenId]?.[skillId] ?? [];
  }

  getTokenSkillIcon(tokenId: number, skillId: number): string {
    return this.getTokenSkillsByID(tokenId, skillId)[0]?.Icon ?? '';
  }

  getSevSkillInfo(tokenId: number): msg.Skill[] {
    return this.tokenOf(tokenId)?.Skills ?? [];
  }

  getParToken(tokenId: number): { n_level: number } {
    return { n_level: this.tokenOf(tokenId)?.PartnerGear ?? 0 };
  }

  getTokenList() {
    const entries = this.getAllToken().map((cfg_D) => {
      const sev_D = this.tokenOf(cfg_D.Id);
      const unlit = sev_D && BagM.I.getNumByIId(cfg_D.UnlockItem) > 0 ? TokenAct.ready : TokenAct.locked;
      const Quality = Config.I.GetCfgItem(cfg_D.UnlockItem)?.Quality ?? 1;
      return { Id: cfg_D.Id, Quality, act: sev_D?.Gear ? TokenAct.active : unlit, cfg_D, sev_D };
    });
    return entries.sort(
      (a, b) => a.act - b.act || (a.Quality - b.Quality || a.Id - b.Id) * (a.act === TokenAct.locked ? 1 : -1),
    );
  }

  /** `nexAttr` is what the next step adds. */
  getTokenAttrInfo(step: number, attrId: number, nextAttrId: number) {
    const curAttr = setOrZero({ AttrId: attrId });
    if (!step) curAttr.mul(0);
    const nexAttr = nextAttrId ? setOrZero({ AttrId: nextAttrId }).diff(curAttr) : setOrZero({ AttrId: attrId }).mul(0);
    return { curAttr, nexAttr };
  }

  getLevAttrAll(view: TokenView): Attribute | undefined {
    const rows = this.TokenInfo.flatMap(({ Id, Level, Gear }): { AttrId: number }[] =>
      view === TokenView.level
        ? this.getTokenLevelByID(Id).filter((row) => row.Level === Level)
        : this.getTokenGearByID(Id).filter((row) => row.Gear === Gear),
    );
    return rows.length ? Attribute.Sum(rows.map(setOrZero)) : undefined;
  }

  getTGearFV(tokenId = this.Token_Id): { Fv: number; SkAttr?: Attribute } {
    const { Gear = 0, BuffLevel = 0, Skills = [] } = this.tokenOf(tokenId) ?? {};
    const rows = this.getTokenGearByID(tokenId);
    const buff = rows.find((row) => row.BuffLevel === BuffLevel)?.BuffEffect ?? 0;
    const grade = setOrZero(rows.find((row) => row.Gear === Gear)).fightValue * (1 + buff / WHOLE);
    const skills = Skills.filter(({ L }) => L).map(({ I, L }) => setOrZero(this.getTokenSkillsByID(tokenId, I)[L - 1]));
    const SkAttr = skills.length ? Attribute.Sum(skills) : undefined;
    return { Fv: grade + (SkAttr?.fightValue ?? 0), SkAttr };
  }

  // The instance

  getWedInstance() {
    return Config.I.Cfg_WeddingInstance_Data;
  }

  getWedInsJump() {
    return Config.I.Cfg_WeddingInsJump_Data;
  }

  runsLeft(): number {
    return Math.max(0, settings().InsTimes - this.state.InsTimes);
  }

  /** Without a reply the chain ends. */
  wedFight(reply?: msg.S2CWeddingInsReport): void {
    if (reply?.Report) {
      this.lastIndex = reply.Index;
      this.stages.set(reply.Report, reply.Index);
    }
    this.chain.receive(reply?.Report);
  }

  /** The highest gear first. */
  private heldRings(): HeldRing[] {
    return ringGears()
      .reverse()
      .flatMap(({ ItemId }) => BagM.I.getItemDataByIId(ItemId))
      .map(({ itemData: { Id, IId, State } }) => ({ Id, IId, State }));
  }
}
