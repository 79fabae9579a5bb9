/*
 * Lists a skin's active and passive skills at the fairy's present awakening quality, each with a
 * tip that opens on the same values.
 */
import { fightSkill } from '#s/com/v/skinSkillLists';
import { FairyM } from '#s/m/fairy/FairyM';
import { GradeM } from '#s/m/grade/GradeM';
import { RId } from '#s/m/redDot/RId';
import type { SInfo } from '#s/m/skin/SInfo';
import { PartnerSkinBase } from './PartnerSkinBase';
import { withSkinTip } from './skinTip';

/** The merged fairy's skins, whose skills go by her awakening. */
export class FairyCxSkin extends PartnerSkinBase {
  override readonly linkBadge = RId.G_Fairy_SkinExct;

  protected override skillsOf(skin: SInfo) {
    // At least 1, so a quality of 0 still shows the skills of the first.
    const quality = Math.max(1, FairyM.I.merge.AwakeQuality);
    const kinds = [GradeM.I.gSActSkill(skin.id, quality), GradeM.I.gSPasSkill(skin.id, quality)];
    // `kind` is 0 for active and 1 for passive skills; it decides the prefix and tells the tip
    // which list `index` counts in.
    return kinds.flatMap((skills, kind) =>
      skills.map((skill, index) => {
        const shown = { ...fightSkill(skin, skill, quality), prefix: kind === 0 ? '觉醒技·' : '' };
        return withSkinTip(shown, skin.id, quality, this.funcType, kind, index);
      }),
    );
  }
}
