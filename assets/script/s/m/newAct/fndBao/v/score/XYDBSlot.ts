import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';

/** A prize of the jade snatch: an item, or a share of the pool. */
export class XYDBSlot extends CmpBse {
  prize!: BgItem;
  share!: Node;
  icon!: Sprite;
  percent!: Label;

  addItem(IId: number, N: number): void {
    this.share.active = false;
    this.prize.node.active = true;
    this.prize.fill({ IId, N }, { needName: false });
  }

  showNum(percent: number, drawItemId: number): void {
    this.share.active = true;
    this.prize.node.active = false;
    this.percent.string = `${percent}%`;
    setItemIcon(this.icon, drawItemId, true);
  }
}
