import { Config } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { awakenedSkills } from '#s/m/pet/awaken/awakening';
import { SkillM } from '#s/m/skill/SkillM';

const QUALITY_COLORS = ['#f16e31', '#ed2df2', '#ff933d', '#ff3e40'];

/** What the tables say of pet skills and their books. */
export class PSkBsM {
  static get I(): PSkBsM {
    return single(PSkBsM);
  }

  gPtSks(skillId: number) {
    return Config.I.Cfg_Pet2Skill_D[skillId];
  }

  gPtSkb(bookId: number) {
    return Config.I.Cfg_Pet2Skill_D2[bookId];
  }

  gSkCfg(skillId: number) {
    return Config.I.Cfg_Skill_Data[skillId];
  }

  gSkcol(quality: number): string {
    return QUALITY_COLORS[quality] ?? QUALITY_COLORS[0];
  }

  skColQ(skillId: number): string {
    return this.gSkcol(this.gPtSks(skillId)?.Quality ?? 0);
  }

  /** The skills that a species is born with, or has at that awakening level. */
  gBSkil(speciesId: number, awakening = 0): number[] | undefined {
    const species = Config.I.GetPetInfoById(speciesId);
    const awakened = awakenedSkills(`${speciesId}_${awakening}`);
    return species && (awakened.length ? awakened : numbersOf(species.BaseSkillId));
  }

  /** The skill's `Type`, or -1. */
  isBSk2(skillId: number): number {
    return this.gPtSks(skillId)?.Type ?? -1;
  }

  skDesc(skillId: number, _unused?: unknown, level = 1): string {
    return SkillM.I.gDesc(skillId, level);
  }
}
