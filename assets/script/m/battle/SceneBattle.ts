import { act, isValid, type Node, type Sprite, stage } from '#engine';
import { BATTLE_TYPE, BtlCfg } from '#m/cfg/BtlCfg';
import { FrameConfig } from '#m/cfg/ComCfg';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { rowsOf } from '#m/cfg/table';
import { MapMove } from '#m/map/MapMove';
import { AudEng, AudioBGUri } from '#m/mgr/AudEng';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { showLayer } from '#m/ui/mapCover';
import { UIMgr } from '#m/ui/UIMgr';
import { setSprite } from '#m/uts/sprites';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';
import { ProtoId, type S2CBattlefieldReport } from '#types/proto';
import { BattlePlates } from './BattlePlates';
import { Fight } from './Fight';
import { isLadder, Series } from './play/Series';
import { BOSS_POS, ROLE_POS } from './seats';
import { LadderBars } from './shows/LadderBars';
import { showFTLog } from './trace';

/** A fight that has not moved on for this long, as in a hidden page, is ended: hosting would never go on after it. */
const STALL_MS = 20_000;
const GROUNDS = 'i/m/fightUI/map/';
const USUAL_GROUND = 'valley';
/** Room round the screen, so that a shake shows no edge. */
const GROUND_MARGIN = 32;
const GROUND_FADE = 0.25;
const LADDER_LABEL = 2;

/** The battle scene: takes fight reports in, shows one at a time, and tells the server and the game of each end. */
export class SceneBattle extends BattlePlates {
  private static current: SceneBattle | null = null;

  static get instance(): SceneBattle | null {
    return isValid(SceneBattle.current) ? SceneBattle.current : null;
  }

  background!: Node;
  map!: Sprite;
  battle!: Node;

  /** The report that `initData` starts when it is given none. */
  nextFightData: S2CBattlefieldReport | null = null;
  /** The last report received. */
  tempFightData: S2CBattlefieldReport | null = null;
  fight: Fight | null = null;

  private series: Series | null = null;
  private ladder: LadderBars | null = null;
  private hidesWorld = false;
  private watchdog: TimerHandle | null = null;
  private destroyWarCraftInvter: TimerHandle | null = null;

  /** The last report as text, to look at. */
  get debugReport(): string {
    return JSON.stringify(this.tempFightData);
  }

  override onLoad(): void {
    super.onLoad();
    SceneBattle.current = this;
    this.node.active = this.background.active = false;
    this.battle.on('child-added', this.addedChildHandler, this);
    this.battle.on('child-removed', this.removedChildHandler, this);
    this.addE(EId.On_FIGHT_RECEIVE_PROTO, this.initData);
    this.addE(EId.On_STOP_FIGHT, this.skipBattle);
    this.addEach([EId.On_JZJJ_ALL_SKIP, EId.On_Game_Stop], this.allSkipBattle);
    this.addE(EId.On_PlayBack, this.setZszzPlayBack);
    this.addE(EId.On_Catch_Pet, this.addCatchPet);
    this.addE(EId.On_FIGHT_ROUND_CHANGE, this.showRound);
    this.addE(EId.On_ResolutionChange, this.fitGround);
    UIMgr.I.clk(this.slExit, this.leavePreview, this);
    UIMgr.I.clk(this.BtnZsExit, () => this.skipBattle(), this);
    E.I.onE(EId.On_SceneBattleOnLoad);
  }

  /** Shows a report. It replaces the one that is showing, unless both belong to a series. */
  initData(given?: S2CBattlefieldReport | null): void {
    const report = given ?? (this.fight ? null : this.nextFightData);
    if (!report) return;
    const { SL_FIGHT_PREVIEW } = BATTLE_TYPE;
    if (this.tempFightData?.T === SL_FIGHT_PREVIEW && report.T !== SL_FIGHT_PREVIEW) E.I.onE(EId.On_DestroyDrgnPYPan);
    if (this.series?.accepts(report)) return;
    if (!MapCfg.I.isLoadMapComplete) {
      E.I.onE(EId.On_Send_Report, report);
      NetMgr.I.sendMessage(ProtoId.C2SEndFight_ID, { Idx: report.Idx });
      return;
    }
    // Whoever hears of the end may start yet another fight.
    while (this.fight) this.coverBattle(this.fight.report, report);
    this.series = new Series(report);
    this.ladder = isLadder(report.T) ? new LadderBars(report.T === BATTLE_TYPE.TianTi_Shuang) : null;
    this.begin(report);
  }

  /** Ends the playing fight; a ladder series goes with it. With `force`, as at a map change, only some kinds end. */
  skipBattle(force = false): void {
    const kind = this.fight?.report.T;
    if (kind === undefined) return;
    if (force && rowsOf(Config.I.Cfg_FightScene_Data).find((row) => row.FBType === `${kind}`)?.KillFight !== 1) return;
    if (force || isLadder(kind)) this.allSkipBattle();
    else this.destroyWarCraft();
  }

  /** Ends the playing fight and the rest of its series. */
  allSkipBattle(): void {
    if (this.series) this.series.isAllSkip = true;
    this.destroyWarCraft();
  }

  /** Leaves the scene idle, whatever it was doing. */
  closeBattle(error?: unknown): void {
    if (error) console.error('closeBattle:', error);
    this.allSkipBattle();
  }

  addCatchPet(): void {
    this.fight?.initCatchPet();
  }

  /** After a reconnect the server has forgotten the series: the playing fight is its last. */
  resumeFight(): void {
    if (this.series) this.series.isAllSkip = true;
  }

  /** The one way out of a fight. `keepShown` leaves the screen to a report that starts at once. */
  destroyWarCraft(keepShown = false): void {
    const { fight, series } = this;
    if (!fight) return;
    const { report } = fight;
    showFTLog(`.================结束战斗_destroyWarCraft,类型:${RoleM.I.userID},${report.T},idx:${report.Idx}`);
    this.fight = this.fightRepot = this.nextFightData = null;
    this.cancel(this.watchdog);
    fight.destroyPool();
    this.hidePlates();
    this.node.stopAllActions();
    this.node.setPosition(0, 0);

    const next = series?.advance();
    if (next) {
      Tool.I.log('--连播----------- ');
      this.ladder?.nextFight();
      this.begin(next);
      return;
    }
    this.series = this.ladder = null;
    BtlCfg.I.isFight = false;
    BtlCfg.I.fightType = 0;
    BtlCfg.I.isEndFight = Boolean(series?.hasSeveral);
    RoleM.I.isFighting = false;
    RoleM.I.isRealFighting = false;
    showFTLog(`.================发送C2SEndFight_ID:${report.Idx}`);
    NetMgr.I.sendMessage(ProtoId.C2SEndFight_ID, { Idx: report.Idx });
    if (report.T === BATTLE_TYPE.DFJJ_YX || report.T === BATTLE_TYPE.DFJJ_TT) {
      NetMgr.I.sendMessage(ProtoId.C2SNBAFinalFightEnd_ID);
    }
    if (keepShown) Tool.I.log('--没进入----------- ');
    else this.leaveScreen(report);
    E.I.onE(EId.On_FIGHT_END);
    E.I.onE(EId.On_FIGHT_REAL_END, report.Win, report);
  }

  private coverBattle(showing: S2CBattlefieldReport, next: S2CBattlefieldReport): void {
    Tool.I.log('--有下场战报----------- ');
    showFTLog(`.================结束战斗_极限情况,类型:${next.T},idx:${next.Idx},${showing.T},idx:${showing.Idx}`);
    if (this.series) this.series.isAllSkip = true;
    this.destroyWarCraft(true);
  }

  private begin(report: S2CBattlefieldReport): void {
    showFTLog(`.================开始战斗!!${RoleM.I.userID},${report.T},${report.Idx}`);
    this.fightRepot = this.nextFightData = this.tempFightData = report;
    BtlCfg.I.isFight = true;
    BtlCfg.I.isBattleShow = true;
    BtlCfg.I.isEndFight = false;
    BtlCfg.I.fightType = report.T;
    RoleM.I.isFighting = true;
    RoleM.I.isRealFighting = true;
    const fight = new Fight(report, {
      node: this.node,
      battle: this.battle,
      onReady: () => this.onReady(fight),
      onTotals: () => this.ladder && this.showLadderBars(this.ladder.setTianTiAllHp(fight.playback.state)),
      onProgress: (isHeld) => this.watch(!isHeld),
      onFinished: () => this.destroyWarCraft(),
      closeBattle: (error) => this.closeBattle(error),
    });
    this.fight = fight;
    this.watch(true);
    try {
      this.takeScreen(report);
      E.I.onE(EId.On_Send_Report, report);
      E.I.onE(EId.On_FIGHT_STAR, report);
      // A listener may have skipped it.
      if (this.fight !== fight) return;
      fight.playback.tellBossBars();
      fight.initWarCraft();
    } catch (error) {
      this.closeBattle(error);
    }
  }

  private onReady({ report, AllUnit }: Fight): void {
    const index = this.series?.index ?? 0;
    this.watch(true);
    this.showPlates(report);
    if (isLadder(report.T)) E.I.onE(EId.On_SetFamFgtLabel, index, LADDER_LABEL);
    if (report.T !== BATTLE_TYPE.Family_Fight) return;
    E.I.onE(EId.On_AddFamFgt, AllUnit, ROLE_POS, BOSS_POS);
    E.I.onE(EId.On_SetFamFgtLabel, index);
  }

  /** On the page's clock, which runs on when no frames come. */
  private watch(isDue: boolean): void {
    this.cancel(this.watchdog);
    if (isDue) this.watchdog = this.after(STALL_MS, this.allSkipBattle);
  }

  private takeScreen({ T }: S2CBattlefieldReport): void {
    this.cancel(this.destroyWarCraftInvter);
    MapMove.I.stopGmMap();
    E.I.onE(EId.On_CLIENT_BATTLE_PAUSE, true);
    E.I.onE(EId.On_CLEAN_CHACT_FIGHT_BTN);
    if (T !== BATTLE_TYPE.STAGE_MONSTER) AudEng.I.playBgMusic(Math.random() < 0.5 ? AudioBGUri.bg8 : AudioBGUri.bg9);
    if (this.node.active) return;
    this.node.active = this.background.active = true;
    const ground = this.map.node;
    ground.opacity = 0;
    const reveal = () => {
      this.fitGround();
      ground.runAction(
        act.sequence(
          act.fadeIn(GROUND_FADE),
          act.call(() => this.coverWorld(true)),
        ),
      );
    };
    setSprite(this.map, GROUNDS + (MapCfg.I.currentMap?.BossMap || USUAL_GROUND), reveal, 'jpg');
  }

  private fitGround(): void {
    const { node } = this.map;
    const { width, height } = stage.size;
    // Before the first fight it has no picture.
    if (node.width) node.scale = Math.max((width + GROUND_MARGIN) / node.width, (height + GROUND_MARGIN) / node.height);
  }

  private leaveScreen({ T }: S2CBattlefieldReport): void {
    this.node.active = false;
    this.map.node.stopAllActions();
    this.coverWorld(false);
    BtlCfg.I.isBattleShow = false;
    if (!MapCfg.I.mapFightNow) MapMove.I.hideMBG(true);
    if (T !== BATTLE_TYPE.STAGE_MONSTER) {
      this.destroyWarCraftInvter = this.after(FrameConfig.FrameRateTime, () => {
        const map = MapCfg.I.currentMap;
        if (map) E.I.onE(EId.On_Change_BgMusic, map.MapId);
      });
    }
    E.I.onE(EId.On_CLIENT_BATTLE_PAUSE, false);
    E.I.onE(EId.On_RemoveFamFgt);
    E.I.onE(EId.On_BATTLE_FIGHT_END);
  }

  /** What the ground covers need not be drawn. A map that a window has hidden is left to that window. */
  private coverWorld(covered: boolean): void {
    const world = GmMgr.current?.map;
    if (!world || !(covered ? world.opacity > 0 : this.hidesWorld)) return;
    this.hidesWorld = covered;
    showLayer(world, !covered);
  }

  private leavePreview(): void {
    this.skipBattle();
    this.slExit.active = this.slTips.active = false;
  }
}
