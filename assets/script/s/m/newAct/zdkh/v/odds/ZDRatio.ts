import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { FxGlIm } from './FxGlIm';
import type { ShownPrize } from './ShownPrize';

const bySort = (prizes: readonly ShownPrize[]) => prizes.toSorted((a, b) => a.Sort - b.Sort);

/** The chances of big prizes and of others. */
export class ZDRatio extends CmpBse {
  static Show(big: readonly ShownPrize[], others: readonly ShownPrize[]): void {
    const show = (node: Node) => node.need('', ZDRatio).init(big, others);
    UIMgr.I.showPrefab('p/m/newAct/zdkh/com/ZDRatio', GmMgr.I.topUI, show);
  }

  /** The big prizes first, as in the next. */
  lists: List[] = [];

  private prizes: ShownPrize[][] = [];

  init(...groups: (readonly ShownPrize[])[]): void {
    this.prizes = groups.map(bySort);
    for (const [index, list] of this.lists.entries()) list.numItems = this.prizes[index].length;
  }

  renderBig(item: Node, index: number): void {
    item.need('', FxGlIm).setData(this.prizes[0][index]);
  }

  renderOther(item: Node, index: number): void {
    item.need('', FxGlIm).setData(this.prizes[1][index]);
  }
}
