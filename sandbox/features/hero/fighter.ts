/** The hero who goes into the role's fights. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { numbersOf } from '#m/uts/itemTexts';
import { activeSkill, bondOf, type HeroRecord } from '#s/m/hero/rules';
import { besideRole } from '#sandbox/fight/besideRole';
import { attrs, type Combatant, type Learnt, type Player, rowsOf, type Strength, tables } from '#sandbox/services';
import type { Skill, SkinsExtData } from '#types/proto';
import { heroes, heroOf, heroWorth, saintsOf } from './heroes';

/** Every skill that the hero has now, from himself and from his bond, with its level. */
export function skillsOf(player: Player, hero: HeroRecord): Skill[] {
  const template = tables.Cfg_Hero[hero.Id];
  const bondId = bondOf(tables, hero.Id)?.BondId ?? 0;
  const { special = 0, group = 0 } = heroes(player).bonds.get(bondId) ?? {};
  const combo = tables.Cfg_HeroGroupSkill[`${bondId}_${group}`];
  const active = template && activeSkill(template, hero);
  const gathered = (ids = '') => numbersOf(ids).every((id) => heroOf(player, id));
  const skills = [
    { I: combo?.SkillId, L: group },
    { I: active?.id, L: active?.level },
    { I: tables.Cfg_BondSkilLevelUp[`${bondId}_${special}`]?.SkillId, L: special },
    { I: combo?.PassiveSkillId1, L: gathered(combo?.PS1HeroIds) ? group : 0 },
    { I: combo?.PassiveSkillId2, L: gathered(combo?.PS2HeroIds) ? group : 0 },
    ...hero.Skills,
  ];
  return skills.flatMap(({ I, L }) => (I && L ? { I, L } : []));
}

const valuesOf = (entry = '') =>
  entry
    .split(':')
    .slice(1)
    .map((hundredths) => Number(hundredths) / 100);
const added = (lists: readonly (readonly number[])[]): number[] =>
  lists.reduce<number[]>((sum, list) => list.map((value, at) => value + (sum[at] ?? 0)), []);

/** The bond's weapon that the player has chosen, stronger with every weapon that is unlocked and every saint of the bond. */
function weaponOf(player: Player): Learnt[] {
  const { Hero_WS_GodSkillId: id, Hero_WS_GodCount } = attrs(player);
  const weapon = rowsOf(tables.Cfg_HeroWeaponList).find(({ SkillID }) => id && SkillID === id);
  if (!weapon) return [];
  const saints = saintsOf(player, weapon.BoundId).flatMap((saint) => [
    [0, ...valuesOf(`:${weapon.BaseAdd}`)],
    [0, ...valuesOf(stepOf(saint)?.ShenQiSkillAdd)],
  ]);
  return [{ id, more: added([[tables.Cfg_HeroWeaponAchieve[Hero_WS_GodCount]?.Count ?? 0, 0, 0], ...saints]) }];
}

const stepOf = ({ Id, Grade, Level }: SkinsExtData) =>
  tables.Cfg_Hero_WuSheng[Id]?.[Grade]?.find(({ GCLevel }) => GCLevel === Level);

/** What the saint of the worn skin adds to a skill. */
function saintly(player: Player, heroId: number, skinId: number, skill: Skill): Learnt {
  const saint = saintsOf(player, bondOf(tables, heroId)?.BondId ?? 0).find(({ Id }) => Id === skinId);
  const entries = (saint && stepOf(saint)?.ShowSkillId.split('|')) ?? [];
  return { id: skill.I, level: skill.L, more: valuesOf(entries.find((entry) => entry.startsWith(`${skill.I}:`))) };
}

/** All with which he fights. */
export function heroSkills(player: Player, hero: HeroRecord): Learnt[] {
  const skinId = attrs(player)[`Show_Hero${hero.Id as 1}_Skin`];
  return [...weaponOf(player), ...skillsOf(player, hero).map((skill) => saintly(player, hero.Id, skinId, skill))];
}

/** Of any hero that the player has, beside the role and in any team. */
export const heroStrength = (player: Player, hero: HeroRecord, role?: Strength) =>
  besideRole(player, heroWorth(player, hero), role);

export function fighterOf(player: Player, role: Strength): Combatant[] {
  const { Show_HeroId, Show_FaZheng_Hero } = attrs(player);
  const hero = heroOf(player, Show_HeroId);
  const template = tables.Cfg_Hero[Show_HeroId];
  if (!hero || !template) return [];
  const skinId = attrs(player)[`Show_Hero${hero.Id as 1}_Skin`];
  return [
    {
      name: template.Name,
      templateId: hero.Id,
      kind: UNIT_TYPE.Hero,
      look: Number(tables.Cfg_Skin_Data[skinId]?.AnimId) || template.AnimId,
      ...heroStrength(player, hero, role),
      skills: heroSkills(player, hero),
      attrs: { Show_FaZheng_Hero },
    },
  ];
}
