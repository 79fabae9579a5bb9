import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { GetStr } from '#s/com/attr/attrTexts';
import type { SkinSkillData } from '../../records';
import type { DSnSkI } from './DSnSkI';

const AT_TOP = '已满级';

/** The tip of a skin's skill: its effect now, its next effect, and what that asks for. */
export class DeSTip extends CmpBse {
  static Show(skill: SkinSkillData): void {
    UIMgr.I.showPrefab('p/m/grade/DeSTip', GmMgr.I.topUI, (node) => node.need('', DeSTip).upUi(skill));
  }

  icon!: DSnSkI;
  lbl_sName!: Label;
  lbl_sLv!: Label;
  curTit!: Label;
  lbl_cur!: Label;
  lbl_next!: Label;
  lbl_upTip!: Label;
  nde_next!: Node;

  upUi(skill: SkinSkillData | null | undefined): void {
    if (!skill) {
      this.colse();
      return;
    }
    const { name, star, openLv, attr, nAttr } = skill;
    this.icon.upUi(skill, false, false);
    this.lbl_sName.string = name;
    this.lbl_sLv.string = String(star);
    this.curTit.string = attr ? '当前效果' : '开启条件';
    this.lbl_cur.string = attr ? GetStr(attr, 1, '\n') : `${openLv}星开启`;
    this.lbl_next.string = nAttr ? GetStr(nAttr, 1, '\n') : AT_TOP;
    this.nde_next.active = Boolean(nAttr);
    const condition = attr ? `皮肤达到${openLv}星` : '未激活';
    this.lbl_upTip.string = nAttr ? condition : AT_TOP;
  }
}
