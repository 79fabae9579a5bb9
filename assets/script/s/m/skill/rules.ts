/** The rules of skills that client and server share, over the tables that are handed in. */
import type { Config, Row } from '#m/cfg/Config';
import { growingValue } from './skillTexts';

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
