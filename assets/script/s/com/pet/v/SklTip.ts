import type { Label, Node, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { SkillKind } from '../kinds';
import { PSkBsM } from '../PSkBsM';
import type { PSItem } from './PSItem';

/** Tells what a pet skill does, and what the skill did that it replaces. */
export class SklTip extends CmpBse {
  static Show(skillId: number, replaced = 0): void {
    const fill = (node: Node) => node.need('', SklTip).stData(skillId, replaced);
    UIMgr.I.openPanel('p/com/pet/SklTip', GmMgr.I.topUI, { shown: fill, once: true });
  }

  item!: PSItem;
  skillName!: Label;
  kind!: Label;
  description!: RichText;
  former!: RichText;

  stData(skillId: number, replaced = 0): void {
    const skills = PSkBsM.I;
    const isLearned = Boolean(skills.gPtSks(skillId));
    this.item.stData(skillId, isLearned ? SkillKind.learned : SkillKind.base, false);
    this.skillName.string = skills.gSkCfg(skillId)?.SkillName ?? '';
    this.skillName.node.color = skills.skColQ(skillId);
    this.kind.string = isLearned ? '公共技能' : '天赋技能';
    this.description.string = skills.skDesc(skillId);
    const before = replaced !== skillId && skills.gSkCfg(replaced);
    this.former.node.active = Boolean(before);
    if (before) this.former.string = `觉醒前【${before.SkillName}】：${skills.skDesc(replaced)}`;
  }
}
