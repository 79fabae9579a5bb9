import { type Label, Layout, type Node, type RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { popIn } from '#m/ui/windowMotion';
import type { SkillData } from '#s/m/grade/records';
import { SkillM } from '#s/m/skill/SkillM';
import type { SkItem } from './SkItem';

type Skill = Pick<SkillData, 'icon' | 'name' | 'lv'> & { skillID?: number };

/** The tip of a skill: what it does, and what it takes while it is not active. */
export class CSkTp1 extends CmpBse {
  static Show(skill: Skill, kind: string, active: boolean, description: string, condition = ''): void {
    UIMgr.I.showPrefab('p/m/com/CSkTp1', GmMgr.I.topUI, (node) =>
      node.need('', CSkTp1).upUi(skill, kind, active, condition, description),
    );
  }

  panel!: Node;
  cell!: SkItem;
  skillName!: Label;
  kind!: Label;
  state!: Label;
  description!: RichText;
  conditionBlock!: Node;
  condition!: RichText;

  override onLoad(): void {
    popIn(this.panel);
  }

  upUi({ icon, name, lv, skillID = 0 }: Skill, kind: string, active: boolean, condition: string, description: string) {
    const Quality = SkillM.I.gSkDt(skillID, Math.max(lv, 1))?.Quality;
    this.cell.fill({ Icon: icon, Quality, Active: active });
    this.skillName.string = lv > 0 ? `${name} Lv.${lv}` : name;
    this.kind.string = kind;
    this.state.string = active ? '已激活' : '未激活';
    this.state.node.color = active ? '#46ff69' : '#ff8f86';
    this.description.string = description;
    this.condition.string = condition.trimEnd();
    this.conditionBlock.active = !active && condition !== '';
    Layout.updateTree(this.panel);
  }
}
