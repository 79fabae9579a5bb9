import { distance, Node, stage, type TouchEvent, type Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_TYPE } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { Config } from '#m/cfg/Config';
import { MapCfg, MapID, MapSceneType, MapType } from '#m/cfg/MapCfg';
import { tellIfOutdated } from '#m/lgn/outdated';
import { CouldAni } from '#m/map/CouldAni';
import { MapClock } from '#m/map/MapClock';
import { MapData, type MapRow } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { mapLife } from '#m/map/mapLife';
import { loadBattleScene, loadGrid, loadSimpleMap } from '#m/map/mapLoads';
import { SearchRoad } from '#m/map/road/SearchRoad';
import { WalkRequests } from '#m/map/WalkRequests';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { DragonBall, DragonBallId } from '#m/mgr/DragonBall';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { mapSocket } from '#m/ui/mapCover';
import type { TimerHandle } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';
import { ProtoId, type S2CChangeMap } from '#types/proto';

const TICK_MS = 20;
/** Until the player is sent to another map. */
const LOAD_AGAIN_MS = 5000;
const FIELD_FIGHT_PATIENCE = 10;
const FIGHT_WAIT_MS = 1000;
const SOON_MS = 100;
const SETTLED_MS = 1000;
/** A finger that has travelled farther was not tapping. */
const TAP_SLOP = 40;
/** What the divine domain's dungeon hears of a finger in place of walks. */
const TOUCHES = {
  touchstart: EId.On_MAP_TOUCH_START,
  touchmove: EId.On_MAP_TOUCH_MOVE,
  touchend: EId.On_MAP_TOUCH_END,
  touchcancel: EId.On_MAP_TOUCH_CANCEL,
};

/** The world map's scene: turns the server's map changes into loaded maps, and runs the map's tick. */
export class SceneMap extends CmpBse {
  declare static readonly I: SceneMap | null;

  /** Puts the scene on the map layer. */
  static create(): SceneMap {
    const node = new Node('SceneMap');
    GmMgr.I.map.addChild(node);
    return node.addComponent(SceneMap);
  }

  /** Made with the first map and kept from then on. */
  meRole: AiaPly | null = null;
  CanClickMap = true;
  /** The change that arrived while a map was loading. The newest wins. */
  nextChangeMap: S2CChangeMap | null = null;

  private isFistInGame = true;
  private tryCount = 0;
  private tryChangeMap: TimerHandle | null = null;
  private afterEntry: TimerHandle[] = [];
  private readonly clock = new MapClock(TICK_MS, () => this.tick(), forEachMover);
  readonly walks = new WalkRequests(this, this.clock);

  override onLoad(): void {
    mapSocket.state = () => MapData.I;
    this.node.addChild(MapMove.I);
    mapLife.current?.initialization(this);
    E.I.hear(ProtoId.S2CChangeMap_ID, (change) => this.enterMap(change), this);
    this.addE(EId.On_MOVE_END, this.moveEnd);
    this.addE(EId.On_SET_ROLE_MOVE, this.findRound);
    this.addE(EId.On_Game_Stop, this.halt);
    this.node.on('touchend', this.clickGround, this);
    for (const type of Object.keys(TOUCHES) as (keyof typeof TOUCHES)[]) this.node.on(type, this.handOver, this);
    stage.on('resize', this.fitScreen, this);
    this.fitScreen();
  }

  override update(dt: number): void {
    this.clock.advance(dt);
  }

  clickGround(touch: TouchEvent): void {
    const isTap = distance(touch.getStartLocation(), touch.getLocation()) <= TAP_SLOP;
    // A touch on a figure passes through here on its way up.
    const isMeant = isTap && touch.target === this.node;
    if (isMeant && this.CanClickMap && !isDungeon()) this.walks.clickGround(touch.getLocation());
  }

  /** The dungeon's view is dragged, and its taps are wishes that the server grants. */
  private handOver(touch: TouchEvent): void {
    if (isDungeon() && this.CanClickMap && MapCfg.I.isLoadMapComplete) E.I.onE(TOUCHES[touch.type], touch);
  }

  /** Walks the own role to a cell. */
  findRound(cell: Vec2): void {
    this.walks.findRound(cell);
  }

  /** Stands the own figure; on a field map it walks on. */
  moveEnd(): void {
    this.walks.moveEnd();
  }

  enterMap(change: S2CChangeMap, isRetry = false): void {
    const map = Config.I.Cfg_Map_Data[change.MapId];
    if (!map) {
      if (change.MapId) console.warn(`there is no map ${change.MapId} to enter`);
      return;
    }
    if (change.Tag > 0) {
      E.I.onE(EId.On_InitMonsterToMap);
      return;
    }
    const isCloudy = CouldAni.isDue(MapCfg.I.currentMapProtoA?.MapId, map.MapId);
    if (!isRetry && isCloudy && !CouldAni.shown) CouldAni.cover(this);
    MapMove.I.stopGmMap();
    MapCfg.I.currentMapProtoA = change;
    Tool.I.log('SceneMap  S2CChangeMap:', map.MapId, this.tryCount);
    if (this.waitsForFight(change, map)) return;
    if (!MapCfg.I.isLoadMapComplete) {
      this.queue(change, map);
      return;
    }

    MapData.I.theLastCurrentMap = null;
    E.I.onE(EId.On_CLEAN_CHACT_FIGHT_BTN, this);
    E.I.onE(EId.On_STOP_FIGHT, true);
    if (MapData.I.currentMap?.MapId === map.MapId) {
      Tool.I.log('相同地图不再加载:', map.MapId);
      E.I.onE(EId.On_InitMonsterToMap);
      return;
    }
    this.leaveFor(change, map);
    loadSimpleMap(this, map.ResId, (thumbnail) => {
      MapMove.I.showThumbnail(thumbnail);
      if (this.isFistInGame) this.after(SETTLED_MS, () => loadBattleScene(this));
      this.isFistInGame = false;
      this.waitClientBattle(change, map);
    });
  }

  /** A battle of the server's is played to its end first, however long; the field fight, which is mere show, for a while. */
  private waitsForFight(change: S2CChangeMap, map: MapRow): boolean {
    const life = mapLife.current;
    this.cancel(this.tryChangeMap);
    if (!life?.hasEnemies()) MapCfg.I.mapFightNow = false;
    else if (this.tryCount > FIELD_FIGHT_PATIENCE) life.endBattle(true);
    if (MapCfg.I.mapFightNow || (BtlCfg.I.isFight && map.MapType !== MapSceneType.YW)) {
      this.tryChangeMap = this.after(FIGHT_WAIT_MS, () => {
        this.tryCount++;
        this.enterMap(change, true);
      });
      return true;
    }
    this.tryCount = 0;
    life?.endBattle(true);
    return false;
  }

  /** A change back to the map that is loading calls off the one that waits. */
  private queue(change: S2CChangeMap, map: MapRow): void {
    const isOther = map.MapId !== MapData.I.currentMap?.MapId;
    this.nextChangeMap = isOther ? change : null;
    MapData.I.theLastCurrentMap = isOther ? map : null;
    Tool.I.log(isOther ? '地图队列加载:' : '地图重复加载:', map.MapId);
  }

  private leaveFor(change: S2CChangeMap, map: MapRow): void {
    MapData.I.currentMap = map;
    MapCfg.I.currentMapProto = change;
    MapCfg.I.autoFightStatus = 0;
    MapCfg.I.loadingMapCount = 0;
    MapCfg.I.isLoadMapComplete = false;
    for (const timer of this.afterEntry.splice(0)) this.cancel(timer);
    SearchRoad.instance.forgetMap();
    this.walks.forget();
    E.I.onE(EId.On_CLIENT_BATTLE_PAUSE, true);
    E.I.onE(EId.On_ChangeMap_Start, change);
    mapLife.current?.resetAutoFightAimID();
    if (!this.meRole) return;
    MapMove.I.moveStop(null, null, true);
    E.I.onE(EId.On_ChangeScene, map);
  }

  private waitClientBattle(change: S2CChangeMap, map: MapRow): void {
    E.I.onE(EId.On_CLIENT_BATTLE_CLEAN_ALL);
    loadGrid(this, change, (loaded) => {
      const place = `${map.MapId} (${change.X}, ${change.Y})`;
      if (loaded) {
        Tool.I.log('初始化地图:', place);
        this.arrive(change, map);
      } else {
        console.warn('初始化地图失败:', place);
        MapData.I.currentMap = null;
        MapCfg.I.isLoadMapComplete = true;
        E.I.onE(EId.On_CLIENT_BATTLE_PAUSE, false);
        if (this.takeWaitingChange()) return;
        void tellIfOutdated();
        MsgToast.Show('地图加载失败，正在重试…');
        this.tryChangeMap = this.after(LOAD_AGAIN_MS, () => this.enterMap(change));
      }
    });
  }

  private arrive(change: S2CChangeMap, map: MapRow): void {
    const life = mapLife.current;
    const node = MapMove.I;
    this.placeOwnFigure(map);
    node.init(change.X, change.Y);
    node.hideMBG(true, true);
    node.actionLayer.prevMapID = map.MapId;
    // Only this map's tiles are see-through, and the thumbnail under them would hide the sky.
    node.bgNode.active = map.MapId !== MapID.FuBenFJ;
    if (!node.bgNode.active) node.creatBG();
    MapCfg.I.isLoadMapComplete = MapCfg.I.firstLoadMapComplete = true;
    life?.roleAttrChange();
    E.I.onE(EId.On_CLIENT_BATTLE_PAUSE, false);
    this.afterEntry = [
      this.after(SOON_MS, () => E.I.onE(EId.On_RoleAttr_Change, {})),
      this.after(SOON_MS, () => E.I.onE(EId.On_InitMonsterToMap)),
      this.after(SETTLED_MS, () => life?.resetAllPos()),
    ];
    this.readyEnterMap(map);
  }

  private placeOwnFigure(map: MapRow): void {
    if (!this.meRole) {
      this.meRole = MapMove.I.meRole = AiaMgr.I.getMeRoleNode(false, false, RoleM.I.d);
      this.meRole.plates.showHealthBar(false);
      mapLife.current?.addCharacter(this.meRole);
      NetMgr.I.sendLoginEnd();
    }
    const figure = this.meRole;
    figure.walking.followWalk = true;
    figure.playAction(ACTION_TYPE.STAND, map.FX || undefined);
    for (const member of [figure, ...figure.followers]) member.parent ??= MapMove.I.actionLayer;
    for (const follower of figure.followers) follower.active = map.HideFollower !== 1;
  }

  private readyEnterMap(map: MapRow): void {
    E.I.onE(EId.On_LoadG_Complete);
    DragonBall.I.AddOne(DragonBallId.MapLoaded, true);
    if (this.takeWaitingChange()) return;
    MapCfg.I.isAutoWalk = true;
    E.I.onE(EId.On_MAP_DATA_COMPLETE);
    if (RoleM.I.d.Welcome) E.I.onE(EId.On_ChangeScene, map);
    E.I.onE(EId.On_Change_BgMusic, map.MapId);
    if (map.MapType === MapSceneType.YW) E.I.onE(EId.On_MOVE_END);
    if (map.InstanceType === MapType.Default) mapLife.current?.popUp();
  }

  private takeWaitingChange(): boolean {
    const change = this.nextChangeMap;
    this.nextChangeMap = null;
    if (change) this.enterMap(change);
    return change !== null;
  }

  private tick(): void {
    MapMove.I.lateUpdate();
    mapLife.current?.lateUpdate();
    this.walks.checkYWMapMoveState();
  }

  /** Larger than the screen, because a field fight slides the layer. */
  private fitScreen(): void {
    this.node.setContentSize(stage.size.width * 2, stage.size.height * 2);
  }

  private halt(): void {
    this.enabled = false;
    this.cancel(this.tryChangeMap);
    MapMove.I.stopGmMap();
  }
}

const isDungeon = () => MapData.I.currentMap?.InstanceType === MapType.SYFB;

function forEachMover(visit: (node: Node) => void): void {
  const map = MapMove.I;
  visit(map);
  if (map.playerBtn?.active) visit(map.playerBtn);
  for (const figure of map.actionLayer.children) visit(figure);
}
