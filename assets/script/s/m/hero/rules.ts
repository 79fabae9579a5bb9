/** The rules of a hero, over the tables and records that are handed in: the own, another player's or a server's. */
import type { Config } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { FuncType } from '#s/m/grade/FuncType';
import type { EquipData, HeroDevelopData } from '#types/proto';
import { TOP_SKILL_LEVEL } from './ids';

export type HeroTables = Pick<
  Config,
  | `Cfg_Hero${'' | 'Level' | 'Grade' | 'Star' | 'Skill' | 'Bond'}`
  | `Cfg_Equip${'Strength' | 'Refine'}_D`
  | 'Cfg_Item_Data'
>;
export type HeroRecord = HeroDevelopData;
export type WornPiece = Pick<EquipData, 'Pos' | 'ItemId' | 'SL' | 'RL'>;
type Rank = Pick<HeroRecord, 'Quality' | 'Star'>;
/** Ids of attribute sets. */
export type SetIds = (number | undefined)[];

const STARS_A_QUALITY = 5;
const PLAINEST_QUALITY = 3;

export const gAllStar = (quality: number, star: number) =>
  Math.max(0, quality - PLAINEST_QUALITY) * STARS_A_QUALITY + star;

export const membersOf = (tables: HeroTables, bondId: number) => numbersOf(tables.Cfg_HeroBond[bondId]?.HeroIds);

export function bondOf(tables: HeroTables, heroId: number) {
  return Object.values(tables.Cfg_HeroBond).find((bond) => numbersOf(bond?.HeroIds).includes(heroId));
}

export function passivesOf(tables: HeroTables, heroId: number) {
  return Object.values(tables.Cfg_HeroSkill[heroId] ?? {}).filter((slot) => slot !== undefined);
}

export const passiveLevel = (hero: HeroRecord | undefined, skillId: number) =>
  hero?.Skills.find(({ I }) => I === skillId)?.L ?? 0;

/** After the last star of a quality comes the first of the next. */
export function nextStar({ Cfg_HeroStar }: HeroTables, { Quality, Star }: Rank) {
  return Cfg_HeroStar[`${Quality}_${Star + 1}`] ?? Cfg_HeroStar[`${Quality + 1}_1`];
}

/** What a hero's active skill waits for. */
export const skillCondition = (hero: unknown) => (hero ? '提升英雄品质' : '激活该英雄');

/** The active skill gains a level with every quality. */
export function activeSkill(template: { ActiveSkillId: string; Quality: number }, hero?: Rank) {
  const [id = 0, base = 1] = template.ActiveSkillId.split(':').map(Number);
  return { id, level: (hero?.Quality || template.Quality) - template.Quality + base };
}

/** At the top it is the level itself. */
export const nextSkillLevel = (level: number) => Math.min(level + 1, TOP_SKILL_LEVEL);

/** A part's row of a level table; those of hero 0 serve all heroes. */
export function partRow<Row>(rows: Record<string, Row | undefined>, heroId: number, part: number, level: number) {
  return rows[`${FuncType.Hero}_${heroId}_${part}_${level}`] ?? rows[`${FuncType.Hero}_0_${part}_${level}`];
}

/** What a hero adds to its owner, by where it comes from. */
export function sharesOf(tables: HeroTables, hero: HeroRecord, worn: readonly WornPiece[] = []) {
  const pieces = worn.filter(({ ItemId }) => ItemId);
  return {
    base: [tables.Cfg_Hero[hero.Id]?.AttrId],
    level: [tables.Cfg_HeroLevel[hero.Lev]?.AttrId],
    grade: [tables.Cfg_HeroGrade[hero.GradeLev]?.AttrId],
    star: [tables.Cfg_HeroStar[`${hero.Quality}_${hero.Star}`]?.AttrId],
    skills: passivesOf(tables, hero.Id).flatMap(({ SkillId, AttrId }) => {
      const level = passiveLevel(hero, SkillId);
      return level ? AttrId + level - 1 : [];
    }),
    pieces: pieces.map(({ ItemId }) => tables.Cfg_Item_Data[ItemId]?.AttrId),
    strengthened: pieces.map(({ Pos, SL }) => partRow(tables.Cfg_EquipStrength_D, hero.Id, Pos, SL)?.AttrId),
    refined: pieces.map(({ Pos, RL }) => partRow(tables.Cfg_EquipRefine_D, hero.Id, Pos, RL)?.AttrId),
  } satisfies Record<string, SetIds>;
}

/** The slot, 1 to 3, of each member of a bond: those who are there take the middle first. */
export function seatsOf(isActive: readonly boolean[]): number[] {
  const free = [2, 3, 1];
  return isActive.map((active) => (active ? free.shift() : free.pop()) ?? 0);
}
