import type { Color, Label } from '#engine';
import { Needed } from './Needed';

/** The amount to pay for something: red for as long as the player holds less. */
export class PriceTag extends Needed {
  private ownColor?: Color;

  /** Without an item (free, or for real money) the label keeps its colour. */
  static Show(label: Label, itemId: number, amount: number, text: string | number = amount): void {
    label.string = text;
    label.node.getOrAddComponent(PriceTag).setData(itemId, itemId && amount);
  }

  protected drawItem(): void {
    this.ownColor ??= this.node.color;
  }

  protected drawCount(): void {
    this.node.color = this.isEnough ? (this.ownColor ?? this.node.color) : this.color_r;
  }
}
