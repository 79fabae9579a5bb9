import type { Label, Node } from '#engine';
import { WinSm } from '#m/ui/WinSm';
import { String2Item } from '#m/uts/itemTexts';
import { showEntries } from '#s/com/item/itemLists';
import type { CostRow } from '#s/com/v/CostRow';

/** Base of the dialogs that sell the prize of a missed day. */
export abstract class MakeUpDialog extends WinSm {
  descLb!: Label;
  itemNd!: Node;
  cost!: CostRow;
  free!: Node;

  protected abstract send(): void;

  /** Without a `price` it is free. */
  protected offer(day: number, prize: string, price: string): void {
    const { id, num } = String2Item(price);
    this.descLb.string = `补签第${day}天，可领取`;
    showEntries(this.itemNd, prize, { needName: true });
    this.free.active = !num;
    this.cost.node.active = num > 0;
    if (num) this.cost.setData(id, num);
  }

  makeUp(): void {
    if (!this.free.active && !this.cost.ensure()) return;
    this.send();
    this.colse();
  }
}
