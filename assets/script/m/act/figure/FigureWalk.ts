import { isValid, type Vec2 } from '#engine';
import { ACTION_TYPE } from '#m/cfg/AiaCfg';
import { MAP_CONFIG, MapCfg, MapType } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { Callback } from '../AiaBse';
import type { AiaPly } from '../AiaPly';
import { isRunning } from '../poses';

/** A place that a figure has passed, and its facing there. */
export interface Footstep {
  p: Vec2;
  fx: number;
}

const SEE_THROUGH_CELL = 2;
const SEE_THROUGH = 155;
const NO_STEP = 0.001;
/** A figure that gets a new path within this time runs on without a visible stop. */
const STAND_AFTER_SECONDS = 0.2;

/** Walks a figure along cells, or in the footsteps of its leader. Speeds are pixels per map update. */
export class FigureWalk {
  beginPoint: Vec2 | null = null;
  endPoint: Vec2 | null = null;
  isMoved = false;
  /** A guardian, who starts to fight where it arrives. */
  isGodInv = false;
  isMove = false;
  /** The cells still to walk. */
  findPath: Vec2[] = [];
  /** The leader's steps that this follower has yet to take. */
  findPathFollow: Footstep[] = [];
  /** The own steps that the follower has not been given yet. */
  walkedPath: Footstep[] = [];
  /** By how many steps the follower stays behind. */
  FOLLOWER_SPACE_CELL = 20;
  willStop = false;
  stopCallback: Callback = null;
  moveEndCallback: Callback = null;
  speedLen: Vec2 = { x: 0, y: 0 };
  moveToCellPosition: Vec2 = { x: 0, y: 0 };
  moveToCellSerial: Vec2 | null = null;
  /** Off while sprinting: the follower then gets no steps. */
  followWalk = true;
  /** The speed in the divine domain's dungeon; 0 is the usual one. */
  sfSpeed = 0;

  constructor(private readonly figure: AiaPly) {}

  /** The caller plays the action. */
  startMove(cells: readonly Vec2[], moveEndCallback: Callback = null): void {
    this.findPath = [...cells];
    this.moveEndCallback = moveEndCallback;
    this.willStop = false;
    this.stopCallback = null;
    this.isMove = this.isMoved = true;
  }

  startMoveFollow(steps: readonly Footstep[]): void {
    for (const step of steps) this.findPathFollow.push(step);
    this.isMove = true;
  }

  /** Stops on the next cell; a figure that stands calls back at once. */
  stopMove(callback: Callback = null): void {
    this.willStop = this.isMove;
    if (this.isMove) this.stopCallback = callback;
    else callback?.();
  }

  clearMoveState(): void {
    this.findPath = [];
    this.findPathFollow = [];
    this.moveToCellSerial = this.stopCallback = this.moveEndCallback = null;
    this.isMove = this.willStop = false;
  }

  /** One map update. */
  lateUpdate(): void {
    if (this.isMove) {
      const step = this.figure.followerFarther && this.findPathFollow.shift();
      if (step) this.retrace(step);
      else this.stepAlongPath();
    }
    // Order and heights are kept right where they change, so this is all that is left of `refreshLayer` here.
    this.figure.pose.checkSwitches();
  }

  /** Leaves a footstep where the figure now stands. */
  noteStep(): void {
    const { follower, position, role } = this.figure;
    if (isValid(follower)) this.walkedPath.push({ p: position, fx: role.resourceDirect });
    this.readyRun();
  }

  /** Hands the follower the steps that lie far enough behind. */
  readyRun(): void {
    const { figure, walkedPath } = this;
    const { follower } = figure;
    if (!isValid(follower)) {
      if (walkedPath.length > 0) walkedPath.length = 0;
      return;
    }
    follower.followerFarther = figure;
    const due = walkedPath.length - this.FOLLOWER_SPACE_CELL;
    if (due > 0 && this.followWalk) follower.walking.startMoveFollow(walkedPath.splice(0, due));
  }

  /** Puts the whole chain back onto its leader, unless a field fight has placed it. */
  initPositionFollower(): void {
    const { figure } = this;
    const { follower, followerFarther: leader } = figure;
    this.walkedPath = [];
    if (leader && !MapCfg.I.mapFightNow) {
      this.clearMoveState();
      figure.playAction(ACTION_TYPE.STAND, leader.role.resourceDirect);
      figure.position = leader.position;
    }
    figure.outfit.setFPSRate(1);
    if (isValid(follower)) follower.walking.initPositionFollower();
  }

  private retrace(step: Footstep): void {
    const { figure } = this;
    const { resourceDirect, resourceAction } = figure.role;
    figure.position = step.p;
    if (step.fx !== resourceDirect || !isRunning(resourceAction)) figure.playAction(ACTION_TYPE.RUN, step.fx);
    this.walkedPath.push(step);
    this.readyRun();
  }

  private stepAlongPath(): void {
    const { figure } = this;
    if (!this.moveToCellSerial) {
      const next = this.findPath.shift();
      if (!next) {
        this.endWalk();
        if (!this.isMove) figure.playAction(ACTION_TYPE.STAND);
        return;
      }
      this.headFor(next);
    }
    const { speedLen: step, moveToCellPosition: goal } = this;
    const x = isWithinStep(goal.x - figure.x, step.x) ? figure.x : figure.x + step.x;
    const y = isWithinStep(goal.y - figure.y, step.y) ? figure.y : figure.y + step.y;
    figure.setPosition(x, y);
    this.noteStep();
    if (isWithinStep(goal.x - x, step.x) && isWithinStep(goal.y - y, step.y)) this.reachCell();
    const { clickRole, playerBtn } = MapCfg.I;
    if (clickRole === figure && playerBtn) playerBtn.position = figure.position;
  }

  private headFor(cell: Vec2): void {
    const { figure } = this;
    const map = MapCfg.I;
    const from = figure.roleCellSerial;
    const direct = map.useCellSerial2Direct(from.x, from.y, cell.x, cell.y);
    if (direct !== figure.role.resourceDirect) figure.playAction(null, direct);
    const isCovered = map.currentMapData?.data[cell.x]?.[cell.y] === SEE_THROUGH_CELL;
    if (figure.opacity > 0) figure.opacity = isCovered ? SEE_THROUGH : 255;
    if (map.currentMap?.InstanceType !== MapType.SYFB) this.sfSpeed = 0;
    const goal = map.getPosByCell(cell.x, cell.y);
    const angle = Math.atan2(goal.y - figure.y, goal.x - figure.x);
    const speed = this.sfSpeed || MAP_CONFIG.speed;
    const orNothing = (step: number) => (Math.abs(step) < NO_STEP ? 0 : step);
    this.moveToCellSerial = cell;
    this.moveToCellPosition = goal;
    this.speedLen = { x: orNothing(speed * Math.cos(angle)), y: orNothing(speed * Math.sin(angle)) };
  }

  private reachCell(): void {
    const { figure } = this;
    figure.position = this.moveToCellPosition;
    figure.roleCellSerial = { ...(this.moveToCellSerial ?? figure.roleCellSerial) };
    this.moveToCellSerial = null;
    if (this.willStop) this.stopHere();
    if (this.findPath.length > 0) return;
    figure.timers.after('stand', STAND_AFTER_SECONDS, () => {
      // An action that somebody has started meanwhile, such as an attack, is not cut short.
      if (!this.isMove && isRunning(figure.role.resourceAction)) figure.playAction(ACTION_TYPE.STAND);
    });
    this.endWalk();
  }

  private stopHere(): void {
    const { stopCallback } = this;
    this.findPath = [];
    this.willStop = false;
    this.stopCallback = null;
    stopCallback?.();
  }

  private endWalk(): void {
    const { moveEndCallback } = this;
    this.isMove = false;
    this.moveEndCallback = null;
    if (this.willStop) this.stopHere();
    moveEndCallback?.();
    if (!this.isGodInv) return;
    this.figure.roleModel.d.FightSign = 1;
    E.I.onE(EId.On_Other_Info, this.figure.roleModel.d);
  }
}

function isWithinStep(distance: number, step: number): boolean {
  return step === 0 || Math.abs(step) > Math.abs(distance);
}
