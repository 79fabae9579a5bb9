/** The texts of the fairies' skills. */
import { Config, rowsOf } from '#m/cfg/Config';
import { numbersOf, String2Item, str2Array, str2ArrayEx } from '#m/uts/itemTexts';
import { SkillM } from '#s/m/skill/SkillM';
import type { PetA } from '#types/proto';
import { FairySkillType } from './ids';
import type { FairyRow, FormRow, SkillInfo, SkillLevel } from './records';

const ACTIVE_SKILL = 1;

export interface AscensionRow {
  SkinId: number;
  ShowSkillId: string;
  SkillId: string;
  SkillId2?: string;
}

/** Active ones first, at the record's levels. */
export function skillLevels(row: Pick<FairyRow, 'ActiveSkillId' | 'PassiveSkills'>, record: PetA | null): SkillLevel[] {
  const learnt = [...(record?.PS ?? []), ...(record?.AS ?? [])];
  const listed = (cell: string, type: FairySkillType) =>
    str2Array(cell).map(({ a }) => ({ skillId: a, type, level: learnt.find(({ I }) => I === a)?.L ?? 1 }));
  return [...listed(row.ActiveSkillId, FairySkillType.active), ...listed(row.PassiveSkills, FairySkillType.passive)];
}

/** The merged fairy's: those of her present form, and of the highest one those that are still to come. */
export function formSkills(record: PetA | null): SkillLevel[] {
  const forms = Config.I.Cfg_PetAMerge_Data;
  const skillsOf = (row?: FormRow) => (row ? skillLevels(row, record) : []);
  const own = skillsOf(forms[record?.Id ?? 0]);
  return [...own, ...skillsOf(rowsOf(forms).at(-1)).slice(own.length)];
}

export function skillInfo({ skillId, type, level }: SkillLevel, topLevel: number): SkillInfo {
  const id = String2Item(skillId).id;
  const { SkillName = '', SkillIconID = 0 } = Config.I.Cfg_Skill_Data[id] ?? {};
  const NLev = level < topLevel ? level + 1 : 0;
  const NDesc = NLev && SkillM.I.gSkDt(id, NLev) ? SkillM.I.gDesc(id, NLev) : '';
  return { id, name: SkillName, iconId: SkillIconID, level, type, Desc: SkillM.I.gDesc(id, level), NDesc, NLev };
}

/** The skill that a step of ascension improves, with the step's additions. */
export function ascensionSkillText(row: AscensionRow, form: PetA | null, awakeQuality: number): string {
  const shown = String2Item(row.ShowSkillId).id;
  const skill = Config.I.Cfg_Skill_Data[shown];
  if (!skill) return '';
  const isActive = skill.SkillType === ACTIVE_SKILL;
  const isAwakening = shown === String2Item(Config.I.Cfg_SkinGradeSkill_Data[row.SkinId]?.[1]?.[1]?.ActiveSkillIds).id;
  const values = str2ArrayEx(row.SkillId).find(([id]) => id === shown) ?? [];
  const additions = values.slice(1).map((value) => (isActive || isAwakening ? value : value / 100));
  if (isAwakening) additions[1] = numbersOf(row.SkillId2?.replaceAll(':', '|'))[1] ?? 0;
  if (!isActive) return SkillM.I.gDesc(shown, (isAwakening ? awakeQuality : form?.PS[0]?.L) || 1, additions);
  const ofForm = String2Item(Config.I.Cfg_PetAMerge_Data[form?.Id ?? 0]?.ActiveSkillId).id;
  return SkillM.I.gDesc(ofForm || shown, form?.AS[0]?.L ?? 1, additions);
}
