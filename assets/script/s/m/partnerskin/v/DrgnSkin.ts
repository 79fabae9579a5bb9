/*
 * Replaces the star skills of the common page with the dragon's own list.
 */
import { dragonSkills } from '#s/com/v/skinSkillLists';
import type { SInfo } from '#s/m/skin/SInfo';
import { UpSkin } from './UpSkin';

/** The dragon's skins. */
export class DrgnSkin extends UpSkin {
  protected override skillsOf(skin: SInfo) {
    return dragonSkills(skin);
  }
}
