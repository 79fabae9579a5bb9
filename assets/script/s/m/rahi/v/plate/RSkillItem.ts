import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { SkillIcon } from '#s/uts/SkillIcon';

const MAIN_SKILL = 1;

/** A skill's icon with its level. A tap opens its tip. */
export class RSkillItem extends CmpBse {
  static Show(skillId: number, level: number, parent: Node, canClick = true): void {
    const callFunc = (node: Node) => node.need('', RSkillItem).setData(skillId, level, canClick);
    UIMgr.I.createUi({ prefabName: 'p/m/rahi/com/RSkillItem', parent, callFunc });
  }

  iIcon!: Sprite;
  nMain!: Node;
  tLevel!: Label;

  setData(skillId: number, level: number, canClick = true): void {
    SkillIcon.I.setSpriteBySId(skillId, this.iIcon);
    this.nMain.active = Config.I.Cfg_Skill_Data[skillId]?.SkillType === MAIN_SKILL;
    this.tLevel.string = `Lv.${level}`;
    this.node.need('level').active = canClick;
    setTap(this.node, canClick && (() => Views.RSkillTips.Show(skillId, level)));
  }
}
