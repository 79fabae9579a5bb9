import { type Action, act, distance, isValid, lerp, Node, type Vec2 } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import type { AiaPly } from '#m/act/AiaPly';
import { FIELD_LOUDNESS, soundSkill } from '#m/battle/sounds';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/AiaCfg';
import { CLIENT_SHOW_TYPE } from '#m/cfg/battleKinds';
import { GmCfg } from '#m/cfg/GmCfg';
import type { Row } from '#m/cfg/tables/index';
import { setDepth } from '#m/map/units/Figures';
import { RoleM } from '#m/mgr/RoleM';
import { TweenUtils } from '#m/uts/TweenUtils';

/** A skill as far as a field fight shows it: its effects on the target and on the caster, 0 for none, and its sound. */
export type FieldSkill = Pick<Row<'Cfg_Skill_Data'>, 'AnimId' | 'AnimPId' | 'SkillSound'>;

export interface Cast {
  /** The role first. */
  allies: readonly AiaPly[];
  /** The leader last. */
  enemies: readonly AiaPly[];
  ownSkills: readonly FieldSkill[];
  monsterSkills: readonly FieldSkill[];
  hitKinds: readonly CLIENT_SHOW_TYPE[];
  /** The factor on the speed of all clips. */
  pace: number;
}

/** Seconds. A blow lands on the fifth frame of its clip; its effect begins a little earlier, so that both land together. */
const TIME = {
  lineUp: 0.55,
  dash: 0.16,
  windUp: 0.26,
  contact: 0.09,
  followThrough: 0.26,
  stagger: 0.14,
  flinch: 0.22,
  bow: 0.6,
};
/** In this round every blow kills. A change of map waits for the fight, so it is a short one. */
const LAST_ROUND = 2;
const MOST_ANSWERS = 2;
/** Shares of the target's full health. */
const DAMAGE = { role: [0.45, 0.75], follower: [0.2, 0.4], crit: 1.8 } as const;
/** What a blow of the middling share is said to take, in attacks of the role: as much as in a real fight. */
const SAID = { share: 0.6, attacks: 1.9 };
const ARMS_LENGTH = 85;
/** Neighbours stand closer than their numbers are wide. */
const TEXT_STEP = 40;
const EFFECT_Z = 105;

/**
 * The show of one field fight, which the own side always wins. It runs as actions of a node of its own in the actor
 * layer: it waits while the layer is off, and ends with that node.
 */
export class Skirmish {
  turn = 0;
  private readonly director = new Node('skirmish');

  constructor(
    private readonly cast: Cast,
    private readonly onWon: () => void,
  ) {}

  play(layer: Node): void {
    layer.addChild(this.director);
    this.after(TIME.lineUp, () => this.ownTurn());
  }

  stop(): void {
    this.director.destroy();
  }

  private get standing(): AiaPly[] {
    return this.cast.enemies.filter((enemy) => enemy.isValid && enemy.hp > 0);
  }

  private ownTurn(): void {
    this.turn++;
    const [role, ...followers] = this.cast.allies.filter(isValid);
    const blows = followers.map((follower, index) => () => this.pounce(follower, index));
    this.inTurn([() => this.useSkill(role), ...blows], () => this.enemyTurn());
  }

  private enemyTurn(): void {
    const { allies, monsterSkills } = this.cast;
    const answering = this.standing.slice(-MOST_ANSWERS);
    if (answering.length === 0) {
      this.after(TIME.bow, this.onWon);
      return;
    }
    const blows = answering.map((enemy) => () => {
      const target = anyOf(allies);
      this.strike(enemy, target, [target], anyOf(monsterSkills), () => this.flinch(target));
    });
    this.inTurn(blows, () => this.ownTurn());
  }

  /** The role closes in on one foe, and casts on several, by turns. */
  private useSkill(role: AiaPly): void {
    const { ownSkills } = this.cast;
    const skill: FieldSkill | undefined = ownSkills[(this.turn - 1) % ownSkills.length];
    const closesIn = this.turn === 1;
    const targets = this.standing.slice(0, closesIn ? 1 : undefined);
    this.showEffect(skill?.AnimPId, role);
    this.strike(role, closesIn ? targets[0] : undefined, targets, skill, () => {
      const struck = targets.length;
      for (const [at, target] of targets.entries()) this.wound(target, DAMAGE.role, { kills: closesIn, struck, at });
    });
  }

  private pounce(follower: AiaPly, index: number): void {
    const { standing } = this;
    const target = standing.at(-1 - (index % standing.length));
    if (target) this.strike(follower, target, [target], undefined, () => this.wound(target, DAMAGE.follower));
  }

  /** Without a foe to run up to, the attacker strikes where it stands. */
  private strike(
    attacker: AiaPly,
    foe: AiaPly | undefined,
    targets: readonly AiaPly[],
    skill: FieldSkill | undefined,
    land: () => void,
  ): void {
    if (!isValid(attacker)) return;
    const home = attacker.position;
    const there = isValid(foe) ? shortOf(foe.position, home) : home;
    const aim = () => {
      for (const target of targets) this.showEffect(skill?.AnimId, target);
    };
    this.director.runAction(
      act.sequence(
        glide(attacker, home, there),
        act.call(() => attacker.playAction(ACTION_TYPE.ATTACK)),
        act.wait(TIME.windUp - TIME.contact),
        act.call(aim),
        act.wait(TIME.contact),
        act.call(() => soundSkill(skill, FIELD_LOUDNESS)),
        act.call(land),
        act.wait(TIME.followThrough),
        glide(attacker, there, home),
      ),
    );
  }

  private wound(
    target: AiaPly,
    [least, most]: readonly [number, number],
    { kills = false, struck = 1, at = 0 } = {},
  ): void {
    if (!target.isValid || target.hp === 0) return;
    const kind = anyOf(this.cast.hitKinds);
    const share = lerp(least, most, Math.random()) * (kind === CLIENT_SHOW_TYPE.CRIT ? DAMAGE.crit : 1);
    const blow = Math.ceil(target.roleModel.d.Hp * share);
    const damage = kills || this.turn >= LAST_ROUND ? blow + target.hp : blow;
    target.hp = damage;
    // The monsters are made up, and so is their health: what the player reads is his own strength.
    const said = Math.ceil((RoleM.I.d.Atk * SAID.attacks * share) / SAID.share);
    TweenUtils.I.floats.rise(target, String(said), { kind, struck, offset: { x: 0, y: (at % 2) * TEXT_STEP } });
    if (target.hp > 0) {
      this.flinch(target);
      return;
    }
    target.pose.setDeath();
  }

  private flinch(target: AiaPly): void {
    if (!target.isValid) return;
    target.pose.setSufferAttack();
    this.after(TIME.flinch, () => {
      const isDown = this.cast.enemies.includes(target) && target.hp === 0;
      if (!isDown) target.playAction(ACTION_TYPE.STAND);
    });
  }

  private showEffect(id: number | undefined, on: AiaPly): void {
    if (!id || !on.isValid || GmCfg.I.isIOS) return;
    const effect = skillEffect(id, this.cast.pace, () => effect.destroy());
    on.addChild(effect, EFFECT_Z);
  }

  /** Starts the blows one shortly after the other, and goes on when the last striker is home. */
  private inTurn(blows: (() => void)[], next: () => void): void {
    for (const [index, blow] of blows.entries()) this.after(index * TIME.stagger, blow);
    this.after(blows.length * TIME.stagger + TIME.dash * 2 + TIME.windUp + TIME.followThrough, next);
  }

  private after(seconds: number, work: () => void): void {
    this.director.runAction(act.sequence(act.wait(seconds), act.call(work)));
  }
}

export function skillEffect(id: number, pace: number, onEnd: (() => void) | null = null): AiaCom {
  return new AiaCom(id, ACTION_RES_TYPE.SKILL, ACTION_DIRECT.SHOW, ACTION_TYPE.STAND, 'once', onEnd, null, false, pace);
}

const anyOf = <T>(choices: readonly T[]) => choices[Math.floor(Math.random() * choices.length)];

function shortOf(target: Vec2, from: Vec2): Vec2 {
  const share = Math.max(0, 1 - ARMS_LENGTH / distance(from, target));
  return { x: lerp(from.x, target.x, share), y: lerp(from.y, target.y, share) };
}

function glide(figure: AiaPly, from: Vec2, to: Vec2): Action {
  const show = (share: number) => {
    if (!figure.isValid) return;
    figure.setPosition(lerp(from.x, to.x, share), lerp(from.y, to.y, share));
    setDepth(figure);
  };
  return act.tween(TIME.dash, () => show, 'quadOut');
}
