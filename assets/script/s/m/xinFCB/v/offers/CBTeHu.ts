import type { Node } from '#engine';
import type { ActGoods } from '#s/com/giftPk/ActGoods';
import { isSoldOut } from '#s/com/giftPk/GiftPkM';
import { ActBnr } from '#s/m/newAct/com/v/ActBnr';
import { ChBnGf } from './ChBnGf';

export const OFFER_STRIP = 1;

/** The special offers of a rush, sold-out ones last, above the advertising strip. */
export class CBTeHu extends ChBnGf {
  banner!: Node;

  override start(): void {
    ActBnr.ActBannerS(this.banner, OFFER_STRIP);
  }

  protected override order(goods: ActGoods[]): ActGoods[] {
    const isGone = ({ bTimes, tTimes }: ActGoods) => Number(isSoldOut(bTimes, tTimes));
    return goods.toSorted((a, b) => isGone(a) - isGone(b) || a.Sort - b.Sort);
  }
}
