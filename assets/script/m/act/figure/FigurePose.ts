import { act, isValid, stage, type WrapMode } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import type { Callback } from '../AiaBse';
import type { AiaCom } from '../AiaCom';
import { facesViewer, isAttacking, isMirrored, isRunning, mirror, mounted, onFoot } from '../poses';
import { FigureBase } from './FigureBase';
import { LAYERS, ORDER, PART_NAMES } from './layers';

const { STAND, ATTACK } = ACTION_TYPE;
const SWITCH_PASS_SECONDS = 5;
const GLIDE_SECONDS = 0.5;
const SHOW_SOUL_SCALE = 1.2;
const SOUL_RETURN_OPACITY = 140;

/** The layer of `AiaPly` that keeps all parts acting and facing together, in the right order. */
export abstract class FigurePose extends FigureBase {
  offsetShowY: number = AiaCfg.I.SHOW_OFFSET_Y2;
  offsetStandY: number = AiaCfg.I.STAND_OFFSET_Y;
  /** Where the fairy-like parts and the soul float, on the map and in the show pose. */
  fairyY = 0;
  fairyShowY = 0;
  soulY = 0;
  soulShowY = 0;
  /** The frame in which the display switches were last applied. */
  refT = Number.NEGATIVE_INFINITY;
  /** The pose to which the figure returns from the show pose. */
  showBeforData = { resourceAction: STAND, resourceDirect: ACTION_DIRECT.DEFAULT as number };

  /** The pose for panels. */
  get changeToShow(): boolean {
    return this.isShowStatus;
  }

  set changeToShow(show: boolean) {
    this.delayChangeToShow(show);
  }

  /** Null keeps the action or the facing. A rider plays the riding form of an action. */
  playAction(
    action: ACTION_TYPE | null,
    direct: number | null = null,
    wrapMode: WrapMode = 'loop',
    endCallback: Callback = null,
    context: unknown = null,
  ): void {
    if (!this.isValid) return;
    const { role, horse } = this;
    if (action && this.body.opacity === SOUL_RETURN_OPACITY) this.body.opacity = 255;
    const played = action && (this.rides ? mounted(action) : action);
    if (this.rides && horse && !this.horseHead) {
      const kind = ACTION_RES_TYPE.HORSE_HEAD;
      this.animaArray.push(this.wear('horseHead', horse.resourceID, kind, role.resourceDirect, horse.resourceAction));
    }
    for (const part of this.animaArray) {
      if (part === role) part.playAction(played, direct, wrapMode, endCallback, context);
      else if (part !== this.circle) part.playAction(played, direct, wrapMode);
    }
    this.setPartDir(this.trump, false);
    for (const part of [this.wingMan, this.fairy, this.soul]) this.setPartDir(part);
    this.taoism?.playAction(STAND, direct);
    this.marssoul?.playAction(STAND, direct);
    this.dragon?.playAction(played && onFoot(played), direct);
    this.playCompanions(played, direct, wrapMode);
    this.refreshLayer();
  }

  /** Turns a floating part with the figure, and lets it glide over to the figure's back. */
  setPartDir(part: AiaCom | null, follow = true): void {
    if (!part || this.isShowStatus) return;
    const direct = this.role.resourceDirect;
    const mirrored = isMirrored(direct);
    const wasMirrored = part.scaleX < 0;
    part.playAction(null, follow ? direct : ACTION_DIRECT.RIGHT_DOWN);
    mirror(part, mirrored);
    const x = this.backSide;
    if (part.x === x || (mirrored === wasMirrored && part.runningActionCount > 0)) return;
    part.stopAllActions();
    part.runAction(act.moveTo(GLIDE_SECONDS, x, part.y));
  }

  /** Orders and places the parts for the present facing and pose. */
  refreshLayer(): void {
    const { role, isShowStatus } = this;
    const front = facesViewer(role.resourceDirect);
    for (const name of PART_NAMES) {
      const part = this[name];
      if (!part) continue;
      const liesBehind = name === 'dragon' && front && !isRunning(role.resourceAction);
      part.zIndex = liesBehind ? ORDER.ground : LAYERS[name][front ? 0 : 1];
    }
    const y = isShowStatus ? this.offsetShowY : this.offsetStandY;
    for (const part of this.animaArray) {
      part.refreahLY = this.refreshLayer;
      part.refreahLYContent = this;
      if (part !== this.circle) part.y = y;
      // Sheets arrive one by one; the weapon must not swing a few frames behind the arm.
      if (part !== role) part.keepInStepWith(role);
    }
    for (const part of [this.kingWing, this.marssoul, this.taoism]) if (part) part.y = y;
    if (this.horse) this.horse.active = !isShowStatus;
    if (this.horseHead) this.horseHead.active = front && !isShowStatus;
    this.setDragonPos();
    this.fitHeadUp();
    this.checkSwitches();
  }

  setDragonPos(): void {
    const { dragon, role } = this;
    if (!dragon) return;
    const direct = role.resourceDirect;
    const stays = onFoot(role.resourceAction) === STAND || isAttacking(role.resourceAction);
    const side = isMirrored(direct) ? 1 : -1;
    if (!stays) dragon.setPosition(0, this.offsetStandY);
    else if (direct >= ACTION_DIRECT.RIGHT_DOWN && direct <= ACTION_DIRECT.LEFT) dragon.setPosition(100 * side, 100);
    else dragon.setPosition(80 * side, 0);
  }

  delayChangeToShow(show: boolean): void {
    if (this.isShowStatus === show) return;
    const { role, soul, trump } = this;
    this.isShowStatus = show;
    if (show) {
      this.showBeforData = { resourceAction: role.resourceAction, resourceDirect: role.resourceDirect };
      this.hidePart = true;
    }
    const action = show ? STAND : this.showBeforData.resourceAction;
    const direct = show ? ACTION_DIRECT.SHOW : this.showBeforData.resourceDirect;
    this.applySwitches();
    this.poseParts(action, show ? this.showFacing : direct);
    this.kingWing?.playAction(action, direct);
    this.taoism?.playAction(STAND, direct);
    if (trump) {
      trump.playAction(STAND, show ? direct : ACTION_DIRECT.RIGHT_DOWN);
      trump.stopAllActions();
      trump.setPosition(AiaCfg.I.FAIRY_X, show ? this.fairyShowY : this.fairyY);
    }
    if (soul) {
      soul.scale = show ? SHOW_SOUL_SCALE : 1;
      soul.y = show ? this.soulShowY : this.soulY;
    }
    this.withHeadUp(() => this.poseHeadUp());
    this.refreshLayer();
  }

  /** The hit pose, held until the next action. */
  setSufferAttack(): void {
    this.holdAttackFrame(AiaCfg.I.SUFFER_ATTACK_FRAME);
  }

  /** Fallen and pale: a unit that is going to rise again. */
  setHuiHunState(): void {
    this.holdAttackFrame(AiaCfg.I.DEATH_FRAME);
    this.body.opacity = SOUL_RETURN_OPACITY;
  }

  /** Falls. With `fade` the figure then blinks, goes, and calls back. */
  setDeath(callback: Callback = null, context: unknown = null, fade = true): void {
    this.holdAttackFrame(AiaCfg.I.DEATH_FRAME);
    this.withHeadUp(() => {
      if (this.healthBar) this.healthBar.node.active = false;
      if (this.shadow) this.shadow.active = false;
    });
    if (!fade) return;
    const { body } = this;
    body.stopAllActions();
    body.runAction(act.sequence(act.wait(0.133), act.fadeOut(2)));
    body.runAction(act.sequence(act.wait(0.2), act.blink(0.6, 3)));
    // On a timer, since actions stand still on a hidden figure.
    this.timers.after('death', 0.8, () => {
      this.undoDeath();
      this.active = false;
      callback?.call(context);
    });
  }

  /** Takes back what falling did, and shows the health bar again. */
  resetHealth(): void {
    this.timers.cancel('death');
    this.undoDeath();
    this.withHeadUp(() => {
      if (this.healthBar) this.healthBar.node.active = true;
      this.showRefusal();
    });
  }

  /** Moves the head-up pieces for the show pose, or back. */
  protected abstract poseHeadUp(): void;
  /** Keeps the head-up pieces above the body's head. */
  protected abstract fitHeadUp(): void;
  /** Whatever else acts along with the body. */
  protected abstract playCompanions(action: ACTION_TYPE | null, direct: number | null, wrapMode: WrapMode): void;

  protected get rides(): boolean {
    return this.isRide;
  }

  /** The x of whatever floats behind the figure. */
  protected get backSide(): number {
    return isMirrored(this.role.resourceDirect) ? AiaCfg.I.FAIRY_X : -AiaCfg.I.FAIRY_X;
  }

  protected get showFacing(): number {
    const kind = this.role.resourceType;
    const hasFootPose = kind === ACTION_RES_TYPE.ROLE || kind === ACTION_RES_TYPE.WEAPON;
    return hasFootPose && !this.rides ? ACTION_DIRECT.SHOW_ON_FOOT : ACTION_DIRECT.SHOW;
  }

  /** The circle lies on the ground and turns on, whatever is done on it: it needs one sheet for each pose. */
  protected get circleFacing(): number {
    return this.isShowStatus ? ACTION_DIRECT.SHOW : ACTION_DIRECT.DEFAULT;
  }

  protected poseParts(action: ACTION_TYPE, direct: number): void {
    for (const part of this.animaArray) if (part !== this.circle) part.playAction(action, direct);
    this.circle?.playAction(STAND, this.circleFacing);
  }

  /** Looks at the display switches now and then; it is called for every figure on every map update. */
  protected checkSwitches(): void {
    if (stage.frame - this.refT < SWITCH_PASS_SECONDS * stage.frameRate || BtlCfg.I.isFight) return;
    this.refT = stage.frame;
    this.followSwitches();
  }

  protected followSwitches(): void {
    const map = MapCfg.I.currentMap;
    const disguised = map?.InstanceType === MapType.JXSC;
    if (this.trump && map && !this.isShowStatus) this.trump.opacity = disguised ? 0 : 255;
    this.applySwitches();
  }

  private holdAttackFrame(frame: number): void {
    const action = this.rides ? mounted(ATTACK) : ATTACK;
    for (const part of [this.role, this.weapon, this.wing]) if (isValid(part)) part.gotoAndStop(action, frame);
  }

  private undoDeath(): void {
    this.body.stopAllActions();
    this.body.opacity = 255;
  }
}
