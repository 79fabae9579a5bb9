import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { type ItemCount, String2Item } from '#m/uts/itemTexts';
import { canPay } from '#s/m/bag/costs';
import type { UserSkill } from './SkillM';

export function costOf(cell: string, times = 1): ItemCount {
  const { id, num } = String2Item(cell);
  return { id, num: num * times };
}

/** None at the top level. */
export function skillCost({ Level }: UserSkill): ItemCount | undefined {
  const row = Config.I.Cfg_RoleSkillLevel[Level];
  return row && costOf(row.Cost);
}

/** Whether only the price can stand in the way: a skill never passes the role's own level. */
export const mayRise = (skill: UserSkill) => skill.Active && skill.Level < RoleM.I.getLevel() && !!skillCost(skill);

export const canRaise = (skill: UserSkill) => mayRise(skill) && canPay(skillCost(skill));
