/*
 * Turns a lacking item into a small purchase window. `onShow` checks the offer, looks up the goods
 * for the item and draws the price; confirming checks the whole cost and sends the purchase with
 * the caller's callback. The offer and the goods kept by `onShow` are what the later button
 * handlers work on.
 */
import type { Label, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { sayLacking, showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { WinSm } from '#m/ui/WinSm';
import { Now } from '#m/uts/serverClock';
import { ensure } from '#s/m/bag/costs';
import { ShopM } from '#s/m/shop/ShopM';
import type { ShopMallGoodsData } from '#s/m/shop/ShopMallGoodsData';
import { ShopN } from '#s/m/shop/ShopN';
import type { BgItem } from '../item/BgItem';
import { BARE } from '../item/cellOptions';
import { setItemIcon } from '../item/itemIcon';
import type { TimeDw } from '../TimeDw';
import { PriceTag } from './PriceTag';

export interface QuickOffer {
  itemId: number;
  itemNum: number;
  /** The server time at which the player is sent out of the scene; -1 for never. */
  timeOut?: number;
  /** Runs after the purchase: usually the action that lacked the item, once more. */
  callBack?: (() => void) | null;
  /** What is lacking. */
  tipStr?: string;
}

/** Offers to buy, with one confirmation, the consumable that an action lacks. */
export class QukBuy extends WinSm {
  static Show(offer: QuickOffer): void {
    UIMgr.I.showWindowFrameSmall<QukBuy>({ prefabName: 'p/com/QukBuy' }, offer);
  }

  TipLabel!: Label;
  Currency!: Sprite;
  priceNum!: Label;
  ItemIcon!: BgItem;
  timeLabel!: TimeDw;

  /** Short of money, the player can still cancel. */
  override confClose = false;
  private offer!: QuickOffer;
  private goods?: ShopMallGoodsData;

  override onShow([offer]: [QuickOffer]): void {
    const { itemId, itemNum, timeOut = -1, tipStr = '道具' } = offer;
    // Kept before the early exits below, because `onCancel` reads it.
    this.offer = offer;
    // The negated comparison also turns away NaN, which `itemNum <= 0` would let through.
    if (!itemId || !(itemNum > 0)) {
      this.colse();
      return;
    }
    this.goods = ShopM.I.quickGoodsOf(itemId);
    // An item without quick goods cannot be bought here, so the player is shown its sources
    // instead.
    if (!this.goods) {
      showSources(itemId);
      this.colse();
      return;
    }
    const { GoldType, quickPrice } = this.goods;
    this.ItemIcon.fill({ IId: itemId, N: itemNum }, BARE);
    setItemIcon(this.Currency, GoldType, true);
    // The label shows the price of one, while the colour follows the whole cost: 3 items at 20
    // read as 20, but in red for a player holding less than 60.
    PriceTag.Show(this.priceNum, GoldType, itemNum * quickPrice, quickPrice);
    this.TipLabel.string = `当前${tipStr}不足，是否购买${Config.I.GetCfgItemName(itemId)}?`;
    // Without a `timeOut` the value is -1, which hides the timer's parent and starts no countdown.
    if (this.timeLabel.node.parent) this.timeLabel.node.parent.active = timeOut > Now();
    if (timeOut >= 0) this.timeLabel.runTo(timeOut, () => this.colse());
  }

  override onConfirm(): void {
    const { goods, offer } = this;
    // When `ensure` refuses the cost, this returns before `colse`, so the offer stays on screen.
    if (!goods || !ensure(goods.quickCost(offer.itemNum), sayLacking)) return;
    ShopN.I.cBuy(goods.GoodsID, offer.itemNum, offer.callBack ?? null);
    this.colse();
  }

  /**
   * Turning down an offer that has a `timeOut` also raises the event for leaving the scene;
   * `onClose` takes the same path.
   */
  override onCancel(): void {
    if ((this.offer.timeOut ?? -1) > -1) E.I.onE(EId.On_BossOutScene);
    this.colse();
  }

  override onClose(): void {
    this.onCancel();
  }
}
