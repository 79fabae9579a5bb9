/** The computer-played people. Any user id gives the same person in every list, card, team and fight. */
import { rosterOf } from '#look/figures/roster';
import { seededRandom } from '#look/maps/geometry/math';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { type RoleAttrs, RoleMD } from '#m/mgr/RoleMD';
import { packLevel } from '#m/uts/packedNumbers';
import { BREAKS_PER_REBIRTH } from '#s/m/xiuXan/ids';
import { type Combatant, fightingWith } from '#sandbox/fight/Combatant';
import { usualSkills } from '#sandbox/fight/roleSkills';
import { drawApart, randomFor } from '#sandbox/services/luck';
import { FAMILY_NAMES, GIVEN_NAMES, SURNAMES, stranger } from './strangers';

export interface Person extends Readonly<RoleAttrs> {
  /** From 0, a beginner, to 1, the strongest of all. Scale by it whatever a feature gives them. */
  readonly might: number;
  /** The figures of the pets that fight at their side. */
  readonly pets: readonly number[];
}

/** The player's own is the first. Each has one sect, whose id is the server's. */
export const SERVERS = [
  { id: 1, world: 'S1', name: '青云之巅', sect: '太虚仙宗' },
  { id: 2, world: 'S2', name: '瑶池仙境', sect: '紫霄剑宗' },
  { id: 3, world: 'S3', name: '沧海明月', sect: '碧落天宫' },
  { id: 4, world: 'S4', name: '九天云海', sect: '万象灵门' },
];
export const FAMILIES = FAMILY_NAMES.map((name, index) => ({ id: `f${index + 1}`, name }));

const FIRST_ID = 200_001;
const SIZE = 60;
/** The other families lie on the other servers, one on each. */
const HOME_FAMILIES = FAMILIES.length - (SERVERS.length - 1);
/** Those whom a new player meets first, at the top of the own server. */
const FAMOUS: Record<number, string> = { 0: '凌波仙子', 2: '逍遥真人', 4: '玉面飞龙' };
const STRONGEST = { timesFresh: 500, level: 110, rebirthStages: 24, stage: 48, vip: 12, pets: 3 };
const FRESH = { Hp: 1000, Atk: 100, Def: 50, FightValue: 1200 };
const LEAST_LEVEL = 10;
const HEAD_PAIRS = 4;
const FRAMES = [101, 102, 103, 104];
const PET_SHARE = 0.25;

const PETS = rosterOf('pet');

function personWith(UserId: number, might: number, looks: Partial<RoleAttrs>): Person {
  const random = seededRandom(UserId + SIZE);
  const times = STRONGEST.timesFresh ** might * (1 + 0.05 * random());
  const strength = Object.fromEntries(Object.entries(FRESH).map(([name, value]) => [name, Math.round(value * times)]));
  const Sex = looks.RoleId ?? 1;
  const others = PETS.map(({ id }) => id).filter((id) => id !== looks.Show_PetId1);
  const pets = [looks.Show_PetId1 || [], drawApart(random, others, STRONGEST.pets)].flat();
  const attrs = new RoleMD({
    ...strength,
    UserId,
    Sex,
    NowHp: strength.Hp,
    WorldName: SERVERS[0].world,
    AreaName: SERVERS[0].name,
    CurrStage: Math.ceil(STRONGEST.stage * might),
    VipLevel: Math.floor(STRONGEST.vip * might ** 2),
    Show_Head: 2 * Math.floor(random() * HEAD_PAIRS) + Sex,
    Show_HeadFrame: FRAMES[Math.floor(might ** 2 * (FRAMES.length - 0.5))],
    FamilyId: FAMILIES.find(({ name }) => name === looks.FamilyName)?.id ?? '',
    ...looks,
  });
  return {
    ...attrs,
    might,
    pets: pets.slice(0, Math.max(Math.round(STRONGEST.pets * might), looks.Show_PetId1 ? 1 : 0)),
  };
}

function makeCast(): Person[] {
  const names = GIVEN_NAMES.map((given) => {
    const all = SURNAMES.flatMap((surname) => given.map((name) => surname + name));
    return drawApart(randomFor(given[0]), all, SIZE);
  });
  return Array.from({ length: SIZE }, (_, index) => {
    const id = FIRST_ID + index;
    const might = 1 - index / SIZE;
    const seat = Math.floor(index / 2);
    const server = index % 2 ? SERVERS[1 + (seat % (SERVERS.length - 1))] : SERVERS[0];
    const family = FAMILIES[server === SERVERS[0] ? seat % HOME_FAMILIES : HOME_FAMILIES + server.id - 2];
    // Men and women by turns on every server.
    const RoleId = 2 - (seat % 2);
    return personWith(id, might, {
      ...stranger(id, might),
      Nick: FAMOUS[index] ?? names[RoleId - 1][index],
      RoleId,
      Level: Math.round(LEAST_LEVEL + (STRONGEST.level - LEAST_LEVEL) * might),
      WorldName: server.world,
      AreaName: server.name,
      ShowAreaId: server.id,
      LoginAreaId: server.id,
      SectId: server.id,
      SectName: server.sect,
      FamilyName: family.name,
    });
  });
}

/** Strongest first. */
export const CAST: readonly Person[] = makeCast();

/** The half of them who live on the player's server. */
export const NEIGHBOURS = CAST.filter(({ ShowAreaId }) => ShowAreaId === SERVERS[0].id);

/** The crowd in the town never stops changing. Whoever has been forgotten is made the same again. */
const MOST_STRANGERS = 500;
const strangers = new Map<number, Person>();

/** A member of the cast, or for any other id a stranger of the player's server. */
export function person(userId: number): Person {
  const known = CAST[userId - FIRST_ID] ?? strangers.get(userId);
  if (known) return known;
  const looks = stranger(userId);
  const might = ((looks.Level ?? LEAST_LEVEL) - LEAST_LEVEL) / (STRONGEST.level - LEAST_LEVEL);
  const made = personWith(userId, might, looks);
  if (strangers.size >= MOST_STRANGERS) strangers.clear();
  strangers.set(userId, made);
  return made;
}

/** Those who come closest to a fight value, closest first. */
export function matchesFor(fightValue: number, count: number, people: readonly Person[] = CAST): Person[] {
  const gap = ({ FightValue }: Person) => Math.abs(Math.log(FightValue / Math.max(fightValue, 1)));
  return people.toSorted((a, b) => gap(a) - gap(b)).slice(0, count);
}

/** How far a person has come in rebirths and their breaks. */
export function rebirthOf({ might }: Pick<Person, 'might'>): [rebirth: number, stage: number] {
  const stages = Math.floor(STRONGEST.rebirthStages * might ** 2);
  return stages ? [1 + Math.floor(stages / BREAKS_PER_REBIRTH), 1 + (stages % BREAKS_PER_REBIRTH)] : [0, 0];
}

/** The attributes that are set, as others get to see them: with the rebirths in the level. */
export function shownAttrs(who: Readonly<RoleAttrs> | Person): Partial<RoleAttrs> {
  const shown = Object.fromEntries(Object.entries(who).filter(([name, value]) => value && name in RoleMD.AttrType));
  return 'might' in who ? { ...shown, Level: packLevel(...rebirthOf(who), who.Level) } : shown;
}

/** A person and their pets, for `startFight`. */
export function teamOf(who: Person): Combatant[] {
  const own = fightingWith({ Attr_1: who.Hp, Attr_2: who.Atk, Attr_3: who.Def });
  const pets = who.pets.map((look) => ({
    name: PETS.find(({ id }) => id === look)?.name ?? '',
    kind: UNIT_TYPE.Pet,
    look,
    hp: own.hp * PET_SHARE,
    atk: own.atk * PET_SHARE,
    def: own.def,
  }));
  return [
    { ...own, name: who.Nick, kind: UNIT_TYPE.Player, attrs: shownAttrs(who), skills: usualSkills(who.Level) },
    ...pets,
  ];
}
