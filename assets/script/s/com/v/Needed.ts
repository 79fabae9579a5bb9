import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { ItemCount } from '#m/uts/itemTexts';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';

/** Base of the widgets that show a cost. They follow the bag and the purse by themselves. */
export abstract class Needed extends CmpBse {
  itemId = 0;
  needNum = 0;

  get amount(): ItemCount {
    return { id: this.itemId, num: this.needNum };
  }

  get hasNum(): number {
    return held(this.itemId);
  }

  get isEnough(): boolean {
    return canPay(this.amount);
  }

  override onLoad(): void {
    const redraw = () => this.itemId && this.drawCount();
    this.addEach([EId.On_Bag_Item_Change, EId.On_RoleAttr_Change], redraw);
  }

  setData(itemId: number, need: number): void {
    const isOther = itemId !== this.itemId;
    this.itemId = itemId;
    this.needNum = need;
    if (isOther) this.drawItem();
    this.drawCount();
  }

  protected abstract drawItem(): void;
  protected abstract drawCount(): void;
}
