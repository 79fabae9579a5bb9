import { ENEMY_DRAGON_POS, MY_DRAGON_POS } from '#m/battle/seats';
import { CLIENT_SHOW_TYPE as K, UNIT_TYPE } from '#m/cfg/battleKinds';
import { toAttrLists } from '#m/mgr/RoleMD';
import { type AtkUnit, type FightEffect, type FightStep, type FightUnit, Msg } from '#types/proto';
import type { Combatant, Strength } from './Combatant';
import { type Ailment, type Gain, kitOf, lentToLeader, type Move } from './skills';

/** The seats in the order in which a team fills them: the leader in the middle of the back row. */
const OWN_SEATS = [3, 8, 7, 9, 2, 4, 6, 10, 1, 5];
const ENEMY_SEATS = [18, 13, 12, 14, 17, 19, 11, 15, 16, 20];
const JOIN = { atStart: 0, reserve: 1, summoned: 2 };
const SHIELD = { on: 1, off: 2 };
/** Who of a unit acts: `ShapeStage` of a step. */
const ACTOR = { self: 0, companion: 2 };
const CRIT_FACTOR = 1.6;
const STUN_CHANCE = 0.3;
const AILMENT_ROUNDS = 2;
const BURN_SHARE = 0.2;
/** A healer waits until somebody is below this share of their health. */
const HURT_SHARE = 0.8;

interface Unit {
  who: Combatant;
  /** Its figures, with what its skills raise. */
  strength: Strength;
  record: FightUnit;
  isOwn: boolean;
  hp: number;
  isDead: boolean;
  hasRisen: boolean;
  shield: number;
  burn: { rounds: number; damage: number };
  slowUntil: number;
  isStunned: boolean;
  moves: { move: Move; readyIn: number }[];
  reserve?: Unit;
}

export interface Decision {
  units: FightUnit[];
  steps: FightStep[];
  won: boolean;
  outOfRounds: boolean;
  rounds: number;
  /** What every unit has left, in the order of `units`. */
  hitPoints: number[];
  /** The share of their health that the first of each side has left. */
  leadersLeft: [own: number, enemy: number];
  /** All that the own side has dealt. */
  damage: number;
  /** The same, by fighter. */
  dealt: ReadonlyMap<Combatant, number>;
}

const effect = (kind: K, value = 0): FightEffect => ({ K: kind, V: value, RV: '' });
/** A dragon hovers beside its team: it acts, but is no target and does not keep a fight going. */
export const isDragon = ({ kind }: Combatant) => kind === UNIT_TYPE.Dragon;
/** As many as there are seats for, the first of them first. A dragon needs none. */
export function seatable(team: readonly Combatant[]): Combatant[] {
  const seated = team.filter((who) => !isDragon(who)).slice(0, OWN_SEATS.length);
  return team.filter((who) => isDragon(who) || seated.includes(who));
}

/** The first have their seats, and of their companions the weakest stay out. */
export function withCompanions(first: readonly Combatant[], companions: readonly Combatant[]): Combatant[] {
  const best = seatable([...first, ...companions.toSorted((a, b) => b.hp * b.atk - a.hp * a.atk)]);
  return [...first, ...companions.filter((who) => best.includes(who))];
}

const entry = (unit: Unit, ...effects: FightEffect[]): AtkUnit => ({
  P: unit.record.P,
  E: effects,
  IsHp1: 0,
  Protects: 0,
});

/** Decides one fight. `random` gives numbers from 0 up to 1. */
export class Bout {
  private readonly all: Unit[] = [];
  private readonly seated = new Map<number, Unit>();
  private readonly steps: FightStep[] = [];
  private round = 0;
  private damage = 0;
  private readonly dealt = new Map<Combatant, number>();

  constructor(
    allies: Combatant[],
    enemies: Combatant[],
    private readonly random: () => number,
  ) {
    for (const [side, seats, dragonSeat] of [
      [allies, OWN_SEATS, MY_DRAGON_POS],
      [enemies, ENEMY_SEATS, ENEMY_DRAGON_POS],
    ] as const) {
      const team = side.filter((who) => !isDragon(who));
      const dragon = side.find(isDragon);
      if (team.length > seats.length) throw new Error(`a team has at most ${seats.length} members`);
      for (const [index, who] of team.entries())
        this.seated.set(seats[index], this.enlist(who, seats[index], JOIN.atStart, index ? [] : lentToLeader(team)));
      if (dragon) this.seated.set(dragonSeat, this.enlist(dragon, dragonSeat));
    }
  }

  /** A fight that outlasts its rounds is lost. */
  decide(mostRounds: number): Decision {
    while (this.isOpen && this.round < mostRounds) {
      this.round++;
      const order = [...this.seated.values()].sort((a, b) => this.speedOf(b) - this.speedOf(a));
      for (const unit of order) if (this.isOpen && !unit.isDead) this.takeTurn(unit);
    }
    return {
      units: this.all.map((unit) => unit.record),
      steps: this.steps,
      won: this.standing(false).length === 0,
      outOfRounds: this.isOpen,
      rounds: this.round,
      hitPoints: this.all.map((unit) => unit.hp),
      leadersLeft: [this.leaderLeft(true), this.leaderLeft(false)],
      damage: this.damage,
      dealt: this.dealt,
    };
  }

  private leaderLeft(own: boolean): number {
    const leader = this.all.find((unit) => unit.isOwn === own);
    return leader ? leader.hp / leader.record.MH : 0;
  }

  private enlist(who: Combatant, seat: number, join = JOIN.atStart, lent: readonly Gain[] = []): Unit {
    const { strength, moves } = kitOf(who, lent);
    const most = Math.max(1, Math.round(strength.hp));
    const hp = Math.ceil(most * (who.life ?? 1));
    const record = new Msg.FightUnit({
      ...toAttrLists({ ...who.attrs, Nick: who.name }),
      P: seat,
      T: who.kind ?? UNIT_TYPE.Monster,
      H: hp,
      MH: most,
      I: who.templateId ?? who.look ?? 0,
      AnimId: who.look ?? 0,
      Join: join,
      ZorvanId: who.companion ?? 0,
    });
    const unit: Unit = {
      who,
      strength,
      record,
      hp,
      isOwn: OWN_SEATS.includes(seat) || seat === MY_DRAGON_POS,
      isDead: false,
      hasRisen: false,
      shield: 0,
      burn: { rounds: 0, damage: 0 },
      slowUntil: 0,
      isStunned: false,
      moves: moves.map((move) => ({ move, readyIn: move.from })),
    };
    this.all.push(unit);
    if (who.reserve) unit.reserve = this.enlist(who.reserve, seat, JOIN.reserve);
    return unit;
  }

  private get isOpen(): boolean {
    return this.standing(true).length > 0 && this.standing(false).length > 0;
  }

  private standing(own: boolean): Unit[] {
    return [...this.seated.values()].filter((unit) => unit.isOwn === own && !unit.isDead && !isDragon(unit.who));
  }

  private speedOf(unit: Unit): number {
    return unit.strength.speed * (unit.slowUntil >= this.round ? 0.5 : 1);
  }

  private takeTurn(unit: Unit): void {
    if (unit.burn.rounds-- > 0) {
      this.record(unit, 0, [entry(unit, ...this.wound(unit, K.ContinueDropHp, unit.burn.damage))], { NoAtk: true });
      if (unit.isDead) return;
    }
    if (unit.strength.regain && unit.hp < unit.record.MH) {
      const points = this.heal(unit, unit.record.MH * unit.strength.regain);
      this.record(unit, 0, [entry(unit, effect(K.BACK_BLOOD, points))], { NoAtk: true });
    }
    if (unit.isStunned) {
      unit.isStunned = false;
      this.record(unit, 0, [entry(unit, effect(K.CANCEL_DIZZINESS))], { NoAtk: true });
      return;
    }
    this.act(unit, false);
    // The spirit companion stands by its master, and acts from there.
    if (this.isOpen && !unit.isDead) this.act(unit, true);
  }

  private act(unit: Unit, byCompanion: boolean): void {
    const choice = unit.moves.find(
      ({ move, readyIn }) =>
        Boolean(move.byCompanion) === byCompanion && readyIn <= this.round && this.isOfUse(unit, move),
    );
    if (!choice) return;
    const { move } = choice;
    choice.readyIn = this.round + move.rest;
    const firstStep = this.steps.length;
    if (move.does === 'harm') this.attack(unit, move);
    // An act that names its actor first is done on the spot.
    else this.record(unit, move.id, [entry(unit), ...this.help(unit, move)], { NoAtk: true });
    if (move.caption) this.steps[firstStep]?.U[0].E.push(effect(move.caption));
  }

  private isOfUse(unit: Unit, move: Move): boolean {
    if (move.chance !== undefined && this.random() >= move.chance) return false;
    if (move.does === 'heal') return this.helped(unit, move).some(({ hp, record }) => hp < record.MH * HURT_SHARE);
    if (move.does === 'summon') return Boolean(unit.who.servant && this.freeSeat(unit));
    return move.does !== 'revive' || Boolean(this.fallenFriend(unit));
  }

  private freeSeat({ isOwn }: Unit): number | undefined {
    return (isOwn ? OWN_SEATS : ENEMY_SEATS).find((seat) => !this.seated.has(seat));
  }

  private fallenFriend({ isOwn }: Unit): Unit | undefined {
    return [...this.seated.values()].find((other) => other.isOwn === isOwn && other.isDead);
  }

  private attack(unit: Unit, move: Move): void {
    const targets = this.standing(!unit.isOwn)
      .map((target) => ({ target, lot: this.random() }))
      .sort((a, b) => a.lot - b.lot)
      .slice(0, move.targets)
      .map(({ target }) => target);
    for (let act = 0; act < move.acts && !unit.isDead && !targets[0].isDead; act++) {
      const kind = act > 0 ? K.DOUBLE_HIT : move.rest > 0 ? K.SKILL_ATTACK : K.DEFAULT_ATTACK;
      const entries = targets.flatMap((target) => this.strike(unit, target, move, kind));
      const ShapeStage = move.byCompanion ? ACTOR.companion : ACTOR.self;
      this.record(unit, move.id, entries, { AtkContinue: move.acts > 1, ShapeStage });
    }
  }

  private strike(unit: Unit, target: Unit, move: Move, kind: K): AtkUnit[] {
    const { strength: own } = unit;
    const { strength: other } = target;
    if (this.random() < other.dodge - own.hit) return [entry(target, effect(K.DUCK))];
    const isCritical = this.random() < own.crit - other.calm;
    const luck = (0.9 + 0.2 * this.random()) * (isCritical ? CRIT_FACTOR : 1);
    const damage = Math.ceil(this.blow(own, other, move, luck) * this.factorOf(unit, target, move)) || 1;
    if (unit.isOwn) {
      this.damage += damage;
      this.dealt.set(unit.who, (this.dealt.get(unit.who) ?? 0) + damage);
    }

    const effects = this.wound(target, isCritical ? K.CRIT : kind, damage);
    if (move.ailment && target.hp > 0) effects.push(...this.afflict(target, move.ailment, damage));
    if (move.drain) effects.push(effect(K.TAKE_BLOOD, this.heal(unit, damage * move.drain)));
    const reflected = Math.floor(damage * other.thorns);
    return [entry(target, ...effects), ...(reflected ? [entry(unit, ...this.wound(unit, K.FanTan, reflected))] : [])];
  }

  /** The damage of a blow, before what either side has for damage of its kind. */
  private blow(own: Strength, other: Strength, move: Move, luck: number): number {
    const def = other.def - Math.min(other.def, Math.max(0, own.pierce - other.brace));
    const damage = ((2 * own.atk * own.atk) / (own.atk + def || 1)) * move.share * luck + move.added + own.sting;
    return (damage * damage) / (damage + other.cushion || 1);
  }

  private factorOf({ strength }: Unit, target: Unit, { rest }: Move): number {
    const bySkill = rest ? strength.skillHarm : 0;
    const byTarget = target.record.T === UNIT_TYPE.Monster ? strength.monsterHarm : 0;
    return (1 + strength.harm + bySkill + byTarget) * (1 - target.strength.guard);
  }

  private wound(unit: Unit, kind: K, damage: number): FightEffect[] {
    const absorbed = Math.min(unit.shield, damage);
    const effects = absorbed < damage ? [effect(kind, damage - absorbed)] : [];
    unit.shield -= absorbed;
    unit.hp = Math.max(0, unit.hp - (damage - absorbed));
    if (absorbed) effects.push(effect(K.SHIELD_HURT, absorbed));
    if (absorbed && !unit.shield) effects.push(effect(K.SHIELD, SHIELD.off));
    if (unit.hp === 0 && unit.strength.secondLife && !unit.hasRisen) {
      effects.push(effect(K.LianHuaFH, this.heal(unit, unit.record.MH * unit.strength.secondLife)));
      unit.hasRisen = true;
    }
    return effects;
  }

  private heal(unit: Unit, amount: number): number {
    const points = Math.ceil(amount);
    unit.hp = Math.min(unit.record.MH, unit.hp + points);
    return points;
  }

  private afflict(target: Unit, ailment: Ailment, damage: number): FightEffect[] {
    if (ailment === 'burn') {
      target.burn = { rounds: AILMENT_ROUNDS, damage: Math.ceil(damage * BURN_SHARE) };
      return [];
    }
    if (ailment === 'slow') {
      target.slowUntil = this.round + AILMENT_ROUNDS;
      return [effect(K.SubSpeed)];
    }
    if (this.random() >= STUN_CHANCE) return [];
    target.isStunned = true;
    return [effect(K.DIZZINESS)];
  }

  private help(unit: Unit, move: Move): AtkUnit[] {
    const seat = this.freeSeat(unit);
    if (move.does === 'summon' && seat && unit.who.servant) {
      const servant = this.enlist(unit.who.servant, seat, JOIN.summoned);
      this.seated.set(seat, servant);
      return [entry(servant, effect(K.CALL))];
    }
    const fallen = this.fallenFriend(unit);
    if (move.does === 'revive' && fallen) {
      fallen.isDead = false;
      fallen.isStunned = false;
      fallen.burn = { rounds: 0, damage: 0 };
      return [entry(fallen, effect(K.REVIVE, this.heal(fallen, fallen.record.MH * move.share)))];
    }
    const amount = Math.ceil(unit.strength.atk * move.share + move.added);
    return this.helped(unit, move)
      .sort((a, b) => a.hp / a.record.MH - b.hp / b.record.MH)
      .slice(0, move.targets)
      .map((friend) => {
        if (move.does === 'heal') return entry(friend, effect(K.BACK_BLOOD, this.heal(friend, amount)));
        friend.shield += amount;
        return entry(friend, effect(K.SHIELD, SHIELD.on));
      });
  }

  /** Those whom a healing or shielding move can reach. */
  private helped({ isOwn }: Unit, { forLeader }: Move): Unit[] {
    const leader = this.all.find((unit) => unit.isOwn === isOwn);
    return this.standing(isOwn).filter((unit) => !forLeader || unit === leader);
  }

  /** Writes the step down. Whoever is at 0 after it is dead, and their reserve has the seat. */
  private record(actor: Unit, skill: number, entries: AtkUnit[], flags: Partial<FightStep>): void {
    this.steps.push(new Msg.FightStep({ P: actor.record.P, S: skill, R: this.round, U: entries, ...flags }));
    for (const [seat, unit] of this.seated) {
      unit.isDead = unit.hp === 0;
      if (unit.isDead && unit.reserve) this.seated.set(seat, unit.reserve);
    }
  }
}
