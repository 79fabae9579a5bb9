import { isValid, type Node, type Toggle } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { CmpBse } from '#m/ui/CmpBse';
import { createUi } from '#m/ui/createUi';
import { LockMark } from '#s/com/LockMark';
import { RedDot } from '#s/m/redDot/RedDot';
import type { BossFn } from '../ids';

/** What a page of the boss window may offer. */
interface BossPage {
  /** A tab's page: on every visit. */
  chgTab?(subTab: number, param: number): void;
  /** A sub-tab's page: on its first visit, and on each later one. */
  init?(param: number): void;
  show?(param: number): void;
}

export const pageOn = (node: Node) => (node.getComponent(CmpBse) ?? {}) as BossPage;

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
  /** By sub-tab, the parameter of its last visit. */
  private readonly params = new Map<number, number>();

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
    const parent = this.cntArr[index];
    const isAsked = this.params.has(index);
    this.params.set(index, param);
    for (const holder of this.cntArr) holder.active = holder === parent;
    const known = parent.childrenCount ? pageOn(parent.children[0]) : null;
    if (known?.show) known.show(param);
    else known?.init?.(param);
    const callFunc = (node: Node) => isValid(node) && pageOn(node).init?.(this.params.get(index) ?? param);
    if (!isAsked) createUi({ prefabName: `p/m/boss/${page}`, parent, callFunc });
  }
}
