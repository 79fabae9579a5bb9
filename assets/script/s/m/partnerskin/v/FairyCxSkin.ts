import { fightSkill } from '#s/com/v/skinSkillLists';
import { GradeM } from '#s/m/grade/GradeM';
import { RId } from '#s/m/redDot/RId';
import type { SInfo } from '#s/m/skin/SInfo';
import { plugs } from '#s/uts/plugs';
import { PartnerSkinBase } from './PartnerSkinBase';
import { withSkinTip } from './skinTip';

/** The merged fairy's skins, whose skills go by her awakening. */
export class FairyCxSkin extends PartnerSkinBase {
  override readonly linkBadge = RId.G_Fairy_SkinExct;

  protected override skillsOf(skin: SInfo) {
    const quality = Math.max(1, plugs.FairyM?.fairyData?.PetAMerge?.AwakeQuality ?? 1);
    const kinds = [GradeM.I.gSActSkill(skin.id, quality), GradeM.I.gSPasSkill(skin.id, quality)];
    return kinds.flatMap((skills, kind) =>
      skills.map((skill, index) => {
        const shown = { ...fightSkill(skin, skill, quality), prefix: kind === 0 ? '觉醒技·' : '' };
        return withSkinTip(shown, skin.id, quality, this.funcType, kind, index);
      }),
    );
  }
}
