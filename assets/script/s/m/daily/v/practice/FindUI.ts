/*
 * Lets the player choose how many times one offer is bought back and shows the price for that
 * number. The cost is computed from the selector whenever it is read, so the price shown and the
 * amount checked in find follow the same count. Sending does not close the window; a result with
 * Tag 0 does.
 */
import type { Node, RichText } from '#engine';
import { sayLacking } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { NumSel } from '#s/com/NumSel';
import { ensure } from '#s/m/bag/costs';
import { showPrice } from '../pages';
import { captionOf, FINDS, type Offer } from './offers';

/** Retrieves one row, as many times as the player chooses. */
export class FindUI extends WinSm<WinFS1> {
  static Show(offer: Offer): void {
    UIMgr.I.showWinFSmall1<FindUI>(
      { prefabName: 'p/m/daily/practi/com/FindUI', title: FINDS[offer.kind].title },
      offer,
    );
  }

  caption!: RichText;
  amount!: NumSel;
  price!: Node;

  private offer!: Offer;

  private get cost() {
    return { id: this.offer.coin, num: this.offer.price * this.amount.count };
  }

  override onShow([offer]: [Offer]): void {
    this.offer = offer;
    this.caption.string = captionOf(offer);
    this.amount.SetData(null, offer.times, 1, offer.times);
    this.addE(FINDS[offer.kind].found, ({ Tag }) => Tag || this.colse());
    // The selector does not report all of its buttons.
    let shown = 0;
    // Compares the selector's count on every tick and redraws the price only when it has changed.
    // As shown starts at 0, any other count is drawn by the first call.
    const follow = () => {
      if (shown !== this.amount.count) showPrice(this.price, this.cost);
      shown = this.amount.count;
    };
    // Called once directly, so the price does not have to wait for the first tick.
    follow();
    this.schedule(follow, 0);
  }

  find(): void {
    if (ensure(this.cost, sayLacking)) FINDS[this.offer.kind].find(this.offer.id, this.amount.count);
  }
}
