import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { type Answer, LotQuestion } from './LotQuestion';

interface Bid {
  itemId: number;
  itemNum: number;
  currPrice: number;
  addPrice: number;
  costItemId: number;
  tip: string;
}

/** Asks whether to raise the price of a lot. */
export class AnHsBd extends LotQuestion {
  static Show(bid: Bid, answer: Answer): void {
    UIMgr.I.showWindowFrameSmall<AnHsBd>({ prefabName: 'p/m/newAct/aunHse/AnHsBd' }, bid, answer);
  }

  rwdBox!: BgItem;
  nameLab!: Label;
  /** The icons and amounts of the present price, of the raise and of their sum. */
  icons: Sprite[] = [];
  amounts: Label[] = [];
  tipLab!: Label;

  override onShow([bid, answer]: [bid: Bid, answer: Answer]): void {
    const { itemId, itemNum, currPrice, addPrice, costItemId, tip } = bid;
    this.currPrice = currPrice;
    this.answer = answer;
    this.rwdBox.fill({ IId: itemId, N: itemNum }, { needName: false });
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(itemId) ?? {};
    showDarkRainBow(Name, this.nameLab, Quality);
    for (const [index, amount] of [currPrice, addPrice, currPrice + addPrice].entries()) {
      setItemIcon(this.icons[index], costItemId, true);
      this.amounts[index].string = amount;
    }
    PriceTag.Show(this.amounts[2], costItemId, currPrice + addPrice);
    this.tipLab.string = tip;
  }
}
