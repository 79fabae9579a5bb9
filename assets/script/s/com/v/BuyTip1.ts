import { Config } from '#m/cfg/Config';
import { UIMgr } from '#m/ui/UIMgr';
import { inGreen } from '#m/uts/tints';
import { BuyQuestion, type OnAgreed } from './BuyQuestion';

type Offer = [saveFlag: string, currency: number, price: number, itemId: number, count: number, onAgreed: OnAgreed];

/** Asks before a sum is spent on a number of items. The caller does the buying. */
export class BuyTip1 extends BuyQuestion {
  static Show(
    saveFlag: string,
    currency: number,
    price: number,
    itemId = 0,
    count = 0,
    onAgreed: OnAgreed = null,
  ): void {
    const prefabName = 'p/com/BuyTip1';
    UIMgr.I.showWindowFrameSmall<BuyTip1>({ prefabName }, saveFlag, currency, price, itemId, count, onAgreed);
  }

  private cfmFun: OnAgreed = null;

  override onShow([saveFlag, currency, price, itemId, count, onAgreed]: Offer): void {
    this.cfmFun = onAgreed;
    if (this.answersItself(`BuyTip${saveFlag ?? ''}`, { id: currency, num: price })) return;
    if (!currency || !(price > 0)) {
      this.colse();
      return;
    }
    const money = Config.I.GetCfgItemName(currency);
    const goods = itemId ? Config.I.GetCfgItemName(itemId) : '道具';
    const question = `<color=#8d4a2c>是否花费</c>${inGreen(money)}<color=#8d4a2c>购买${inGreen(count)}个${goods}</c>`;
    this.showOffer(question, { IId: itemId, N: count });
  }

  protected agreed(): void {
    this.cfmFun?.(this.togFlag);
  }
}
