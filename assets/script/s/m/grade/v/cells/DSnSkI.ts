import { Button, type Label, type Node, type Sprite } from '#engine';
import { Tap } from '#m/cmp/Tap';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { SkillIcon } from '#s/uts/SkillIcon';
import type { SkinSkillData } from '../../records';

/** The icon of a skin's skill, with its lock or its level. A tap opens its tip. */
export class DSnSkI extends CmpBse {
  sp_icon!: Sprite;
  maskNd!: Node;
  suoNd!: Node;
  openLb!: Label;
  xingNd!: Node;
  xingLb!: Label;

  skillData: SkinSkillData | null = null;

  upUi(skill: SkinSkillData | null | undefined, clickable = true, showStar = true): void {
    if (!skill) {
      this.node.destroy();
      return;
    }
    this.skillData = skill;
    this.node.need('', Button).enabled = this.node.need('', Tap).enabled = clickable;
    const isLocked = showStar && !skill.attr;
    SkillIcon.I.setSprite(skill.icon, this.sp_icon);
    for (const node of [this.maskNd, this.suoNd, this.openLb.node]) node.active = isLocked;
    this.openLb.string = `${skill.openLv}星开启`;
    this.xingNd.active = showStar && !isLocked;
    this.xingLb.string = String(skill.star);
  }

  showTip(): void {
    if (this.skillData) Views.DeSTip.Show(this.skillData);
  }
}
