import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import type { CoinOffer, DrgMByIt } from './DrgMByIt';

interface Offers {
  items: CoinOffer[];
  act_id: number;
}

/** Wish coins for either of two currencies. */
export class DrgMBy extends WinSm {
  static Show(offers: Offers): void {
    UIMgr.I.showWinFSmall1<DrgMBy>({ prefabName: UI_PH.DrgMBy, title: '购买许愿币' }, offers);
  }

  offers: DrgMByIt[] = [];

  override onShow([{ items, act_id }]: [Offers]): void {
    for (const [at, offer] of items.entries()) this.offers[at]?.show(offer, act_id);
  }
}
