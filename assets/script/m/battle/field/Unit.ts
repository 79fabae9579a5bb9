import { act, type Vec2, v2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import type { Fighter } from '#m/battle/play/Fighter';
import { facingOf, seatOf } from '#m/battle/seats';
import { FIXED, type Later } from '#m/battle/timing';
import { showFTLog } from '#m/battle/trace';
import { ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { TweenUtils } from '#m/uts/TweenUtils';
import { CIRCLE, depthAt, getSkill, showUnit } from './figures';

const { STAND, RUN, ATTACK } = ACTION_TYPE;
/** The looping effect of each shield. */
const SHIELDS: Readonly<Record<number, number>> = { 1: 5113, 3: 5112, 5: 5107, 7: 5114 };
const SHIELD_ORDER = 15;
/** By the seat's place in its row: the x at which a beaten enemy leaves the screen, and the one at which it falls past. */
const FLIGHTS = [
  [40, 560],
  [40, 560],
  [-30, 370],
  [-30, 370],
  [-160, -300],
];
const OFF_SCREEN_Y = 1000;
const FLIGHT_SECONDS = 0.33;
const RESERVE_WAITS = v2(70, -60);
/** How far behind its seat a unit starts when it runs onto the field. */
const RUN_UP = v2(260, -150);
const ENTRY_SECONDS = 0.35;
const NAME_SECONDS = 0.1;

/** The figure of one fighter, and all the ways in which it moves. */
export class Unit {
  readonly figure: AiaPly;
  /** Counts the poses, so that the late end of one does not cut into the next. */
  private pose = 0;

  constructor(
    public fighter: Fighter,
    readonly home: Vec2,
    private readonly later: Later,
  ) {
    this.figure = showUnit(fighter.record);
    this.figure.hp = null;
    this.figure.hp = fighter.maxHp;
    this.showState();
  }

  get facing(): number {
    return facingOf(this.fighter.isUp);
  }

  /** The point that lies `step` behind the given one, seen from this unit's side. */
  behind(point: Vec2, step: Vec2, up = this.fighter.isUp): Vec2 {
    const side = up ? -1 : 1;
    return v2(point.x + side * step.x, point.y + side * step.y);
  }

  /** Brings the bars and shields in line with the fighter. */
  showState(): void {
    const { figure, fighter } = this;
    if (figure.hp !== fighter.hp) figure.hp = figure.hp - fighter.hp;
    if (fighter.starShieldMax > 0) figure.states.setStarSheildBar(fighter.starShield, fighter.starShieldMax);
    this.refreshShieldHid();
  }

  play(action: ACTION_TYPE, direct = this.facing): void {
    this.pose++;
    this.figure.outfit.setFPSRate(action === ATTACK ? 1 / AiaCfg.I.SPEED : 1);
    this.figure.playAction(action, direct);
  }

  stand(): void {
    if (this.fighter.hp > 0) this.play(STAND);
  }

  runTo(point: Vec2, seconds: number, direct = this.facing): void {
    const { figure } = this;
    figure.stopAllActions();
    figure.zIndex = depthAt(point);
    if (figure.x === point.x && figure.y === point.y) return;
    if (this.fighter.hp > 0) this.play(RUN, direct);
    figure.runAction(act.moveTo(seconds, point.x, point.y));
  }

  /** Whole and standing on its seat, whatever it was doing. */
  restore(): void {
    const { figure } = this;
    figure.stopAllActions();
    figure.active = true;
    figure.isUsed = true;
    figure.opacity = 255;
    figure.angle = 0;
    figure.position = this.home;
    figure.zIndex = depthAt(this.home);
    figure.scale = MapCfg.I.FIGHT_SCALE;
    figure.pose.resetHealth();
    this.showName(true);
    this.play(STAND);
    this.showState();
  }

  /** Waits out of sight. */
  hide(): void {
    this.pose++;
    this.figure.stopAllActions();
    this.figure.active = false;
    this.figure.isUsed = false;
  }

  runIn(): void {
    const { figure, home } = this;
    this.restore();
    figure.position = this.behind(home, RUN_UP);
    figure.opacity = 0;
    // Off the screen nobody could read the whole of it.
    this.showName(false);
    figure.plates.txtName?.runAction(act.sequence(act.wait(ENTRY_SECONDS), act.fadeIn(NAME_SECONDS)));
    figure.runAction(act.parallel(act.fadeIn(ENTRY_SECONDS / 2), act.moveTo(ENTRY_SECONDS, home.x, home.y, 'quadOut')));
  }

  /** A reserve takes the seat, and the circle of the one who had it. */
  stepIn(fallen: Unit): void {
    const { figure, home } = this;
    const aside = this.behind(home, RESERVE_WAITS);
    this.restore();
    figure.position = this.behind(home, RUN_UP);
    this.play(RUN);
    this.standAfter(FIXED.reserveAside + FIXED.reserveIn);
    figure.runAction(
      act.sequence(act.moveTo(FIXED.reserveAside, aside.x, aside.y), act.moveTo(FIXED.reserveIn, home.x, home.y)),
    );
    const circle = fallen.figure.getChildByName(CIRCLE.name);
    if (circle && !figure.getChildByName(CIRCLE.name)) figure.addChild(circle, CIRCLE.order);
  }

  appear(): void {
    this.restore();
    this.figure.opacity = 0;
    this.figure.runAction(act.sequence(act.wait(FIXED.summons), act.fadeIn(FIXED.summons / 2)));
  }

  recoil(): void {
    const pose = ++this.pose;
    this.figure.pose.setSufferAttack();
    this.later(FIXED.recoilDelay, () => {
      if (pose === this.pose) TweenUtils.I.attackMoveReverse(this.figure, this.fighter.isUp);
    });
    this.standAfter(FIXED.recoilDelay + FIXED.recoil);
  }

  standAfter(seconds: number): void {
    const { pose } = this;
    this.later(seconds, () => pose === this.pose && this.stand());
  }

  /** Half of the monsters sink down where they stand; everybody else is thrown off the field. */
  die(onGone: () => void): void {
    const { figure, fighter } = this;
    const seat = seatOf(fighter.position);
    const gone = (way: string) => () => {
      this.hide();
      showFTLog(`.${way}玩家${seat}已死`);
      onGone();
    };
    this.pose++;
    figure.stopAllActions();
    figure.states.clearAllBuff();
    this.showName(false);
    figure.companions.getDog()?.destroy();
    this.refreshShieldHid();
    if (fighter.record.T === UNIT_TYPE.Monster && Math.random() > 0.5) {
      figure.pose.setDeath(gone('A'));
      return;
    }
    figure.pose.setDeath(null, null, false);
    const [exit, fall] = FLIGHTS[(seat - 1) % FLIGHTS.length];
    const flight = fighter.isUp
      ? act.sequence(act.moveTo(0.1, exit, OFF_SCREEN_Y), act.moveTo(0.23, fall, -OFF_SCREEN_Y))
      : act.moveBy(FLIGHT_SECONDS, figure.x + 30, -OFF_SCREEN_Y);
    figure.runAction(act.sequence(flight, act.call(gone(fighter.isUp ? 'B' : 'C'))));
  }

  shrinkName(scale: number): void {
    this.figure.withHeadUp(() => {
      const { txtName } = this.figure.plates;
      if (txtName) txtName.scale = scale;
    });
  }

  private showName(shown: boolean): void {
    const { txtName } = this.figure.plates;
    if (!txtName) return;
    txtName.stopAllActions();
    txtName.opacity = shown ? 255 : 0;
  }

  private refreshShieldHid(): void {
    for (const [number, resId] of Object.entries(SHIELDS)) {
      const name = `shield${number}`;
      const shown = this.figure.getChildByName(name);
      if (!this.fighter.shields.has(Number(number))) shown?.destroy();
      else if (!shown) getSkill(resId, this.figure, SHIELD_ORDER, true).name = name;
    }
  }
}
