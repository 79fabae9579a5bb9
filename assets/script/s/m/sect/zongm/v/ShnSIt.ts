import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { getStrokeColor } from '#m/uts/colors';
import { getBorderImg } from '#m/uts/pictures';
import { setSprite } from '#m/uts/sprites';
import { SkillIcon } from '#s/uts/SkillIcon';

export type BeastSkill = readonly [skillId: number, grade: number, quality: number];

/** One skill of the god beast. */
export class ShnSIt extends CmpBse {
  img_skill!: Sprite;
  img_kuang!: Sprite;
  n_gradbg!: Node;
  lab_grad!: Label;
  lab_name!: Label;
  itemData: BeastSkill = [0, 0, 0];
  index = 0;
  hasTip = true;

  setData(entry: BeastSkill, index: number): void {
    const [skillId, grade, quality] = entry;
    this.itemData = entry;
    this.index = index;
    this.lab_name.string = Config.I.Cfg_Skill_Data[skillId]?.SkillName ?? '';
    this.lab_name.node.color = getStrokeColor(quality);
    SkillIcon.I.setSpriteBySId(skillId, this.img_skill);
    setSprite(this.img_kuang, getBorderImg(quality));
    this.n_gradbg.active = grade > 0;
    this.lab_grad.string = grade;
    this.img_kuang.grey = grade <= 0;
  }

  openTip(): void {
    if (this.hasTip) Views.ShnSTp.Show(this.itemData, this.index);
  }
}
