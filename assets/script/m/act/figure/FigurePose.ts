import { act, isValid, stage, type WrapMode } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { BtlCfg } from '#m/cfg/BtlCfg';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import type { Callback } from '../AiaBse';
import type { AiaCom } from '../AiaCom';
import type { AiaPly } from '../AiaPly';
import { facesViewer, isAttacking, isMirrored, isRunning, mirror, mounted, onFoot } from '../poses';
import { LAYERS, ORDER, PART_NAMES } from './layers';

const { STAND, ATTACK } = ACTION_TYPE;
const SWITCH_PASS_SECONDS = 5;
const GLIDE_SECONDS = 0.5;
const SHOW_SOUL_SCALE = 1.2;
const SOUL_RETURN_OPACITY = 140;

/** Keeps all parts of a figure acting and facing together, in the right order: on the map, in panels, and fallen. */
export class FigurePose {
  offsetShowY: number = AiaCfg.I.SHOW_OFFSET_Y2;
  offsetStandY: number = AiaCfg.I.STAND_OFFSET_Y;
  /** The figure stands in a panel. */
  isShowStatus = false;
  /** The frame in which the display switches were last applied. */
  refT = Number.NEGATIVE_INFINITY;
  /** The pose to which the figure returns from the show pose. */
  showBeforData = { resourceAction: STAND, resourceDirect: ACTION_DIRECT.DEFAULT as number };

  constructor(private readonly figure: AiaPly) {}

  /** `AiaPly.playAction`. */
  play(
    action: ACTION_TYPE | null,
    direct: number | null,
    wrapMode: WrapMode,
    endCallback: Callback,
    context: unknown,
  ): void {
    const { figure } = this;
    const { outfit, body } = figure;
    const { role, horse } = outfit;
    if (action && body.opacity === SOUL_RETURN_OPACITY) body.opacity = 255;
    const played = action && (figure.rides ? mounted(action) : action);
    if (figure.rides && horse && !outfit.horseHead) {
      const kind = ACTION_RES_TYPE.HORSE_HEAD;
      const { resourceID, resourceAction } = horse;
      outfit.animaArray.push(outfit.wear('horseHead', resourceID, kind, role.resourceDirect, resourceAction));
    }
    for (const part of outfit.animaArray) {
      if (part === role) part.playAction(played, direct, wrapMode, endCallback, context);
      else if (part !== outfit.circle) part.playAction(played, direct, wrapMode);
    }
    this.setPartDir(outfit.trump, false);
    for (const part of [outfit.wingMan, outfit.fairy, outfit.soul]) this.setPartDir(part);
    outfit.taoism?.playAction(STAND, direct);
    outfit.marssoul?.playAction(STAND, direct);
    outfit.dragon?.playAction(played && onFoot(played), direct);
    figure.states.playChangeAction(played, direct, wrapMode);
    figure.companions.leadDog();
    this.flapKingWing(played, wrapMode);
    this.refreshLayer();
  }

  /** Turns a floating part with the figure, and lets it glide over to the figure's back. */
  setPartDir(part: AiaCom | null, follow = true): void {
    if (!part || this.isShowStatus) return;
    const direct = this.figure.role.resourceDirect;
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
    const { figure, isShowStatus } = this;
    const { outfit } = figure;
    const { role } = outfit;
    const front = facesViewer(role.resourceDirect);
    for (const name of PART_NAMES) {
      const part = outfit[name];
      if (!part) continue;
      const liesBehind = name === 'dragon' && front && !isRunning(role.resourceAction);
      part.zIndex = liesBehind ? ORDER.ground : LAYERS[name][front ? 0 : 1];
    }
    const y = isShowStatus ? this.offsetShowY : this.offsetStandY;
    for (const part of outfit.animaArray) {
      part.refreahLY = figure.refreshLayer;
      part.refreahLYContent = figure;
      if (part !== outfit.circle) part.y = y;
      // Sheets arrive one by one; the weapon must not swing a few frames behind the arm.
      if (part !== role) part.keepInStepWith(role);
    }
    for (const part of [outfit.kingWing, outfit.marssoul, outfit.taoism]) if (part) part.y = y;
    if (outfit.horse) outfit.horse.active = !isShowStatus;
    if (outfit.horseHead) outfit.horseHead.active = front && !isShowStatus;
    this.setDragonPos();
    figure.plates.fitHeadUp();
    this.checkSwitches();
  }

  setDragonPos(): void {
    const { dragon, role } = this.figure.outfit;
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
    const { figure } = this;
    const { outfit } = figure;
    const { role, soul, trump } = outfit;
    this.isShowStatus = show;
    if (show) {
      this.showBeforData = { resourceAction: role.resourceAction, resourceDirect: role.resourceDirect };
      figure.hidePart = true;
    }
    const action = show ? STAND : this.showBeforData.resourceAction;
    const direct = show ? ACTION_DIRECT.SHOW : this.showBeforData.resourceDirect;
    outfit.applySwitches();
    this.poseParts(action, show ? this.showFacing : direct);
    outfit.kingWing?.playAction(action, direct);
    outfit.taoism?.playAction(STAND, direct);
    if (trump) {
      trump.playAction(STAND, show ? direct : ACTION_DIRECT.RIGHT_DOWN);
      trump.stopAllActions();
      trump.setPosition(AiaCfg.I.FAIRY_X, show ? outfit.fairyShowY : outfit.fairyY);
    }
    if (soul) {
      soul.scale = show ? SHOW_SOUL_SCALE : 1;
      soul.y = show ? outfit.soulShowY : outfit.soulY;
    }
    figure.withHeadUp(() => figure.plates.poseHeadUp());
    this.refreshLayer();
  }

  /** The hit pose, held until the next action. */
  setSufferAttack(): void {
    this.holdAttackFrame(AiaCfg.I.SUFFER_ATTACK_FRAME);
  }

  /** Fallen and pale: a unit that is going to rise again. */
  setHuiHunState(): void {
    this.holdAttackFrame(AiaCfg.I.DEATH_FRAME);
    this.figure.body.opacity = SOUL_RETURN_OPACITY;
  }

  /** Falls. With `fade` the figure then blinks, goes, and calls back. */
  setDeath(callback: Callback = null, context: unknown = null, fade = true): void {
    const { figure } = this;
    this.holdAttackFrame(AiaCfg.I.DEATH_FRAME);
    figure.withHeadUp(() => {
      const { healthBar, shadow } = figure.plates;
      if (healthBar) healthBar.node.active = false;
      if (shadow) shadow.active = false;
    });
    if (!fade) return;
    const { body } = figure;
    body.stopAllActions();
    body.runAction(act.sequence(act.wait(0.133), act.fadeOut(2)));
    body.runAction(act.sequence(act.wait(0.2), act.blink(0.6, 3)));
    // On a timer, since actions stand still on a hidden figure.
    figure.timers.after('death', 0.8, () => {
      this.undoDeath();
      figure.active = false;
      callback?.call(context);
    });
  }

  /** Takes back what falling did, and shows the health bar again. */
  resetHealth(): void {
    const { timers, plates } = this.figure;
    timers.cancel('death');
    this.undoDeath();
    plates.showHealthBar(true);
    this.figure.withHeadUp(() => plates.showRefusal());
  }

  /** The x of whatever floats behind the figure. */
  get backSide(): number {
    return isMirrored(this.figure.role.resourceDirect) ? AiaCfg.I.FAIRY_X : -AiaCfg.I.FAIRY_X;
  }

  get showFacing(): number {
    const kind = this.figure.role.resourceType;
    const hasFootPose = kind === ACTION_RES_TYPE.ROLE || kind === ACTION_RES_TYPE.WEAPON;
    return hasFootPose && !this.figure.rides ? ACTION_DIRECT.SHOW_ON_FOOT : ACTION_DIRECT.SHOW;
  }

  /** The circle lies on the ground and turns on, whatever is done on it: it needs one sheet for each pose. */
  get circleFacing(): number {
    return this.isShowStatus ? ACTION_DIRECT.SHOW : ACTION_DIRECT.DEFAULT;
  }

  poseParts(action: ACTION_TYPE, direct: number): void {
    const { animaArray, circle } = this.figure.outfit;
    for (const part of animaArray) if (part !== circle) part.playAction(action, direct);
    circle?.playAction(STAND, this.circleFacing);
  }

  /** Looks at the display switches now and then; it is called for every figure on every map update. */
  checkSwitches(): void {
    if (stage.frame - this.refT < SWITCH_PASS_SECONDS * stage.frameRate || BtlCfg.I.isFight) return;
    this.refT = stage.frame;
    this.followSwitches();
  }

  followSwitches(): void {
    const { figure } = this;
    const { outfit, followerFarther, isOwn } = figure;
    const map = MapCfg.I.currentMap;
    if (followerFarther && map?.HideFollower !== 1 && !isOwn) figure.cleanAndRefuse(AiaCfg.I.setting(STEPB.PBOP));
    const disguised = map?.InstanceType === MapType.JXSC;
    if (outfit.trump && map && !this.isShowStatus) outfit.trump.opacity = disguised ? 0 : 255;
    outfit.applySwitches();
  }

  /** It grows from the back, so it must act as the body does. */
  private flapKingWing(action: ACTION_TYPE | null, wrapMode: WrapMode): void {
    const { kingWing, showANow, role } = this.figure.outfit;
    if (!kingWing || !showANow || kingWing.resourceAction === ACTION_TYPE.SHOWA) return;
    kingWing.playAction(action, role.resourceDirect, wrapMode);
    kingWing.keepInStepWith(role);
  }

  private holdAttackFrame(frame: number): void {
    const { role, weapon, wing } = this.figure.outfit;
    const action = this.figure.rides ? mounted(ATTACK) : ATTACK;
    for (const part of [role, weapon, wing]) if (isValid(part)) part.gotoAndStop(action, frame);
  }

  private undoDeath(): void {
    const { body } = this.figure;
    body.stopAllActions();
    body.opacity = 255;
  }
}
