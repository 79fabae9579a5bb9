import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { FuncType } from '#s/m/grade/FuncType';
import { PARTNER_TYPES, partnerKindOf } from '#s/m/grade/partners';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import {
  type ExploreEnlist,
  type ExploreLineup,
  type ExploreSeals,
  type ExploreTaskBaseInfo,
  type ExploreTaskMapInfo,
  type IntAttr,
  type J2CSZExploreBaseInfo,
  type J2CSZExploreProgress,
  Msg,
} from '#types/proto';
import { cellOf } from '../main/domainMap';
import { ShenYM } from '../ShenYM';
import { GridType, SearchPartnerType, SearchTaskType } from '../SYConfig';
import { SyMapM } from '../SyMapM';
import { SYStage } from '../stages';
import { ExploreRewardState } from './kinds';
import { type PlacedIds, PlacedPartners } from './PlacedPartners';
import type { PartnerWish } from './partnerWishes';
import { SYSearchConfig } from './SYSearchConfig';
import { SYSearchN } from './SYSearchN';

const { Boss, SoulWell, Collect } = SearchTaskType;

export const SITE_OF_TASK: Record<SearchTaskType, GridType> = {
  [Boss]: GridType.SearchBoss,
  [SoulWell]: GridType.SearchSoulWell,
  [Collect]: GridType.SearchCollect,
};
const TASK_WORDS: Record<SearchTaskType, string> = { [Boss]: '妖兽', [SoulWell]: '灵魂井', [Collect]: '采集物' };
const REWARD_BADGES: Record<SearchTaskType, RId> = {
  [Boss]: RId.SYSearch_TaskBoss_Reward,
  [SoulWell]: RId.SYSearch_TaskSoulWell_Reward,
  [Collect]: RId.SYSearch_TaskCollect_Reward,
};
const EFFECTS = 'e/newAct/shenYu/ui_';
/** Soul wells: open, half sealed, sealed. */
const WELL_EFFECTS = [6331, 6332, 6333];
const GONE = -1;

type Placed = Pick<ExploreEnlist, 'PartnerType' | 'PartnerId' | 'PetId'>;
const keyOf = ({ PetId, PartnerId }: Placed) => PetId || PartnerId;

/** The exploration of the inner domain: its bosses, soul wells and finds, and the player's part in them. */
export class SYSearchM extends ModBse {
  static get I(): SYSearchM {
    return single(SYSearchM);
  }

  private Exp = -1;
  private Level = 0;
  private LastCollectTime = 0;
  private BaseInfoTypes: SearchTaskType[] = [];
  private readonly BaseInfoByTaskType = new Map<SearchTaskType, ExploreTaskBaseInfo>();
  private readonly BattleTaskInfo = new Map<number, ExploreLineup>();
  private readonly SoulWellTaskInfo = new Map<number, ExploreSeals>();
  private readonly BossRanking = new Map<number, readonly IntAttr[]>();
  private readonly ReceivedExploreReward = new Map<number, ExploreRewardState>();
  private readonly partnersFight = new Map<SearchPartnerType, Record<number, number>>();
  private readonly bossPartners = new PlacedPartners();
  private readonly wellPartners = new PlacedPartners();
  /** The window was not opened yet. It outlives every visit of the domain. */
  private EveryTimeLoginRed = true;

  clearData(): void {
    this.Exp = -1;
    this.Level = this.LastCollectTime = 0;
    this.BaseInfoTypes = [];
    const held = [this.BaseInfoByTaskType, this.BattleTaskInfo, this.SoulWellTaskInfo, this.BossRanking];
    for (const records of [...held, this.ReceivedExploreReward, this.partnersFight]) records.clear();
    this.bossPartners.clear();
  }

  // What the domain's server tells

  setBaseInfo(message: J2CSZExploreBaseInfo): void {
    this.forgetLineups();
    this.updateExp(message.ExploreExp);
    this.updateLastCollectTime(message.CollectCDEndTime);
    this.ReceivedExploreReward.clear();
    for (const level of message.ReceivedExploreReward) this.levelClaimed(level);
    this.BaseInfoTypes = message.ExploreTaskBaseInfo.map(({ TaskType }) => TaskType);
    for (const kind of message.ExploreTaskBaseInfo) this.updateBaseInfo(kind);
    this.updateRed();
  }

  /** Lays out the sites of one kind anew. */
  updateBaseInfo(kind: ExploreTaskBaseInfo | null): void {
    if (!kind) return;
    const type = SITE_OF_TASK[kind.TaskType as SearchTaskType];
    for (const { Block } of this.sitesOf(kind.TaskType)) if (Block) E.I.onE(EId.On_SYMap_DelBuild, type, Block);
    this.BaseInfoByTaskType.set(kind.TaskType, kind);
    if (kind.TaskType === Boss) this.forgetLineups();
    for (const { Block, Progress } of kind.ExploreTaskMapInfo) {
      if (Block && (kind.TaskType !== Boss || Progress > 0)) E.I.onE(EId.On_SYMap_AddBuild, type, Block);
    }
    E.I.onE(EId.On_SYSearch_UpdateMapInfo, kind);
  }

  /** Takes the progress of a boss or a soul well, with what it means for the whole kind. */
  progressed(update: J2CSZExploreProgress): void {
    const { Block, Progress, EnlistPower, PartnerNum, LastCalTime } = update;
    const TaskType = update.TaskType || this.BaseInfoTypes.find((type) => this.getTaskMapInfoByBlock(type, Block));
    const kind = TaskType && this.getBaseInfoByType(TaskType);
    if (!kind) return;
    kind.RewardStatus = update.RewardStatus ?? kind.RewardStatus;
    kind.TaskProgress = update.TaskProgress ?? kind.TaskProgress;
    if (TaskType === Boss) this.updateBossTaskProgress(update);
    else this.updateTaskProgress(TaskType, Block, Progress, EnlistPower, PartnerNum, LastCalTime);
  }

  updateBossTaskProgress(update: Omit<J2CSZExploreProgress, 'TaskType' | 'RewardStatus' | 'TaskProgress'>): void {
    const { Block, Progress, EnlistPower, PartnerNum, LastCalTime } = update;
    if (Progress !== 0) {
      this.updateTaskProgress(Boss, Block, Progress, EnlistPower, PartnerNum, LastCalTime);
      return;
    }
    this.dismiss(this.BattleTaskInfo.get(Block));
    this.BattleTaskInfo.delete(Block);
    E.I.onE(EId.On_SYMap_DelBuild, GridType.SearchBoss, Block);
    this.updateTaskProgress(Boss, Block, GONE, EnlistPower, PartnerNum, LastCalTime);
  }

  updateTaskProgress(
    type: SearchTaskType,
    block: number,
    Progress: number,
    EnlistPower = 0,
    partners?: number | null,
    at?: number | null,
  ): void {
    const site = this.getTaskMapInfoByBlock(type, block);
    if (!site) return;
    site.Progress = Progress;
    site.EnlistPower = EnlistPower;
    site.LastCalTime = at ?? site.LastCalTime;
    site.PartnerNum = partners ?? site.PartnerNum;
    E.I.onE(EId.On_SYSearch_UpdateProgress, block);
    this.updateRed();
  }

  updateBattleTaskInfo(lineup: ExploreLineup): void {
    this.dismiss(this.BattleTaskInfo.get(lineup.Block));
    this.BattleTaskInfo.set(lineup.Block, lineup);
    for (const partner of lineup.fightEnlistInfo) {
      this.addAlreadyInBattle(lineup.Block, partner.PartnerType, keyOf(partner));
      const bosses = this.getBaseInfoByType(Boss);
      if (partner.PartnerId && bosses) bosses.TargetTimes = 1;
    }
    E.I.onE(EId.On_SYSearch_UpdateTaskInfo, lineup);
  }

  /** The fields that aren't told are free. */
  setSoulWellTaskInfo(block: number, seals: ExploreSeals): void {
    const well = this.getTaskMapInfoByBlock(SoulWell, block);
    const count = well ? this.getSoulWellNum(well) : 0;
    while (seals.SealFieldInfo.length < count) seals.SealFieldInfo.push(new Msg.ExploreSealField());
    this.SoulWellTaskInfo.set(block, seals);
    this.updateRed();
    E.I.onE(EId.On_SYSearch_UpdateSealTaskInfo);
  }

  /** The old wells have gone. Whoever needs to know who seals the new ones asks. */
  forgetSeals(): void {
    this.SoulWellTaskInfo.clear();
  }

  /** Those who fought the old bosses are free. The new markers ask who fights theirs. */
  private forgetLineups(): void {
    this.BattleTaskInfo.clear();
    this.bossPartners.clear();
  }

  private dismiss(lineup: ExploreLineup | undefined): void {
    for (const partner of lineup?.fightEnlistInfo ?? [])
      this.delAlreadyInBattle(lineup!.Block, partner.PartnerType, keyOf(partner));
  }

  /** A find was collected. */
  delCollectMapInfo(block: number): void {
    const kind = this.getBaseInfoByType(Collect);
    const at = kind?.ExploreTaskMapInfo.findIndex(({ Block }) => Block === block) ?? -1;
    if (!kind || at < 0) return;
    kind.ExploreTaskMapInfo.splice(at, 1);
    kind.TaskProgress++;
    this.updateRed();
    E.I.onE(EId.On_SYMap_DelBuild, GridType.SearchCollect, block);
    E.I.onE(EId.On_SYSearch_UpdateCollectProgress);
  }

  /** Those who have sealed a well today: "id_kind", and a pet as "kind_key", whose key may hold more of these marks. */
  updateSoulWellBattlePartners(texts: readonly string[]): void {
    this.wellPartners.clear();
    for (const text of texts) {
      const at = text.indexOf('_');
      const head = text.slice(0, at);
      const tail = text.slice(at + 1);
      const kind = Number(tail);
      if (SearchPartnerType[kind]) this.addAlreadyInBattle(SoulWell, kind, Number(head));
      else this.addAlreadyInBattle(SoulWell, SearchPartnerType.Pet, tail);
    }
  }

  setBossRanking(block: number, ranks: readonly IntAttr[]): void {
    this.BossRanking.set(block, ranks);
    E.I.onE(EId.On_SYSearch_UpdateBossRankData);
  }

  updateExp(experience: number): void {
    this.Exp = experience;
    this.Level = SYSearchConfig.I.getLevelByExp(experience);
  }

  updateLastCollectTime(seconds: number): void {
    this.LastCollectTime = seconds;
  }

  levelClaimed(level: number): void {
    this.ReceivedExploreReward.set(level, ExploreRewardState.Received);
  }

  setRewardStatus(type: SearchTaskType, RewardStatus: ExploreRewardState | null, TaskNum?: number): void {
    const kind = this.getBaseInfoByType(type);
    if (!kind) return;
    kind.RewardStatus = RewardStatus ?? kind.RewardStatus;
    kind.TaskNum = TaskNum ?? kind.TaskNum;
    this.updateRed();
    E.I.onE(EId.On_SYSearch_UpdateRewardStatus);
  }

  // Tasks and their sites

  getTypes = (): readonly SearchTaskType[] => this.BaseInfoTypes;
  getBaseInfoByType = (type: SearchTaskType) => this.BaseInfoByTaskType.get(type);
  sitesOf = (type: SearchTaskType) => this.getBaseInfoByType(type)?.ExploreTaskMapInfo ?? [];

  /** How many of a task's sites have been dealt with. */
  doneCount(type: SearchTaskType): number {
    if (type === SoulWell) return this.getBaseInfoByType(type)?.TaskProgress ?? 0;
    const left = this.sitesOf(type).filter(({ Progress }) => type !== Boss || Progress > 0);
    return Math.max(0, (Config.I.Cfg_SYExploreTask[type]?.TaskProjectNum ?? 0) - left.length);
  }

  getTaskMapInfoByBlock = (type: SearchTaskType, block: number) =>
    this.sitesOf(type).find(({ Block }) => Block === block);
  getCfgId = (type: SearchTaskType, block: number) => this.getTaskMapInfoByBlock(type, block)?.ModelId ?? 0;
  getSoulWellTaskInfo = (block: number) => this.SoulWellTaskInfo.get(block);
  getBattleTaskInfo = (block: number) => this.BattleTaskInfo.get(block);
  getBossRnking = (block: number) => this.BossRanking.get(block) ?? [];

  getRewardStatus(type: SearchTaskType): ExploreRewardState {
    const told = this.sitesOf(type).map(({ RewardStatus }) => RewardStatus);
    const { Join, Null } = ExploreRewardState;
    return this.getBaseInfoByType(type)?.RewardStatus ?? Math.max(this.hasJoined(type) ? Join : Null, ...told);
  }

  private hasJoined(type: SearchTaskType): boolean {
    const { TargetTimes = 0, TaskProgress = 0 } = this.getBaseInfoByType(type) ?? {};
    if (type === SoulWell) return this.sitesOf(type).some(({ Block }) => this.ownSeals(Block) > 0);
    return (type === Boss ? TargetTimes : TaskProgress) > 0;
  }

  getCfgName(type: SearchTaskType, id: number): string {
    const { Cfg_SYExploreBOSS, Cfg_SYExploreSoulWell, Cfg_SYExploreCollection } = Config.I;
    if (type === Boss) return Cfg_SYExploreBOSS[id]?.BossName ?? '';
    if (type === SoulWell) return Cfg_SYExploreSoulWell[id]?.SoulWellName ?? '';
    return Cfg_SYExploreCollection[id]?.CollectionName ?? '';
  }

  getSoulWellNum = ({ ModelId }: ExploreTaskMapInfo) => Config.I.Cfg_SYExploreSoulWell[ModelId]?.SoulWellNum ?? 0;

  /** The site to which the player is led. */
  getShowTaskMapInfo(type: SearchTaskType): ExploreTaskMapInfo | undefined {
    if (type === Boss) return this.getNeedShowBossMapInfo();
    return type === SoulWell ? this.getNeedShowSoulWellMapInfo() : this.nearestFind();
  }

  private nearestFind(): ExploreTaskMapInfo | undefined {
    const own = cellOf(SyMapM.I.getMyBlock());
    const distance = ({ Block }: ExploreTaskMapInfo) => {
      const { x, y } = cellOf(Block);
      return Math.hypot(x - own.x, y - own.y);
    };
    return this.sitesOf(Collect)
      .filter(({ Block }) => Block)
      .sort((a, b) => distance(a) - distance(b))[0];
  }

  /** The first boss that stands and has room in its line-up, else the first that stands. */
  getNeedShowBossMapInfo(): ExploreTaskMapInfo | undefined {
    const places = SYSearchConfig.I.getPartnerLimitCount();
    const standing = this.sitesOf(Boss).filter(({ Progress }) => Progress > 0);
    const hasRoom = ({ Block }: ExploreTaskMapInfo) =>
      (this.BattleTaskInfo.get(Block)?.fightEnlistInfo.length ?? places) < places;
    return standing.find(hasRoom) ?? standing[0];
  }

  getNeedShowSoulWellMapInfo(): ExploreTaskMapInfo | undefined {
    const most = SYSearchConfig.I.getLimitSoulWellPartnerCount();
    const wells = this.sitesOf(SoulWell);
    const isJoined = ({ RewardStatus }: ExploreTaskMapInfo) => RewardStatus === ExploreRewardState.Join;
    const isOpen = ({ Block }: ExploreTaskMapInfo) => {
      const fields = this.SoulWellTaskInfo.get(Block)?.SealFieldInfo;
      return fields?.some((field) => !field?.show) && this.ownSeals(Block) < most;
    };
    return (
      wells.find(isOpen) ??
      wells.find(isJoined) ??
      wells.find((well) => well.Progress < this.getSoulWellNum(well)) ??
      wells.at(-1)
    );
  }

  /** The fields of a soul well that the player holds. */
  ownSeals(block: number): number {
    const fields = this.SoulWellTaskInfo.get(block)?.SealFieldInfo ?? [];
    return fields.filter((field) => field?.show?.UserId === RoleM.I.d.UserId).length;
  }

  /** Nothing is left to do on the map. */
  getCanShowBtnReward(type: SearchTaskType): boolean {
    const sites = this.sitesOf(type);
    if (type === Boss) return !sites.some(({ Progress }) => Progress > 0);
    if (type === SoulWell && sites.length) return sites.every((well) => well.Progress >= this.getSoulWellNum(well));
    return !this.getShowTaskMapInfo(type);
  }

  canShowTaskView(type: SearchTaskType, isTold = true): boolean {
    const kind = this.getBaseInfoByType(type);
    const isUnderWay = this.sitesOf(type).some(({ Progress }) => type !== Boss || Progress > 0);
    if (kind && (kind.RefreshTimes !== 0 || isUnderWay)) return true;
    if (isTold) MsgToast.Show(`${TASK_WORDS[type] ?? ''}未刷新`);
    return false;
  }

  /** New sites have taken the place of those that an open choice or ranking is about. */
  isUpdateTaskCloseView = (type: SearchTaskType, kind: ExploreTaskBaseInfo) => kind.TaskType === type;

  // Levels

  getLevel = () => this.Level;
  getExp = () => Math.max(0, this.Exp);
  isLingQuLevelReward = (level: number) => this.ReceivedExploreReward.has(level);
  updateLevelRewardRed = () =>
    Config.I.Cfg_SYExploreLv.some(({ ID }) => ID <= this.Level && !this.isLingQuLevelReward(ID));

  // Badges

  getEveryTimeLoginRed = () => this.EveryTimeLoginRed;

  setEveryTimeLoginRed(isDue: boolean): void {
    this.EveryTimeLoginRed = isDue;
    if (isDue) return;
    const rewards = [RId.SYSearch_Level_Reward, ...Object.values(REWARD_BADGES)];
    RDM.I.ChgSta(
      RId.ShenYu_Menu_SYTS,
      rewards.some((id) => RDM.I.isRed(id)),
    );
    E.I.onE(EId.On_RedDot_State_Change);
  }

  updateRed(): void {
    const badges = RDM.I;
    if (ShenYM.I.getNewSyStage() === SYStage.WY) return;
    let isDue = false;
    for (const type of this.BaseInfoTypes) {
      const isDone = this.getCanShowBtnReward(type);
      badges.ChgSta(REWARD_BADGES[type], isDone && this.getRewardStatus(type) === ExploreRewardState.Join);
      if (this.EveryTimeLoginRed && !isDone) isDue = true;
    }
    badges.ChgSta(RId.SYSearch_Level_Reward, this.updateLevelRewardRed());
    if (isDue) badges.ChgSta(RId.ShenYu_Menu_SYTS, true);
    E.I.onE(EId.On_RedDot_State_Change);
  }

  // Partners

  partnerTypeToFuncType = (kind: SearchPartnerType): FuncType => PARTNER_TYPES[kind - 1] ?? FuncType.Pet;
  funcTypeToPartnerType = (type: number): SearchPartnerType => partnerKindOf(type);

  private placesAt = (place: number) => (place === SoulWell ? this.wellPartners : this.bossPartners);

  addAlreadyInBattle(place: number, kind: SearchPartnerType, key: number | string): void {
    this.placesAt(place).add(place, kind, key);
  }

  delAlreadyInBattle(place: number, kind: SearchPartnerType, key: number | string): void {
    this.placesAt(place).remove(place, kind, key);
  }

  /** For a boss's line-up those who fight any boss; for `SoulWell` those who have sealed a well today. */
  getAlreadyInBattleIdsByTaskType = (place: number): PlacedIds => this.placesAt(place).byKind();

  /** What is known of a kind, by partner id. With ids it is asked for. */
  getPartnersFight(kind: SearchPartnerType, ids?: readonly string[]): Record<number, number> {
    if (ids) SYSearchN.I.c_C2SSZPartnerPower(kind, ids);
    return this.partnersFight.get(kind) ?? {};
  }

  setPartnersFight(kind: SearchPartnerType, powers: Record<number, number>): void {
    this.partnersFight.set(kind, powers);
    E.I.onE(EId.On_PartnerChoose_UpdateFightValue);
  }

  /** Without a kind every partner can be chosen. The answer is `On_PartnerChoose_Select`. */
  showPartnerChoose(kind: SearchPartnerType | undefined, placed: PlacedIds, wishes: readonly PartnerWish[] = []): void {
    this.partnersFight.clear();
    Views.PartnerChoose.Show(kind, placed, wishes);
  }

  /** The partners whom a bonus names, one a line. */
  showSYSPartnerAddPanel(kindName: string, names: string): void {
    Views.SYSPartnerAdd.Show(kindName, names);
  }

  showSoulWell(block: number): void {
    Views.SYSoulWell.Show(block);
  }

  showLineup(block: number): void {
    Views.SYSLineup.Show(block);
  }

  // Markers

  getSoulWellBuildPath(block: number): string {
    const well = this.getTaskMapInfoByBlock(SoulWell, block);
    const share = well ? well.Progress / (this.getSoulWellNum(well) || 1) : 0;
    return EFFECTS + WELL_EFFECTS[share >= 1 ? 2 : share >= 0.5 ? 1 : 0];
  }

  gethCollectBuildPath = (block: number) =>
    EFFECTS + (Config.I.Cfg_SYExploreCollection[this.getCfgId(Collect, block)]?.Effect ?? 6341);

  getBossBuildAnimId = (block: number) => Config.I.Cfg_SYExploreBOSS[this.getCfgId(Boss, block)]?.AnimId ?? 0;
}
