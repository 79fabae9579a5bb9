import type { Label, Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { SkillM } from '#s/m/skill/SkillM';
import { RSkillItem } from './RSkillItem';

/** A skill at its level and at the next. */
export class RSkillTips extends CmpBse {
  static Show(skillId: number, level = 0): void {
    UIMgr.I.showPrefab('p/m/rahi/RSkillTips', GmMgr.I.topUI, (node) =>
      node.need('', RSkillTips).setData(skillId, level),
    );
  }

  nIcon!: Node;
  tName!: Label;
  tLevel!: Label;
  tCurDesc!: RichText;
  tNextDesc!: RichText;

  setData(skillId: number, level = 0): void {
    this.tName.string = Config.I.Cfg_Skill_Data[skillId]?.SkillName ?? '';
    this.tLevel.string = `Lv.${level}`;
    this.tCurDesc.string = SkillM.I.gDesc(skillId, level);
    // Beyond the last level there is only the text with its places unfilled.
    this.tNextDesc.string = SkillM.I.gSkDt(skillId, level + 1) ? SkillM.I.gDesc(skillId, level + 1) : '已满级';
    this.nIcon.need('', RSkillItem).setData(skillId, level, false);
  }
}
