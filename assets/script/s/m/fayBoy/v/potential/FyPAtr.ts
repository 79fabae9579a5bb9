import { type Label, type Node, type RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setTap, showEach } from '#m/ui/cells';
import { String2Items } from '#m/uts/itemTexts';
import { num2Word } from '#m/uts/numbers';
import { AttrModel } from '#s/com/attr/AttrModel';
import { FuncType } from '#s/m/grade/FuncType';
import type { ExtRow } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import { SkillIcon } from '#s/uts/SkillIcon';
import { gFairyPotenName } from '../../skills';
import { FySkTp } from '../com/FySkTp';
import { showFigureAt } from './figureAt';

/** The card of one step of a skin's potential. */
export class FyPAtr extends CmpBse {
  topLab!: Label;
  icon!: Sprite;
  grade!: Label;
  lev!: Label;
  full!: Node;
  unlock!: Node;
  ani!: Node;
  attr!: RichText;
  skill!: Node;

  init(skin: SInfo, step: ExtRow, isNext = false): void {
    const isTop = SkinM.I.gSkinExtIsMax(skin, FuncType.FairyBoy);
    const skills = String2Items(step.ShowSkillId);
    this.topLab.string = isNext ? '下级潜能' : '当前潜能';
    this.full.active = isTop;
    this.lev.node.active = !isTop;
    this.unlock.active = !skin.goldCInfo?.Level;
    this.grade.string = gFairyPotenName(step.GCGrade);
    this.lev.string = `·${num2Word(step.GCLevel)}级`;
    SkinM.I.skinExtIcon(this.icon, step.GCGrade, FuncType.FairyBoy);
    this.attr.string = AttrModel.GetColorStr(AttrModel.GetAttribute(step.AttrId), 1, '\n', '#f7f6de', '#46ff69');
    this.skill.active = skills.length > 0;
    showEach(this.skill, skills, (cell, { id }) => {
      SkillIcon.I.sSkillIconWithBor(id, cell.need('icon', Sprite), cell.need('', Sprite));
      setTap(cell, () => FySkTp.Show(id, skin.goldCInfo));
    });
    showFigureAt(this.ani, skin, step);
  }
}
