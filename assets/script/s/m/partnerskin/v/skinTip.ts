/** The tip of the fairy's and the mecha's skin skills. */
import { Views } from '#m/ui/Views';
import type { ShownSkill } from '#s/com/v/SkinSkills';

export function withSkinTip(skill: ShownSkill, ...tip: Parameters<typeof Views.SkinSkillTip.Show>): ShownSkill {
  return { ...skill, open: () => Views.SkinSkillTip.Show(...tip) };
}
