import { Animation, isValid, type Node, type Vec2, v2 } from '#engine';
import { ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { MapCfg, MapID, MapType } from '#m/cfg/MapCfg';
import { drawMap, drawPoint } from '#m/map/gridSketch';
import { CellValue, isSameCell, isWithin, MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { mapLife } from '#m/map/mapLife';
import { SearchRoad } from '#m/map/road/SearchRoad';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import { Tool } from '#m/uts/Tool';

const TAP_MARKER = 'e/player/ui_6049';
const NO_WAY_PAUSE_MS = 500;
const NO_CELL = v2(0, 0);

/** Turns taps, the wishes of features and the endless round of a field map into walks of the own role. */
export class WalkRequests {
  /** The least time between two plans of the field walk, in milliseconds. */
  readonly sendPathDelay = 500;
  clickAnima: Node | null = null;
  /** For developers: a route is drawn over the grid instead of being walked. */
  isTest = false;

  /** The newest request while its route is being found. Any other is out of date, though not on a field map. */
  private open: object | null = null;
  private lastPlan = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly scene: CmpBse,
    private readonly clock: { readonly now: number },
  ) {}

  /** What was asked on one map means nothing on the next. */
  forget(): void {
    this.open = null;
    this.lastPlan = Number.NEGATIVE_INFINITY;
  }

  /** A tap at a point of world space. */
  clickGround(point: Vec2): void {
    const { currentMap, currentMapData, isFieldMap } = MapData.I;
    const steersItself = isFieldMap || currentMap?.InstanceType === MapType.TXQY;
    if (!MapCfg.I.isLoadMapComplete || !currentMapData || (steersItself && !MapCfg.I.isStopRunForTest)) return;
    E.I.onE(EId.On_CLEAN_CHACT_FIGHT_BTN, this.scene);
    E.I.onE(EId.On_Click_Ground, true);
    const spot = MapMove.I.toLocal(point);
    this.showMarker(spot);
    this.findRound(MapMove.I.cellAt(spot));
  }

  /** The first tap only fetches it. */
  private showMarker(spot: Vec2): void {
    if (isValid(this.clickAnima)) {
      this.clickAnima.position = spot;
      this.clickAnima.active = true;
      this.clickAnima.getComponent(Animation)?.play();
      return;
    }
    const keep = (marker: Node) => {
      marker.active = false;
      MapMove.I.addChild(marker, -1, 'clickAnima');
      this.clickAnima = marker;
    };
    const hide = (marker: Node) => {
      marker.active = false;
    };
    AiaCfg.I.createAnimaForSheet(TAP_MARKER, keep, this.scene, 'once', hide);
  }

  findRound(wanted: Vec2): void {
    const { meRole, roleCellSerial: from } = MapMove.I;
    const grid = MapData.I.currentMapData;
    if (!meRole || !grid) return;
    if (MapCfg.I.isBanRoleMove) {
      E.I.onE(EId.On_BAN_MOVEING);
      return;
    }
    const to = targetFor(wanted);
    if (MapData.I.isFieldMap && !SearchRoad.instance.canGo([from.x, from.y, to.x, to.y], grid.data)) {
      Tool.I.log('=======无效寻路===========', MapData.I.currentMap?.MapId);
      stand();
      return;
    }
    if (!isSameCell(from, to) && !MapCfg.I.mapFightNow) meRole.playAction(ACTION_TYPE.RUN);
    const request = {};
    this.open = request;
    SearchRoad.instance.findMapPath(from.x, from.y, to.x, to.y, (path, mapId) => {
      // The field walk plans anew while a slow server still seeks, and any of its routes will do.
      if (!this.open || (this.open !== request && !MapData.I.isFieldMap)) return;
      this.open = null;
      this.findRoundCall(path, mapId);
    });
  }

  /** The role has arrived, or could not set out. On a field map it walks on. */
  moveEnd(): void {
    if (!MapCfg.I.isLoadMapComplete) return;
    stand();
    if (this.isFieldWalkDue()) this.planFieldWalk();
  }

  /** Once a tick: restarts a field walk that has stopped. */
  checkYWMapMoveState(): void {
    if (!this.isFieldWalkDue()) return;
    const trace = MapData.I.curMapTracePosArr;
    const monsters = mapLife.current?.fieldMonsters() ?? [];
    const isOnTrace = (cell: Vec2) => trace.some((point) => isWithin(point, cell, MapCfg.I.disRoleVMMonster));
    if (trace.length > 0 && monsters.length > 0 && !monsters.some(({ cell }) => isOnTrace(cell))) {
      this.takeNextMonster('====怪物在不可攻击坐标=====');
      return;
    }
    Tool.I.log('====检测野外移动状态=====');
    this.planFieldWalk();
  }

  private findRoundCall(path: Vec2[], mapId: number): void {
    if (mapId !== MapData.I.currentMap?.MapId) {
      Tool.I.log('###findRoundCall#####');
    } else if (path.length === 0) {
      stand();
      this.scene.after(NO_WAY_PAUSE_MS, () => this.moveEnd());
    } else if (this.isTest) {
      stand();
      drawPoint(drawMap(MapMove.I), path);
    } else if (!MapCfg.I.mapFightNow) {
      if (mapId === MapID.YJYM) E.I.onE(EId.On_YJYMFB_REPORT_MOVE_PATH, path[0], structuredClone(path.slice(1)));
      MapMove.I.sendUserMove(path.slice(-1));
      MapMove.I.moveStart(path);
    }
  }

  private isFieldWalkDue(): boolean {
    const { isLoadMapComplete, isAutoWalk, isStopRunForTest, mapFightNow } = MapCfg.I;
    if (!MapData.I.isFieldMap || !isLoadMapComplete || !isAutoWalk || isStopRunForTest) return false;
    if (this.clock.now - this.lastPlan < this.sendPathDelay) return false;
    if (!RoleM.I.d.Welcome || mapFightNow || BtlCfg.I.isFight || MapMove.I.isMoveing()) return false;
    return !MapMove.I.checkYWRefreshMonster();
  }

  private planFieldWalk(): void {
    this.lastPlan = this.clock.now;
    const here = MapMove.I.roleCellSerial;
    const target = targetFor(mapLife.current?.nextCell(here.x, here.y) ?? here);
    if (isSameCell(target, here)) this.takeNextMonster('====目标位置跟自己重合=====');
    else if (MapData.I.valueAt(target) === CellValue.blocked) this.takeNextMonster('====怪物在不可攻击坐标=====');
    else this.findRound(target);
  }

  private takeNextMonster(reason: string): void {
    this.lastPlan = this.clock.now;
    Tool.I.log(reason);
    mapLife.current?.cleanYWMonsters();
    E.I.onE(EId.On_InitMonsterToMap);
  }
}

/** On a field map the role always heads for the current monster. */
function targetFor(wanted: Vec2): Vec2 {
  const { isFieldMap, currentVMMonsterPos } = MapData.I;
  return isFieldMap && !isSameCell(currentVMMonsterPos, NO_CELL) ? currentVMMonsterPos : wanted;
}

/** Not while another walk is under way, nor in the middle of a field fight. */
function stand(): void {
  if (!MapMove.I.isMove && !MapCfg.I.mapFightNow) MapMove.I.meRole?.playAction(ACTION_TYPE.STAND);
}
