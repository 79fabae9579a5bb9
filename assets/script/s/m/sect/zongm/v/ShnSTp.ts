import type { Label, RichText } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { SectM } from '../../SectM';
import type { BeastSkill, ShnSIt } from './ShnSIt';

/** What a skill of the god beast does, now and at its next grade. */
export class ShnSTp extends WinSm<WinFS1> {
  static Show(entry: BeastSkill, index: number): void {
    UIMgr.I.showWinFSmall1<ShnSTp>({ prefabName: 'p/m/sect/ShnSTp', title: '神兽技能' }, entry, index);
  }

  cell!: ShnSIt;
  grade!: Label;
  now!: RichText;
  next!: RichText;

  override onShow([entry, index]: [BeastSkill, number]): void {
    const [skillId, grade] = entry;
    this.cell.setData(entry, index);
    this.grade.string = grade ? `当前${grade}阶` : '尚未激活';
    this.now.string = SectM.I.family.getHaloDesc(skillId, grade).skill_Desc || '提升神兽等级后激活';
    this.next.string = SectM.I.family.getHaloDesc(skillId, grade + 1).skill_Desc || '已满级';
  }
}
