/*
 * Shows the war gods' skills, chosen by the skin's gold change as well as its id, on the page of
 * the common lines.
 */
import { warGodSkill } from '#s/com/v/skinSkillLists';
import { GradeM } from '#s/m/grade/GradeM';
import type { SInfo } from '#s/m/skin/SInfo';
import { UpSkin } from './UpSkin';

/** The war gods' skins. */
export class WarriorSkin extends UpSkin {
  protected override skillsOf(skin: SInfo) {
    return GradeM.I.gSSkillMars(skin.id, skin.cGoldUp, skin.goldCInfo).map((skill) => warGodSkill(skin, skill));
  }
}
