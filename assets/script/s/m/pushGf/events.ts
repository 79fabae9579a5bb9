import type { PushGift, S2CPushGiftShopBuy } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    On_AutoPushGfInfo: [gift: PushGift];
    /** Also for a refusal: test `Tag`. */
    On_PushGifthopBuy: [reply: S2CPushGiftShopBuy];
    On_PushGifthopGot: [];
  }
}
