import type { RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { numbersOf } from '#m/uts/itemTexts';
import { SkillKind } from '#s/com/pet/kinds';
import type { PSItem } from '#s/com/pet/v/PSItem';

/** A skill's effect before and after an awakening. */
export class PetWkI extends CmpBse {
  Skill1!: PSItem;
  SkillStr1!: RichText;
  SkillStr2!: RichText;

  /** Two ids of `Cfg_SkillAwakenEff`, as "before|after". */
  stData(pair: string): void {
    const [before, after] = numbersOf(pair).map((id) => Config.I.Cfg_SkillAwakenEff[id]);
    const isPair = before && after && before.Type === after.Type;
    this.node.active = Boolean(isPair);
    if (!isPair) return;
    this.Skill1.stData(before.SkillId, SkillKind.base, false);
    // The icon is small here, and its mark is to be read.
    this.Skill1.baseMark.scale = 2.3;
    this.SkillStr1.string = before.SkillEff;
    this.SkillStr2.string = after.SkillEff;
  }
}
