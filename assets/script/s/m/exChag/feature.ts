import { Views } from '#m/ui/Views';
import { ShopM } from '#s/m/shop/ShopM';
import type { Feature } from '#s/reg/Feature';
import { CrcyN } from './CrcyN';
import { ChargeFn, GiftTab } from './ids';

/** Recharge and exchange. */
export default {
  packets: () => CrcyN.I,
  routes: {
    [ChargeFn.recharge]: ({ param1 }) => ShopM.I.goToCharge(Number(param1) || GiftTab.recharge),
    [ChargeFn.diamonds]: () => ShopM.I.goToCharge(GiftTab.diamonds),
    [ChargeFn.svipGifts]: () => ShopM.I.goToCharge(GiftTab.svipGift),
    [ChargeFn.ingotExchange]: () => Views.GoldEg.Show(),
  },
} satisfies Feature;
