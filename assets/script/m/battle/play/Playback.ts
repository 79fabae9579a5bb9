import { guarded } from '#engine';
import { BOSS_POS } from '#m/battle/seats';
import { FIXED, type Later, paced } from '#m/battle/timing';
import { showFTLog } from '#m/battle/trace';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import type { Row } from '#m/cfg/tables/index';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { AtkUnit, FightStep, S2CBattlefieldReport } from '#types/proto';
import { aimOf, canKill, wavesOf } from './entries';
import type { Fighter } from './Fighter';
import { type Fall, FightState, type Hit } from './FightState';

/** The step that is being played. */
export interface Act {
  step: FightStep;
  actor: Fighter;
  skill: Row<'Cfg_Skill_Data'> | undefined;
  /** Nobody runs or strikes: the actor has fallen, or there is no skill and no other target. */
  isStill: boolean;
  /** The actor is still at its target from the step before. */
  isThere: boolean;
  charm: boolean;
}

/** The pictures of a fight. They are told what has happened, and nothing waits for them. */
export interface FightShow {
  /** Answers the seconds for which a banner holds the act back. */
  announce?(act: Act): number;
  approach?(act: Act): void;
  strike?(act: Act): void;
  /** Shortly before the hit, so that what needs a run-up lands with it. */
  aim?(act: Act, entry: AtkUnit): void;
  hit?(act: Act, hit: Hit): void;
  /** The moment at which the hits of a step turn out deadly or not. */
  settle?(hits: readonly Hit[], falls: readonly Fall[]): void;
  backToSeat?(act: Act, staysOut: boolean): void;
  stand?(act: Act): void;
  totalsChanged?(): void;
}

export interface PlaybackHost {
  later: Later;
  show: FightShow;
  /** Asked before every step and before the end. After a yes, nothing happens until `playerReport` is called. */
  holds?(): boolean;
  onFinished(): void;
}

/** Plays the steps of a report one after another on a clock: each phase changes the state, then tells the show. */
export class Playback {
  state: FightState;
  fightStepAll: readonly FightStep[];
  fightStep: FightStep | null = null;
  /** The index of the step that comes next. */
  nextIndex = 0;
  private reportedEnemyHp = 0;

  constructor(
    readonly report: S2CBattlefieldReport,
    private readonly host: PlaybackHost,
  ) {
    this.state = new FightState(report);
    this.fightStepAll = report.S;
  }

  /** Plays the next step that has an actor, or finishes. */
  playerReport(): void {
    while (!this.host.holds?.()) {
      const step = this.fightStepAll[this.nextIndex++];
      if (!step) {
        this.host.onFinished();
        return;
      }
      const actor = this.state.actorOf(step);
      if (actor) {
        this.begin(step, actor);
        return;
      }
    }
  }

  /** Goes back to the moment before that step. */
  rewind(index: number): void {
    this.state = new FightState(this.report);
    for (const step of this.fightStepAll.slice(0, index)) this.state.pass(step);
    this.nextIndex = index;
    this.fightStep = null;
    this.tellBossBars();
    this.allHpChange();
  }

  tellBossBars(): void {
    const bars = this.state.bossBars(-1);
    if (bars) E.I.onE(EId.On_BOSS_HD_CHANGE, bars);
  }

  allHpChange(): void {
    this.attempt(() => this.host.show.totalsChanged?.());
    if (this.report.T !== BATTLE_TYPE.SY_LM_Elite) return;
    const { lastHp } = this.state.total(true);
    if (lastHp >= 1 && lastHp === this.reportedEnemyHp) return;
    this.reportedEnemyHp = lastHp;
    E.I.onE(EId.On_Fight_All_HP_Change, { enemy: { max: this.report.PlayerBossTotalHp, lastHp } });
  }

  private begin(step: FightStep, actor: Fighter): void {
    const before = this.fightStep;
    const skill = Config.I.Cfg_Skill_Data[step.S];
    const act: Act = {
      step,
      actor,
      skill,
      isStill: this.state.isActorDown(step) || (!skill && aimOf(step) === step.P),
      isThere: step.AtkContinue && Boolean(before?.AtkContinue) && before?.P === step.P && before.R === step.R,
      charm: actor.charm,
    };
    this.fightStep = step;
    actor.charm = false;
    let banner = 0;
    this.attempt(() => {
      banner = this.host.show.announce?.(act) ?? 0;
    });
    if (banner > 0) this.host.later(banner, () => this.readyMoveToAtkProcess(act));
    else this.readyMoveToAtkProcess(act);
    // Last, because a listener may skip the fight.
    if (step.R > 0 && step.R !== before?.R) E.I.onE(EId.On_FIGHT_ROUND_CHANGE, step.R);
  }

  private readyMoveToAtkProcess(act: Act): void {
    showFTLog(`.玩家${act.step.P}移动至攻击目标前`);
    this.attempt(() => this.host.show.approach?.(act));
    if (act.isThere) this.attackProcess(act);
    else this.host.later(paced('attackMoveToTime'), () => this.attackProcess(act));
  }

  private attackProcess(act: Act): void {
    const waves = wavesOf(act.step.U);
    const hits: Hit[] = [];
    const blow = act.isStill ? 0 : paced('blowTime');
    const lastHit = blow + Math.max(0, waves.length - 1) * paced('buffInvterTime');
    const stay = Math.max(
      paced('attackOverSleepTime'),
      paced(act.isStill ? 'quietStayTime' : 'attackStayTime') - lastHit,
    );
    const land = (index: number) => {
      for (const entry of waves[index] ?? []) this.attempt(() => this.doMyAtkTimer(act, entry, hits));
      if (index + 1 < waves.length) this.host.later(paced('buffInvterTime'), () => land(index + 1));
      else this.afterHits(act, hits, stay);
    };
    this.attempt(() => this.host.show.strike?.(act));
    for (const [index, wave] of waves.entries()) {
      const lands = blow + index * paced('buffInvterTime');
      this.host.later(Math.max(0, lands - paced('contactTime')), () => {
        for (const entry of wave) this.attempt(() => this.host.show.aim?.(act, entry));
      });
    }
    this.host.later(blow, () => land(0));
  }

  private doMyAtkTimer(act: Act, entry: AtkUnit, hits: Hit[]): void {
    const hit = this.state.doMyAtkUnit(act.step, act.actor, entry);
    if (!hit) return;
    hits.push(hit);
    this.attempt(() => this.host.show.hit?.(act, hit));
    for (const damage of hit.ownDamage) E.I.onE(EId.On_ROLE_HURT_VALUE, damage);
    if (hit.bossBars) E.I.onE(EId.On_BOSS_HD_CHANGE, hit.bossBars);
    this.allHpChange();
  }

  private afterHits(act: Act, hits: readonly Hit[], stay: number): void {
    const falls = this.state.isDead(hits);
    const hasReserve = falls.some(({ reserve }) => reserve);
    if (hits.some(({ entry }) => canKill(entry) || entry.Protects)) {
      this.host.later(FIXED.deathCheck, () => {
        this.attempt(() => this.host.show.settle?.(hits, falls));
        if (hasReserve) this.allHpChange();
        if (falls.some(({ reserve }) => reserve?.position === BOSS_POS)) this.tellBossBars();
      });
    }
    // The next step may need the seat, and the last fall is to be seen.
    const isLast = this.nextIndex >= this.fightStepAll.length;
    const aftermath = isLast ? FIXED.fall : hasReserve ? FIXED.reserveAside + FIXED.reserveIn : 0;
    const fallsOver = falls.length > 0 ? FIXED.deathCheck + aftermath : 0;
    this.host.later(stay, () => this.backToSeatProcress(act, fallsOver - stay));
  }

  private backToSeatProcress(act: Act, atLeast: number): void {
    const { P, R } = act.step;
    showFTLog(`.玩家${P}攻击完毕,返回原位`);
    const toCome = this.fightStepAll.slice(this.nextIndex);
    const staysOut = toCome.some((step) => step.P === P && step.R === R && step.AtkContinue);
    const walk = paced('attackOverMoveBackTime') + FIXED.handOn;
    this.attempt(() => this.host.show.backToSeat?.(act, staysOut));
    this.host.later(walk, () => {
      this.attempt(() => this.host.show.stand?.(act));
      if (atLeast > walk) this.host.later(atLeast - walk, () => this.playerReport());
      else this.playerReport();
    });
  }

  private attempt(work: () => void): void {
    guarded(`fight step ${this.nextIndex}`, work);
  }
}
