import { Config, rowsOf } from '#m/cfg/Config';
import { str2Array } from '#m/uts/itemTexts';

const LEVELS_PER_SKILL = 1000;

/** The first client effect that a buff of the skin's passive skills has, or 0. */
export function skinEffectOf(skinId: number): number {
  const { Cfg_SkinGradeSkill_Data, Cfg_SkillData_Data, Cfg_Buff_Data } = Config.I;
  for (const stars of rowsOf(Cfg_SkinGradeSkill_Data[skinId])) {
    const skills = str2Array(stars[1]?.PassiveSkills);
    if (!skills[0]?.a) return 0;
    for (const { a: skillId } of skills) {
      const buffId = Number(Cfg_SkillData_Data[skillId * LEVELS_PER_SKILL + 1]?.Param1);
      const effect = Cfg_Buff_Data[buffId]?.ClientEffect;
      if (effect) return effect;
    }
  }
  return 0;
}
