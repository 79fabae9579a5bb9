import { Label, type Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { str2ArrayEx } from '#m/uts/itemTexts';
import { AttrModel } from '#s/com/attr/AttrModel';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import type { ExtRow } from '#s/m/skin/extensions';
import { SkinM } from '#s/m/skin/SkinM';
import { SkillIcon } from '#s/uts/SkillIcon';
import { gExtSkilDesc, gFairyPotenName } from '../../skills';
import { showFigureAt } from './figureAt';

const nameOf = ({ GCGrade, GCLevel }: ExtRow) => `${gFairyPotenName(GCGrade)}${GCLevel}级`;

/** Announces a new level of a skin's potential. */
export class FyByPU extends CmpBse {
  static Show(before: ExtRow, after: ExtRow, skinId: number): void {
    UIMgr.I.showPrefab('p/m/fayBoy/FyByPU', GmMgr.I.topUI, (node) =>
      node.need('', FyByPU).initUI(before, after, skinId),
    );
  }

  bTitle!: Label;
  aTitle!: Label;
  lev!: Label;
  icon!: Sprite;
  ani!: Node;
  attrLayout!: Node;
  skillayout!: Node;

  initUI(before: ExtRow, after: ExtRow, skinId: number): void {
    const skin = GradeM.I.gSInfo(skinId);
    this.bTitle.string = nameOf(before);
    this.aTitle.string = nameOf(after);
    this.lev.string = `${after.GCLevel}\n级`;
    SkinM.I.skinExtIcon(this.icon, after.GCGrade, FuncType.FairyBoy);
    if (skin) showFigureAt(this.ani, skin, after);

    const [old, now] = [before, after].map(({ AttrId }) => AttrModel.GetAttribute(AttrId).attrs);
    showEach(this.attrLayout, now, (cell, { attrType, name, value }) => {
      const gain = value - (old.find((line) => line.attrType === attrType)?.value ?? 0);
      for (const [child, text] of Object.entries({ name, val: value, sval: gain }))
        cell.need(child, Label).string = String(text);
    });

    const skills = str2ArrayEx(after.ShowSkillId).filter(([id]) => Config.I.Cfg_Skill_Data[id]);
    this.skillayout.active = skills.length > 0;
    showEach(this.skillayout, skills, (row, [id, ...parameters]) => {
      row.need('desc', RichText).string =
        `【${Config.I.Cfg_Skill_Data[id]?.SkillName}】${gExtSkilDesc(id, parameters)}`;
      SkillIcon.I.sSkillIconWithBor(id, row.need('bg/icon', Sprite), row.need('bg', Sprite));
    });
  }
}
