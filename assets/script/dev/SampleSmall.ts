/*
 * Lets the player choose an amount and shows its price. Both buttons and the end of typing go
 * through `change`, which keeps the field and the cost in agreement.
 */
import { clamp, type EditBox, type Label } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { WinSm } from '#m/ui/WinSm';

const PRICE = 50;
const MOST = 99;

/** A sample small dialog: how many to buy, with the frame's buttons. */
export class SampleSmall extends WinSm {
  amount!: EditBox;
  cost!: Label;

  override onShow(): void {
    this.amount.node.on('editing-did-ended', () => this.change(0), this);
    this.change(0);
  }

  more(): void {
    this.change(1);
  }

  fewer(): void {
    this.change(-1);
  }

  override onConfirm(): void {
    MsgToast.Show(`获得 <color=#46ff69>聚灵丹x${this.amount.string}</c>`);
  }

  private change(by: number): void {
    // Blank, unreadable or zero input counts as 1 before the step is added, and the result stays
    // within 1 to 99.
    const amount = clamp((Number.parseInt(this.amount.string, 10) || 1) + by, 1, MOST);
    this.amount.string = amount;
    this.cost.string = amount * PRICE;
  }
}
