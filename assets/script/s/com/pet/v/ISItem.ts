import type { Label, RichText } from '#engine';
import type { Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { SkillKind } from '../kinds';
import { PSkBsM } from '../PSkBsM';
import type { PSItem } from './PSItem';

/** One line of the recommended skills. */
export class ISItem extends CmpBse {
  item!: PSItem;
  lbName!: Label;
  RtDes!: RichText;

  setdt(skill: Row<'Cfg_Pet2Skill_D'> | undefined): void {
    if (!skill) {
      this.node.destroy();
      return;
    }
    this.RtDes.string = skill.Summary;
    this.lbName.string = skill.Name;
    this.lbName.node.color = PSkBsM.I.skColQ(skill.Id);
    this.item.stData(skill.Id, SkillKind.learned, false);
  }
}
