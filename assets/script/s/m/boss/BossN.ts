import { BosCfg, BossSceneType, WorldBossState } from '#m/cfg/BosCfg';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { type Keyed, keyRows, rowsOf } from '#m/cfg/table';
import { updatedHealth } from '#m/map/units/health';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { ANSWER_WITHIN_MS, NO_ANSWER, tellRefusal } from '#m/ui/OpenRequests';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { DAY } from '#m/uts/timeUnits';
import { ActComM } from '#s/com/actCom/ActComM';
import { OwnFights } from '#s/com/fights/OwnFights';
import { canPay } from '#s/m/bag/costs';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import { GameRunTime } from '#s/reg/GameRunTime';
import type * as proto from '#types/proto';
import { Msg, ProtoId } from '#types/proto';
import { BossM } from './BossM';
import { CureM } from './CureM';
import { InspireM } from './InspireM';
import {
  BOSS_PAGES,
  BossFn,
  BossText,
  GoalState,
  type InspirePay,
  MultiState,
  OUT_OF_STAMINA,
  REALM_MAP,
  ShieldState,
  SoloKind,
  WORLD_BOSS_ACT,
} from './ids';
import { instanceType, reviveCost } from './roleInScene';

/** The leave reply of the boss home has one of these when the server puts the role out. */
const PUT_OUT = [OUT_OF_STAMINA, 4043];
const IN_PLACE = 1;

const SCENE_KINDS: Keyed<BossSceneType> = {
  [MapType.DRBOSS]: BossSceneType.multiplayer_boss,
  [MapType.JJBOSS]: BossSceneType.worldBoss,
  [MapType.BOSHOME]: BossSceneType.bossHome,
  [REALM_MAP]: BossSceneType.bossMJ,
};

/** The outcomes of any request to enter a boss scene. Hosting goes on with its next task when it is refused. */
export const ENTERING = {
  done: () => GameRunTime.I.ClearAll(),
  refused: (tag: number) => tag !== NO_ANSWER && SetN.I.s_helpNext(),
};

/** The messages of the kinds that `BossM` keeps, and of cure, inspiring and revival in all scenes. */
export class BossN extends NetBse {
  static get I(): BossN {
    return single(BossN);
  }

  /** A revival has no reply of its own: the role's life state tells. */
  private reviving: TimerHandle | null = null;
  /** Until the next personal or VIP boss can be fought again. */
  private rising: TimerHandle | null = null;
  /** The scene is left for another, which the boss window would cover. */
  private isMovingOn = false;
  private hasArrived = false;
  /** The role stands outside again, and the message that says why may still come. */
  private justLeft = BossSceneType.default;
  private mapKind: number = MapType.Default;

  override init(): void {
    this.hearScenes();
    this.hearSolo();
    this.hearMulti();
    this.hearWorld();
    this.hearHome();
    this.hearBounty();
  }

  override onDrop(): void {
    this.stopReviving();
    if (this.rising) TaskQueue.I.clearTimeout(this.rising);
  }

  reOpenBossWin(tab: number, subTab: number, opened?: () => void): void {
    Views.BossP.Show(tab, subTab, 0, opened);
  }

  /** The end of every leave reply: tells the bars, and brings the window back at the kind's page. */
  leftScene(kind: BossFn, tag?: number): void {
    const [tab, subTab] = BOSS_PAGES[kind];
    BosCfg.I.currSceneType = BossSceneType.default;
    E.I.onE(EId.On_OutBossScene, tag);
    if (!SetM.I.AutoHelperState) this.reOpenBossWin(tab, subTab);
    this.isMovingOn = false;
  }

  /** The leave request of the scene that the role is in, if it is of this module's kinds. */
  leaveScene(): void {
    const exits: Keyed<() => void> = {
      [MapType.DRBOSS]: () => this.c2sMBLS(BossM.I.enterSid),
      [MapType.JJBOSS]: () => this.ask(ProtoId.C2SLeaveActive_ID, { AId: WORLD_BOSS_ACT }),
      [MapType.BOSHOME]: () => this.ask(ProtoId.C2SBossHomeLeaveScene_ID),
      [MapType.XSBOSS]: () => this.ask(ProtoId.C2SXuanShangBossLeaveScene_ID),
    };
    exits[instanceType()]?.();
  }

  saveSettings(Home: boolean, settings: object): void {
    this.send(ProtoId.C2SBossSettings_ID, { Home, Json: JSON.stringify(settings) });
    E.I.onE(EId.On_BossSettings);
  }

  // In any scene

  /** Rises where the role lies, for the map's price. */
  cRevLife(ReviveType = IN_PLACE, lacks?: () => void): void {
    const cost = reviveCost();
    if (!RoleM.I.d.LifeState || !cost || this.reviving) return;
    if (!canPay(cost)) {
      MsgToast.Show(Config.I.getMsgC(BossText.lacksReviveItem, Config.I.GetCfgItem(cost.id)?.Name ?? ''));
      lacks?.();
      return;
    }
    this.reviving = TaskQueue.I.setTimeout(() => this.stopReviving(), ANSWER_WITHIN_MS);
    this.send(ProtoId.C2SReviveLife_ID, { ReviveType });
  }

  cTreat(refused?: () => void): void {
    this.ask(ProtoId.C2STreatPlayer_ID, {}, { refused });
  }

  /** Buys one step of the attack bonus; 0 only asks for its state. */
  c2SIpe(Type: InspirePay | 0, refused?: () => void): void {
    if (Type) this.ask(ProtoId.C2SBossInspireBuy_ID, { Type }, { done: () => this.c2SIpe(0), refused });
    else this.send(ProtoId.C2SBossInspire_ID);
  }

  c2sER(): void {
    this.send(ProtoId.C2SEnemyRecord_ID);
  }

  c2sGD(): void {
    this.send(ProtoId.C2SGetBossGoodDrop_ID);
  }

  // Personal and VIP bosses

  fightSolo(kind: SoloKind, Id: number): void {
    const isVip = kind === SoloKind.vip;
    const kinds = isVip ? BATTLE_TYPE.Boss_Vip : BATTLE_TYPE.Boss_Personal;
    const [tab, subTab] = BOSS_PAGES[isVip ? BossFn.vip : BossFn.personal];
    const own = { kinds, back: () => Views.BossP.Show(tab, subTab) };
    if (isVip) OwnFights.I.ask(own, ProtoId.C2SBossVipStart_ID, { Id });
    else OwnFights.I.ask(own, ProtoId.C2SBossPersonalFight_ID, { Id });
  }

  sweepSolo(kind: SoloKind, Id: number): void {
    if (kind === SoloKind.vip) this.ask(ProtoId.C2SBossVipSweep_ID, { Id });
    else this.ask(ProtoId.C2SBossPersonalSweep_ID, { Id });
  }

  // Multi-person bosses

  C2SMBI(): void {
    this.send(ProtoId.C2SMultiBossInfo_ID);
  }

  /** The reminder enters for one fight. */
  c2sMBJS(Id: number, forOneFight = false): void {
    const model = BossM.I;
    const refused = (tag: number) => {
      model.mul_autoFgtTipBossId = 0;
      ENTERING.refused(tag);
    };
    model.sltDt = Config.I.Cfg_Boss_Multi_Data[Id] ?? null;
    model.mul_autoFgtTipBossId = forOneFight ? Id : 0;
    this.ask(ProtoId.C2SMultiBossJoinScene_ID, { Id }, { ...ENTERING, refused });
  }

  c2sMBLS(Id: number): void {
    this.ask(ProtoId.C2SMultiBossLeaveScene_ID, { Id });
  }

  cGetBI(): void {
    this.ask(ProtoId.C2SMultiBossGetBuyInfo_ID);
  }

  c2sBTs(Times: number): void {
    const done = () => this.cGetBI();
    this.ask(ProtoId.C2SMultiBossBuyTimes_ID, { Times }, { done });
  }

  /** Asks for the damage list of a boss. */
  sendMBD(Id: number): void {
    this.send(ProtoId.C2SMultiBossGetMyDamage_ID, { Id });
  }

  // The world boss

  c2sJA(): void {
    this.ask(ProtoId.C2SJoinActive_ID, { AId: WORLD_BOSS_ACT }, ENTERING);
  }

  cWBRGP(Id: number): void {
    this.ask(ProtoId.C2SWorldBossReachGoalGetPrize_ID, { Id });
  }

  rollDice(): void {
    const { State, MyPoints } = BossM.I.wbShield;
    const refused = () => (BossM.I.isAutoDice = false);
    if (State !== ShieldState.dice || MyPoints) return;
    this.ask(ProtoId.C2SWorldBossStakePoints_ID, {}, { refused });
  }

  // The boss home

  /** Keeps the boss that is chosen on this floor, or chooses one. */
  cBHJS(HomeId: number): void {
    const { BossHomeNet, BossHomeUILoaded, BossHomeMapLoaded } = DragonBallId;
    const ready = () => E.I.onE(EId.On_BossHomeInitEnd);
    DragonBall.I.AddConfig('BossHome', [BossHomeNet, BossHomeUILoaded, BossHomeMapLoaded], ready);
    BossM.I.selectHomeBoss(HomeId);
    this.ask(ProtoId.C2SBossHomeJoinScene_ID, { HomeId }, ENTERING);
  }

  cBuyP(): void {
    this.ask(ProtoId.C2SHomeBossIfUseBodyPower_ID);
  }

  cHBAB(State: number): void {
    this.send(ProtoId.C2SHomeBossAutoBuy_ID, { State });
  }

  cHBGTB(): void {
    this.send(ProtoId.C2SHomeBossGetTempBag_ID);
  }

  /** Takes everything out of the home's warehouse. */
  cHBRTB(): void {
    this.ask(ProtoId.C2SHomeBossReceiveTempBag_ID);
  }

  // The bounty

  xs_c_info(): void {
    this.send(ProtoId.C2SXuanShangBossInfo_ID);
  }

  xs_c_accept(): void {
    this.ask(ProtoId.C2SXuanShangBossAccept_ID);
  }

  xs_c_giveUp(): void {
    this.ask(ProtoId.C2SXuanShangBossGiveUp_ID);
  }

  xs_c_refresh(Type: number): void {
    this.ask(ProtoId.C2SXuanShangBossRefresh_ID, { Type });
  }

  xs_c_buyT(Type: number): void {
    this.ask(ProtoId.C2SXuanShangBossBuyTimes_ID, { Type });
  }

  xs_c_join(BossID: number): void {
    this.ask(ProtoId.C2SXuanShangBossJoinScene_ID, { BossID }, ENTERING);
  }

  xs_c_help(Type: number): void {
    this.ask(ProtoId.C2SXuanShangBossCallHelp_ID, { Type });
  }

  xs_c_reward(): void {
    this.ask(ProtoId.C2SXuanShangBossScoreReward_ID);
  }

  private hearScenes(): void {
    this.addE(RoleM.I.getAttrEId('LifeState'), this.stopReviving);
    this.addE(EId.On_ExitCurrScene, (type) => (this.isMovingOn = type !== MapType.Default));
    this.addE(EId.On_InitMonsterToMap, this.arrived);
    this.hearDone(ProtoId.S2CChangeMap_ID, ({ MapId }) => {
      this.mapKind = Config.I.Cfg_Map_Data[MapId]?.InstanceType ?? MapType.Default;
      BosCfg.I.currSceneType = SCENE_KINDS[this.mapKind] ?? BosCfg.I.currSceneType;
      this.justLeft = BossSceneType.default;
      if (this.mapKind !== MapType.JJBOSS) BossM.I.wbInfo = null;
    });
    this.relay(ProtoId.S2CTreatData_ID, EId.On_TreatDataChange, (data) => CureM.I.setData(data));
    this.relay(ProtoId.S2CTreatPlayer_ID, EId.On_TreatPlayerOver);
    this.hearDone(ProtoId.S2CBossInspire_ID, (record) => InspireM.I.set(record));
    this.hear(ProtoId.S2CBossKickOut_ID, (notice) => {
      BossM.I.kickOut = notice;
      E.I.onE(EId.On_KickOutTimestamp, notice);
    });
    this.hearDone(ProtoId.S2CEnemyRecord_ID, (reply) => Views.Enemy.I?.updateUI(reply));
    this.hearDone(ProtoId.S2CGetBossGoodDrop_ID, ({ Items }) => Views.ItmDrp.I?.updateUI(Items));
  }

  private hearSolo(): void {
    const store = (known: Keyed<proto.SoloBoss>, list: proto.SoloBoss[]) => {
      Object.assign(
        known,
        keyRows(list, ({ Id }) => Id),
      );
      E.I.onE(EId.On_SoloBossInfo);
      this.awaitSolo();
    };
    this.hearDone(ProtoId.S2CBossPersonalInfo_ID, ({ Items }) => store(BossM.I.bossPI, Items));
    this.hearDone(ProtoId.S2CBossVipInfo_ID, ({ Items }) => store(BossM.I.vipBI, Items));
    this.relay(ProtoId.S2CBossPersonalSweep_ID, EId.On_BossPersonalSweep);
    this.relay(ProtoId.S2CBossVipSweep_ID, EId.On_BossVipSweep);
  }

  /** A boss that has risen again is no news of the server's, but lights its badge. */
  private awaitSolo(): void {
    const { bossPI, vipBI } = BossM.I;
    const next = Math.min(...[bossPI, vipBI].flatMap(rowsOf).flatMap(({ NT }) => (NT > Now() ? NT : [])));
    if (this.rising) TaskQueue.I.clearTimeout(this.rising);
    this.rising = null;
    if (next === Infinity) return;
    this.rising = TaskQueue.I.setTimeout(
      () => {
        E.I.onE(EId.On_SoloBossInfo);
        this.awaitSolo();
      },
      1000 * Math.min(next - Now(), DAY),
    );
  }

  private hearMulti(): void {
    const bus = E.I;
    const model = BossM.I;
    this.hear(ProtoId.S2CMultiBossStart_ID, ({ Tag }) => Tag && tellRefusal(Tag));
    this.relay(ProtoId.S2CMultiBossInfo_ID, EId.On_BossInfoUpt, ({ Items }) => model.setBI(Items));
    this.relay(ProtoId.S2CMultiBossPlayerInBoss_ID, EId.On_MultiBossPlayerInBoss, (place) => (model.pInBos = place));
    this.relay(ProtoId.S2CMultiBossJoinScene_ID, EId.On_UptMulBosJoinSid, ({ Id }) => {
      // Whoever comes back after a lost line may find the contest over, and whoever enters may have to begin it.
      const { State = MultiState.contested } = model.getIBI(Id) ?? {};
      model.joinSid = State === MultiState.contested ? Id : 0;
      model.enterSid = Id;
      model.sltDt = Config.I.Cfg_Boss_Multi_Data[Id] ?? null;
    });
    this.hearDone(ProtoId.S2CMultiBossLeaveScene_ID, () => {
      const isOver = model.getIBI(model.enterSid)?.State === MultiState.gone && !this.isMovingOn;
      model.enterSid = model.mul_autoFgtTipBossId = 0;
      if (this.comesFrom(BossSceneType.multiplayer_boss)) this.leftScene(BossFn.multi);
      if (isOver) SetN.I.s_helpNext();
    });
    this.relay(ProtoId.S2CMultiBossGetBuyInfo_ID, EId.On_BGetBuyInfo, (terms) => (model.buyInfo = terms));
    this.relay(ProtoId.S2CMultiBossGetDamageLog_ID, EId.On_MultiBossDamageRankChange, (log) => {
      model.rankDL[log.Id] = log;
      if (log.Id === model.enterSid) bus.onE(EId.On_MBDCR, log);
    });
    this.hearDone(ProtoId.S2CMultiBossGetMyDamage_ID, (list) => {
      model.MyDamage[list.Id] = list;
      bus.onE(EId.On_MultiBossGetMyDamage);
      if (list.Id === model.enterSid) bus.onE(EId.On_MBDCR, list);
    });
  }

  private hearWorld(): void {
    const bus = E.I;
    const model = BossM.I;
    this.hearDone(ProtoId.S2CActIcon_ID, ({ Time }) => Time && ActComM.I.setTimes([Time]));
    this.hearDone(ProtoId.S2CJoinActive_ID, ({ AId }) => AId === WORLD_BOSS_ACT && bus.onE(EId.On_QuanminBossTips, ''));
    this.hearDone(ProtoId.S2CLeaveActive_ID, this.soutAct.bind(this));
    this.hearDone(ProtoId.S2CWorldBossCloseScene_ID, this.sOutSce.bind(this));
    this.hearDone(ProtoId.S2CBossRefreshTime_ID, ({ Time }) => {
      model.BRTime = Time;
      bus.onE(EId.On_BossRefreshTime);
      this.announceWorldBoss();
    });
    this.hearDone(ProtoId.S2CWorldBossEnd_ID, ({ Time }) => {
      model.BEndTime = Time;
      bus.onE(EId.On_WorldBossEnd);
      this.announceWorldBoss();
    });
    this.relay(ProtoId.S2CWorldBossLevel_ID, EId.On_WBInfoUpt, (level) => (model.wbLevel = level));
    this.hearDone(ProtoId.S2CMonsterEnterMap_ID, (unit) => {
      if (this.mapKind !== MapType.JJBOSS) return;
      model.wbInfo = new Msg.S2CMonsterEnterMap(unit);
      bus.onE(EId.On_WBInfoUpt);
    });
    this.hearDone(ProtoId.S2CUpMonsterInfo_ID, (update) => {
      if (model.wbInfo?.Id !== update.Id) return;
      Object.assign(model.wbInfo, updatedHealth(model.wbInfo, update));
      bus.onE(EId.On_WBInfoUpt);
    });
    this.relay(ProtoId.S2CWorldBossOwner_ID, EId.On_WBOwnerUpt, ({ Owner }) => {
      model.wbOwner = Owner ?? new Msg.BossOwnerData();
    });
    this.hearDone(ProtoId.S2CWorldBossRank_ID, ({ Items }) => {
      model.wbRank = Items;
      bus.onE(EId.On_WBRankUpt);
      bus.onE(EId.On_MBDCR, { Items });
    });
    this.addE(
      EId.On_MBDCS,
      () => this.mapKind === MapType.JJBOSS && bus.onE(EId.On_MBDCR, { Items: [...model.wbRank] }),
    );
    this.relay(ProtoId.S2CWorldBossReachGoalPrize_ID, EId.On_WorldBossReachGoalPrize, ({ FightTimes, Items }) => {
      model.WldFTimes = FightTimes;
      model.WldRGP = Object.fromEntries(Items.map(({ Id, State }) => [Id, State]));
    });
    this.relay(ProtoId.S2CWorldBossReachGoalGetPrize_ID, EId.On_WorldBossReachGoalPrize, ({ Id }) => {
      model.WldRGP[Id] = GoalState.claimed;
    });
    this.hearDone(ProtoId.S2CWorldBossBreakShieldInfo_ID, (shield) => {
      model.wbShield = shield;
      bus.onE(EId.On_WBShieldInfoChange);
      if (model.isAutoDice) this.rollDice();
    });
    this.relay(ProtoId.S2CWorldBossStakePoints_ID, EId.On_WBShieldInfoChange, ({ Points }) => {
      model.wbShield.MyPoints = Points;
    });
  }

  private hearHome(): void {
    const bus = E.I;
    const model = BossM.I;
    this.hear(ProtoId.S2CBossHomeLeaveScene_ID, this.sBHLS);
    this.relay(ProtoId.S2CHomeBossInfo_ID, EId.On_HomeBossInfoUpt, ({ Items }) => model.sHBInfo(Items));
    this.hearDone(ProtoId.S2CBossHomeJoinScene_ID, ({ HomeId }) => {
      BosCfg.I.currSceneType = BossSceneType.bossHome;
      model.hJoinHid = HomeId;
      model.selectHomeBoss(HomeId);
      model.hJoinBid = model.hSltCfg?.BossId ?? 1;
      model.clsHBLData();
      bus.onE(EId.On_S2CBossHomeJoinScene, HomeId);
      DragonBall.I.AddOne(DragonBallId.BossHomeNet, true);
    });
    this.hearDone(ProtoId.S2CHomeBossDamageRank_ID, (rank) => {
      model.HBLData = rank;
      bus.onE(EId.On_HomeBossDamageRkUpt, rank);
    });
    this.relay(ProtoId.S2CHomeBossTempBagAdd_ID, EId.On_S2CHomeBossTempBagAdd, ({ Items }) =>
      model.HBCurAward.push(...Items),
    );
    this.hearDone(ProtoId.S2CHomeBossReceiveTempBag_ID, () => model.clsHBRTB());
    this.relay(ProtoId.S2CHomeBossGetTempBag_ID, EId.On_S2CHomeBossGetTempBag, ({ Items }) => {
      model.HBTempBag = Items;
    });
  }

  private hearBounty(): void {
    const bus = E.I;
    const model = BossM.I;
    this.hearDone(ProtoId.S2CXuanShangBossInfo_ID, (state) => {
      model.xs_bossInfo = state;
      bus.onE(EId.On_S2CXuanShangBossInfo, state);
    });
    this.hearDone(ProtoId.S2CXuanShangMonsterData_ID, (monster) => {
      model.xs_MonsterInfo = monster;
      bus.onE(EId.On_S2CXuanShangMonsterData, monster);
    });
    this.hearDone(ProtoId.S2CXuanShangBossLeaveScene_ID, () => this.leftScene(BossFn.bounty));
    this.hearDone(ProtoId.S2CXuanShangBossBuyTimes_ID, EId.On_S2CXuanShangBossBuyTimes);
    this.hearDone(ProtoId.S2CXuanShangBossRefresh_ID, EId.On_S2CXuanShangBossRefresh);
    this.hearDone(ProtoId.S2CXuanShangBossAccept_ID, EId.On_S2CXuanShangBossAccept);
    this.hearDone(ProtoId.S2CXuanShangBossJoinScene_ID, EId.On_S2CXuanShangBossJoinScene);
    this.hearDone(ProtoId.S2CXuanShangBossCallHelp_ID, EId.On_S2CXuanShangBossCallHelp);
    this.hearDone(ProtoId.S2CXuanShangBossGiveUp_ID, EId.On_S2CXuanShangBossGiveUp);
    this.hear(ProtoId.S2CXuanShangResult_ID, EId.On_S2CXuanShangResult);
    this.hearDone(ProtoId.S2CXuanShangBossScoreReward_ID, EId.On_S2CXuanShangBossScoreReward);
    this.hear(ProtoId.S2CTeamFightStateChange_ID, EId.On_S2CTeamFightStateChange);
  }

  /** The server may also move the role out of a scene without any leave reply. */
  private arrived(): void {
    // At the login the top bar comes after the boss's times.
    if (!this.hasArrived) this.announceWorldBoss();
    this.hasArrived = true;
    InspireM.I.enter();
    if (instanceType() !== MapType.Default) {
      this.isMovingOn = false;
    } else if (BosCfg.I.currSceneType !== BossSceneType.default) {
      this.justLeft = BosCfg.I.currSceneType;
      BosCfg.I.currSceneType = BossSceneType.default;
    }
  }

  /** Asked once for each leave message, which may come before or after the map outside. */
  private comesFrom(scene: BossSceneType): boolean {
    const isRight = [BosCfg.I.currSceneType, this.justLeft].includes(scene);
    if (isRight) this.justLeft = BossSceneType.default;
    return isRight;
  }

  private stopReviving(): void {
    if (this.reviving) TaskQueue.I.clearTimeout(this.reviving);
    this.reviving = null;
  }

  private announceWorldBoss(): void {
    const calls = BossM.I.isWorldOpen && OpenLmtM.isOpen(BossFn.world) && this.mapKind !== MapType.JJBOSS;
    E.I.onE(EId.On_QuanminBossTips, calls ? '世界首领已开启' : '');
  }

  private sBHLS({ Tag }: proto.S2CBossHomeLeaveScene): void {
    if ((Tag && !PUT_OUT.includes(Tag)) || !this.comesFrom(BossSceneType.bossHome)) return;
    const model = BossM.I;
    model.clsHBLData();
    model.clsHBRTB();
    model.hJoinHid = 0;
    model.HBCurAward = [];
    // On the way to another floor, the choice is already that floor's.
    if (!this.isAsking(ProtoId.C2SBossHomeJoinScene_ID)) {
      model.hSltHid = 0;
      model.hSltCfg = undefined;
      model.hSltInfo = undefined;
    }
    this.leftScene(BossFn.home, Tag);
    if (Tag) SetN.I.s_helpNext();
  }

  private soutAct(): void {
    E.I.onE(EId.On_LobyUIBgActive, false);
    if (!this.comesFrom(BossSceneType.worldBoss)) return;
    this.forgetWorldScene();
    this.leftScene(BossFn.world);
  }

  private sOutSce(): void {
    BosCfg.I.wbActS = WorldBossState.close;
    if (!this.comesFrom(BossSceneType.worldBoss)) return;
    this.forgetWorldScene();
    BosCfg.I.currSceneType = BossSceneType.default;
    E.I.onE(EId.On_OutBossScene);
    const options = { btnType: MsgBoxBtnType.Close_Confirm, title: '提示' };
    const tell = () => MsgBox.ShowWithColor(Config.I.getMsgC(BossText.worldClosed), options);
    this.reOpenBossWin(...BOSS_PAGES[BossFn.world], tell);
    SetN.I.s_helpNext();
  }

  /** The goals stay: their list can also be opened outside, and no message comes for it. */
  private forgetWorldScene(): void {
    const wbShield = new Msg.S2CWorldBossBreakShieldInfo();
    BossM.I.wbOwner = new Msg.BossOwnerData();
    BossM.I.wbRank = [];
    BossM.I.wbShield = wbShield;
  }
}
