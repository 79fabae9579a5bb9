import { Config } from '#m/cfg/Config';
import { showSources } from '#m/ui/showSources';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { held } from '#s/m/bag/BagM';
import { canPay, ensure } from '#s/m/bag/costs';
import { ShopM } from '#s/m/shop/ShopM';

/** Buys what the player lacks, or shows where else it can be had. */
export class BuyPrp {
  static get I(): BuyPrp {
    return single(BuyPrp);
  }

  /** The shop sells it. */
  canBuy(itemId: number, _count = 1): boolean {
    return Boolean(Config.I.GetCfgItem(itemId)) && Config.I.GetShopCityGoodsbyItemId(itemId).length > 0;
  }

  /** The shop sells it, and the player has the money. */
  canBuy1(itemId: number, count = 1): boolean {
    const goods = ShopM.I.quickGoodsOf(itemId);
    return this.canBuy(itemId) && !!goods && canPay(goods.quickCost(count));
  }

  /** The quick shop sells it, and the player holds it or can pay for it. */
  isCost(itemId: number, count = 1): boolean {
    if (!ShopM.I.quickGoodsOf(itemId)) return false;
    return held(itemId) > 0 || this.canAfford(itemId, count);
  }

  /** Whether the player can pay the quick shop for that many. If not, he is shown where the money comes from. */
  canAfford(itemId: number, count: number): boolean {
    const goods = ShopM.I.quickGoodsOf(itemId);
    if (goods) return ensure(goods.quickCost(count), showSources);
    showSources(itemId);
    return false;
  }

  buyPrp(itemId: number, count = 1): void {
    if (this.canBuy(itemId)) Views.FBP.Show(itemId, count);
    else if (Config.I.GetCfgItem(itemId)) showSources(itemId);
  }
}
