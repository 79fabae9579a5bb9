import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setItemIcon } from '#s/com/item/itemIcon';

/** The button of one ring gift, with what the gift costs. */
export class RingTab extends CmpBse {
  chosen!: Node;
  costIcon!: Sprite;
  cost!: Label;
  badge!: Node;

  onPick: (() => void) | null = null;

  show(cost: string, itemId = 0, waits = false): void {
    this.cost.string = cost;
    this.costIcon.node.active = itemId > 0;
    if (itemId) setItemIcon(this.costIcon, itemId, true);
    this.badge.active = waits;
  }

  pick(): void {
    this.onPick?.();
  }
}
