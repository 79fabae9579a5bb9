import type { Label, Node, RichText, Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { getDarkNamecolor } from '#m/uts/colors';
import { inGreen } from '#m/uts/tints';
import { type FamilyGrade, GradeKind } from '../Family';
import { drawGrade, gradeLook } from './gradeLook';

/** What a bonus or a halo does, now and at its next grade. */
export class FamSTp extends CmpBse {
  static Show(record: FamilyGrade): void {
    UIMgr.I.showPrefab('p/m/sect/FamSTp', GmMgr.I.topUI, (node) => node.need('', FamSTp).draw(record));
  }

  l_title!: Label;
  img_skill!: Sprite;
  img_kuang!: Sprite;
  lab_NLV!: Label;
  lab_grad!: Label;
  lab_name!: Label;
  lab_des1!: Label;
  lab_des2!: Label;
  cr_des!: RichText;
  nr_Full!: Node;
  nex_desc!: Node;

  private draw(record: FamilyGrade): void {
    const { curLev, nexlev, type } = record;
    const { name, quality, text } = drawGrade(record, this.img_skill, this.img_kuang);
    this.l_title.string = type === GradeKind.bonus ? '家族技能' : '家族光环';
    this.lab_name.string = name;
    this.lab_name.node.color = getDarkNamecolor(quality);
    this.lab_grad.string = curLev ? `Lv.${curLev}` : '';
    this.lab_NLV.string = curLev ? '' : '未解锁';
    this.lab_des1.string = curLev ? text : '无';
    this.nex_desc.active = nexlev > 0;
    this.nr_Full.active = !nexlev;
    this.lab_des2.string = gradeLook(record, curLev + 1).text;
    this.cr_des.string = `<color=#ff4242>家族达到${inGreen(`${nexlev}级`)}${curLev ? '升至下级' : '解锁'}</color>`;
  }
}
