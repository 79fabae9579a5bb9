import { isValid } from '#engine';
import { ActorTimers } from '#m/act/ActorTimers';
import { AiaPly } from '#m/act/AiaPly';
import { ClientBattle } from '#m/battle/ClientBattle';
import { SceneBattle } from '#m/battle/SceneBattle';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapCfg, MapSceneType, MapType } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { isOnInstance } from '#m/map/units/dressing';
import { dismiss, Figures, setDepth } from '#m/map/units/Figures';
import { Inbox } from '#m/map/units/Inbox';
import { MapApproach } from '#m/map/units/MapApproach';
import { MapPlayers } from '#m/map/units/MapPlayers';
import { MapUnits } from '#m/map/units/MapUnits';
import { MapWalks } from '#m/map/units/MapWalks';
import { tickPlayers } from '#m/map/units/visibility';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { WinCnt } from '#m/ui/WinCnt';
import { type Singleton, single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import {
  type MessageId,
  ProtoId,
  type S2CBattlefieldReport,
  type S2CPlayerEnterMap,
  type S2CPlayerLeaveMap,
} from '#types/proto';

const SKIP_AFTER_MS = 100;
const TAKE_OFF = 1;
const PUT_BACK = 2;

/** The display flags by switch number. The other switches are those of sound and battle speed. */
const SWITCHED_FLAGS = {
  3: 'settingIsShowWing',
  4: 'settingIsShowTitle',
  5: 'settingIsShowFairy',
  6: 'settingIsShowNameLeftSide',
  7: 'settingIsShowCricle',
  8: 'settingIsShowPetCricle',
  9: 'settingIsShowMonsterSoul',
  10: 'settingIsShowOtherRole',
} as const satisfies Record<number, keyof MapCfg>;

/** Everything that stands on the map: hears the server and the features, ticks the figures, routes fight reports. */
export class MapMgr implements Singleton {
  static get I(): MapMgr {
    return single(MapMgr);
  }

  readonly figures = Figures.I;
  /** By user id, the own role included. */
  readonly mapAllRole = this.figures.players;
  /** By unit id. During a field fight the own followers are here too. */
  readonly mapAllMonster = this.figures.units;
  readonly players = new MapPlayers(this);
  readonly walks = new MapWalks(this);
  readonly units = new MapUnits(this);
  readonly approach = new MapApproach(this);
  /** They end with the map. */
  readonly timers = new ActorTimers({ isValid: true });
  /** Figures enter invisible, and nothing shows or hides them. */
  isHideAllMap = false;
  /** Family fights are not played. */
  autoQuick = false;
  /** No fight is played. */
  isSkipBattle = false;
  /** The ticks between two depth passes. */
  readonly frameResetZOrderNum = 10;
  currentFrameResetZOrderNum = 0;
  /** The timer of the report that is about to be skipped. */
  settimeoutID: TimerHandle | null = null;
  /** The dragon feature plugs in here. */
  isDragonDue: (() => boolean) | null = null;
  showDragonPrompt: (() => void) | null = null;

  private readonly inbox = new Inbox();
  private readonly complaints = new Set<string>();
  private arePlayersOff = false;

  initialization(): void {
    const bus = E.I;
    this.removeEL();
    this.hear(ProtoId.S2CPlayerEnterMap_ID, this.admit, true);
    this.hear(ProtoId.S2CPlayerLeaveMap_ID, this.seeOff);
    this.hear(ProtoId.S2CPlayerMove_ID, (message) => this.walks.followRoute(message));
    this.hear(ProtoId.S2CPlayerStopMove_ID, (message) => this.walks.stopAt(message));
    this.hear(ProtoId.S2CTransfer_ID, (message) => this.walks.chacterMoveNewSerial(message));
    this.hear(ProtoId.S2COtherInfo_ID, (message) => this.players.applyUpdate(message));
    this.hear(ProtoId.S2CMonsterEnterMap_ID, (message) => this.units.protoMonsterEnterMap(message), true);
    this.hear(ProtoId.S2CMonsterLeaveMap_ID, (message) => this.units.protoMonsterLeaveMap(message));
    this.hear(ProtoId.S2CUpMonsterInfo_ID, (message) => this.units.monsterAttrChange(message));
    this.hear(ProtoId.S2CMonsterTalk_ID, (message) => this.units.speak(message));
    bus.hear(ProtoId.S2CBattlefieldReport_ID, this.protoFight, this);

    bus.addE(EId.On_ChangeMap_Start, this.cleanAllMap, this);
    bus.addE(EId.On_Other_Info, (...event) => this.players.roleOtherAttrChange(...event), this);
    bus.addE(EId.On_FriendEnemyUpt, (...event) => this.players.uptEnemyFriend(...event), this);
    bus.addE(EId.On_AddPlayerToMap, (...event) => this.players.addVMPlayerToMap(...event), this);
    bus.addE(EId.On_DelPlayerToMap, (...event) => this.players.delVMPlayeToMap(...event), this);
    bus.addE(EId.On_AddMonsterToMap, (...event) => this.units.addVMToMap(...event), this);
    bus.addE(EId.On_DelMonsterFromMap, (id, _x, _y) => this.units.delVMFmMap(id), this);
    bus.addE(EId.On_CHECKMON_LEACE, (...event) => this.units.DelayLeaveAction(...event), this);
    bus.addE(EId.On_NeedRemoveAll, this.removeAllNPC, this);
    bus.addE(EId.On_CHACT_CLICK, (...event) => this.approach.chacterFightClick(...event), this);
    bus.addE(EId.On_CHACT_CLICK_WALK, (...event) => this.approach.chacterWalkClick(...event), this);
    bus.addE(EId.On_CLEAN_CHACT_FIGHT_BTN, () => this.players.cleanFightBtn(), this);
    bus.addE(EId.On_Click_Ground, () => this.approach.resetAutoFightAimID(), this);
    bus.addE(EId.On_Skip_FamGt, this.refSkipFmgt, this);
    bus.addE(EId.On_FIGHT_STAR, this.fightStart, this);
    bus.addE(EId.On_BATTLE_FIGHT_END, this.fightEnd, this);
    bus.addE(EId.On_windowBigOpenNumChange, this.windowOpen, this);
    bus.addE(EId.On_Game_Stop, this.removeEL, this);
    this.resetZOrder();
  }

  removeEL(): void {
    this.approach.resetAutoFightAimID();
    E.I.remAll(this);
    E.I.remAllNE(this);
    TaskQueue.I.clearTimeout(this.settimeoutID);
  }

  onDrop(): void {
    this.removeEL();
    this.cleanMapAllRole();
  }

  addCharacter(figure: AiaPly): void {
    this.mapAllRole.set(figure.roleModel.userID, figure);
  }

  getCharacter(userId: number): AiaPly | null {
    return this.figures.player(userId);
  }

  /** The shown map and the one that the server has named last, for the log. */
  get mapIds(): string {
    const { currentMap, currentMapProtoA } = MapCfg.I;
    return `${currentMap?.MapId ?? null},${currentMapProtoA?.MapId}`;
  }

  /** Does nothing if the figure has gone by then. Starting the same work again replaces it. */
  later(figure: AiaPly, name: string, seconds: number, work: () => void): void {
    this.timers.after(`${name}${figure.roleModel.userID}`, seconds, () => figure.isValid && work());
  }

  /** A server that repeats a mistake gets one line for it on each map. */
  complain(text: string): void {
    if (!this.complaints.has(text)) console.warn(text);
    this.complaints.add(text);
  }

  /** One tick of the map. */
  lateUpdate(): void {
    this.inbox.tick();
    if (!keepsClientMonsters()) {
      for (const [id, unit] of this.mapAllMonster) if (unit.isVM || !unit.isValid) this.units.removeUnit(id);
    }
    tickPlayers(this.mapAllRole, this.isHideAllMap);
    if (this.currentFrameResetZOrderNum++ >= this.frameResetZOrderNum) {
      this.currentFrameResetZOrderNum = 0;
      this.resetZOrder();
    }
    E.I.onE(EId.On_YJYMFB_LateUpdate);
  }

  setZOrder(): void {
    this.figures.setZOrder();
    if (!keepsClientMonsters()) ClientBattle.I.delFromMap();
  }

  /** Also sees to those that are in no table: a field monster's companions, and followers who have lost their leader. */
  resetZOrder(): void {
    this.players.noticeBlocks();
    this.setZOrder();
    for (const enemy of ClientBattle.I.enemies) setDepth(enemy);
    for (const orphan of MapCfg.I.actionLayer?.children.filter(isOrphan) ?? []) dismiss(orphan);
  }

  /** Takes the server's units and the waiting players away. */
  removeAllNPC(): void {
    for (const [Id, unit] of this.mapAllMonster) {
      if (!unit.isVM && !unit.followerFarther) this.units.protoMonsterLeaveMap({ Id });
    }
    for (const record of [...this.players.moreEnterPlayData]) this.seeOff(record);
  }

  /** Leaves nothing on the map. The own figure and its followers are kept for the next one. */
  cleanAllMap(): void {
    this.approach.resetAutoFightAimID();
    this.players.forgetOtherPlayers();
    this.complaints.clear();
    this.timers.clear();
    this.walks.forgetWanderTarget();
    this.arePlayersOff = false;
    ClientBattle.I.delFromMap();
    for (const id of this.mapAllMonster.keys()) this.units.removeUnit(id);
    const { meRole, actionLayer } = MapMove.I;
    for (const member of meRole ? [meRole, ...meRole.followers] : []) member.removeFromParent();
    actionLayer.clearChildren();
  }

  /** The own figure too. */
  cleanMapAllRole(): void {
    for (const userId of this.mapAllRole.keys()) this.players.removeCharacter(userId, true);
    this.players.mapRoleCount = 0;
    this.timers.clear();
  }

  /** 1 takes every kept player off the map, 2 puts them back. */
  resetAllRole(mode: number): void {
    this.arePlayersOff = mode === TAKE_OFF;
    // Or each who leaves would let a waiting one in.
    if (this.arePlayersOff) this.players.moreEnterPlayData = [];
    for (const record of this.players.SubUserDataMap.values()) {
      const isShown = this.mapAllRole.has(record.UserId);
      if (mode === PUT_BACK && isShown) this.walks.chacterMoveNewSerial(record);
      else if (mode === PUT_BACK) this.players.protoEnterMap(record);
      else if (isShown) this.players.protoLeveaMap(record);
    }
  }

  windowOpen(bigWindows: number): void {
    const isCovered = bigWindows > 0 && isOnInstance(MapType.Default);
    if (this.players.getOsState() && isCovered !== this.arePlayersOff)
      this.resetAllRole(isCovered ? TAKE_OFF : PUT_BACK);
  }

  /** Applies one of the client switches. */
  switchChange(index: number, ticked: boolean): void {
    const flag = SWITCHED_FLAGS[index as keyof typeof SWITCHED_FLAGS];
    if (!flag || MapCfg.I[flag] === ticked) return;
    MapCfg.I[flag] = ticked;
    this.players.showSwitches();
  }

  /** Whether the dragon's prompt may open now. */
  canPop(): boolean {
    return isOnInstance(MapType.Default) && this.isDragonDue?.() === true;
  }

  popUp(): void {
    if (this.canPop()) this.showDragonPrompt?.();
  }

  /** Hands a fight report to the battle scene, or ends the fight unseen. */
  protoFight(report: S2CBattlefieldReport): void {
    if (this.isUnwatched(report.T)) {
      this.settimeoutID = TaskQueue.I.setTimeout(() => this.skipBattle(report), SKIP_AFTER_MS);
    } else if (SceneBattle.instance && MapCfg.I.isLoadMapComplete) {
      E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report);
    } else {
      this.skipBattle(report);
    }
  }

  /** The result follows as after a fight that was played. */
  skipBattle({ Idx }: S2CBattlefieldReport): void {
    NetMgr.I.sendMessage(ProtoId.C2SEndFight_ID, { Idx });
  }

  /** Whether a window covers the whole map. */
  checkDefaultUIIsShow(): boolean {
    return WinCnt.I.openNum > 0;
  }

  refSkipFmgt(skip = !this.autoQuick): void {
    this.autoQuick = skip;
  }

  /** A walk to another target must not end in a second fight. */
  fightStart(): void {
    this.players.cleanFightBtn();
    this.approach.resetAutoFightAimID();
  }

  /** The map shows again before its next depth pass is due. */
  fightEnd(): void {
    this.resetZOrder();
  }

  private hear<Message>(id: MessageId<Message>, handle: (message: Message) => void, makesFigure = false): void {
    E.I.hear(id, (message) => this.inbox.post(() => handle.call(this, message), makesFigure), this);
  }

  private admit(record: S2CPlayerEnterMap): void {
    if (this.players.isForMadeUpOnly && record.UserId !== RoleM.I.userID) return;
    if (this.players.getOsState() && record.UserId !== RoleM.I.userID)
      this.players.SubUserDataMap.set(record.UserId, record);
    if (!this.arePlayersOff) this.players.protoEnterMap(record);
  }

  private seeOff(record: S2CPlayerLeaveMap): void {
    const wasKept = this.players.SubUserDataMap.delete(record.UserId);
    if (!wasKept || !this.arePlayersOff) this.players.protoLeveaMap(record);
  }

  private isUnwatched(kind: BATTLE_TYPE): boolean {
    if (kind === BATTLE_TYPE.CATCH_PET || kind === BATTLE_TYPE.Zoo_PVE || this.isSkipBattle) return true;
    if (kind === BATTLE_TYPE.STAGE_MONSTER) return this.checkDefaultUIIsShow();
    return kind === BATTLE_TYPE.Family_Fight && this.autoQuick;
  }
}

function keepsClientMonsters(): boolean {
  const map = MapCfg.I.currentMap;
  return !map || map.MapType === MapSceneType.YW || map.MapType === MapSceneType.SY;
}

function isOrphan(node: unknown): node is AiaPly {
  return node instanceof AiaPly && node.followerFarther !== null && !isValid(node.followerFarther);
}
