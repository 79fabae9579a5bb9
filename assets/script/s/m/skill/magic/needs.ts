import type { Row } from '#m/cfg/Config';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { numbersOf } from '#m/uts/itemTexts';
import { compareRebornBreak, getB, getR } from '#m/uts/packedNumbers';

type MagicRow = Row<'Cfg_RoleGodSkill'>;

export const activeIds = ({ RoleGodSkill }: RoleAttrs) => RoleGodSkill.split('|').filter(Boolean);

export function rebirthOf(row: MagicRow): { Reborn: number; Break: number } {
  const [Reborn = 0, Break = 0] = row.Reborn.indexOf('|') > 0 ? numbersOf(row.Reborn) : [];
  return { Reborn, Break };
}

export function meetsNeeds(row: MagicRow, { RealmLevel, Level }: RoleAttrs): boolean {
  const { Reborn, Break } = rebirthOf(row);
  return RealmLevel >= row.Realm && compareRebornBreak(getR(Level), getB(Level), Reborn, Break) >= 0;
}
