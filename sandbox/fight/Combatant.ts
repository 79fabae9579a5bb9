import type { UNIT_TYPE } from '#m/cfg/battleKinds';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { WHOLE } from '#m/uts/numbers';
import type { AttrSet } from '#sandbox/features/strength';
import { SKILL } from '#table/battle';

/** Where nothing else is stated. Rates are shares: 0.05 is 5%. */
export const USUAL = {
  speed: 100,
  hit: 0,
  dodge: 0.04,
  crit: 0.15,
  /** Is taken from the attacker's `crit`. */
  calm: 0,
  /** So many points of the target's defence do not count, less the `brace` of the target. */
  pierce: 0,
  brace: 0,
  /** Points that each blow deals besides, and those that soften each blow taken. */
  sting: 0,
  cushion: 0,
  /** Of all damage dealt, of that of skills, and of that to monsters: what comes to it. */
  harm: 0,
  skillHarm: 0,
  monsterHarm: 0,
  /** The share of the damage that the target is spared. */
  guard: 0,
  /** The share of the health that comes back each round. */
  regain: 0,
  /** The share of the damage taken that goes back to the attacker. */
  thorns: 0,
  /** The share of the health with which somebody rises after the first fall. */
  secondLife: 0,
};

/** These count in points. All others are rates. */
const IN_POINTS = ['hp', 'atk', 'def', 'speed', 'pierce', 'brace', 'sting', 'cushion'];
export const isRate = (stat: string) => !IN_POINTS.includes(stat);

export interface Strength extends Record<keyof typeof USUAL, number> {
  hp: number;
  atk: number;
  def: number;
}

/** A skill as its owner has it. */
export interface Learnt {
  id: number;
  /** 1 when absent. */
  level?: number;
  /** What star changes, saints and the like add to its values, in their order. */
  more?: readonly number[];
  /** What all that it raises is multiplied by. */
  factor?: number;
  /** Of being used when it is ready; certain when absent. */
  chance?: number;
}

/** One member of a team, as a feature describes it. */
export interface Combatant extends Partial<Strength> {
  /** Which of the player's pets it is. */
  id?: string;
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
  /** When absent, what suits the look. */
  skills?: readonly Learnt[];
  /** Who takes its seat when it dies. */
  reserve?: Combatant;
  /** Whom its summons calls. */
  servant?: Combatant;
}

/** A role acts before monsters and companions. */
const ROLE_SPEED = 120;
const MOST_DODGE = 0.5;

/** What each type of attribute is in a fight. */
export const STAT_OF: Readonly<Record<number, keyof Strength>> = {
  1: 'hp',
  2: 'atk',
  3: 'def',
  4: 'hit',
  5: 'dodge',
  6: 'crit',
  7: 'calm',
  8: 'speed',
  9: 'pierce',
  10: 'brace',
  11: 'sting',
  12: 'cushion',
  15: 'sting',
  16: 'cushion',
  21: 'monsterHarm',
};
const MORE_ATTACK = [17, 24];
const MORE_HEALTH = [18, 25];

/** What a set of attributes means in a fight. Its rates count in hundredths of a percent. */
export function fightingWith(set: AttrSet): Strength {
  const sum: Strength = { ...USUAL, hp: 0, atk: 0, def: 0, speed: ROLE_SPEED };
  for (const [type, stat] of Object.entries(STAT_OF)) {
    const points = set[`Attr_${Number(type)}`] ?? 0;
    sum[stat] += isRate(stat) ? points / WHOLE : points;
  }
  const more = (types: readonly number[]) =>
    types.reduce((factor, type) => factor + (set[`Attr_${type}`] ?? 0) / WHOLE, 1);
  return {
    ...sum,
    hp: sum.hp * more(MORE_HEALTH),
    atk: sum.atk * more(MORE_ATTACK),
    dodge: Math.min(sum.dodge, MOST_DODGE),
  };
}

/** A share of somebody's health, attack and defence. */
export function scaled({ hp, atk, def }: Pick<Strength, 'hp' | 'atk' | 'def'>, share: number) {
  return { hp: hp * share, atk: atk * share, def: def * share };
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

export function skillsOf({ skills, look = 0 }: Combatant): readonly Learnt[] {
  return skills ?? (SKILLS_BY_LOOK[look] ?? []).map((id) => ({ id }));
}
