import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ORDER_WITHIN_MS } from '#s/m/shop/ShopN';
import { ProtoId, type PushGift } from '#types/proto';
import { PushState } from './ids';
import { isPaid, PuhGM } from './PuhGM';

/** The network module of pushed gifts, and of purchases with gold diamonds. */
export class PuhGN extends NetBse {
  static get I(): PuhGN {
    return single(PuhGN);
  }

  override init(): void {
    this.relay(ProtoId.S2CBuyGoodByDiamond_ID, EId.On_GDRecharge_Callback);
    this.hear(ProtoId.S2CAutoPushGift_ID, this.r_PushGift);
    this.hear(ProtoId.S2CPushGiftShopBuy_ID, EId.On_PushGifthopBuy);
    this.relay(ProtoId.S2CGetDirectGiftPrize_ID, EId.On_PushGifthopGot);
  }

  r_PushGift(gift: PushGift): void {
    PuhGM.I.follow(gift);
    E.I.onE(EId.On_AutoPushGfInfo, gift);
  }

  s_buyGift(GoodsId: number, Num: number): void {
    this.ask(ProtoId.C2SPushGiftShopBuy_ID, { GoodsId, Num });
  }

  C2SGetDirGP(GoodID: number): void {
    const done = () => {
      // It may be on offer anew by now.
      const gift = PuhGM.I.offers.find((offer) => offer.Id === GoodID && isPaid(offer));
      if (gift) this.r_PushGift({ ...gift, status: PushState.withdrawn });
    };
    this.ask(ProtoId.C2SGetDirectGiftPrize_ID, { GoodID }, { quiet: true, done });
  }

  CSBuyGoodByDiamond(GoodId: number, Num: number): void {
    this.ask(ProtoId.C2SBuyGoodByDiamond_ID, { GoodId, Num }, { quiet: true, withinMs: ORDER_WITHIN_MS });
  }
}
