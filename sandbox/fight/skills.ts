/** What skills do in a fight. Whoever has them hands over their ids and levels; everything else is read here. */
import { type CLIENT_SHOW_TYPE, UNIT_TYPE } from '#m/cfg/battleKinds';
import { valuesOf } from '#s/m/skill/rules';
import { tables } from '#sandbox/services/tables';
import { SKILL } from '#table/battle';
import { DRAGON_ARTS, STAR_SKILLS } from '#table/dragon';
import { SOUL_SUITS } from '#table/eqpDev';
import { PASSIVE } from '#table/fairy';
import { KID_SKILL } from '#table/fayBoy';
import { COMPANION_ARTS, COMPANION_SKILLS } from '#table/ghost';
import { HERO_WEAPONS, RAISED_STAT } from '#table/hero';
import { HS_SKILL } from '#table/huanShou';
import { Cfg_King_Suit } from '#table/kingSuit';
import { AWAKENED_SKILLS } from '#table/petAwaken';
import { PET_EFFECTS } from '#table/petEquip';
import { BEAST_SKILL, Cfg_Alien } from '#table/rahi';
import { MAGIC_SKILLS } from '#table/skillPages';
import { type Combatant, isRate, type Learnt, STAT_OF, type Strength, skillsOf, USUAL } from './Combatant';

export type Ailment = 'burn' | 'slow' | 'stun';

/** An active skill in the hands of one fighter. */
export interface Move {
  id: number;
  does: 'harm' | 'heal' | 'shield' | 'summon' | 'revive';
  /** Of the attack; for a revival, of the target's health. */
  share: number;
  /** Points of damage besides. */
  added: number;
  targets: number;
  /** Rounds until it can be used again; 0 for a plain attack. */
  rest: number;
  /** The first round in which it can be used. */
  from: number;
  acts: number;
  ailment?: Ailment;
  /** The share of the damage that heals the attacker. */
  drain?: number;
  /** Of being used when it is ready; certain when absent. */
  chance?: number;
  /** The effect that announces it. */
  caption?: CLIENT_SHOW_TYPE;
  /** It helps the leader of the team, and nobody else. */
  forLeader?: true;
  /** The spirit companion uses it, at its master's side. */
  byCompanion?: true;
}

interface Kind {
  /** How it is used, where it is more than a blow at as many targets as its row names. */
  act?: Partial<Move>;
  /** What the values of its text raise, in their order, by so many percent. */
  raises?: readonly (keyof Strength | undefined)[];
  /** These values count in points. */
  inPoints?: readonly number[];
  /** The leader of the team has the gain, not the owner. */
  forLeader?: true;
  /** The role's attributes hold the gain already: only what the skill's `factor` adds is new. */
  isCounted?: true;
  /** The owner's skill that gains its first value in percent. */
  strengthens?: number;
}

const USUAL_REST = 3;
/** The share of its master's attack with which a spirit companion strikes. It has five skills. */
const COMPANION_MIGHT = 0.3;
const COMPANION_REST = 5;

const raising = (...raises: Kind['raises'] & object): Kind => ({ raises });

const PLAIN: Record<number, Partial<Move>> = {
  [SKILL.strike]: { rest: 0 },
  [SKILL.claw]: { rest: 0 },
  [SKILL.slash]: { rest: 0 },
  [SKILL.thunder]: { ailment: 'stun' },
  [SKILL.flame]: { ailment: 'burn' },
  [SKILL.poison]: { ailment: 'burn' },
  [SKILL.frost]: { ailment: 'slow' },
  [SKILL.bloodBlade]: { drain: 0.3, from: 2 },
  [SKILL.spring]: { does: 'heal' },
  [SKILL.shield]: { does: 'shield', rest: 4 },
  [SKILL.summon]: { does: 'summon' },
  [SKILL.revive]: { does: 'revive', rest: 6 },
  [SKILL.flurry]: { acts: 2 },
  [SKILL.judgement]: { from: 3, rest: 5 },
};

const [starlight, moonlight, sunlight] = Cfg_King_Suit.map(({ SuitSkillId }) => SuitSkillId);

/** By id. An active skill that is left out is a blow, and a passive one works by the role's attributes alone. */
const KINDS: ReadonlyMap<number, Kind> = new Map<number, Kind>([
  ...Object.entries(PLAIN).map(([id, act]) => [Number(id), { act }] as const),
  // The role
  ...MAGIC_SKILLS.map(({ id, attr }) => [id, { raises: [STAT_OF[attr]], inPoints: [0], isCounted: true }] as const),
  ...SOUL_SUITS.map(({ id }) => [id, raising('guard')] as const),
  [starlight, raising('guard')],
  [moonlight, raising('regain')],
  [sunlight, raising('harm')],
  ...COMPANION_SKILLS.map(({ SkillId }) => [SkillId, { act: { byCompanion: true, rest: COMPANION_REST } }] as const),
  ...COMPANION_ARTS.map((id) => [id, raising('skillHarm')] as const),
  // Pets
  ...AWAKENED_SKILLS.map(({ id, base }) => [id, { act: PLAIN[base] }] as const),
  ...PET_EFFECTS.map(({ skill, raises }) => [skill, raising(raises)] as const),
  // Fairies
  [PASSIVE.attack, raising('atk')],
  [PASSIVE.health, raising('hp')],
  [PASSIVE.crit, raising('crit')],
  // Fairy boys
  [KID_SKILL.carp, { act: { does: 'heal', forLeader: true } }],
  [KID_SKILL.guard, { raises: ['guard'], forLeader: true }],
  [KID_SKILL.innocence, raising('crit')],
  [KID_SKILL.playful, raising('harm')],
  [KID_SKILL.trueFire, { strengthens: KID_SKILL.fireCloud }],
  [KID_SKILL.trueCarp, { strengthens: KID_SKILL.carp }],
  // Heroes
  ...Object.entries(RAISED_STAT).map(([id, stat]) => [Number(id), raising(stat)] as const),
  ...HERO_WEAPONS.map((id) => [id, raising(undefined, 'atk', 'hp')] as const),
  // Dragons
  ...DRAGON_ARTS.map(({ id, base, caption }) => [id, { act: { ...PLAIN[base], caption } }] as const),
  ...STAR_SKILLS.map(({ id, raises }) => [id, raising(raises)] as const),
  // Beasts
  ...Cfg_Alien.flatMap(({ SkillAId, ShowSkillBId }) => [
    [SkillAId, { raises: [undefined, undefined, 'def', 'atk'], inPoints: [3] }] as const,
    [ShowSkillBId, raising('atk')] as const,
  ]),
  ...Cfg_Alien.map(({ Id }) => [BEAST_SKILL.suit + Id, raising('hp')] as const),
  [HS_SKILL.returnHp + 1, raising('secondLife')],
]);

/** So much more of a figure: a share of it, or points. */
export interface Gain {
  stat: keyof Strength;
  share: number;
  points: number;
}

/** What one skill does. */
export interface Work {
  move?: Move;
  gains: Gain[];
  forLeader?: true;
}

const ACTIVE = 1;

/** By companion's skill, that of the role with whose level it grows. */
const LINKS = new Map(COMPANION_SKILLS.map(({ SkillId, linked }) => [SkillId, linked]));

function linkedLevel({ id, level = 1 }: Learnt, owner: Combatant): number {
  const link = LINKS.get(id);
  return link === undefined ? level : (owner.skills?.find((skill) => skill.id === link)?.level ?? 0);
}

/** Every fight reads the same rows, which never change. */
const readValues = new Map<string, number[]>();

function valuesAt(id: number, level = 1, linked = level): readonly number[] {
  const key = `${id}_${level}_${linked}`;
  const values = readValues.get(key) ?? valuesOf(tables, id, level, linked);
  readValues.set(key, values);
  return values;
}

/** Any other works by its owner's attributes. */
export const worksInFights = (id: number) => tables.Cfg_Skill_Data[id]?.SkillType === ACTIVE || KINDS.has(id);

/** What a skill does for the one who has it. */
export function workOf(skill: Learnt, owner: Combatant): Work {
  const { id, level = 1, more = [], factor = 1, chance } = skill;
  const { act, raises = [], inPoints, forLeader, isCounted, strengthens } = KINDS.get(id) ?? {};
  const row = tables.Cfg_Skill_Data[id];
  const isUsed = row?.SkillType === ACTIVE && !strengthens;
  if (!row || !worksInFights(id)) throw new Error(`skill ${id} does nothing in a fight`);

  const values = valuesAt(id, level, linkedLevel(skill, owner)).map((value, at) => value + (more[at] ?? 0));
  const gains = raises.flatMap((stat, at): Gain[] => {
    if (!stat) return [];
    const amount = (values[at] ?? 0) * (isCounted ? factor - 1 : factor);
    if (inPoints?.includes(at)) return [{ stat, share: 0, points: amount }];
    return [isRate(stat) ? { stat, share: 0, points: amount / 100 } : { stat, share: amount / 100, points: 0 }];
  });
  if (!isUsed) return { gains, forLeader };

  const [percent = 0, added = 0] = values;
  const helpers = owner.skills?.filter((other) => KINDS.get(other.id)?.strengthens === id) ?? [];
  const strengthened = helpers.reduce((sum, other) => sum + (valuesAt(other.id, other.level)[0] ?? 0), 100);
  const move: Move = {
    id,
    does: 'harm',
    share: (percent * strengthened) / 10_000,
    added: raises[1] ? 0 : added,
    targets: row.TargetNum,
    rest: USUAL_REST,
    from: 1,
    acts: 1,
    chance,
    ...act,
  };
  if (act?.byCompanion) move.share *= COMPANION_MIGHT;
  return { gains, move };
}

/** Somebody's figures and moves, with all that their skills do and what others of the team lend them. */
export function kitOf(who: Combatant, lent: readonly Gain[] = []): { strength: Strength; moves: Move[] } {
  const works = [...skillsOf(who), { id: plainBlow(who) }].map((skill) => workOf(skill, who));
  const gains = [...lent, ...works.flatMap((work) => (work.forLeader ? [] : work.gains))];
  return { strength: raised(figuresOf(who), gains), moves: inTurn(works.flatMap(({ move }) => move ?? [])) };
}

const OTHER_STATS = Object.keys(USUAL) as (keyof typeof USUAL)[];

function figuresOf(who: Combatant): Strength {
  const figures: Strength = { ...USUAL, hp: who.hp, atk: who.atk, def: who.def };
  for (const stat of OTHER_STATS) figures[stat] = who[stat] ?? USUAL[stat];
  return figures;
}

function plainBlow({ kind, look = 0 }: Combatant): number {
  if (kind === UNIT_TYPE.Player) return SKILL.slash;
  return look % 2 ? SKILL.claw : SKILL.strike;
}

/** What the skills of a team do for its leader. */
export const lentToLeader = (team: readonly Combatant[]): Gain[] =>
  team.flatMap((who) =>
    skillsOf(who).flatMap((skill) => (KINDS.get(skill.id)?.forLeader ? workOf(skill, who).gains : [])),
  );

function raised(before: Strength, gains: readonly Gain[]): Strength {
  const after = { ...before };
  // Whoever is spared some of the damage twice is spared a share of what is left.
  for (const { stat, share, points } of gains)
    after[stat] += stat === 'guard' ? (1 - after.guard) * points : before[stat] * share + points;
  return after;
}

/** Every skill has its turn: what helps the team first, then the strongest. The best plain blow fills the rounds between. */
function inTurn(moves: readonly Move[]): Move[] {
  const goesFirst = ({ does, chance }: Move) => does !== 'harm' || chance !== undefined;
  const sorted = moves.toSorted(
    (a, b) => Number(goesFirst(b)) - Number(goesFirst(a)) || (goesFirst(a) ? 0 : b.share - a.share),
  );
  const special = sorted.filter(({ rest }) => rest > 0);
  const own = special.filter(({ byCompanion }) => !byCompanion);
  const plain = sorted.find(({ rest }) => rest === 0);
  return [
    ...special.map((move) => (move.byCompanion ? move : { ...move, rest: Math.max(move.rest, own.length) })),
    ...(plain ? [plain] : []),
  ];
}
