/*
 * Shows one offer with its price and items, and opens the window in which the number of times is
 * chosen. The offer is kept for that; before setD the button does nothing.
 */
import type { Label, Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ViewBlock } from '#s/uts/ViewBlock';
import { showPrice } from '../pages';
import { FindUI } from './FindUI';
import { captionOf, type Offer } from './offers';

const MOST_CELLS = 5;

/** One row of a retrieval list. */
export class FindRow extends CmpBse {
  TaDes!: RichText;
  price!: Node;
  Pcnt!: Node;
  points!: Label;

  private curd: Offer | null = null;

  setD(offer: Offer): void {
    this.curd = offer;
    this.node.name = `offer${offer.id}`;
    this.TaDes.string = captionOf(offer);
    // The price covers all the remaining times: 20 each for 3 times shows 60.
    showPrice(this.price, { id: offer.coin, num: offer.price * offer.times });
    ViewBlock.ShowItemList(this.Pcnt, offer.items.slice(0, MOST_CELLS), { needName: false, needLevel: false });
    this.points.string = offer.points ? `${offer.points}点/次` : '';
  }

  find(): void {
    if (this.curd) FindUI.Show(this.curd);
  }
}
