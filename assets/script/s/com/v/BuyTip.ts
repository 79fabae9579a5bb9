import { Config } from '#m/cfg/Config';
import { Game } from '#m/sdk/Game';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking, showSources } from '#m/ui/showSources';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { inGreen } from '#m/uts/tints';
import { ensure } from '#s/m/bag/costs';
import { ShopM } from '#s/m/shop/ShopM';
import type { ShopMallGoodsData } from '#s/m/shop/ShopMallGoodsData';
import { ShopN } from '#s/m/shop/ShopN';
import { isUnasked } from '../unasked';
import { BuyQuestion, type OnAgreed } from './BuyQuestion';

const keyOf = (saveFlag: string, itemId: number) => `BuyTip${saveFlag}${itemId}`;

/** Asks before an item is bought, usually before automatic buying is switched on. */
export class BuyTip extends BuyQuestion {
  /** Without `onAgreed` the confirmation buys one. */
  static Show(saveFlag: string, itemId: number, whenRemembered: (() => void) | null = null, onAgreed: OnAgreed = null) {
    if (Game.I.paymentsAreOff) MsgToast.ShowWithColor('ios不支持支付');
    else if (isUnasked(keyOf(saveFlag, itemId))) whenRemembered?.();
    else UIMgr.I.showWindowFrameSmall<BuyTip>({ prefabName: UI_PH.BuyTip }, itemId, saveFlag, 1, onAgreed);
  }

  private goods?: ShopMallGoodsData;
  private itemNum = 0;
  private cfmFun: OnAgreed = null;

  override onShow([itemId, saveFlag = '', count, onAgreed = null]: [number, string | undefined, number, OnAgreed?]) {
    const isAsked = itemId && count > 0;
    const goods = isAsked ? ShopM.I.quickGoodsOf(itemId) : undefined;
    if (!goods) {
      if (isAsked) showSources(itemId);
      this.colse();
      return;
    }
    this.goods = goods;
    this.itemNum = count;
    this.cfmFun = onAgreed;
    if (this.answersItself(keyOf(saveFlag, itemId), goods.quickCost(1))) return;
    const name = inGreen(Config.I.GetCfgItemName(itemId));
    const question = onAgreed ? `${name}不足时，是否按以下单价购买？` : `是否购买${name}？`;
    this.showOffer(question, { IId: itemId, N: count });
  }

  protected agreed(): void {
    const { goods, itemNum } = this;
    if (this.cfmFun) this.cfmFun(this.togFlag);
    else if (!goods) return;
    else if (ensure(goods.quickCost(itemNum), sayLacking)) ShopN.I.cBuy(goods.GoodsID, itemNum, null);
  }
}
