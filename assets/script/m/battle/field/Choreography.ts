/*
 * Shows each step of a fight on the field, from the actor's run up to its target to its way back
 * to the seat. The methods take an Act or its hits, find the matching Unit through the Field and
 * move that unit, its attendant or a short-lived clone, with effects, texts and marks laid on top.
 * approach has to come first in a step: it clears the flag that limits the shaking to once, and
 * notes where an attendant stood, which backToSeat needs later. settle sends protectors home and
 * clears away the fallen.
 */
import { act, clamp, guarded, isValid, type Node, stage, type Vec2, v2 } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { aimOf, canKill, isAtkBuffEff, startsWith } from '#m/battle/play/entries';
import type { Fall, FightState, Hit } from '#m/battle/play/FightState';
import type { Act, FightShow } from '#m/battle/play/Playback';
import { facingOf } from '#m/battle/seats';
import { Banners } from '#m/battle/shows/Banners';
import { checkRelateBuff } from '#m/battle/shows/bonds';
import { soundSkill } from '#m/battle/sounds';
import { paced } from '#m/battle/timing';
import { ACTION_DIRECT, ACTION_TYPE, AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { BATTLE_TYPE, BtlCfg, CLIENT_SHOW_TYPE as K } from '#m/cfg/BtlCfg';
import type { SeatData } from '#m/uts/floats/FloatBuilders';
import { randomNum } from '#m/uts/numbers';
import { Tool } from '#m/uts/Tool';
import { TweenUtils } from '#m/uts/TweenUtils';
import type { AtkUnit, S2CBattlefieldReport } from '#types/proto';
import type { Field } from './Field';
import { depthAt, getSkill, skillDeep } from './figures';
import { MARKS, wake } from './marks';
import type { Unit } from './Unit';

const { RUN, ATTACK, STAND } = ACTION_TYPE;
/** From a target to its attacker. */
const offset = v2(70, -70);
/** From a unit to the one who shields it. */
const GUARD_STEP = v2(-35, 35);
/** The `ShapeStage` of a step in which an attendant acts. */
const STAGE = { hound: 1, spirit: 2 };
const PROTECTOR_PACE = 0.2;
const CLONE_OPACITY = 170;
const CLONE_LINGERS = 0.2;
const STACKED_TEXT_STEP = -50;
/** Half the width of a long number, which the screen's edge must not cut. */
const TEXT_ROOM = 105;
const REVIVAL = 'e/fuben/ui_6421';
const DEATH_BURSTS: Readonly<Record<number, string | undefined>> = {
  [BATTLE_TYPE.FB_SL_JB]: 'e/fuben/ui_5202',
  [BATTLE_TYPE.FB_SL_JY]: 'e/fuben/ui_5201',
};

/** Turns what happens in a fight into movement, effects, texts and sound. */
export class Choreography implements FightShow {
  totalsChanged?: () => void;
  private readonly banners: Banners;
  private isShaked = false;
  /** Where the attendants stand beside their masters. */
  private readonly posts = new Map<AiaPly, Vec2>();

  constructor(
    private readonly field: Field,
    private readonly report: S2CBattlefieldReport,
    private readonly state: () => FightState,
    /** What shakes under a heavy blow. */
    private readonly scene: Node,
  ) {
    this.banners = new Banners(field);
  }

  announce(act: Act): number {
    return this.banners.announce(act, this.actorOf(act).figure);
  }

  approach(act: Act): void {
    const { step, skill } = act;
    const unit = this.actorOf(act);
    this.isShaked = false;
    if (act.isStill) return;
    wake(unit.figure);
    if (skill?.AnimPId) this.achSkill(act, skill.AnimPId, unit.figure);
    if (skill?.AttackFenShen) {
      // The first entry gets no clone, and neither does the actor itself: with four plain targets,
      // three clones set off.
      const others = step.U.slice(1).filter((entry) => entry.P !== step.P && !isAtkBuffEff(entry));
      for (const entry of others) this.splitBodyAttack(unit, entry.P, () => this.showSkill(act, entry.P));
    }
    for (const { P, Protects } of step.U) {
      const protector = Protects ? this.unitAt(P) : undefined;
      // GUARD_STEP points the other way from offset, so the protector ends in front, halfway to
      // the attacker. For a target from below at (100, 50) the protector stands at (65, 85), and
      // an attacker from above stops at (30, 120).
      protector?.runTo(protector.behind(this.field.placeOf(Protects), GUARD_STEP), paced('attackMoveToTime'));
    }
    // An actor already at the target must not get past this line: its attendant's forward place
    // would be saved as the post, and backToSeat would leave it there.
    if (act.isThere) return;
    // A charmed actor counts for the opposite side, so it comes up from there and faces the other
    // way.
    const up = act.actor.isUp !== act.charm;
    const aim = aimOf(step);
    const point = aim === step.P ? unit.home : unit.behind(this.field.placeOf(aim), offset, up);
    const attendant = this.attendantOf(act);
    if (attendant) {
      this.posts.set(attendant, attendant.position);
      // The master keeps its seat, so the point is taken from its home: with the seat at (200,
      // -100) and the point at (30, 120), the attendant runs to (-170, 220).
      runAttendant(attendant, v2(point.x - unit.home.x, point.y - unit.home.y), paced('attackMoveToTime'));
    } else unit.runTo(point, paced('attackMoveToTime'), facingOf(up));
    // From below, a blow at the back row would be hidden by the front row.
    if (!up && aim !== step.P) unit.figure.zIndex = skillDeep - 1;
    if (step.ShapeStage === STAGE.hound && !attendant) Tool.I.log('哮天犬位置出错');
  }

  strike(act: Act): void {
    if (act.isStill) return;
    const direct = facingOf(act.actor.isUp !== act.charm);
    const attendant = this.attendantOf(act);
    const unit = this.actorOf(act);
    if (attendant) {
      attendant.playAction(ATTACK, direct);
      return;
    }
    // An attack ends in the action before it, which must not be the run.
    unit.play(STAND, direct);
    unit.play(ATTACK, direct);
  }

  aim(act: Act, entry: AtkUnit): void {
    if (isShown(act, entry)) this.showSkill(act, entry.P);
  }

  hit(act: Act, hit: Hit): void {
    const { step } = act;
    const { entry } = hit;
    const target = this.field.unitOf(hit.target);
    if (!target) return;
    // The arrival goes first, since it puts the figure on its seat in the standing pose and would
    // cut short a recoil begun before it.
    if (hit.arrival) this.getRB(target, hit.arrival);
    target.showState();

    const isOwn = entry.P === step.P;
    if (isShown(act, entry)) this.underline(act, entry);
    // An entry on the actor itself counts as a blow only for these two kinds, while one on
    // somebody else counts unless it is a buff of the attack.
    const isStruck = isOwn ? startsWith(entry, K.FanTan, K.FanJiDun) : !isAtkBuffEff(entry);
    // TianFa makes the target recoil even when the step has NoAtk; otherwise a DUCK entry gets the
    // dodge below, whether or not NoAtk is set.
    if (startsWith(entry, K.TianFa) || (isStruck && !step.NoAtk && !startsWith(entry, K.DUCK))) target.recoil();
    else if (startsWith(entry, K.DUCK)) TweenUtils.I.attackMoveReverse(target.figure, hit.target.isUp);

    const actor = this.actorOf(act);
    actor.showState();
    for (const float of hit.floats) {
      guarded('a fight text', () => this.showFloat(act, float));
    }
    if (BtlCfg.I.isLHSpecialHandle(step.S)) return;
    for (const { K: kind, V } of entry.E) guarded('a fight mark', () => MARKS[kind]?.(target.figure, V, actor.figure));
  }

  settle(hits: readonly Hit[], falls: readonly Fall[]): void {
    for (const { entry, target } of hits) {
      const unit = this.field.unitOf(target);
      if (entry.Protects && unit && !target.isDead) {
        // At 0.2 of the usual time, a run of 0.5 seconds becomes 0.1. The stand right after it
        // replaces the running pose while the move goes on, so the protector glides back.
        unit.runTo(unit.home, paced('attackMoveToTime') * PROTECTOR_PACE);
        unit.stand();
      }
      if (target.reviveState && target.hp === 0) unit?.figure.pose.setHuiHunState();
    }
    for (const { fallen, reserve } of falls) {
      const unit = this.field.unitOf(fallen);
      if (!unit || !fallen.isDead) continue;
      const burst = DEATH_BURSTS[this.report.T];
      if (burst && fallen.isUp) this.field.burst(burst, unit.figure.position);
      this.field.unitOf(reserve)?.stepIn(unit);
      // die carries the figure off, so the burst and stepIn come before it. The bonds are checked
      // once the figure is gone, against the state of that moment.
      unit.die(() => checkRelateBuff(this.field.figuresOf(this.state()), fallen.position, true));
    }
  }

  backToSeat(act: Act, staysOut: boolean): void {
    const { T, Win } = this.report;
    // This comes before the return below, so the target vanishes even when the actor stays out.
    if (T === BATTLE_TYPE.CATCH_PET && Win === 1) this.unitAt(aimOf(act.step))?.hide();
    if (staysOut || act.isStill || act.actor.isDead) return;
    const unit = this.actorOf(act);
    const attendant = this.attendantOf(act);
    const post = attendant && this.posts.get(attendant);
    if (post) runAttendant(attendant, post, paced('attackOverMoveBackTime'));
    else unit.runTo(unit.home, paced('attackOverMoveBackTime'));
  }

  stand(act: Act): void {
    this.actorOf(act).stand();
  }

  private get isHeard(): boolean {
    return this.report.T !== BATTLE_TYPE.STAGE_MONSTER;
  }

  private actorOf({ actor }: Act): Unit {
    const unit = this.field.unitOf(actor);
    if (!unit) throw new Error(`unit ${actor.position} has no figure`);
    return unit;
  }

  private unitAt(position: number): Unit | undefined {
    return this.field.unitOf(this.state().AllUnit.get(position));
  }

  /** Who acts in the actor's stead. */
  private attendantOf(act: Act): AiaPly | null {
    const { companions } = this.actorOf(act).figure;
    if (act.step.ShapeStage === STAGE.hound) return companions.getDog();
    return act.step.ShapeStage === STAGE.spirit && isValid(companions.backPart) ? companions.backPart : null;
  }

  /** The player may have switched off the effects of everybody else. */
  private showsEffects(act: Act): boolean {
    return !AiaCfg.I.setting(STEPB.PBEFFECT) || this.actorOf(act).figure.isOwn;
  }

  private achSkill(act: Act, resId: number, figure: AiaPly): void {
    if (this.showsEffects(act)) getSkill(resId, figure, skillDeep);
  }

  /** The weight of a blow: the ground shakes once, and it is heard. */
  private underline({ skill }: Act, _entry: AtkUnit): void {
    if (skill?.IsShake && !this.isShaked) {
      this.isShaked = true;
      TweenUtils.I.SceneShake(this.scene);
    }
    if (this.isHeard) soundSkill(skill);
  }

  private showFloat({ step, actor }: Act, { effect, over, index }: Hit['floats'][number]): void {
    const figure = this.field.unitOf(over)?.figure;
    if (!figure) return;
    const scatter = randomNum(0, 30);
    let at = effect.K === K.StarLinkDamage ? v2(-50 + scatter, 160 + scatter) : v2();
    // Replaces the offset above: texts with index 0, 1 and 2 stand at 0, -50 and -100.
    if (BtlCfg.I.isLHSpecialHandle(step.S)) at = v2(0, STACKED_TEXT_STEP * index);
    // Divided by the scale because figure.x counts in the battle layer. On a stage 690 wide at
    // scale 1.2 the limit is (345 - 105) / 1.2 = 200, so a text over a figure at x 250 shifts by
    // -50.
    const farthest = (stage.size.width / 2 - TEXT_ROOM) / this.field.battle.scale;
    at.x += clamp(figure.x, -farthest, farthest) - figure.x;
    const { record } = actor;
    const seatData: SeatData = [{ SkillId: step.S }, record];
    const struck = step.U.filter(canKill).length;
    const rise = { kind: effect.K, offset: at, unitType: record.T, seatData, struck };
    TweenUtils.I.floats.rise(figure, effect.RV || effect.V, rise);
  }

  /** Its effect on whoever stands there. */
  private showSkill(act: Act, position: number): void {
    const { skill } = act;
    const target = this.unitAt(position)?.figure;
    if (!skill?.AnimId || !target || !this.showsEffects(act)) return;
    const effect = this.field.playSkill(skill.AnimId);
    // A percentage: 150 gives 1.5, and zero or nothing gives 1.
    const size = (skill.AnimEnlarge || 100) / 100;
    // Transform counts only for a target that faces LEFT_UP: 1 flips the effect vertically and
    // turns it by 90, 2 only flips it vertically, 3 flips it sideways.
    const turn = target.role.resourceDirect === ACTION_DIRECT.LEFT_UP ? skill.Transform : 0;
    effect.position = target.position;
    effect.setScale(turn === 3 ? -size : size, turn === 1 || turn === 2 ? -size : size);
    // playSkill hands out used effects, so position, scale and angle are set each time, or the
    // turn of an earlier target would show again.
    effect.angle = turn === 1 ? 90 : 0;
  }

  /** A unit comes onto the field in a pillar of light. */
  private getRB(unit: Unit, arrival: Hit['arrival']): void {
    this.field.burst(REVIVAL, unit.home);
    if (arrival === 'summoned') unit.appear();
    else unit.restore();
  }

  private splitBodyAttack(unit: Unit, to: number, land: () => void): void {
    const clone = (unit.figure.companions.getDog() ?? unit.figure).cloneAia();
    const { home } = unit;
    const point = unit.behind(this.field.placeOf(to), offset);
    const way = paced('attackMoveToTime');
    clone.name = 'clone';
    clone.position = home;
    clone.opacity = CLONE_OPACITY;
    this.field.battle.addChild(clone, depthAt(point));
    // Unit.play sets this rate for an attack, but the clone has no Unit to do it.
    clone.outfit.setFPSRate(1 / AiaCfg.I.SPEED);
    clone.playAction(STAND, unit.facing);
    // The skill's effect is shown on arrival, by land. The clone then stays for the strike, goes
    // home, fades and removes itself, so nobody has to keep hold of it.
    clone.runAction(
      act.sequence(
        act.moveTo(way, point.x, point.y),
        act.call(() => {
          clone.playAction(ATTACK);
          land();
        }),
        act.wait(paced('attackStayTime')),
        act.moveTo(way, home.x, home.y),
        act.fadeOut(CLONE_LINGERS),
        act.destroySelf(),
      ),
    );
  }
}

/** What the actor does to itself beside its blow, and what is thrown back at it, has no effect of the skill. */
function isShown({ step }: Act, entry: AtkUnit): boolean {
  if (entry.P !== step.P) return true;
  // In a step with an enemy and a buff on the actor, the buff is hidden beside the blow; in a step
  // that holds only such buffs, those with effects are shown. One without effects is hidden either
  // way.
  const isBeside = isAtkBuffEff(entry) && (entry.E.length === 0 || step.U.some((other) => !isAtkBuffEff(other)));
  return !isBeside && !startsWith(entry, K.FanTan);
}

/** An attendant is its master's child, so the point counts from the master. */
function runAttendant(attendant: AiaPly, point: Vec2, seconds: number): void {
  attendant.stopAllActions();
  attendant.playAction(RUN);
  // On arrival it stands only if it is still running, so that a strike begun meanwhile is not cut
  // off.
  attendant.runAction(
    act.sequence(
      act.moveTo(seconds, point.x, point.y),
      act.call(() => attendant.role.resourceAction === RUN && attendant.playAction(STAND)),
    ),
  );
}
