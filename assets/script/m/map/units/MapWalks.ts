import { lerp, type Vec2, v2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_TYPE } from '#m/cfg/AiaCfg';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { cellsOf, isSameCell, isWithin, MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { Grid } from '#m/map/road/Grid';
import { SearchRoad } from '#m/map/road/SearchRoad';
import type { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { steadyMs } from '#m/uts/steadyClock';
import { Tool } from '#m/uts/Tool';
import type { S2CPlayerMove, S2CPlayerStopMove, S2CTransfer } from '#types/proto';
import { standCell, wanderCell } from './cells';

const NO_CELL = v2(0, 0);
const NO_WAY_SECONDS = 0.5;
/** For how long another player on a field map stays at a spot, as if it fought there. */
const REST_SECONDS = { least: 2, most: 6 };
/** A figure that lags farther behind the server is put where it belongs. */
const CATCH_UP_CELLS = 8;

/** Moves the players of the map: as the server says, as a feature wishes, and idly on field maps. */
export class MapWalks {
  /** The box in which a wander target is drawn, in cells. */
  readonly randomBroderSize = v2(22.5, 40);
  /** The fixed wander target; (0, 0) for none. */
  toCell = NO_CELL;

  constructor(private readonly map: MapMgr) {}

  cellToSceneXY(x: number, y: number): Vec2 {
    return MapCfg.I.getPosByCell(x, y);
  }

  /** Where the own role walks next on a field map. */
  nextCell(x: number, y: number): Vec2 {
    if (MapData.I.currentMap?.MapTrace) this.toCell = MapData.I.currentVMMonsterPos;
    return isSameCell(this.toCell, NO_CELL) ? wanderCell({ x, y }, this.randomBroderSize) : this.toCell;
  }

  /** The cell beside a unit to which other figures are sent: in front of it, if that is free. */
  getOtherStandCellSerial({ roleCellSerial: cell }: AiaPly): Vec2 {
    return standCell(cell, v2(cell.x, cell.y + 1));
  }

  /** Walks another figure to a cell, or to its `endPoint`. */
  otherFindRound(figure: AiaPly, cell?: Vec2): void {
    const { SceneCenterCellSerial: centre, isShowMoveInfo } = MapMove.I;
    const { cellBlockX, cellBlockY } = MAP_CONFIG;
    if (cell) figure.walking.endPoint = v2((cell.x - centre.x) * cellBlockX, (centre.y - cell.y) * cellBlockY);
    const { endPoint } = figure.walking;
    if (!endPoint) return;
    const from = cellAhead(figure);
    const to = v2(centre.x + Math.floor(endPoint.x / cellBlockX), centre.y - Math.ceil(endPoint.y / cellBlockY));
    const started = steadyMs();
    if (isShowMoveInfo) console.log('=======开始移动===========', from, to, figure.position, endPoint);
    findOthersWay(from, to, (path) => {
      if (isShowMoveInfo) console.log(`寻路耗时:${steadyMs() - started}`);
      if (!figure.isValid) return;
      if (path.length > 0) this.walk(figure, path);
      else this.waitForWay(figure);
    });
  }

  /** Stands a figure; on a field map it walks on. */
  otherMoveEnd(figure: AiaPly): void {
    if (!figure.isValid || figure.walking.isMove) return;
    figure.playAction(ACTION_TYPE.STAND);
    if (MapData.I.isFieldMap && !MapCfg.I.isStopRunForTest) {
      const { x, y } = figure.roleCellSerial;
      const next = this.nextCell(x, y);
      // The fixed target is one cell for all, where they would stand in a heap.
      this.otherFindRound(figure, next === this.toCell ? wanderCell(next, this.randomBroderSize) : next);
    }
    figure.walking.beginPoint = figure.walking.endPoint = null;
  }

  /** Notes where a player is in the records from which it may be shown later. */
  resetUserPos(userId: number, X: number, Y: number): void {
    for (const record of this.map.players.recordsOf(userId)) {
      record.X = X;
      record.Y = Y;
    }
  }

  chacterMoveNewSerial({ UserId, X, Y }: S2CTransfer): void {
    this.resetUserPos(UserId, X, Y);
    if (UserId === RoleM.I.userID) {
      const wasWalking = MapMove.I.isMove;
      MapMove.I.init(X, Y);
      MapMove.I.meRole?.playAction(ACTION_TYPE.STAND);
      this.resetAllPos();
      if (wasWalking) E.I.onE(EId.On_MOVE_END);
      return;
    }
    const figure = this.map.getCharacter(UserId);
    if (!figure) return;
    put(figure, v2(X, Y));
    this.rest(figure);
  }

  /** Puts figures back on their cells. One that walks or fights would be seen to jump, and reaches a cell by itself. */
  resetAllPos(): void {
    this.map.figures.prune();
    const isAtRest = (figure: AiaPly) => !figure.isOwn && !figure.walking.isMove && !MapCfg.I.mapFightNow;
    for (const figure of [...this.map.mapAllRole.values(), ...this.map.figures.units.values()].filter(isAtRest)) {
      figure.resetMapPos(figure.roleCellSerial.x, figure.roleCellSerial.y);
    }
    E.I.onE(EId.On_ResetAllMapAiaPos);
  }

  followRoute({ UserId, Points }: S2CPlayerMove): void {
    const route = cellsOf(Points);
    const goal = route.at(-1);
    if (!goal) return;
    if (!currentGrid()?.isWalkable(route)) this.map.complain(`the route of player ${UserId} leads through a wall`);
    const figure = this.moverBoundFor(UserId, goal);
    if (figure) this.walk(figure, route);
  }

  stopAt({ UserId, X, Y }: S2CPlayerStopMove): void {
    const figure = this.moverBoundFor(UserId, v2(X, Y));
    if (figure) this.walk(figure, [v2(X, Y)]);
  }

  onPlayerShown(figure: AiaPly): void {
    figure.playAction(ACTION_TYPE.STAND);
    this.rest(figure);
  }

  forgetWanderTarget(): void {
    this.toCell = NO_CELL;
  }

  private moverBoundFor(userId: number, goal: Vec2): AiaPly | null {
    const figure = this.map.getCharacter(userId);
    if (!figure && this.map.players.recordsOf(userId).length === 0)
      this.map.complain(`player ${userId} moves without having entered`);
    this.resetUserPos(userId, goal.x, goal.y);
    return figure?.isOwn ? null : figure;
  }

  private walk(figure: AiaPly, route: readonly Vec2[]): void {
    const here = cellAhead(figure);
    const passed = route.findIndex((cell) => isSameCell(cell, here));
    let cells = route.slice(passed + 1);
    if (passed < 0) {
      const link = isWithin(here, route[0], CATCH_UP_CELLS) ? (currentGrid()?.findPathA(here, route[0]) ?? []) : [];
      if (link.length === 0) put(figure, route[0]);
      cells = [...link.slice(1), ...route.slice(1)];
    }
    if (cells.length > 0) figure.playAction(ACTION_TYPE.RUN);
    figure.walking.startMove(cells, () => this.rest(figure));
  }

  private rest(figure: AiaPly): void {
    if (!MapData.I.isFieldMap) return;
    const seconds = lerp(REST_SECONDS.least, REST_SECONDS.most, Math.random());
    this.map.later(figure, 'rest', seconds, () => this.otherMoveEnd(figure));
  }

  private waitForWay(figure: AiaPly): void {
    if (!figure.walking.isMove) figure.playAction(ACTION_TYPE.STAND);
    this.map.later(figure, 'rest', NO_WAY_SECONDS, () => {
      Tool.I.log('no way for player', figure.roleModel.userID);
      this.otherMoveEnd(figure);
      figure.roleModel.d.FightSign = 1;
      this.map.players.roleOtherAttrChange(figure.roleModel.d);
    });
  }
}

/** A step that has begun is always finished. */
const cellAhead = (figure: AiaPly) => figure.walking.moveToCellSerial ?? figure.roleCellSerial;

function currentGrid(): Grid | null {
  const data = MapData.I.currentMapData?.data;
  return data ? Grid.initGrid(data) : null;
}

/** Idle walks never end and never repeat: asked of the server, they would flood it and the store of its routes. */
function findOthersWay(from: Vec2, to: Vec2, found: (path: Vec2[]) => void): void {
  if (MapData.I.isFieldMap) found(currentGrid()?.findPathA(from, to) ?? []);
  else SearchRoad.instance.findMapPath(from.x, from.y, to.x, to.y, found);
}

function put(figure: AiaPly, { x, y }: Vec2): void {
  figure.walking.clearMoveState();
  figure.resetMapPos(x, y);
  figure.playAction(ACTION_TYPE.STAND);
  figure.walking.initPositionFollower();
}
