import type { Color, Label } from '#engine';
import { Needed } from './Needed';

/** For amounts on paper and on golden buttons, where the usual red is hard to read. */
const DEEP_RED = '#b8141a';
/** Text with a brighter channel than this stands on a dark plate. */
const LIGHT = 200;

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
    const own = this.ownColor ?? this.node.color;
    const red = Math.max(own.r, own.g, own.b) < LIGHT ? DEEP_RED : this.color_r;
    this.node.color = this.isEnough ? own : red;
  }
}
