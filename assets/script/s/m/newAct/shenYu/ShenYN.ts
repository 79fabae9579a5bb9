import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import {
  type C2JSZExchange,
  type J2CSZOwnBuildings,
  type J2CSZState,
  ProtoId,
  type S2CEnterShenYu,
  type Sent,
} from '#types/proto';
import type { PurchaseType } from './ActionPoints';
import { SYCptM } from './activity/SYCptM';
import { SYShpM } from './activity/SYShpM';
import { SYFBN } from './dungeon/SYFBN';
import { DOMAIN_TAG } from './ids';
import { ShenYM } from './ShenYM';
import { SYBagM } from './SYBagM';
import { SYSWM } from './SYSWM';
import { SyMapM } from './SyMapM';
import { showJavaRewardToast } from './showJavaRewardToast';
import { SYStage } from './stages';
import { SYTaskM } from './syGuide/SYTaskM';

/** The requests about the divine domain. C2J goes to the domain's own server, over the one connection. */
export class ShenYN extends NetBse {
  static get I(): ShenYN {
    return single(ShenYN);
  }

  private forgetReLogin?: () => void;
  /** The player wants to see the output. */
  private isOutputAsked = false;

  override init(): void {
    this.hearSeason();
    this.hearMap();
    this.hearAltars();
    this.hearOwn();
  }

  private hearSeason(): void {
    const domain = ShenYM.I;
    this.hear(ProtoId.S2CSZInfo_ID, (info) => domain.setActInfo(info));
    this.hear(ProtoId.S2CShenYuTigs_ID, ({ Tigs, Term }) => domain.marks.load(Tigs, Term));
    this.hear(ProtoId.S2CShenYuData_ID, (data) => domain.setOutsideData(data));
    this.hear(ProtoId.S2CEnterShenYu_ID, (reply) => this.s_S2CEnterShenYu(reply));
    this.hear(ProtoId.S2CLeaveShenYu_ID, (reply) => domain.exitShenYu(reply));
    this.hear(ProtoId.J2CSZState_ID, (message) => this.s_J2CSZState(message));
    this.hear(ProtoId.J2CSZHeart_ID, ({ Timestamp }) => domain.link.beatAnswered(Timestamp));
    this.relay(ProtoId.J2CSZLogin_ID, EId.On_SZ_Login, ({ Timestamp }) => domain.link.heard(Timestamp));
    this.hearDone(ProtoId.S2CShenYuFirstJoinAward_ID, () => domain.claimFirstReward());
    this.hear(ProtoId.S2CShenYuHelpReward_ID, ({ Pages }) => domain.guideBook.setClaimed(Pages));
    this.hearDone(ProtoId.S2CShenYuHelpGetReward_ID, ({ Page }) => domain.guideBook.claimed(Page));
  }

  private hearMap(): void {
    const map = SyMapM.I;
    this.hear(ProtoId.J2CSZBlocks_ID, (area) => map.updateGridAreaCamp(area));
    this.hear(ProtoId.J2CSZOneBlock_ID, (change) => map.changeHands(change));
    this.hear(ProtoId.J2CSZLoseBlock_ID, ({ Block }) => map.loseBlock(Block));
    this.hear(ProtoId.J2CSZPlayerMapShow_ID, ({ Shows }) => map.setPlayerShows(Shows));
    this.hear(ProtoId.J2CSZMap_ID, (summary) => map.setMiniMapInfo(summary));
    this.hear(ProtoId.J2CSZOccupyBlock_ID, ({ Tag, Block, Win }) => {
      if (Tag) E.I.onE(EId.On_SYMap_AttackFailOrError, Tag);
      else E.I.onE(EId.On_SYMap_OccupyBlockResult, Block, Win > 0);
    });
    this.hear(ProtoId.J2CSZMainCity_ID, (city) => ShenYM.I.setMainCityInfo(city));
    this.hear(ProtoId.J2CSZShenshouRewardInfo_ID, ({ AwardIds }) => map.beast.setAwards(AwardIds));
    this.hearDone(ProtoId.J2CSZShenshouReward_ID, ({ AwardId, Prize }) => {
      map.beast.addAward(AwardId);
      showJavaRewardToast(Prize);
    });
    this.hear(ProtoId.J2CSZShenshouRank_ID, (ranks) => map.beast.setHurtRanks(ranks));
    this.hear(ProtoId.J2CSZShenshouOwner_ID, ({ Camps }) => map.beast.setFallen(Camps));
  }

  private hearAltars(): void {
    const domain = ShenYM.I;
    const map = SyMapM.I;
    this.hear(ProtoId.J2CSZOwnBuildings_ID, (reply) => this.s_J2CSZOwnBuildings(reply));
    this.hear(ProtoId.J2CSZBuildings_ID, ({ Buildings }) => map.addBuildings(Buildings));
    this.hear(ProtoId.J2CSZBuilding_ID, (building) => map.setBuilding(building));
    this.hearDone(ProtoId.J2CSZGiveUpBlock_ID, ({ Block }) => map.loseBlock(Block));
    this.hear(ProtoId.J2CSZPet_ID, ({ Pets }) => domain.setGuards(Pets));
    this.hear(ProtoId.S2CSZMine_ID, ({ Tag, Block, PartnerType }) => {
      if (!Tag) map.updateAltrPartnerType({ Block }, PartnerType);
      if (Tag) E.I.onE(EId.On_SYMap_MineFail, Tag);
      else E.I.onE(EId.On_SYMap_MineSuccess, Block);
    });
    this.hear(ProtoId.J2CSZMineInfo_ID, (output) => {
      const isAsked = this.isOutputAsked;
      this.isOutputAsked = false;
      domain.setEssenceData(output, isAsked);
    });
    this.hear(ProtoId.J2CSZMineRewardInfo_ID, ({ Prize }) => domain.setAltarRewards(Prize));
    this.relay(ProtoId.J2CSZMineReceiveReward_ID, EId.On_SYMap_GetRewardResult, ({ Prize, Time }) => {
      map.updateLastAwardTime(Time || domain.getSYServerTime());
      domain.setAltarRewards([]);
      showJavaRewardToast(Prize);
    });
  }

  private hearOwn(): void {
    const domain = ShenYM.I;
    this.hear(ProtoId.J2CSZReports_ID, ({ Reports }) => domain.reports.updateReports(Reports));
    this.hear(ProtoId.J2CSZRanking_ID, (page) => domain.ranks.updateRanking(page));
    this.hearDone(ProtoId.J2CSZGetRankPrize_ID, ({ Type, Prize }) => {
      domain.ranks.claimed(Type);
      showJavaRewardToast(Prize);
    });
    this.hear(ProtoId.J2CSZBuffs_ID, ({ Buffs, All }) => {
      if (All) domain.buffs.setAll(Buffs);
      else for (const buff of Buffs) domain.buffs.setSZBuff(buff);
    });
    this.relay(ProtoId.J2CSZHornBuffReduction_ID, EId.On_sHornBuffReduction, ({ Value }) => {
      domain.buffs.hornReduction = Value;
    });
    this.hear(ProtoId.J2CSZGodAction_ID, ({ Value, RecoverTime }) => domain.points.tell(Value, RecoverTime));
    this.hear(ProtoId.J2CSZShenWei_ID, ({ ShenWei }) => domain.setPosition(ShenWei));
    const position = SYSWM.I;
    this.hear(ProtoId.J2CSZTask_ID, ({ T }) => position.setTasks(T));
    this.hear(ProtoId.J2CSZTaskChange_ID, ({ T }) => position.changeTasks(T));
    this.hearDone(ProtoId.J2CSZGetTaskPrize_ID, ({ TaskId, Prize }) => {
      position.claimed(TaskId);
      showJavaRewardToast(Prize);
    });
    this.hear(ProtoId.J2CSZMainTask_ID, ({ T }) => SYTaskM.I.setTaskData(T));
    this.hearDone(ProtoId.J2CSZGetMainPrize_ID, ({ Prize }) => showJavaRewardToast(Prize));
    this.hear(ProtoId.J2CSZBag_ID, (bag) => SYBagM.I.setRoleBag(bag));
    this.hear(ProtoId.J2CSZBagChange_ID, ({ Changes }) => SYBagM.I.setBagChange(Changes));
    this.hear(ProtoId.S2CRandomShopOpen_ID, (stock) => SYShpM.I.sShopList(stock));
    const tasks = SYCptM.I;
    this.hear(ProtoId.J2CSZStateTask_ID, (list) => tasks.sSZTask(list));
    this.hear(ProtoId.J2CSZStateTaskChange_ID, (list) => tasks.sSZTaskChange(list));
    this.hearDone(ProtoId.J2CSZGetStateTaskPrize_ID, (reply) => tasks.sGetTaskPrize(reply));
    this.hear(ProtoId.J2CSZPrize_ID, ({ Prize }) => showJavaRewardToast(Prize, true));
    this.hear(ProtoId.J2CSZFight_ID, (fight) => domain.fightStart(fight));
  }

  s_S2CEnterShenYu(reply: S2CEnterShenYu): void {
    const domain = ShenYM.I;
    if (reply.Tag) return;
    domain.link.updateServerTime(reply.Timestamp);
    this.forgetReLogin?.();
    this.forgetReLogin = this.hear(ProtoId.S2CReLogin_ID, this.s_S2CReLogin);
    E.I.onE(EId.On_ShengWClose);
    domain.enterShenYuSuccess(reply);
  }

  s_S2CReLogin(): void {
    ShenYM.I.reLogin();
  }

  s_J2CSZState({ SzState, ZoneState }: J2CSZState): void {
    const domain = ShenYM.I;
    if (SzState === SYStage.SY_CLOSE) {
      domain.setNewSyStage(SzState);
      domain.sureExitShenYu();
    } else domain.seasonMoved(SzState);
    domain.setSYFBStage(ZoneState);
    SyMapM.I.beast.updateSSBossCamp(SzState, ZoneState);
  }

  s_J2CSZOwnBuildings({ Tag, Buildings }: J2CSZOwnBuildings): void {
    if (Tag === DOMAIN_TAG.lost) ShenYM.I.reLogin();
    if (Tag) return;
    SyMapM.I.setCampBuildings(Buildings);
    this.c_C2JSZBuildings(Buildings.map(({ Block }) => Block));
    E.I.onE(EId.On_SYMap_OwnBuildings, Buildings);
  }

  // Into the domain and back

  c_C2SEnterShenYu(): boolean {
    const refused = (tag: number) => {
      E.I.onE(EId.On_SYMap_EnterFail, tag);
      ShenYM.I.enterShenYuFail();
    };
    return this.ask(ProtoId.C2SEnterShenYu_ID, {}, { refused });
  }

  c_C2SLeaveShenYu(left?: () => void): boolean {
    return this.ask(ProtoId.C2SLeaveShenYu_ID, {}, { done: left });
  }

  c_C2SShenYuData = () => this.send(ProtoId.C2SShenYuData_ID);
  c_C2JSZHeart = () => this.send(ProtoId.C2JSZHeart_ID);
  c_C2JSZLogin = () => this.send(ProtoId.C2JSZLogin_ID);
  c_C2SShenYuSaveTigs = (Tigs: number[], Clear: boolean) => this.send(ProtoId.C2SShenYuSaveTigs_ID, { Tigs, Clear });
  c_C2SShenYuGuide = (GuideTag: number) => this.send(ProtoId.C2SShenYuGuide_ID, { GuideTag });
  c_C2SShenYuTriggerEnterMapEvent = () => this.send(ProtoId.C2SShenYuTriggerEnterMapEvent_ID);

  // The map

  c_C2JSZMap = (State = 0) => this.send(ProtoId.C2JSZMap_ID, { State });
  c_C2JSZBlocks = (Center: number) => this.send(ProtoId.C2JSZBlocks_ID, { Center });
  c_C2JSZBuildings = (Blocks: number[]) => this.send(ProtoId.C2JSZBuildings_ID, { Blocks });
  c_C2JSZBuilding = (Block: number) => this.send(ProtoId.C2JSZBuilding_ID, { Block });
  c_C2JSZPlayerMapShow = (UserIds: number[]) => this.send(ProtoId.C2JSZPlayerMapShow_ID, { UserIds });
  c_C2JSZMainCity = () => this.send(ProtoId.C2JSZMainCity_ID);

  /** Takes land, or attacks what stands there. The holder, or the guard, is named for a cell that has one. */
  c_C2JSZOccupyBlock(Block: number, UserId = 0): boolean {
    return this.ask(ProtoId.C2JSZOccupyBlock_ID, { Block, UserId });
  }

  /** Leaves an altar to whoever wants it. */
  c_C2JSZGiveUpBlock(Block: number): boolean {
    return this.ask(ProtoId.C2JSZGiveUpBlock_ID, { Block });
  }

  c_C2JSZShenshouRewardInfo = () => this.send(ProtoId.C2JSZShenshouRewardInfo_ID);
  c_C2JSZShenshouReward(Block: number, AwardId: number): boolean {
    return this.ask(ProtoId.C2JSZShenshouReward_ID, { Block, AwardId });
  }

  // The dungeon bosses

  /** The replies are heard only between these two. */
  initEvent = () => SYFBN.I.initEvent();
  removeEvent = () => SYFBN.I.removeEvent();
  c_C2JSZZoneMove = (site: number) => SYFBN.I.c_C2JSZZoneMove(site);
  c_C2JSZZoneAttack = (userId: number, quiet = false) => SYFBN.I.c_C2JSZZoneAttack(userId, quiet);

  // Altars

  /** A prayer, alone or with a partner. */
  c_C2SSZMine(Block: number, PartnerId = '', PartnerType = 0): boolean {
    return this.ask(ProtoId.C2SSZMine_ID, { Block, PartnerId, PartnerType });
  }

  c_C2JSZPet = () => this.send(ProtoId.C2JSZPet_ID);
  c_C2JSZMineInfo(State: number): void {
    this.isOutputAsked = true;
    this.send(ProtoId.C2JSZMineInfo_ID, { State });
  }

  c_C2JSZMineRewardInfo = () => this.send(ProtoId.C2JSZMineRewardInfo_ID);
  c_C2JSZSettlement = () => this.send(ProtoId.C2JSZSettlement_ID);
  c_C2JSZMineReceiveReward(): boolean {
    return this.ask(ProtoId.C2JSZMineReceiveReward_ID);
  }

  // Reports, rankings, tasks

  c_C2JSZReadReport = (ReportIds: number[]) => this.send(ProtoId.C2JSZReadReport_ID, { ReportIds });
  c_C2JSZDeleteReport = (ReportIds: number[]) => this.send(ProtoId.C2JSZDeleteReport_ID, { ReportIds });
  c_C2JSZRanking = (Type: number, Start: number, Count: number) =>
    this.send(ProtoId.C2JSZRanking_ID, { Type, Start, Count });
  c_GetRankPrize(Type: number): boolean {
    return this.ask(ProtoId.C2JSZGetRankPrize_ID, { Type });
  }

  c_C2JSZOpenView = (View: number) => this.send(ProtoId.C2JSZOpenView_ID, { View });
  c_C2JSZGetMainPrize(TaskId: number): boolean {
    return this.ask(ProtoId.C2JSZGetMainPrize_ID, { TaskId });
  }

  c_C2JSZGetTaskPrize(TaskId: number): boolean {
    return this.ask(ProtoId.C2JSZGetTaskPrize_ID, { TaskId });
  }

  /** Of a stage of the season. */
  c_C2JSZGetStateTaskPrize(SzState: number): boolean {
    return this.ask(ProtoId.C2JSZGetStateTaskPrize_ID, { SzState });
  }

  // Items and purchases

  /** Uses some of a stack of the domain's bag. */
  c_C2JSZExchange(request: Sent<C2JSZExchange>, done?: () => void): boolean {
    return this.ask(ProtoId.C2JSZExchange_ID, request, { done });
  }

  c_C2JSZHornBuffReduction(): boolean {
    return this.ask(ProtoId.C2JSZHornBuffReduction_ID);
  }

  c_C2SShenYuGodAction(Type: PurchaseType): boolean {
    return this.ask(ProtoId.C2SShenYuGodAction_ID, { Type });
  }

  c_C2SShenYuHelpReward = () => this.send(ProtoId.C2SShenYuHelpReward_ID);
  c_C2SShenYuHelpGetReward(Page: number): boolean {
    return this.ask(ProtoId.C2SShenYuHelpGetReward_ID, { Page });
  }

  c_C2SShenYuFirstJoinAward(): boolean {
    return this.ask(ProtoId.C2SShenYuFirstJoinAward_ID);
  }

  c_C2SRandomShopOpen = () => this.send(ProtoId.C2SRandomShopOpen_ID);
  c_C2SRandomShopBuy(Id: number): boolean {
    return this.ask(ProtoId.C2SRandomShopBuy_ID, { Id });
  }

  c_C2SRandomShopRefresh(): boolean {
    return this.ask(ProtoId.C2SRandomShopRefresh_ID);
  }
}
