import { distance, instantiate, lerp, type Node, type Vec2, v2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_TYPE } from '#m/cfg/AiaCfg';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { ActionLayer } from '#m/map/ActionLayer';
import { FieldMeeting } from '#m/map/FieldMeeting';
import { CellValue, isSameCell, MapData } from '#m/map/MapData';
import { MapView } from '#m/map/MapView';
import { Grid } from '#m/map/road/Grid';
import { SearchRoad } from '#m/map/road/SearchRoad';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

const SEE_THROUGH = 150;
const OPAQUE = 255;
const BUTTON_Z = 1;

/** The map node: walks the own role along a path, and carries the map past the screen as it goes. */
export class MapMove extends MapView {
  static get I(): MapMove {
    // Not the `init` of a singleton: here that name places the role.
    return single(MapNodeKeeper).node;
  }

  meRole: AiaPly | null = null;
  readonly actionLayer = new ActionLayer(() => this.meRole?.playAction(ACTION_TYPE.RIDE_STAND));
  playerBtn: Node | null = null;

  /** The last cell that the role has reached. */
  roleCellSerial = v2();
  /** Where the walk has brought the role, in the actor layer. */
  roleMapMovePosition = v2();
  moveToCellSerial: Vec2 | null = null;
  /** The cells after `moveToCellSerial`. */
  movePathArray: Vec2[] = [];
  /** A field fight clears it to hold the walk, and sets it again to let the walk go on. */
  isMove = false;
  /** The walk stops at the next cell, or turns towards `nextEndSerial` there. */
  isWillStop = false;
  nextEndSerial: Vec2 | null = null;
  stopCallback: (() => void) | null = null;
  /** Logs the route searches of other figures. */
  isShowMoveInfo = false;

  private readonly meeting = new FieldMeeting(this);
  /** Rises with every new wish, so that a late route cannot overrule a newer one. */
  private wish = 0;

  constructor() {
    super();
    this.addChild(this.actionLayer);
    MapCfg.I.actionLayer = this.actionLayer;
    MapCfg.I.mapMoveCenterCellSerial = this.mapMoveCenterCellSerial;
    E.I.addE(EId.On_Game_Hide, (hidden) => hidden && this.stopGmMap(), this);
    E.I.addE(EId.On_DelMonsterFromMap, (id, _x, _y) => this.meeting.onRemoved(id), this);
    ResMgr.I.getPrefab('p/m/player/playerBtn', (prefab) => this.takeButton(instantiate(prefab)), this);
  }

  /** The role's cell in map pixels. */
  get roleMapPosition(): Vec2 {
    return v2(this.roleCellSerial.x * MAP_CONFIG.cellBlockX, this.roleCellSerial.y * MAP_CONFIG.cellBlockY);
  }

  /** Whether the own figure and the ground on the screen have their pictures. */
  get isDrawn(): boolean {
    const hasFigure = Boolean(this.meRole?.role.$Sprite?.spriteFrame);
    return hasFigure && [...this.mapArea.values()].every((tile) => !tile.isMissed);
  }

  /** The field monster that is being met; 0 for none. */
  get atkMonsterId(): number {
    return this.meeting.monsterId;
  }

  /** Puts the role on a cell, forgetting any walk, and builds the view around it. */
  init(x: number, y: number): void {
    this.forgetWalk();
    this.stopCallback = null;
    this.meeting.forget();
    this.standOn({ x, y });
    if (this.meRole) {
      this.meRole.position = this.roleMapMovePosition;
      this.meRole.walking.initPositionFollower();
      this.shadeFor({ x, y });
    }
    this.buildView(this.roleMapMovePosition);
  }

  /** Walks the path from where the role is now, in place of any other walk. */
  moveStart(path: readonly Vec2[]): void {
    this.forgetWalk();
    this.movePathArray = this.joined(path);
    this.isMove = true;
  }

  /** Tells the server where the role is going: the last of the cells. */
  sendUserMove(cells: readonly Vec2[]): void {
    const goal = cells.at(-1);
    if (goal)
      NetMgr.I.sendMessage(ProtoId.C2SStartMove_ID, { MapId: MapData.I.currentMap?.MapId, X: goal.x, Y: goal.y });
  }

  /**
   * Stops the walk at the next cell, or turns it there towards `next`. On a field map only `now` stops it.
   * The callback runs when the walk ends; without a walk it never does.
   */
  moveStop(next: Vec2 | null = null, callback: (() => void) | null = null, now = false): void {
    this.nextEndSerial = MapCfg.I.isLoadMapComplete && !now ? next : null;
    if (!this.isMove) return;
    if (callback) this.stopCallback = callback;
    if (now || !MapData.I.isFieldMap) this.isWillStop = true;
    if (now) this.checkMoveEnd();
  }

  isMoveing(): boolean {
    return this.isMove;
  }

  /** True while the role meets a field monster. */
  checkYWRefreshMonster(): boolean {
    return this.meeting.check();
  }

  /** Calls off what the map has begun by itself: a hidden fight, a sprint, a turn that waits for its route. */
  stopGmMap(): void {
    this.wish++;
    if (!MapCfg.I.mapFightNow) this.meeting.forget();
  }

  /** One tick. */
  lateUpdate(): void {
    if (MapCfg.I.isEnterSYFBMap) {
      if (this.isWillStop) this.checkMoveEnd();
      else E.I.onE(EId.On_SYFB_LateUpdate);
      return;
    }
    if (!MapCfg.I.isLoadMapComplete || !MapData.I.currentMapData) return;
    if (RoleM.I.d.Welcome && !this.checkYWRefreshMonster() && this.isMove) this.step();
    this.follow(this.roleMapMovePosition);
  }

  /** At a cell: goes on, turns, or ends the walk. */
  checkMoveEnd(): void {
    const turnTo = this.isWillStop ? this.nextEndSerial : null;
    if (turnTo) this.turnTowards(turnTo);
    else if (this.isWillStop || this.movePathArray.length === 0) this.endWalk();
  }

  override destroy(): void {
    this.meeting.forget();
    E.I.remAll(this);
    super.destroy();
  }

  /** What is left of a step at a cell goes into the next stretch, or the pace would falter at every cell. */
  private step(): void {
    const figure = this.meRole;
    if (!figure) return;
    let left = MAP_CONFIG.speed;
    const { wish } = this;
    while (left > 0 && this.isMove && this.wish === wish) {
      const cell = this.moveToCellSerial ?? this.takeNextCell();
      const from = this.roleMapMovePosition;
      const goal = MapCfg.I.getPosByCell(cell.x, cell.y);
      const gap = distance(from, goal);
      const arrives = gap <= left;
      if (arrives) this.standOn(cell);
      else this.roleMapMovePosition = v2(lerp(from.x, goal.x, left / gap), lerp(from.y, goal.y, left / gap));
      figure.position = this.roleMapMovePosition;
      left -= gap;
      if (arrives) this.checkMoveEnd();
    }
    figure.walking.noteStep();
  }

  private takeNextCell(): Vec2 {
    const from = this.roleCellSerial;
    const cell = this.movePathArray.shift() ?? from;
    this.moveToCellSerial = cell;
    if (isSameCell(cell, from)) return cell;
    this.meRole?.playAction(ACTION_TYPE.RUN, MapCfg.I.useCellSerial2Direct(from.x, from.y, cell.x, cell.y));
    this.shadeFor(cell);
    return cell;
  }

  private standOn({ x, y }: Vec2): void {
    this.roleCellSerial = { x, y };
    this.roleMapMovePosition = MapCfg.I.getPosByCell(x, y);
    this.moveToCellSerial = null;
    if (this.meRole) this.meRole.roleCellSerial = { x, y };
  }

  private shadeFor(cell: Vec2): void {
    if (!this.meRole?.opacity) return;
    this.meRole.opacity = MapData.I.valueAt(cell) === CellValue.hidden ? SEE_THROUGH : OPAQUE;
  }

  /** The cells still to walk. While the server was finding the path, the role may have walked on. */
  private joined(path: readonly Vec2[]): Vec2[] {
    const here = this.roleCellSerial;
    const passed = path.findIndex((cell) => isSameCell(cell, here));
    const data = MapData.I.currentMapData?.data;
    if (passed >= 0 || !data || path.length === 0) return path.slice(passed + 1);
    return Grid.initGrid(data)
      .findPathA(here, path[path.length - 1])
      .slice(1);
  }

  private turnTowards({ x, y }: Vec2): void {
    const wish = ++this.wish;
    this.isWillStop = false;
    this.nextEndSerial = null;
    SearchRoad.instance.findMapPath(this.roleCellSerial.x, this.roleCellSerial.y, x, y, (path) => {
      if (wish !== this.wish) return;
      if (path.length === 0) return this.moveStop();
      this.sendUserMove(path.slice(-1));
      this.moveStart(path);
    });
  }

  private forgetWalk(): void {
    this.wish++;
    this.isMove = this.isWillStop = false;
    this.moveToCellSerial = this.nextEndSerial = null;
    this.movePathArray = [];
  }

  private endWalk(): void {
    const callback = this.stopCallback;
    this.stopCallback = null;
    this.forgetWalk();
    callback?.();
    E.I.onE(EId.On_MOVE_END);
  }

  private takeButton(button: Node): void {
    button.active = false;
    this.addChild(button, BUTTON_Z);
    this.playerBtn = MapCfg.I.playerBtn = button;
  }
}

/** Ties the map node's life to the running game. */
class MapNodeKeeper {
  readonly node = new MapMove();

  onDrop(): void {
    this.node.destroy();
  }
}
