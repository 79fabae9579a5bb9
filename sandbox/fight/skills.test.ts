/*
 * Plays simulated fights to check that skills keep the promises of their descriptions. The first
 * test fights without a skill, with it at level 1 and, where that is worth more, at a higher
 * level, then compares damage dealt and health kept with the words of the text. Skills in
 * `COUNTED` enter as attributes of the role, the others as learnt skills. The second test looks
 * for attributes that leave a role's figures unchanged.
 */
import { isDeepStrictEqual } from 'node:util';
import { beforeAll, expect, test } from 'vitest';
import { seededRandom } from '#look/maps/geometry/math';
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { rowsOf } from '#m/cfg/Config';
import { String2Item } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { valuesOf } from '#s/m/skill/rules';
import { type AttrSet, type Share, sumOf } from '#sandbox/features/strength';
import { tables } from '#sandbox/services/tables';
import { SKILL } from '#table/battle';
import { BOUNTY_BONUS } from '#table/bossContests';
import { bondSkillSet } from '#table/circle';
import { CLAN_HALOS } from '#table/clanTeam';
import { HALOS } from '#table/family';
import { KID_SKILL } from '#table/fayBoy';
import { BLESSINGS } from '#table/forest';
import { BEAST_SKILLS } from '#table/godBeast';
import { Cfg_SkillData as beastSkillLevels, boostSet, HS_SKILL } from '#table/huanShou';
import { FAMILY_BONUS } from '#table/team';
import { loadSchema } from '#tests/support/schema';
import { Bout } from './Bout';
import { type Combatant, fightingWith } from './Combatant';
import { worksInFights } from './skills';

// `void` drops the result, because Vitest would take a returned function for a teardown. The
// constants below are built while the module loads, before this hook runs.
beforeAll(async () => void (await loadSchema()));

/** Skills that no player owns, or that are no matter of strength. */
const LEFT_OUT: Record<number, string> = {
  [SKILL.strike]: 'the plain blow of monsters',
  [SKILL.claw]: 'the plain blow of monsters',
  [SKILL.bite]: 'of monsters in front of the camera',
  [SKILL.pounce]: 'of monsters in front of the camera',
  [SKILL.catch]: 'catches a pet, which the scene decides',
  [SKILL.summon]: 'only those who have a servant summon',
  201: 'of monsters, whose own figures have it',
  202: 'of monsters, whose own figures have it',
  107200: 'lets the player choose one of six blessings',
  107201: 'is a look',
};

// Skills that count by their owner's attributes: what each adds at a level, from the rows that its feature reads.

type Adds = (level: number) => Share;
/**
 * Types 1 to 3 become Attr_51 to Attr_53, which `roleWith` applies. Amounts are stored in
 * hundredths of a percent: `percent([2], 5)` is `{ Attr_52: 500 }`.
 */
const percent = (types: number[], amount: number) =>
  Object.fromEntries(types.map((type) => [`Attr_${50 + type}`, 100 * amount]));
const adding = <Row extends { SkillId: number }>(rows: readonly Row[], adds: (row: Row, level: number) => Share) =>
  rows.map((row): [number, Adds] => [row.SkillId, (level) => adds(row, level)]);
/**
 * Ignores the level, so `worthMore` sees no difference and no higher level is fought for these
 * skills.
 */
const setOf = ({ AttrId }: { AttrId: number }) => AttrId;
const stepOf = ({ attr, step }: { attr: string; step: number }, level: number) => ({ [attr]: step * level });

const { SuitSkillAttr, SoldierSoulSkillId, SoldierSoulSkillAttr } = tables.Cfg_Config_YanJia;
const skillRows = rowsOf(tables.Cfg_Skill_Data);
/**
 * Both ends belong to the range, and ids without a row are left out.
 */
const idsFrom = (first: number, last: number) =>
  skillRows.filter(({ SkillId }) => first <= SkillId && SkillId <= last).map(({ SkillId }) => ({ SkillId }));

/**
 * A later entry replaces an earlier one with the same id. The gains are worked out when a fight
 * asks for a level, not while the map is built.
 */
const COUNTED = new Map<number, Adds>([
  ...adding(rowsOf(tables._Cfg_Reborn).flatMap(rowsOf), ({ Attr }) => Attr),
  ...adding(rowsOf(tables.Cfg_RoleGodSkill), setOf),
  ...adding(rowsOf(tables.Cfg_BeastSkill), setOf),
  ...adding(rowsOf(tables.Cfg_StarPower), ({ AttrId, LevelAttrId }, level) => [AttrId, sumOf(LevelAttrId, level - 1)]),
  ...adding(rowsOf(tables.Cfg_SW_Skill_Data), ({ Id, Pos }, level) =>
    setOf(tables.Cfg_SW_Skill_Data[`${Id}_${Pos}_${level}`] ?? { AttrId: 0 }),
  ),
  ...adding(
    rowsOf(tables.Cfg_SwordZhen_Data).map(({ ClientSkill, Quality }) => ({ SkillId: ClientSkill, Quality })),
    ({ Quality }, grade) => {
      // A grade without a row falls back to zeros instead of failing.
      const { AttrId = 0, AttrId2 = 0 } = tables.Cfg_SwordZhenLevel_Data[`${Quality}_${grade}_5`] ?? {};
      // `AttrId2` serves as a number here, not as the id of a set: the part above one whole is
      // what counts.
      return sumOf(AttrId, AttrId2 / WHOLE - 1);
    },
  ),
  ...adding(
    rowsOf(tables.Cfg_Pet2Skill_D).map(({ Id, AttrUp }) => ({ SkillId: Id, AttrUp })),
    ({ AttrUp }) => percent([1, 2, 3], AttrUp / 100),
  ),
  ...adding(idsFrom(108_301, 108_304), ({ SkillId }, level) => bondSkillSet(SkillId, level)),
  ...adding(idsFrom(HS_SKILL.super + 1, HS_SKILL.returnHp), ({ SkillId }, level) =>
    beastSkillLevels.some((row) => row.SkillId === SkillId && row.SkillLevel === level) ? boostSet(SkillId, level) : 0,
  ),
  ...adding([...HALOS, ...BEAST_SKILLS], stepOf),
  ...adding(CLAN_HALOS, ({ gain }) => gain),
  ...adding(FAMILY_BONUS, (bonus) => percent([2], bonus.percent)),
  ...adding([{ SkillId: 114_600 }], () => percent([2], BOUNTY_BONUS.fullTeam)),
  ...BLESSINGS.map((blessing): [number, Adds] => [blessing.id, () => percent([blessing.attr], blessing.percent)]),
  [String2Item(rowsOf(tables.Cfg_YanJia_Data)[0].BaseSkills).id, (level) => sumOf(SuitSkillAttr, level)],
  [Number(SoldierSoulSkillId), (level) => sumOf(SoldierSoulSkillAttr, level)],
]);

/**
 * Health, attack and defence are far above zero because percent gains are taken from them; on zero
 * they would change nothing.
 */
const BASE: AttrSet = { Attr_1: 300_000, Attr_2: 20_000, Attr_3: 10_000 };

/** A role with that share, to which the percent attributes are applied. */
function roleWith(share?: Share): Combatant {
  const sum = sumOf([BASE, share]);
  // `fightingWith` does not read Attr_51 to Attr_53, so without this step percent gains would be
  // lost. With Attr_52 at 500, 20,000 attack gains 20,000 × 500 / 10,000 = 1000. Points from the
  // share itself are raised too.
  const gains = ([1, 2, 3] as const).map((type) => ({
    [`Attr_${type}`]: ((sum[`Attr_${type}`] ?? 0) * (sum[`Attr_${50 + type}`] ?? 0)) / WHOLE,
  }));
  return { name: '', kind: UNIT_TYPE.Player, ...fightingWith(sumOf([sum, gains])) };
}

// The fights

/** What a skill that strengthens others needs beside it. */
const BESIDE: Record<number, number> = {
  [KID_SKILL.trueFire]: KID_SKILL.fireCloud,
  [KID_SKILL.trueCarp]: KID_SKILL.carp,
};

/** The owner of a skill at a level, 0 for none. */
function ownerOf(id: number, level: number): Combatant {
  // Such a skill is never listed among `skills`; its gain is already in the attributes. Level 0
  // gives the bare role to compare with.
  if (COUNTED.has(id)) return roleWith(level ? COUNTED.get(id)?.(level) : undefined);
  // The companion skill is there at level 0 as well, so the difference between two fights comes
  // from the tested skill alone. A skill that strengthens another gets that very one, or it would
  // have nothing to raise.
  const beside = { id: BESIDE[id] ?? SKILL.swordRain };
  return { ...roleWith(), skills: level ? [beside, { id, level }] : [beside] };
}

interface Result {
  dealt: number;
  kept: number;
}

/** With steady dice nothing is left to luck; where luck is what the skill changes, many fights are summed up. */
function fight(owner: Combatant, text: string): Result {
  const friend = roleWith();
  // A text that names the leading role (主角) or allies (友方) puts a bare friend first and the owner
  // second, so that help meant for others has somebody else to reach.
  const team = /主角|友方/.test(text) ? [friend, owner] : [owner, friend];
  // Who is to rise must fall, and who is to be faster must be able to end it.
  const enemy = /倒下|复活/.test(text)
    ? { atk: 25_000, hp: 1e9 }
    : /速度/.test(text)
      ? { atk: 4000, hp: 1 }
      : { atk: 4000, hp: 1e9 };
  // All are faster than the role's 120, in steps, so that more speed overtakes more of them: a
  // gain of 5% gives 126 and passes two, 20% gives 144 and passes three.
  const speeds = [121, 125, 135, 145, 155];
  // Defence, pierce and dodge give the matching skills of the owner something to work against.
  const enemies = speeds.map((speed) => ({ name: '', speed, def: 8000, pierce: 3000, dodge: 0.3, ...enemy }));
  // A steady 0.5 would hide a rise of `crit` from 0.15 to 0.2, as both lie on the same side of it.
  // The seeds 1 to 60 are the same for every level, so the sums can be compared.
  const dice = /暴击|命中/.test(text) ? Array.from({ length: 60 }, (_, seed) => seededRandom(seed + 1)) : [() => 0.5];
  const result = { dealt: 0, kept: 0 };
  for (const random of dice) {
    const { damage, hitPoints, units, steps } = new Bout(team, enemies, random).decide(15);
    // The enemies stand last in the list: of 7 units the first 2 are the team.
    const own = hitPoints.slice(0, units.length - enemies.length);
    result.dealt += damage;
    // The sum starts from the number of steps, so fights that leave equal health still differ when
    // one has more steps.
    result.kept += own.reduce((sum, hp) => sum + hp, steps.length);
  }
  return result;
}

/** What a text promises: more damage dealt, more health kept, or both. */
function promisesOf(text: string): (keyof Result)[] {
  // Rewrites phrases whose words would mislead the two searches below: "damage taken falls" names
  // damage but is about health. The order matters. 减免无视 must go before 无视防御, or a text on
  // resisting pierce would turn into one on attack.
  const plain = text
    .replace(/受到的伤害降低|伤害减少|减免无视|神圣防御|可吸收攻击\{1\}%伤害的护盾|复活|倒下|速度|回复额外/g, '生命')
    .replace(/无视防御/g, '攻击')
    .replace(/攻击\{1\}%的生命/g, '生命')
    .replace(/属性/g, '攻击与生命');
  // A text with none of these words gives an empty list, which the test reports as broken.
  return [
    ...(/伤害|攻击|暴击|命中/.test(plain) ? ['dealt' as const] : []),
    ...(/生命|防御/.test(plain) ? ['kept' as const] : []),
  ];
}

/** The highest level that the text knows; for attribute skills the second. */
function higherLevel(id: number): number {
  if (COUNTED.has(id)) return 2;
  // Searches downwards and takes the first level whose first value is neither missing nor 0. If
  // none is found, 1 is returned and there is no higher level to compare.
  for (let level = 60; level > 1; level--) if (valuesOf(tables, id, level)[0]) return level;
  return 1;
}

/**
 * Attribute skills must have a greater fight value; for the others it is enough that any value
 * differs, since the lists are compared as text.
 */
const worthMore = (id: number, level: number) =>
  COUNTED.has(id)
    ? sumOf(COUNTED.get(id)?.(level)).FightValue > sumOf(COUNTED.get(id)?.(1)).FightValue
    : String(valuesOf(tables, id, level)) !== String(valuesOf(tables, id, 1));

test('every skill that a player can own does in a fight what its text says, and more at a higher level', () => {
  const owned = skillRows.filter(({ SkillId }) => !(SkillId in LEFT_OUT));
  const broken = owned.flatMap(({ SkillId: id, SkillName, SkillDesc }) => {
    // Must come before the fights: `workOf` throws for a skill that does nothing in a fight, which
    // would end the test at the first one.
    if (!worksInFights(id) && !COUNTED.has(id)) return `${id} ${SkillName}: nothing reads it`;
    const top = higherLevel(id);
    // Everybody has a plain blow: that of the role only grows.
    const levels = [...(id === SKILL.slash ? [] : [0]), 1, ...(worthMore(id, top) ? [top] : [])];
    const results = levels.map((level) => fight(ownerOf(id, level), SkillDesc));
    const promises = promisesOf(SkillDesc);
    // `at` is a place in `levels`, not a level, and must be at least 1. An equal result does not
    // count as a rise.
    const rises = (promise: keyof Result, at: number) => results[at][promise] > results[at - 1][promise];
    // All that the text names comes with the skill, and a higher level raises at least one of it.
    const isTrue = levels
      .slice(1)
      .every((level, at) =>
        level === 1
          ? promises.every((promise) => rises(promise, at + 1))
          : promises.some((promise) => rises(promise, at + 1)),
      );
    // The length is checked because `every` on an empty list is true: a skill with a single level
    // to fight would pass without any comparison.
    return promises.length && levels.length > 1 && isTrue ? [] : `${id} ${SkillName}: ${SkillDesc}`;
  });
  // Comparing the whole list shows all failing skills in one run.
  expect(broken).toEqual([]);
});

test('every attribute that a role can gain means something in a fight', () => {
  const given = rowsOf(tables.Cfg_Attribute_Data).flatMap((set) =>
    Object.entries(set).flatMap(([key, amount]) => (amount && key.startsWith('Attr_') ? key : [])),
  );
  const plain = roleWith();
  // Each attribute is tried alone with 100 units: Attr_52 lifts attack from 20,000 to 20,200, and
  // dodge goes from 0.04 to 0.05, well below its cap.
  const idle = [...new Set(given)].filter((key) => isDeepStrictEqual(roleWith({ [key]: 100 }), plain));
  expect(idle).toEqual([]);
});
