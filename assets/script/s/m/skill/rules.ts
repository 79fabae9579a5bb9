/** The rules of skills that client and server share, over the tables that are handed in. */
import type { Config, Row } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { growingValue, valueAt } from './skillTexts';

type SkillTables = Pick<Config, 'Cfg_Skill_Data' | 'Cfg_SkillData2_Data' | 'Cfg_Attr_Relation_Data'>;

const ACTIVE_SKILL = 1;
export const RANGED = 1;
export const FIXED = 2;
const ADDED_DAMAGE = 13;

/** An active skill has one row for all its levels. */
export function dataOf(tables: SkillTables, skillId: number, level: number): Row<'Cfg_SkillData_Data'> | undefined {
  const isActive = tables.Cfg_Skill_Data[skillId]?.SkillType === ACTIVE_SKILL;
  return tables.Cfg_SkillData2_Data[`${skillId}_${isActive ? 1 : level}`];
}

/** The fight value of the damage that a skill adds. */
export function damageWorth(tables: SkillTables, skillId: number, level: number): number {
  const row = dataOf(tables, skillId, level);
  const damage = row?.Effect_Type === RANGED ? growingValue(row, level, Math.max(level - 1, 0)) : 0;
  return (damage ?? 0) * (tables.Cfg_Attr_Relation_Data[ADDED_DAMAGE]?.FightValue ?? 0);
}

/**
 * The values of a skill at a level, in the order of the places in its text; 0 where the row has none. A companion's
 * second value goes by the level of another skill, `linked`. An active skill keeps fixed values for its last two places.
 */
export function valuesOf(tables: SkillTables, skillId: number, level: number, linked = level): number[] {
  const row = dataOf(tables, skillId, level);
  if (!row) return [];
  const fixed = numbersOf(row.Cparam);
  if (row.Effect_Type !== RANGED) return fixed;
  const last = [row.Param3, row.Param4].map((list, at) => valueAt(list, level) ?? fixed[at]);
  return [valueAt(row.Param1, level), growingValue(row, linked), ...last].map((value) => value ?? 0);
}
