import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { getDarkNamecolor } from '#m/uts/colors';
import type { FamilyGrade } from '../Family';
import { FamSTp } from './FamSTp';
import { drawGrade } from './gradeLook';

/** The cell of one bonus or halo of the family. */
export class FamSkil extends CmpBse {
  static fill(holder: Node, records: readonly FamilyGrade[]): void {
    showEach(holder, records, (cell, record) => cell.need('', FamSkil).setData(record));
  }

  s_icon!: Sprite;
  img_kuang!: Sprite;
  l_NAct!: Label;
  N_lev!: Node;
  l_lev!: Label;
  l_name!: Label;

  private record: FamilyGrade | null = null;

  setData(record: FamilyGrade): void {
    const { name, quality } = drawGrade(record, this.s_icon, this.img_kuang);
    this.record = record;
    this.N_lev.active = record.curLev > 0;
    this.l_lev.string = record.curLev;
    this.l_NAct.string = record.curLev ? '' : `${record.nexlev}级解锁`;
    this.l_name.string = name;
    this.l_name.node.color = getDarkNamecolor(quality);
  }

  openTip(): void {
    if (this.record) FamSTp.Show(this.record);
  }
}
