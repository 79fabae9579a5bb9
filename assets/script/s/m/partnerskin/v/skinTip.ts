/** The tip of the fairy's and the mecha's skin skills. */
import type { ShownSkill } from '#s/com/v/SkinSkills';
import { type Plugs, plugs } from '#s/uts/plugs';

/** The plain tip serves until the fairies bring theirs. */
export function withSkinTip(skill: ShownSkill, ...tip: Parameters<Plugs['SkinSkillTip']['Show']>): ShownSkill {
  const { SkinSkillTip } = plugs;
  return SkinSkillTip ? { ...skill, open: () => SkinSkillTip.Show(...tip) } : skill;
}
