import type { UNIT_TYPE } from '#m/cfg/battleKinds';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { SKILL } from '#table/battle';

/** One member of a team, as a feature describes it. */
export interface Combatant {
  name: string;
  hp: number;
  atk: number;
  def: number;
  /** A monster when absent. */
  kind?: UNIT_TYPE;
  /** The figure of a unit that is no player. */
  look?: number;
  templateId?: number;
  /** A player's attributes, from which the client dresses the figure. */
  attrs?: Partial<RoleAttrs>;
  /** The faster acts first; 100 when absent. */
  speed?: number;
  /** Chances from 0 to 1. `hit` is taken from the target's `dodge`. */
  crit?: number;
  dodge?: number;
  hit?: number;
  /** Members of `SKILL`; the first that is ready is used. When absent, what suits the look. */
  skills?: number[];
  /** The share of the damage taken that goes back to the attacker. */
  thorns?: number;
  /** The share of its health with which it rises after its first fall. */
  secondLife?: number;
  /** Who takes its seat when it dies. */
  reserve?: Combatant;
  /** Whom its summons calls. */
  servant?: Combatant;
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
