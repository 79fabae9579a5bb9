/** What a worn skin teaches its partner: by its stars, and by its extension. */
import { type Row, rowsOf } from '#m/cfg/Config';
import { String2Items } from '#m/uts/itemTexts';
import { EXTENSION_KINDS } from '#s/m/skin/extensionKinds';
import type { Learnt } from '#sandbox/fight/Combatant';
import { type Player, tables, userData } from '#sandbox/services';
import type { SkinsExtData } from '#types/proto';
import { ownedSkin } from './ownedSkins';

/** A skin's extension: its rows in order, the player's record, and the index of the row reached, -1 before the first. */
export function extensionOf(player: Player, { Id, Type }: Pick<Row<'Cfg_Skin_Data'>, 'Id' | 'Type'>) {
  const kind = EXTENSION_KINDS[Type];
  const rows = rowsOf(kind && tables[kind.table][Id]).flat();
  const record = (userData(player).SkinsExt as SkinsExtData[] | undefined)?.find((each) => each.Id === Id);
  const at = rows.findIndex(({ GCGrade, GCLevel }) => GCGrade === record?.Grade && GCLevel === record.Level);
  return { kind, rows, record, at };
}

/** The rows of a skin's extension that the player has reached. */
export function reachedSteps(player: Player, skinId: number) {
  const skin = tables.Cfg_Skin_Data[skinId];
  if (!skin) return [];
  const { rows, at } = extensionOf(player, skin);
  return rows.slice(0, at + 1);
}

/** "id:level" pairs of the tables. */
export const learntFrom = (...cells: (string | undefined)[]): Learnt[] =>
  cells.flatMap((cell) => String2Items(cell).map(({ id, num }) => ({ id, level: num })));

/** Each skill once, at the highest of its levels. */
export function atBest(skills: readonly Learnt[]): Learnt[] {
  const best = new Map<number, Learnt>();
  for (const skill of skills) if ((best.get(skill.id)?.level ?? 0) < (skill.level ?? 1)) best.set(skill.id, skill);
  return [...best.values()];
}

export function skinSkills(player: Player, skinId: number): Learnt[] {
  const star = ownedSkin(player, skinId)?.L ?? 1;
  const byStar = rowsOf(tables.Cfg_SkinGradeSkill_Data[skinId]).flatMap(
    (group) => rowsOf(group).findLast(({ Limit }) => Limit <= star) ?? [],
  );
  const steps = reachedSteps(player, skinId);
  const extended = learntFrom(steps.findLast(({ SkillLv }) => SkillLv)?.SkillLv, steps.at(-1)?.SkillId);
  const plain = byStar.flatMap(({ ActiveSkillIds, PassiveSkills }) => learntFrom(ActiveSkillIds, PassiveSkills));
  // A skill that the extension teaches has the level that it states.
  return atBest([...extended, ...plain.filter(({ id }) => !extended.some((skill) => skill.id === id))]);
}
