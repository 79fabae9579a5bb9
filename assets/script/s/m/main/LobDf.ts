import { isValid, type Label, Node, stage, touches } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { BATTLE_TYPE } from '#m/cfg/BtlCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { Report, ReportEnum } from '#m/net/Report';
import { Game } from '#m/sdk/Game';
import { hasAskedWindow } from '#m/ui/createUi';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { BagM } from '#s/m/bag/BagM';
import { BatRtL } from '#s/m/result/BatRtL';
import { SetM } from '#s/m/set/SetM';
import { GKM, type StageInfo } from '#s/m/stage/GKM';
import { GKN } from '#s/m/stage/GKN';
import { isBuilt, openBig } from '#s/uts/openBig';
import { sayClosed } from '#s/uts/sayClosed';
import { Msg, ProtoId, type S2CBattlefieldReport } from '#types/proto';
import { LobDfGuests } from './LobDfGuests';
import type { MenuUI } from './MenuUI';

/** By the child that holds each. */
const SUB_VIEWS = {
  NodeAct: 'p/m/main/UIAct',
  easyBtns: 'p/m/main/EasyBt',
  MainTask: 'p/m/main/MainTask',
  NodeChat: 'p/m/main/NodeChat',
  NodeR3: 'p/m/main/UIR3',
  NodeR2: 'p/m/main/UIR2',
};
const MAP_CHANGE_OVERLAY = 'p/m/guanKa/ChnMap';
const ALL_CLEARED = '关卡已全部通关';
const STAGES_BEFORE_AUTO = 30;
/** Long enough to see what the last fight has brought, and for better gear to be put on. */
const SHORT_WAIT_SECONDS = 5;
/** He may be about to tap. */
const AFTER_TOUCH_SECONDS = 2;
const SETTLED_MS = 3000;
const LONG_WAIT_SECONDS = 10;
/** A fight that was cut off or only watched has no result to wait for. */
const LONGEST_RESULT_SECONDS = 15;

/** The controls of ordinary maps, and the switch that lets the role fight stage after stage by itself. */
export class LobDf extends LobDfGuests {
  static override readonly nodeNames = Object.keys(SUB_VIEWS);
  declare static readonly I: LobDf | null;

  btnGKa!: Node;
  btnGKaTips!: Node;
  btnAtF!: Node;
  noGka!: Node;
  noAuto!: Node;
  fgtAni!: Node;
  autoT!: Node;
  autoLock!: Node;
  autoLb!: Label;
  gkTxt!: Label;
  MenuUI!: MenuUI;

  GK_Data: StageInfo | null = null;
  /** The stage timer runs, and the seconds it has left. */
  bClock = false;
  tmTmIn = 0;

  private _GKRedDotState = false;
  private _GKRedNumb = 0;
  /** Seconds for which the timer still waits for the result of the last fight. */
  private resultWait = 0;
  /** True for a while after each request: a refusal raises the same event as an arrival, and so leads to the next. */
  private hasAskedForMap = false;

  /** True once the player has looked at what waits in the stage window. */
  set GKRedDotState(seen: boolean) {
    this._GKRedDotState = seen;
    this.btnGKaTips.active = this._GKRedNumb > 0 && !this._GKRedDotState;
  }

  override onLoad(): void {
    for (const [child, prefabName] of Object.entries(SUB_VIEWS)) {
      UIMgr.I.createUi({ prefabName, parent: this.node.need(child) });
    }
  }

  override start(): void {
    this.addEln();
    // After a reload or a lost line it goes on before the lobby stands.
    if (SetM.I.AutoHelperState) this.checkGuanka();
    this.welcomeGuests();
    if (!this.bClock) this.startT(true);
    // Else the map raises its own event when it is ready.
    if (MapCfg.I.isLoadMapComplete && MapCfg.I.currentMapData) this.onMapReady();
    this.uUInfo();
  }

  onStageTap(): void {
    if (!this.GK_Data) {
      sayClosed();
      return;
    }
    this.GKRedDotState = true;
    if (MapCfg.I.autoFightStatus !== -1) openBig(UI_PH.GkaPan, 0);
    else if (isBuilt(UI_PH.WorldMap)) UIMgr.I.showPrefab(UI_PH.WorldMap, GmMgr.I.defaultUI);
  }

  onAutoTap(): void {
    const { d } = RoleM.I;
    if (!this.GK_Data) {
      sayClosed();
      return;
    }
    if (this.GK_Data.MapTG) {
      MsgToast.Show(ALL_CLEARED);
      d.AutoStage = 0;
      this.startT();
      return;
    }
    if (!this.hasAuto) {
      MsgToast.Show(Game.I.paymentsAreOff ? '通关30关后开启自动战斗' : '首充或者通关30关后开启自动战斗');
      return;
    }
    if (!GKM.I.getCanAuto()) return;
    if (!d.AutoStage) Report.I.Send(ReportEnum.Stage_AutoFgt);
    if (MapCfg.I.autoFightStatus < 0) {
      this.uAFSta();
      return;
    }
    this.sAutoFight(this.offersSmelting() || d.AutoStage ? 0 : 1);
  }

  /** Automatic fighting has been earned, by stages or by a first payment. */
  private get hasAuto(): boolean {
    const { FirstRechargeDate, FirstRechargeGiftStateNew } = RoleM.I.d;
    const cleared = (this.GK_Data?.SS ?? 1) - 1;
    return cleared >= STAGES_BEFORE_AUTO || Boolean(FirstRechargeDate || FirstRechargeGiftStateNew);
  }

  /** Switches automatic stage fighting on (1) or off (0), and tells the server. */
  sAutoFight(mode: number): void {
    RoleM.I.d.AutoStage = mode;
    NetMgr.I.sendMessage(ProtoId.C2SAutoStage_ID, { State: mode });
    this.startT(mode === 1);
  }

  /** Starts the wait for the next stage fight anew. It runs only while automatic fighting is on. */
  startT(soon = false): void {
    this.bClock = RoleM.I.d.AutoStage === 1;
    this.tmTmIn = this.bClock ? (soon ? SHORT_WAIT_SECONDS : LONG_WAIT_SECONDS) : 0;
    this.schedule(this.tUpdate, 1);
    this.uAFSta();
  }

  /** True draws the stage block at rest, false fighting by itself. */
  stAuto(resting: boolean): void {
    this.noGka.active = this.noAuto.active = resting;
    this.fgtAni.active = this.autoT.active = this.autoLb.node.active = !resting;
    if (resting || this.autoT.getChildByName('AnimNode')) return;
    const swirl = new Node('AnimNode');
    this.autoT.addChild(swirl);
    AiaCfg.I.showEffect('e/main/city/ui_8025', swirl, 'loop');
  }

  fightD(report?: S2CBattlefieldReport | null): void {
    this.resultWait = 0;
    if (MapData.I.currentMap && !MapData.I.isFieldMap) return;
    const isStageBoss = report?.T === BATTLE_TYPE.STAGE_BOSS;
    const won = isStageBoss && report.Win === 1;
    const change = GKM.I.getCanCMap();
    const isAuto = RoleM.I.d.AutoStage === 1;
    if (!isStageBoss) this.after(SETTLED_MS, () => this.changeMap());
    // A fight that could not be shown ends without its report, and may have cleared the map.
    if (!report && !RoleM.I.isFighting) this.changeMap();
    if (won && change?.isChange) this.leaveClearedMap(change.MapId);
    else if (isStageBoss && isAuto) this.sAutoFight(won && GKM.I.getCanAuto() ? 1 : 0);
    else if (!isAuto || this.tmTmIn <= 0) this.startT(isAuto);
    this.uAFSta();
  }

  private addEln(): void {
    this.addE(EId.On_GK_BossFight, this.startT);
    this.addE(EId.On_CancelYemailAutoFight, this.startT);
    this.addE(EId.On_InitMonsterToMap, this.onMapReady);
    this.addE(EId.On_DelMonsterFromMap, this.addMonster);
    this.addE(EId.On_FightResult_Close, this.fightD);
    this.addE(EId.On_FIGHT_END, this.fightEnd);
    this.addEach([EId.On_Role_CurrStage_Change, EId.On_Role_StageDrawTimes_Change], this.uUInfo);
    this.addE(EId.On_Role_AutoStage_Change, () => this.startT(true));
    for (const name of ['FirstRechargeDate', 'FirstRechargeGiftStateNew'] as const)
      this.addE(RoleM.I.getAttrEId(name), this.uAFSta);
    this.addE(EId.On_Telcop, this.hideMore);
    this.addE(EId.On_StartHelper, this.checkGuanka);
  }

  private uUInfo(): void {
    this.GK_Data = GKM.I.getCurrStage() ?? null;
    if (this.GK_Data) this.gkTxt.string = this.GK_Data.MapTG ? '已全部通关' : `第${this.GK_Data.SS}关`;
    this.initGKTips(GKM.I.getDrawsWaiting());
    this.uAFSta();
  }

  private initGKTips(waiting: number): void {
    const isNews = waiting > this._GKRedNumb;
    this._GKRedNumb = waiting;
    this.GKRedDotState = this._GKRedDotState && !isNews;
  }

  private uAFSta(): void {
    this.stAuto(RoleM.I.d.AutoStage !== 1);
    this.autoLock.active = !this.hasAuto && !this.GK_Data?.MapTG;
    this.autoLb.string = this.tmTmIn > 0 ? `${this.tmTmIn}秒后挑战` : '挑战中';
  }

  private tUpdate(): void {
    if (this.resultWait > 0) {
      if (BatRtL.I.awaitsResult) return;
      if (--this.resultWait === 0 && !this.bClock) this.startT(true);
      return;
    }
    if (!this.bClock || this.isBusy()) return;
    if (--this.tmTmIn <= 0) this.tFinish();
    this.uAFSta();
  }

  private isBusy(): boolean {
    const { isLoadMapComplete, autoFightStatus } = MapCfg.I;
    const changesMap = !isLoadMapComplete || isValid(UIMgr.I.prefabPath2Component.get(MAP_CHANGE_OVERLAY));
    const isBlocked = changesMap || !MapData.I.isFieldMap || autoFightStatus < 0;
    const isInUse = hasAskedWindow() || stage.time - touches.beganAt < AFTER_TOUCH_SECONDS;
    return isBlocked || isInUse || RoleM.I.isFighting || GKM.I.isHeld;
  }

  private tFinish(): void {
    this.bClock = false;
    if (RoleM.I.d.AutoStage !== 1) return;
    if (!GKM.I.getCanAuto()) this.cancAuto();
    else if (BagM.I.getBagIsFull()) {
      this.cancAuto();
      BagM.I.BagSkip();
    } else GKN.I.CSSFight();
  }

  private cancAuto(): void {
    if (RoleM.I.d.AutoStage) this.sAutoFight(0);
  }

  /** Hosting picks the role's fights from now on. */
  private checkGuanka(): void {
    this.cancAuto();
  }

  private offersSmelting(): boolean {
    const isFull = BagM.I.getBagIsFull();
    if (isFull) BagM.I.BagSkip();
    return isFull;
  }

  private fightEnd(): void {
    this.resultWait = LONGEST_RESULT_SECONDS;
  }

  private leaveClearedMap(MapId: number): void {
    if (GKM.I.getCurrStage()?.MapTG) {
      this.cancAuto();
      MsgToast.Show(ALL_CLEARED);
      return;
    }
    NetMgr.I.sendMessage(ProtoId.C2SChangeMap_ID, { MapId });
    UIMgr.I.showPrefab(MAP_CHANGE_OVERLAY, GmMgr.I.specUI);
    this.startT(true);
  }

  /** A role that only passes through has the time to leave. The last fight may have ended in a scene, which starts no timer. */
  private onMapReady(): void {
    if (RoleM.I.d.AutoStage === 1 && MapData.I.isFieldMap) this.startT(true);
    this.addMonster();
    this.changeMap();
  }

  private addMonster(): void {
    const monster = GKM.I.getMapMonster();
    if (!monster?.IID) return;
    const { Id, IID, Pos, dirEct } = monster;
    E.I.onE(EId.On_AddMonsterToMap, new Msg.S2CMonsterEnterMap({ Id, IID, X: Pos.x, Y: Pos.y, Fx: dirEct }));
  }

  /** Catches up when the game was left between a map's last win and the move to the next map. */
  private changeMap(): void {
    const stage = GKM.I.getCurrStage();
    const { currentMap, isFieldMap } = MapData.I;
    const isBehind = stage && currentMap && isFieldMap && currentMap.MapId < stage.MapId;
    if (!isBehind) this.hasAskedForMap = false;
    if (!isBehind || this.hasAskedForMap || MapCfg.I.autoFightStatus < 0 || RoleM.I.isFighting) return;
    NetMgr.I.sendMessage(ProtoId.C2SChangeMap_ID, { MapId: stage.MapId });
    this.hasAskedForMap = true;
    this.after(LONG_WAIT_SECONDS * 1000, () => {
      this.hasAskedForMap = false;
      this.changeMap();
    });
  }

  private hideMore(fold: boolean): void {
    this.node.need('NodeAct').active = !fold;
  }
}
