import type { UNIT_TYPE } from '#m/cfg/battleKinds';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import type { AttrSet } from '#sandbox/features/strength';
import { SKILL } from '#table/battle';
import type { Move } from './moves';

/** One member of a team, as a feature describes it. */
export interface Combatant {
  name: string;
  hp: number;
  atk: number;
  def: number;
  /** The share of `hp` with which it starts; all when absent. */
  life?: number;
  /** A monster when absent. */
  kind?: UNIT_TYPE;
  /** The figure of a unit that is no player. */
  look?: number;
  templateId?: number;
  /** A player's attributes, from which the client dresses the figure. */
  attrs?: Partial<RoleAttrs>;
  /** The spirit companion that stands by a player. */
  companion?: number;
  /** The faster acts first; 100 when absent. */
  speed?: number;
  /** Chances from 0 to 1. `hit` is taken from the target's `dodge`. */
  crit?: number;
  dodge?: number;
  hit?: number;
  /** Members of `SKILL`; the first that is ready is used. When absent, what suits the look. */
  skills?: number[];
  /** Skills with rules of their own, which come before `skills`. */
  moves?: Move[];
  /** The share of the damage taken that goes back to the attacker. */
  thorns?: number;
  /** The share of its health with which it rises after its first fall. */
  secondLife?: number;
  /** Who takes its seat when it dies. */
  reserve?: Combatant;
  /** Whom its summons calls. */
  servant?: Combatant;
}

export const USUAL = { speed: 100, crit: 0.15, dodge: 0.04 };
/** A role acts before monsters and companions. */
const ROLE_SPEED = 120;
const MOST_DODGE = 0.5;

/** What a set of attributes means in a fight. Its rates count in hundredths of a percent. */
export function fightingWith(set: AttrSet) {
  const rate = (type: number) => (set[`Attr_${type}`] ?? 0) / 10_000;
  return {
    hp: (set.Attr_1 ?? 0) * (1 + rate(18) + rate(25)),
    atk: (set.Attr_2 ?? 0) * (1 + rate(17) + rate(24)),
    def: set.Attr_3 ?? 0,
    hit: rate(4),
    dodge: Math.min(USUAL.dodge + rate(5), MOST_DODGE),
    crit: USUAL.crit + rate(6),
    speed: ROLE_SPEED + (set.Attr_8 ?? 0),
  };
}

const SKILLS_BY_LOOK: Record<number, number[]> = {
  2003: [SKILL.poison],
  2009: [SKILL.frost],
  2010: [SKILL.flame],
  2101: [SKILL.flame, SKILL.flurry],
  2102: [SKILL.flame],
  2103: [SKILL.bloodBlade],
  2104: [SKILL.thunder, SKILL.whirlwind],
  2105: [SKILL.frost],
  2106: [SKILL.whirlwind, SKILL.flurry],
  7001: [SKILL.spring],
  7002: [SKILL.flurry],
  7003: [SKILL.flame],
  7004: [SKILL.thunder],
  7005: [SKILL.shield],
  7007: [SKILL.flurry],
  7008: [SKILL.revive, SKILL.spring],
};

export function skillsOf({ skills, look = 0 }: Combatant): number[] {
  return skills ?? SKILLS_BY_LOOK[look] ?? [];
}
