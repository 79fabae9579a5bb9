/** The hero who goes into the role's fights. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { numbersOf } from '#m/uts/itemTexts';
import { activeSkill, bondOf, gAllStar, type HeroRecord } from '#s/m/hero/rules';
import { attrs, fightingWith, type Player, rowsOf, strengthOf, tables } from '#sandbox/services';
import { PERCENT_A_LEVEL, RAISED_STAT, WEAPON_PERCENT } from '#table/hero';
import type { Skill } from '#types/proto';
import { heroes, heroOf, saintsOf } from './heroes';

/** The share of the role's strength with which a hero fights. */
const MIGHT = { first: 0.25, perLevel: 0.004, perGrade: 0.015, perStar: 0.01 };

/** Every skill that the hero has now, from himself and from his bond, with its level. */
export function skillsOf(player: Player, hero: HeroRecord): Skill[] {
  const template = tables.Cfg_Hero[hero.Id];
  // A hero without a bond gets 0 here, and both of the bond's levels then fall back to 0 unless
  // something is kept under that id.
  const bondId = bondOf(tables, hero.Id)?.BondId ?? 0;
  const { special = 0, group = 0 } = heroes(player).bonds.get(bondId) ?? {};
  const combo = tables.Cfg_HeroGroupSkill[`${bondId}_${group}`];
  const active = template && activeSkill(template, hero);
  // True when the player has each hero that is listed; one missing hero puts the passive skill at
  // level 0.
  const gathered = (ids = '') => numbersOf(ids).every((id) => heroOf(player, id));
  const skills = [
    { I: combo?.SkillId, L: group },
    { I: active?.id, L: active?.level },
    { I: tables.Cfg_BondSkilLevelUp[`${bondId}_${special}`]?.SkillId, L: special },
    { I: combo?.PassiveSkillId1, L: gathered(combo?.PS1HeroIds) ? group : 0 },
    { I: combo?.PassiveSkillId2, L: gathered(combo?.PS2HeroIds) ? group : 0 },
    ...hero.Skills,
  ];
  // Drops what has no id or stands at level 0, so the list above may name candidates freely.
  return skills.flatMap(({ I, L }) => (I && L ? { I, L } : []));
}

/** What the chosen saint weapon adds to attack and health, in percent. */
function weaponBoost(player: Player): [atk: number, hp: number] {
  const weapon = rowsOf(tables.Cfg_HeroWeaponList).find(({ SkillID }) => SkillID === attrs(player).Hero_WS_GodSkillId);
  if (!weapon) return [0, 0];
  // Each saint adds two lists, the weapon's base values and those of the saint's own grade and
  // level without their leading part. In both, attack comes first and health second.
  const additions = saintsOf(player, weapon.BoundId).flatMap(({ Id, Grade, Level }) => {
    const row = tables.Cfg_Hero_WuSheng[Id]?.[Grade]?.find(({ GCLevel }) => GCLevel === Level);
    return [weapon.BaseAdd.split(':'), row?.ShenQiSkillAdd.split(':').slice(1) ?? []];
  });
  // Values are hundredths of a percent: a base of `500:300` adds 5 to attack and 3 to health for
  // each saint, on top of `WEAPON_PERCENT`, which counts once.
  const total = (at: number) => additions.reduce((sum, values) => sum + Number(values[at] ?? 0) / 100, WEAPON_PERCENT);
  return [total(0), total(1)];
}

/**
 * Gives a list of one, or an empty one when the player hasn't got the hero on show or the tables
 * don't know him.
 */
export function fighterOf(player: Player) {
  const { Show_HeroId, Hero_WS_GodSkillId, Show_FaZheng_Hero } = attrs(player);
  const hero = heroOf(player, Show_HeroId);
  const template = tables.Cfg_Hero[Show_HeroId];
  if (!hero || !template) return [];
  const skills = skillsOf(player, hero);
  const [atk, hp] = weaponBoost(player);
  const percent = { atk, hp, def: 0 };
  // Skills that raise a stat work here, as percent added to the weapon's. They are left out of the
  // attacks below, so they don't count twice.
  for (const { I, L } of skills) {
    const stat = RAISED_STAT[I];
    if (stat) percent[stat] += PERCENT_A_LEVEL * L;
  }
  const stars = gAllStar(hero.Quality, hero.Star);
  // At level 100, grade 10 and 5 stars the share is 0.25 + 0.4 + 0.15 + 0.05 = 0.85. With 20
  // percent on attack, a role's 1000 becomes 1000 × 0.85 × 1.2 = 1020.
  const share = MIGHT.first + MIGHT.perLevel * hero.Lev + MIGHT.perGrade * hero.GradeLev + MIGHT.perStar * stars;
  const role = fightingWith(strengthOf(player));
  const might = (stat: keyof typeof percent) => role[stat] * share * (1 + percent[stat] / 100);
  const skin = tables.Cfg_Skin_Data[attrs(player)[`Show_Hero${hero.Id as 1}_Skin`]];
  // The weapon's skill goes first; when none is chosen, its empty id is filtered out.
  const attacks = [Hero_WS_GodSkillId, ...skills.map(({ I }) => I)].filter((id) => id && !RAISED_STAT[id]);
  return [
    {
      name: template.Name,
      templateId: hero.Id,
      kind: UNIT_TYPE.Hero,
      look: Number(skin?.AnimId) || template.AnimId,
      hp: might('hp'),
      atk: might('atk'),
      def: might('def'),
      skills: attacks,
      attrs: { Show_FaZheng_Hero },
    },
  ];
}
