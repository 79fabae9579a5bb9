import type { Node, Toggle } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { LockMark } from '#s/com/LockMark';
import { RedDot } from '#s/m/redDot/RedDot';
import type { BossFn } from '../ids';
import { PageHolders } from './PageHolders';

export interface SubTab {
  gate: BossFn;
  /** Below `p/m/boss`. */
  page: string;
  badge: number;
  /** What the page is given in place of the window's parameter. */
  param?: number;
}

/** Base of a tab of the boss window that is itself a row of sub-tabs. */
export abstract class SubTabs extends CmpBse {
  btn_tab: Toggle[] = [];
  cntArr: Node[] = [];
  curIdx = -1;

  protected abstract readonly subTabs: readonly SubTab[];
  private readonly pages = new PageHolders();

  override start(): void {
    this.subTabs.forEach(({ gate, badge }, index) => {
      RedDot.Add(badge, this.btn_tab[index].node);
      LockMark.Add(gate, this.btn_tab[index].node);
    });
  }

  /** A closed sub-tab is refused; if none shows yet, the first open one does. */
  chgTab(wanted: number, param = 0): void {
    if (this.checkBtnClick(wanted)) this.open(wanted, param);
    else if (this.curIdx >= 0) this.btn_tab[this.curIdx].isChecked = true;
    else this.open(this.subTabs.findIndex(({ gate }) => OpenLmtM.isOpen(gate)));
  }

  checkBtnClick(index: number): boolean {
    return index in this.subTabs && OpenLmtM.CalcLimit(this.subTabs[index].gate);
  }

  tapped({ node }: Toggle): void {
    if (Number(node.name) !== this.curIdx) this.chgTab(Number(node.name));
  }

  private open(index: number, given = 0): void {
    if (index < 0) return;
    const { page, param = given } = this.subTabs[index];
    this.curIdx = index;
    this.btn_tab[index].isChecked = true;
    this.pages.show(this.cntArr, index, `p/m/boss/${page}`, (shown, isNew) =>
      isNew || !shown.show ? shown.init?.(param) : shown.show(param),
    );
  }
}
