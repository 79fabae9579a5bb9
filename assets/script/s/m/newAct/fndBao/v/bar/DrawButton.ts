import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

/** The pieces of one button of the draw bar. */
export class DrawButton extends CmpBse {
  button!: Sprite;
  caption!: Label;
  dot!: Node;
  sale!: Node;
  saleText!: Label;
  /** Holds both prices. */
  cost!: Node;
  itemIcon!: Sprite;
  itemCount!: Label;
  moneyIcon!: Sprite;
  moneyCount!: Label;
  desc!: Label;

  isGrey = false;
  /** The page has taken its prices away. */
  hidesCost = false;
  tappedAt = Number.NEGATIVE_INFINITY;
}
