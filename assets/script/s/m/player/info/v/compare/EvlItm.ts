import type { Label, Node, ProgressBar } from '#engine';
import { Link } from '#m/mgr/Link';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { MsgToast } from '#m/ui/MsgToast';
import type { Category } from './categories';
import { EvDtIt } from './EvDtIt';
import { showOnSharedScale } from './sharedScale';

/** A category of the comparison: both totals, and the detail rows that it unfolds. */
export class EvlItm extends CmpBse {
  title!: Label;
  btnUp!: Node;
  selfP!: ProgressBar;
  othP!: ProgressBar;
  detalN!: Node;
  btnOP!: Node;
  opLab!: Label;
  imgBtn!: Node;

  ifunId = 0;
  private bFlod = false;
  private category?: Category;

  stData(category: Category): void {
    const { title, tleVal, child = [] } = category;
    this.category = category;
    this.title.string = title;
    this.btnUp.active = false;
    showOnSharedScale(this.selfP, this.othP, tleVal.self, tleVal.oth);
    this.btnOP.active = child.length > 0;
    this.showDetails();
  }

  fold(): void {
    this.bFlod = !this.bFlod;
    this.showDetails();
  }

  jump(): void {
    if (this.ifunId > 0) Link.I.To(this.ifunId);
    else MsgToast.Show('敬请期待');
  }

  /** The rows are built when they are first seen. */
  private showDetails(): void {
    const { child = [], value = [] } = this.category ?? {};
    this.opLab.string = this.bFlod ? '收起列表' : '打开列表';
    this.imgBtn.angle = this.bFlod ? 180 : 0;
    this.detalN.active = this.bFlod && child.length > 0;
    if (!this.detalN.active) return;
    showEach(this.detalN, child, (cell, caption, at) =>
      cell.need('', EvDtIt).stData(caption, value[at].self, value[at].oth, at === child.length - 1),
    );
  }
}
