import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { SKILLTYPE } from '#s/m/skill/kinds';
import { FairyM } from '../../FairyM';
import { FairySkillType } from '../../ids';
import { FSkTip } from './FSkTip';

/** Opens the tip of a skill that comes with a skin of the merged fairy or the mecha. */
export class SkinSkillTip {
  /** `step` is her awakening quality, or the mecha's level. `kind` is 0 for an active skill; a mecha's are all passive. */
  static Show(skinId: number, step: number, type: number, kind = 0, index = 0): void {
    const isMecha = type === FuncType.YanJa;
    const at = (level: number) =>
      (kind || isMecha ? GradeM.I.gSPasSkill(skinId, level) : GradeM.I.gSActSkill(skinId, level)).at(index);
    const skill = at(step);
    const next = at(step + 1);
    const skin = GradeM.I.gSInfo(skinId);
    if (!skill) return;
    const info = {
      id: skill.id,
      name: skill.name,
      iconId: skill.icon,
      level: step,
      type: FairySkillType.awakening,
      Desc: skill.desc,
      NDesc: next?.desc ?? '',
      NLev: next ? step + 1 : 0,
      skinExtInfo: skin?.goldCInfo,
    };
    const isAwake = FairyM.I.merge.AwakeQuality > 0;
    FSkTip.Show((tip) =>
      isMecha
        ? tip.upYJUi(info, step, skin?.act)
        : tip.upUi(info, skill.id, step + 1, { type: SKILLTYPE.SK_JX, isActive: isAwake }),
    );
  }
}
