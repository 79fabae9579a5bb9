/*
 * Runs one player's stay on a map: it keeps the people, monsters and things there, moves the
 * computer-played, settles fights and tells the client what it should see. The `ScenePlan`
 * supplies the cast and the rules, and its hooks are called as things happen. After construction
 * `start` shows everybody and begins a beat that renews itself until `stop`. A fight goes from
 * `attack` through a full or a short fight to `settle`, which passes the result on to `hit` and
 * `wound`. Delayed work checks `isOver`, so nothing of an ended stay goes on.
 */
import type { Vec2 } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { type RoleAttrs, toAttrLists } from '#m/mgr/RoleMD';
import type { Player } from '#sandbox/feature';
import { isFighting, MOST_ROUNDS, type Outcome, ownTeam, startFight } from '#sandbox/features/fight';
import { type Terrain, terrainOf, whereIs } from '#sandbox/features/map';
import { attrs, setAttrs } from '#sandbox/features/role';
import { Bout, type Decision } from '#sandbox/fight/Bout';
import type { Combatant } from '#sandbox/fight/Combatant';
import { secondsOf } from '#sandbox/services/days';
import { between, draw, luck, type Random } from '#sandbox/services/luck';
import { type Person, shownAttrs, teamOf } from '#sandbox/world/cast';
import { cellsApart, MS_PER_CELL, roomNear, roomyCells } from '#sandbox/world/places';
import { type MessageId, ProtoId, type Sent } from '#types/proto';
import { type Foe, healthOf, type Member, type ScenePlan, type Thing } from './plan';

type Target = Member | Foe;

/**
 * Risings and returns are looked at once per beat, so they may come up to about half a second
 * late.
 */
const BEAT_MS = 500;
/**
 * Must not be less than `BESIDE_CELLS.most`: a walker that has come up beside its target has to be
 * within reach of it.
 */
const REACH_CELLS = 6;
/** Not on top of the target, which a crowd would hide. */
const BESIDE_CELLS = { least: 4, most: 5 };
const STROLL_CELLS = 16;
const REST_MS = { least: 2000, most: 6000 };
/**
 * Time between the announcement of a short fight and its result; a walker's rest is lengthened by
 * as much.
 */
const SHORT_FIGHT_MS = 2000;
const CORPSE_MS = 2000;
/** Far from those of real fights, since the client ends both kinds with one message. */
const FIRST_SHORT_IDX = 1_000_000;

/**
 * Tells the two kinds apart by the `fighter` field, so a member must not be given a field of that
 * name.
 */
export const isFoe = (target: Target): target is Foe => 'fighter' in target;
const isAlive = (target: Target) => (isFoe(target) ? healthOf(target) : target.health) > 0;
/**
 * What has to be dealt to end a monster: 300 health behind a shield of 200 makes 500.
 */
const lifeOf = (foe: Foe) => healthOf(foe) + (foe.shield?.left ?? 0);
const barsOf = (foe: Foe) => ({
  Hp: healthOf(foe),
  MHp: Math.round(foe.fighter.hp),
  Hp1: foe.shield?.left,
  MHp1: foe.shield?.full,
});

/** A feature's share of the state of one stay: `const warning = perStay(() => ({ isOut: false }))`, then `warning(scene).isOut`. */
export function perStay<State>(create: () => State): (scene: Scene) => State {
  // The function is its own key in `shares`, so two features cannot collide, and a state is
  // created when it is first asked for in a stay.
  const stateOf = ({ shares }: Scene) => {
    if (!shares.has(stateOf)) shares.set(stateOf, create());
    return shares.get(stateOf) as State;
  };
  return stateOf;
}

/**
 * Copied wherever it is used, so the shared zeros stay zeros.
 */
const FRESH = { damage: 0, kills: 0, score: 0 };

/** One stay of a player on a map where people and monsters walk, fight, fall and rise. */
export class Scene {
  /**
   * The one member without `who`; the code below tells the player from the computer-played by
   * that.
   */
  readonly role: Member;
  /** The role first. */
  readonly members: Member[];
  /**
   * The fallen stay in this list, since they may return; `remove` and `clear` take monsters out.
   */
  readonly foes: Foe[];
  readonly things: Thing[] = [];
  /** See `perStay`. */
  readonly shares = new Map<object, unknown>();

  private readonly terrain: Terrain;
  private readonly random: Random;
  /** Of the computer-played: where each is, or is walking to, and when it has its next idea. */
  private readonly walkers = new Map<Member, { cell: Vec2; restsUntil: number; goal?: Target }>();
  /**
   * Members in a fight. Monsters are not entered, so several people can fight the same one at
   * once.
   */
  private readonly engaged = new Set<Member>();
  /** When each of the dead will rise, in seconds. */
  private readonly risings = new Map<Member, number>();
  private lastIdx = FIRST_SHORT_IDX;
  /**
   * Once true it stays so; timers still pending then do nothing when they fire.
   */
  private isOver = false;
  /** What hangs on their fights is brought up to date with the next beat, once for all. */
  private othersFought = false;

  constructor(
    readonly player: Player,
    readonly mapId: number,
    private readonly plan: ScenePlan,
    /** The stay that this one continues: everybody keeps what he has reached. */
    before?: Scene,
  ) {
    // Damage, kills and score are carried over by user id, but health is not: everybody begins the
    // new stay whole.
    const figuresOf = (userId: number) => {
      const { damage, kills, score } = before?.members.find(({ id }) => id === userId) ?? FRESH;
      return { health: 1, damage, kills, score };
    };
    const people = plan.people?.(player, mapId) ?? [];
    this.terrain = terrainOf(mapId);
    this.random = luck(player, `scene ${mapId}`);
    this.role = { ...figuresOf(attrs(player).UserId), id: attrs(player).UserId };
    this.members = [this.role, ...people.map((who) => ({ ...figuresOf(who.UserId), id: who.UserId, who }))];
    // A new array, so that arrivals and removals leave the plan's list alone; the monsters in it
    // are the same objects.
    this.foes = [...(plan.foes?.(player, mapId) ?? [])];
  }

  start(): void {
    // `onOpen` runs before the client hears of anybody, `onStart` when all have been shown, and
    // the lists follow last so that they include what both have done.
    this.plan.onOpen?.(this);
    for (const foe of this.foes.filter(isAlive)) this.show(foe);
    for (const member of this.members) this.bringIn(member);
    for (const thing of this.plan.things?.(this.player, this.mapId) ?? []) this.put(thing);
    this.plan.onStart?.(this);
    this.plan.onChange?.(this);
    this.beat();
  }

  /** The role leaves whole. A client that is sent to the map it is on keeps its figures, so they are taken away. */
  stop(staysOnMap: boolean): void {
    // Set first, which ends the beat and all delayed work. The messages below are sent directly
    // and still go out.
    this.isOver = true;
    if (this.role.health < 1) this.setHealth(this.role, 1);
    if (!staysOnMap) return;
    // The role is not among the walkers, so it is not told to leave.
    for (const { id } of this.walkers.keys()) this.tell(ProtoId.S2CPlayerLeaveMap_ID, { UserId: id });
    for (const { id } of [...this.foes.filter(isAlive), ...this.things])
      this.tell(ProtoId.S2CMonsterLeaveMap_ID, { Id: id });
  }

  /** The role has gone elsewhere; a cut line alone is no leaving. */
  giveUp(): void {
    this.plan.onGivenUp?.(this);
  }

  /** A monster arrives. */
  add(foe: Foe): void {
    this.foes.push(foe);
    if (isAlive(foe)) this.show(foe);
    this.plan.onChange?.(this);
  }

  /** Everything but the people goes. */
  clear(): void {
    // Goes through a copy, because `remove` shortens the list itself.
    for (const foe of [...this.foes]) this.remove(foe);
    for (const { id: Id } of this.things.splice(0)) this.tell(ProtoId.S2CMonsterLeaveMap_ID, { Id });
  }

  /** A monster goes unbeaten. */
  remove(foe: Foe): void {
    // Without this check an unknown monster would have index -1, and `splice` would take out the
    // last one instead.
    if (!this.foes.includes(foe)) return;
    this.foes.splice(this.foes.indexOf(foe), 1);
    this.tell(ProtoId.S2CMonsterLeaveMap_ID, { Id: foe.id });
  }

  /** Tells a monster's health and shield. */
  update(foe: Foe): void {
    this.tell(ProtoId.S2CUpMonsterInfo_ID, { Id: foe.id, ...barsOf(foe), LifeState: isAlive(foe) ? 0 : 1 });
  }

  /** The role picks a thing up. False unless it lies there, and the role is alive, and beside it unless `fromAfar`. */
  take(thingId: number, fromAfar = false): boolean {
    const thing = this.things.find(({ id }) => id === thingId);
    if (!thing || !isAlive(this.role)) return false;
    // Six cells are still near enough, seven are not.
    if (!fromAfar && cellsApart(thing.cell, whereIs(this.player)) > REACH_CELLS) return false;
    this.things.splice(this.things.indexOf(thing), 1);
    this.tell(ProtoId.S2CMonsterLeaveMap_ID, { Id: thingId });
    // The same thing with the same id comes back after so many seconds. Without `returnsAfter`, or
    // with 0, it is gone for good.
    if (thing.returnsAfter) this.later(thing.returnsAfter * 1000, () => this.put(thing));
    return true;
  }

  /** The feature has changed something that its lists show. */
  refresh(): void {
    this.plan.onChange?.(this);
  }

  /** Somebody comes later. */
  invite(who: Person): void {
    // A latecomer starts from zero, even in a stay that continues another.
    const member = { ...FRESH, health: 1, id: who.UserId, who };
    this.members.push(member);
    this.bringIn(member);
    this.plan.onChange?.(this);
  }

  /** All monsters have fallen, and none comes any more. */
  get isWon(): boolean {
    const { player, plan, foes } = this;
    // A map without monsters is not won, nor is one where a fallen monster still has a time of
    // return.
    const haveFallen = foes.length > 0 && !foes.some((foe) => isAlive(foe) || foe.backAt !== undefined);
    return haveFallen && !plan.expectsMore?.(player);
  }

  /** Best first. */
  standings(by: 'damage' | 'kills' | 'score' = 'score'): Member[] {
    // Sorts a copy, so the role stays first in `members`. The sort is stable: with equal figures
    // the role stands ahead.
    return this.members.toSorted((a, b) => b[by] - a[by]);
  }

  /** Cures the living, and raises the dead where they lie. */
  heal(member: Member): void {
    // The beat also calls this for those whose time to rise has come; `setHealth` strikes them off
    // the waiting list.
    this.setHealth(member, 1);
    this.plan.onChange?.(this);
  }

  /** Nothing happens unless both are alive, free and within reach. The role's team leader may call it `fromAfar`. */
  attack(attacker: Member, target: Target, fromAfar = false): void {
    // When the role challenges a person under a plan with duels, distance does not count and the
    // other may be torn from a fight he is in.
    const isChallenge = attacker === this.role && !isFoe(target) && this.plan.duels !== undefined;
    if (!this.canMeet(attacker, target, isChallenge)) return;
    if (!isChallenge && !fromAfar && cellsApart(this.cellOf(attacker), this.cellOf(target)) > REACH_CELLS) return;
    // A plan without `admits` yields undefined, which lets the fight happen; it takes an explicit
    // false to refuse it.
    if (attacker === this.role && this.plan.admits?.(this, target) === false) return;
    // A report is always told from the role's side.
    const [own, other] = target === this.role ? [this.role, attacker] : [attacker, target];
    // Those marked as engaged: people, never a monster.
    const sides = isFoe(other) ? [own] : [own, other];
    // Against what is left, a share of the damage would never end a monster.
    const isScaled = own.who && isFoe(other) && this.plan.othersDeal !== undefined;
    const allies = this.teamOf(own);
    const enemies = isScaled ? [other.fighter] : this.teamOf(other);
    const { duels, rounds } = this.plan;
    // A monster's own kind of fight goes before the plan's.
    const fights = (isFoe(other) && other.fights) || this.plan.fights;
    // The plan's limit of rounds holds against monsters; duels, and plans without a limit, use
    // `MOST_ROUNDS`.
    const mostRounds = (isFoe(other) && rounds) || MOST_ROUNDS;
    // Full and short fights both end here. The sides are released even if the stay is over, but
    // then nothing is settled.
    const end = (decision: Decision & { report?: { Idx: number } }) => {
      for (const side of sides) this.engaged.delete(side);
      if (this.isOver) return;
      // The difference gives the damage really credited: a blow of 900 against 300 left counts as
      // 300.
      const before = own.damage;
      this.settle(own, other, decision);
      const fight = { won: decision.won, damage: own.damage - before, Idx: decision.report?.Idx };
      if (own === this.role) this.plan.onFought?.(this, other, fight);
      // The role's fights run the hooks at once; those of the others are gathered until the next
      // beat.
      if (own === this.role) this.player.runHooks('afterChange');
      else this.othersFought = true;
    };
    // Marked before the fight starts, so that no walker picks either of them meanwhile.
    for (const side of sides) this.engaged.add(side);
    // A computer-played attacker who goes for the role comes this way too, because `own` is then
    // the role.
    if (own === this.role && fights !== 'short') {
      const kind = (isFoe(other) ? this.plan.kindOfFight?.(other) : duels) ?? fights;
      const { reports } = this.plan;
      const send = reports && ((outcome: Outcome) => reports(this, other, outcome));
      const begun = startFight(this.player, { kind, allies, enemies, mostRounds, send, onEnd: end });
      // A fight that did not begin will not call `end`, so the sides are released here.
      if (!begun) for (const side of sides) this.engaged.delete(side);
    } else {
      this.announce(attacker, target);
      // The teams were put together before the wait. If others wound the monster meanwhile, `hit`
      // limits the damage to what is left by then.
      this.player.after(SHORT_FIGHT_MS, () => {
        if (!this.isOver) end(new Bout(allies, enemies, this.random).decide(mostRounds));
      });
    }
  }

  private tell<M>(id: MessageId<M>, message: Sent<NoInfer<M>>): void {
    // A plan can take over single messages by their id; the rest go straight to the player.
    const say = this.plan.says?.[id] as ((player: Player, message: Sent<M>) => void) | undefined;
    if (say) say(this.player, message);
    else this.player.send(id, message);
  }

  /** Something to pick up appears. */
  put(thing: Thing): void {
    const { id: Id, templateId: IID, cell } = thing;
    this.things.push(thing);
    this.tell(ProtoId.S2CMonsterEnterMap_ID, { Id, IID, X: cell.x, Y: cell.y, Fx: ACTION_DIRECT.LEFT_DOWN });
  }

  private bringIn(member: Member): void {
    // The role has no `who`: its client moves it, so it gets neither a walker nor an entry
    // message.
    if (!member.who) return;
    const cell = this.cellAround(this.terrain.start, STROLL_CELLS);
    // The first idea comes after two to six seconds, so the people do not all set off together.
    this.walkers.set(member, { cell, restsUntil: this.afterRest() });
    const lists = toAttrLists(shownAttrs(member.who));
    this.tell(ProtoId.S2CPlayerEnterMap_ID, { UserId: member.id, X: cell.x, Y: cell.y, ...lists });
  }

  private canMeet(attacker: Member, target: Target, interrupts = false): boolean {
    if (isFoe(target) && this.plan.spares?.(attacker, target, this)) return false;
    const isBusy = (side: Target) =>
      (!interrupts && this.engaged.has(side as Member)) || (side === this.role && isFighting(this.player));
    // A challenge overlooks that the other is engaged, but not a running fight of the role itself.
    // Both must be alive in either case.
    return attacker !== target && [attacker, target].every((side) => isAlive(side) && !isBusy(side));
  }

  private teamOf(side: Target): Combatant[] {
    // The shield is counted as life for the fight; `hit` later divides the damage between the two.
    // The copy leaves the monster's full health as it was.
    if (isFoe(side)) return [{ ...side.fighter, hp: lifeOf(side) }];
    const [leader, ...rest] = side.who ? teamOf(side.who) : (this.plan.team ?? ownTeam)(this.player);
    // Wounds are carried by the leader alone; his companions start whole. At least 1 is left to
    // him: 50 health at a share of 0.01 would be 0.5.
    return [{ ...leader, hp: Math.max(1, leader.hp * side.health) }, ...rest];
  }

  private settle(own: Member, other: Target, decision: Decision): void {
    const { won, outOfRounds, damage, leadersLeft } = decision;
    // Set when a computer-played member has fought a monster under a plan with `othersDeal`. With
    // a share of 0.1 and a leader who kept 0.4, he keeps 1 - 0.1 × 0.6 = 0.94 and does not die.
    const share = own.who && isFoe(other) ? this.plan.othersDeal : undefined;
    if (share === undefined) this.wound(own, leadersLeft[0], !won && !outOfRounds);
    else this.wound(own, 1 - share * (1 - leadersLeft[0]), false);
    if (isFoe(other)) {
      // An unscaled victory takes all the life that is left now, whatever the fight counted. A
      // scaled one deals its share even when won: 5000 at 0.1 makes 500.
      this.hit(own, other, won && share === undefined ? lifeOf(other) : damage * (share ?? 1));
    } else {
      // When the rounds run out, nobody is beaten and this pair is not used: no kill is counted
      // and no duel reported.
      const [winner, loser] = won ? [own, other] : [other, own];
      this.wound(other, leadersLeft[1], won);
      if (!outOfRounds) {
        winner.kills++;
        this.plan.onDuel?.(this, winner, loser);
      }
    }
    this.plan.onChange?.(this);
  }

  hit(attacker: Member, foe: Foe, dealt: number): void {
    // Somebody else may have slain it meanwhile.
    const damage = Math.min(Math.round(dealt), lifeOf(foe));
    // A blow that finds nothing left, or a monster already removed, earns nothing and runs no
    // hook.
    if (damage <= 0 || !this.foes.includes(foe)) return;
    // The shield takes the blow first: 500 against a shield of 200 empties it and adds 300 to the
    // wounds.
    const absorbed = Math.min(damage, foe.shield?.left ?? 0);
    if (foe.shield) foe.shield.left -= absorbed;
    foe.wounds = (foe.wounds ?? 0) + damage - absorbed;
    // Credits the whole damage, including what the shield has absorbed.
    attacker.damage += damage;
    // Comes before the message and the check for death, so what the hook changes on the monster
    // counts in both.
    this.plan.onHit?.(this, attacker, foe, damage);
    this.update(foe);
    if (isAlive(foe)) return;
    // Set before `onSlain`, so that a hook asking `isWon` already sees whether this monster
    // returns. Slain at second 1000 with `returnsAfter` 30, it is back at 1030.
    foe.backAt = foe.returnsAfter === undefined ? undefined : secondsOf(this.player) + foe.returnsAfter;
    // A monster that has risen again before the corpse would vanish is not sent away.
    this.later(CORPSE_MS, () => isAlive(foe) || this.tell(ProtoId.S2CMonsterLeaveMap_ID, { Id: foe.id }));
    this.plan.onSlain?.(this, attacker, foe);
  }

  /** Only a beaten side dies: a leader whose companions have won for him gets up again. */
  private wound(member: Member, shareLeft: number, isBeaten: boolean): void {
    // Under a plan without a time of revival, fights cost nobody any health.
    if (this.plan.reviveAfter === undefined) return;
    // Shares multiply from fight to fight: 0.8 with half left gives 0.4. The floor of 0.01 keeps
    // an unbeaten member alive even if his leader fell.
    this.setHealth(member, isBeaten ? 0 : Math.max(member.health * shareLeft, 0.01));
  }

  private setHealth(member: Member, health: number): void {
    // In seconds, and 0 for the living: who dies at 1000 with `reviveAfter` 20 rises at 1020.
    const ReviveTime = health ? 0 : secondsOf(this.player) + (this.plan.reviveAfter ?? 0);
    member.health = health;
    // Health and the waiting list change together, so a member cured early is not raised a second
    // time.
    if (health) this.risings.delete(member);
    else this.risings.set(member, ReviveTime);
    // Rounded up, so that a living member with a positive maximum is not shown with 0 health.
    const fields = { NowHp: Math.ceil(this.attrsOf(member).Hp * health), LifeState: health ? 0 : 1, ReviveTime };
    // The others' health goes out as a message about them; the role's is written to the player's
    // attributes.
    if (member.who) this.tell(ProtoId.S2COtherInfo_ID, { UserId: member.id, ...toAttrLists(fields) });
    else setAttrs(this.player, fields);
  }

  private beat(): void {
    // The next beat is booked before the work of this one.
    this.later(BEAT_MS, () => this.beat());
    const now = secondsOf(this.player);
    for (const [member, time] of this.risings) if (time <= now) this.heal(member);
    // A monster without `backAt` counts as Infinity and stays down. The filtered list is a new
    // one, so hooks may change `foes` during the loop.
    for (const foe of this.foes.filter(({ backAt = Infinity }) => backAt <= now)) {
      foe.wounds = 0;
      foe.backAt = undefined;
      this.show(foe);
      this.plan.onChange?.(this);
    }
    for (const member of this.walkers.keys()) this.act(member);
    if (!this.othersFought) return;
    // Lowered before the hooks run, so that a fight they bring about is kept for the next beat.
    this.othersFought = false;
    this.player.runHooks('afterChange');
  }

  /** Goes for a monster or an enemy and attacks it; strolls while there is none. */
  private act(member: Member): void {
    const walker = this.walkers.get(member)!;
    // Whoever rests, walks, fights or lies dead has no idea this time; the end of a walk is part
    // of `restsUntil`.
    if (walker.restsUntil > this.player.now() || !isAlive(member) || this.engaged.has(member)) return;
    // Without `attacks` in the plan people have no enemies among the members. The role is a member
    // and can be chosen too.
    const enemies = this.members.filter((other) => this.plan.attacks?.(member, other, this));
    const targets = [...this.foes, ...enemies].filter((target) => this.canMeet(member, target));
    // A goal is kept from beat to beat while it can still be met; otherwise a new one is drawn, or
    // none if nobody is left.
    if (!targets.includes(walker.goal as Target)) walker.goal = targets.length ? draw(this.random, targets) : undefined;
    const { goal } = walker;
    if (goal && cellsApart(walker.cell, this.cellOf(goal)) <= REACH_CELLS) {
      walker.goal = undefined;
      // The two seconds of a short fight are added to the rest, so the next idea comes after four
      // to eight.
      walker.restsUntil = this.afterRest() + SHORT_FIGHT_MS;
      this.attack(member, goal);
      return;
    }
    const cell = goal
      ? this.cellAround(this.cellOf(goal), BESIDE_CELLS.most, BESIDE_CELLS.least)
      : this.cellAround(walker.cell, STROLL_CELLS);
    const route = this.terrain.route(walker.cell, cell);
    this.tell(ProtoId.S2CPlayerMove_ID, { UserId: member.id, Points: route.flatMap(({ x, y }) => [x, y]) });
    // The destination counts as his place from the moment he sets out, so reach is measured to
    // where he will be.
    walker.cell = cell;
    // With a goal he acts as soon as he arrives, after a stroll he rests first. A route of ten
    // points takes ten times `MS_PER_CELL`.
    walker.restsUntil = (goal ? this.player.now() : this.afterRest()) + route.length * MS_PER_CELL;
  }

  private announce(attacker: Member, target: Target): void {
    const atk = this.attrsOf(attacker);
    // Undefined for a monster: the target's name and head stay empty, and its unit type follows
    // from that.
    const other = isFoe(target) ? undefined : this.attrsOf(target);
    this.tell(ProtoId.S2CSimpleBattleReport_ID, {
      Idx: ++this.lastIdx,
      AtkId: attacker.id,
      AtkUnitType: UNIT_TYPE.Player,
      AtkWorld: atk.WorldName,
      AtkNick: atk.Nick,
      AtkHead: atk.Show_Head,
      AtkHeadFrame: atk.Show_HeadFrame,
      TargetId: target.id,
      TargetUnitType: other ? UNIT_TYPE.Player : UNIT_TYPE.Monster,
      TargetWorld: other?.WorldName,
      TargetNick: other?.Nick,
      TargetHead: other?.Show_Head,
      TargetHeadFrame: other?.Show_HeadFrame,
    });
  }

  private show(foe: Foe): void {
    const { id: Id, fighter, cell } = foe;
    const place = { X: cell.x, Y: cell.y, Fx: ACTION_DIRECT.LEFT_DOWN };
    this.tell(ProtoId.S2CMonsterEnterMap_ID, { Id, IID: fighter.templateId, ...place, ...barsOf(foe) });
  }

  private attrsOf({ who }: Member): Readonly<RoleAttrs> {
    return who ?? attrs(this.player);
  }

  private cellOf(target: Target): Vec2 {
    // The role has no walker, so its place is taken from the map.
    return isFoe(target) ? target.cell : (this.walkers.get(target)?.cell ?? whereIs(this.player));
  }

  private cellAround(centre: Vec2, radius: number, least = 0): Vec2 {
    const fits = (apart: number) => least <= apart && apart <= radius;
    const cells = roomyCells(this.terrain).filter((cell) => fits(cellsApart(cell, centre)));
    // If no roomy cell lies within the ring, a place near the centre is taken, even if that is
    // closer than `least`.
    return cells.length ? draw(this.random, cells) : roomNear(this.terrain, centre);
  }

  private afterRest(): number {
    return this.player.now() + between(this.random, REST_MS.least, REST_MS.most);
  }

  private later(ms: number, work: () => void): void {
    // Timers are not cancelled; each asks when it fires whether the stay is over.
    this.player.after(ms, () => this.isOver || work());
  }
}
