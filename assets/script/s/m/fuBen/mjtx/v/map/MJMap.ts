import { act, instantiate, isValid, type Node, type TouchEvent, type Vec2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { SceneBattle } from '#m/battle/SceneBattle';
import { ACTION_DIRECT, ACTION_TYPE } from '#m/cfg/actorKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { coverMap } from '#m/ui/mapCover';
import { UIMgr } from '#m/ui/UIMgr';
import { TaskQueue } from '#m/uts/TaskQueue';
import { Bottom1 } from '#s/m/main/Bottom1';
import { ShenYM } from '#s/m/newAct/shenYu/ShenYM';
import { SetM } from '#s/m/set/SetM';
import { SetN } from '#s/m/set/SetN';
import type { S2CYJFBGuanQiaMove, YJFBGrid, YJFBStep } from '#types/proto';
import { CELL_SIZE, cellKey, GridEventType, STOP } from '../../ids';
import { MJTXM } from '../../MJTXM';
import { MJTXN } from '../../MJTXN';
import { MJCell } from './MJCell';
import { MJOver } from './MJOver';
import type { MJTXBT } from './MJTXBT';
import { MJTXSM } from './MJTXSM';
import { Sweep } from './Sweep';

const ROLE_LIFT = 30;
const ROLE_SCALE = 0.7;
const REVEAL_PAUSE = 0.1;
const NEXT_TASK_MS = 1000;
/** How long hosting leaves an event, and the end of the stage, to be seen. */
const HOSTED_MS = { event: 1000, end: 2000 };

const isHosted = () => SetM.I.AutoHelperState;

function facingOf(dx: number, dy: number): ACTION_DIRECT | undefined {
  if (dx > 0 && dy >= 0) return ACTION_DIRECT.RIGHT_UP;
  if (dx <= 0 && dy > 0) return ACTION_DIRECT.RIGHT_DOWN;
  if (dx >= 0 && dy < 0) return ACTION_DIRECT.LEFT_UP;
  return dx < 0 ? ACTION_DIRECT.LEFT_DOWN : undefined;
}

/** The map of a stage of the grid exploration. The server plans every walk; this plays it step by step. */
export class MJMap extends CmpBse {
  declare static readonly I: MJMap | null;

  static Show(FuBenId: number, GuanQiaId: number): void {
    if (MapData.I.inMJTX) return;
    const onloadCall = (node: Node) => Object.assign(node.need('', MJMap), { FuBenId, GuanQiaId });
    const open = () => UIMgr.I.createUi({ prefabName: 'p/m/fuBen/mjtx/MJMap', parent: GmMgr.I.mapMJ, onloadCall });
    const enter = () => {
      // The page that leads here still covers the map, and nobody uncovers it from now on.
      coverMap(false);
      MapData.I.inMJTX = true;
    };
    if (!ShenYM.I.isShow) {
      enter();
      open();
      return;
    }
    const openAfterLoading = () => {
      E.I.remE(EId.On_SY_LoadingClose, openAfterLoading, MapData.I);
      open();
    };
    ShenYM.I.sureExitShenYu(() => {
      enter();
      E.I.addE(EId.On_SY_LoadingClose, openAfterLoading, MapData.I);
    });
  }

  static ShowOther(show = true): void {
    const { fightUI, headUI, bottomUI } = GmMgr.I;
    for (const layer of [fightUI, headUI]) if (isValid(layer)) layer.active = show;
    if (isValid(bottomUI)) bottomUI.active = show && Bottom1.isWanted;
  }

  nMap!: Node;
  nRoleLayer!: Node;
  cellTemplate!: Node;
  hud!: MJTXBT;

  FuBenId = 0;
  GuanQiaId = 0;
  curX = 1;
  curY = 1;
  readonly StepTime = 0.3;

  private readonly CellMap = new Map<string, MJCell>();
  private meRole!: AiaPly;
  private curDirect = ACTION_DIRECT.RIGHT_DOWN;
  private isMoving = false;
  private sweep: Sweep | undefined;
  /** The event that the automatic search has asked the way to. */
  private aim: YJFBGrid | undefined;

  get record() {
    return MJTXM.I.gData(this.FuBenId, this.GuanQiaId);
  }

  get size(): Vec2 {
    const { MapX: x = 0, MapY: y = 0 } = MJTXM.I.gGQCfg(this.FuBenId, this.GuanQiaId) ?? {};
    return { x, y };
  }

  override start(): void {
    MJMap.ShowOther(false);
    SetM.I.showAutoMask(SceneBattle.instance?.node.parent, false);
    SetM.I.showAutoMask(GmMgr.I.mapMJ, true, 1);
    this.layCells();
    this.drawCells(false);
    this.meRole = AiaMgr.I.getMeRoleNode();
    this.meRole.scale = ROLE_SCALE;
    this.meRole.plates.showHealthBar(false);
    this.meRole.plates.userName = '';
    this.meRole.plates.realm = 0;
    this.nRoleLayer.addChild(this.meRole);
    this.moveTo(this.record?.PlayerGrid ?? { X: 1, Y: 1 }, 0);
    this.stand();
    this.hud.show(this);
    this.addE(EId.On_YJFB_Move, this.walk);
    this.addE(EId.On_YJFB_GridData, () => this.drawCells(true));
    this.addE(EId.On_YJFB_AutoFind, (flag) => flag !== 1 && this.after(0, this.autoFind));
    this.addE(EId.On_YJFB_RandEvent, (cell) => this.offer(cell, true));
    this.addE(EId.On_YJFB_Pass, ({ Prize }) => {
      MJOver.Show(Prize);
      if (isHosted()) this.after(HOSTED_MS.end, this.close);
    });
    this.addEach([EId.On_YJFB_GetOut, EId.On_AutoGameBackMap], this.close);
    // An accepted invitation leads there, and the exploration would lie over that scene.
    this.addE(EId.On_InitMonsterToMap, () => MapCfg.I.currentMap?.InstanceType && !isHosted() && this.close());
    // A couple's or a team's fight begins here, too, and its buttons stand there.
    this.addE(EId.On_FIGHT_STAR, () => (GmMgr.I.fightUI.active = true));
    this.addE(EId.On_FIGHT_END, () => (GmMgr.I.fightUI.active = false));
    this.autoFind();
  }

  override onDestroy(): void {
    MapData.I.inMJTX = false;
    if (GmMgr.current) MJMap.ShowOther();
  }

  close(): void {
    this.colse();
    MJTXM.I.mjOver = false;
    GmMgr.I.map.active = true;
    if (!isHosted()) return;
    SetM.I.showAutoMask(GmMgr.I.mapMJ, false);
    SetM.I.showAutoMask(SceneBattle.instance?.node.parent, true);
    TaskQueue.I.setTimeout(() => SetN.I.s_helpNext(), NEXT_TASK_MS);
  }

  /** Diamonds overlap as boxes, so the cell is worked out from the point. */
  tapGround(touch: TouchEvent): void {
    const at = this.nMap.toLocal(touch.getLocation());
    const across = at.x / CELL_SIZE.width;
    const up = at.y / CELL_SIZE.height;
    this.goTo(Math.round(across + up), Math.round(across - up));
  }

  trigger({ X, Y }: YJFBGrid): void {
    MJTXN.I.cGuanQiaEvent(this.FuBenId, this.GuanQiaId, X, Y);
  }

  private goTo(x: number, y: number, event?: YJFBGrid): void {
    if (this.isMoving || MJTXN.I.isBusy || MJTXM.I.mjOver || !this.CellMap.has(cellKey(x, y))) return;
    this.aim = event;
    MJTXN.I.cGuanQiaMove(this.FuBenId, this.GuanQiaId, x, y);
  }

  /** Every cell starts under fog; those further down the screen are drawn later. */
  private layCells(): void {
    const { size } = this;
    for (let y = 1; y <= size.y; y++) {
      for (let x = size.x; x >= 1; x--) {
        const node = Object.assign(instantiate(this.cellTemplate), { name: `cell${cellKey(x, y)}`, active: true });
        node.position = MJTXM.I.gRealPos(x, y);
        this.nMap.addChild(node);
        this.CellMap.set(cellKey(x, y), node.need('', MJCell));
      }
    }
  }

  private drawCells(animate: boolean): void {
    let revealed = 0;
    for (const cell of this.record?.Grids ?? []) {
      const view = this.CellMap.get(cellKey(cell.X, cell.Y));
      view?.setData(cell, view.isFoggy ? REVEAL_PAUSE * revealed++ : 0, animate);
    }
  }

  private walk({ FuBenId, GuanQiaId, MovePath }: S2CYJFBGuanQiaMove): void {
    if (this.isMoving || FuBenId !== this.FuBenId || GuanQiaId !== this.GuanQiaId) return;
    if (this.aim && !MovePath.length) MJTXM.I.setFailed(this.aim, true);
    this.isMoving = true;
    this.step(MovePath);
  }

  private step([step, ...rest]: readonly YJFBStep[]): void {
    const cell = step?.MoveGrid;
    if (cell && cell.State !== STOP) {
      MJTXM.I.setNewMapData(this.FuBenId, this.GuanQiaId, step.NewVisibleGrid);
      this.curDirect = facingOf(cell.X - this.curX, cell.Y - this.curY) ?? this.curDirect;
      this.meRole.playAction(ACTION_TYPE.RUN, this.curDirect);
      this.moveTo(cell, this.StepTime);
      E.I.onE(EId.On_YJFB_MoveStep, { x: cell.X, y: cell.Y });
      this.after(1000 * this.StepTime, () => this.step(rest));
      return;
    }
    this.isMoving = false;
    this.stand();
    if (!cell?.EventId) {
      if (isHosted()) this.after(0, this.autoFind);
    } else if (cell.Kind === GridEventType.coins) this.trigger(cell);
    else this.offer(cell);
  }

  /** Hosting goes on by the map's own clock, for a fight may sweep the windows away. */
  private offer(cell: YJFBGrid, random = false): void {
    MJTXSM.Show(cell, random);
    if (isHosted()) this.after(HOSTED_MS.event, () => this.trigger(cell));
  }

  private stand(): void {
    this.meRole.playAction(ACTION_TYPE.STAND, this.curDirect);
  }

  private moveTo({ X, Y }: { X: number; Y: number }, seconds: number): void {
    [this.curX, this.curY] = [X, Y];
    const { x, y } = MJTXM.I.gRealPos(X, Y);
    const goals = [
      [this.meRole, x, y - ROLE_LIFT],
      [this.nMap, -x, -y],
      [this.nRoleLayer, -x, ROLE_LIFT - y],
    ] as const;
    for (const [node, toX, toY] of goals) {
      node.stopAllActions();
      if (seconds) node.runAction(act.moveTo(seconds, toX, toY));
      else node.setPosition(toX, toY);
    }
  }

  private autoFind(): void {
    const { record } = this;
    const failed = MJTXM.I.failEventPos;
    if (!record) return;
    if (failed.length && failed.length === record.AllEventNum - record.TriEventNum) {
      this.close();
      return;
    }
    if (!isHosted()) return;
    this.sweep ??= new Sweep({ x: this.curX, y: this.curY }, this.size);
    const from = this.sweep.recordPos;
    const distance = ({ X, Y }: YJFBGrid) => Math.hypot(X - from.x, Y - from.y);
    const [nearest] = record.Grids.filter(
      (cell) => cell.EventId > 0 && !failed.some(({ X, Y }) => X === cell.X && Y === cell.Y),
    ).sort((a, b) => distance(a) - distance(b));
    const { x, y } = nearest ? { x: nearest.X, y: nearest.Y } : this.sweep.next();
    this.goTo(x, y, nearest);
  }
}
