import { rowsOf } from '#m/cfg/table';
import { tables } from '#sandbox/services/tables';
import type { Learnt } from './Combatant';

/** What a role of a level has learnt, in the order in which it opens. */
export const skillsAt = (level: number): number[] =>
  rowsOf(tables.Cfg_RoleSkillAttr).flatMap(({ OpenLevel, SkillId }) => (OpenLevel <= level ? SkillId : []));

/** Of those who are played by the computer: they raise their skills to half their own level. */
export const usualSkills = (roleLevel: number): Learnt[] =>
  skillsAt(roleLevel).map((id) => ({ id, level: Math.max(1, Math.floor(roleLevel / 2)) }));
