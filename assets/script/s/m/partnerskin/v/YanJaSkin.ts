/*
 * Lists the mecha's passive skills as talents, each with a tip for the same level.
 */
import { fightSkill } from '#s/com/v/skinSkillLists';
import { GradeM } from '#s/m/grade/GradeM';
import { RId } from '#s/m/redDot/RId';
import type { SInfo } from '#s/m/skin/SInfo';
import { YanJM } from '#s/m/yanJia/YanJM';
import { PartnerSkinBase } from './PartnerSkinBase';
import { withSkinTip } from './skinTip';

/** The mecha's skins, with their talent. */
export class YanJaSkin extends PartnerSkinBase {
  override readonly linkBadge = RId.YanJZhuJa;

  protected override skillsOf(skin: SInfo) {
    // A `gMinId` of 0 counts as level 1, so the list and the tip have a level to look up.
    const level = YanJM.I.gMinId() || 1;
    const quality = YanJM.I.gMinQuality();
    // The 0 before `index` is the list's number for the tip; there is only one list here.
    return GradeM.I.gSPasSkill(skin.id, level).map((skill, index) =>
      withSkinTip({ ...fightSkill(skin, skill, quality), prefix: '天赋技·' }, skin.id, level, this.funcType, 0, index),
    );
  }
}
