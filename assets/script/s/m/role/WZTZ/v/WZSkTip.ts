import type { Label, Node, RichText } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { SkItem } from '#s/com/v/SkItem';

/** A suit's skill at its level, and at the one that the suit works towards. */
export interface SuitSkill {
  name: string;
  iconId: number;
  quality: number;
  level: number;
  nLevel: number;
  desc: string;
  nDesc: string;
}

/** The tip of a king suit's skill. */
export class WZSkTip extends CmpBse {
  static Show(skill: SuitSkill): void {
    UIMgr.I.showPrefab('p/m/role/wztz/WZSkTip', GmMgr.I.topUI, (node) => node.need('', WZSkTip).fill(skill));
  }

  cell!: SkItem;
  skillName!: Label;
  now!: Node;
  nowText!: RichText;
  next!: Node;
  nextTitle!: Label;
  nextText!: RichText;
  conditionTitle!: Label;
  condition!: Label;

  private fill({ name, iconId, quality, level, nLevel, desc, nDesc }: SuitSkill): void {
    this.cell.fill({ Icon: iconId, Quality: quality });
    this.skillName.string = `${name}  Lv.${level}`;
    this.now.active = level > 0;
    this.nowText.string = desc;
    this.next.active = level !== nLevel;
    this.nextTitle.string = level ? '下级效果' : '激活效果';
    this.nextText.string = nDesc;
    this.conditionTitle.string = level ? '升级条件' : '激活条件';
    this.condition.string = level === nLevel ? '已满级' : `王者套装达到[${nLevel}阶]`;
  }
}
