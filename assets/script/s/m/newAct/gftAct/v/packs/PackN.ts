import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { ActComN } from '#s/com/actCom/ActComN';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { type ActShopGoods, ProtoId } from '#types/proto';
import { PackState } from '../../kinds';

export function packState(actId: number, goods: ActShopGoods | undefined): PackState {
  const gifts = GiftPkM.I.giftData.get(actId)?.Gifts;
  if (!goods || !gifts || goods.Bt <= 0) return PackState.buyable;
  return gifts.includes(goods.Gid) ? PackState.claimable : PackState.claimed;
}

/** Base of the requests of an activity whose packs earn gifts. The replies lie in `GiftPkM`. */
export abstract class PackN extends NetBse {
  private readonly watched = new Set<number>();

  override init(): void {
    this.addE(EId.On_ActShopData, ({ Aid }) => this.tellInfo(Aid));
    this.addE(EId.On_S2CGetWishGiftData, ({ ActId }) => this.tellInfo(ActId));
    this.addE(EId.On_Recharge_Callback, () => this.watched.forEach(this.refresh, this));
    this.hearDone(ProtoId.S2CReceiveWishGift_ID, () => this.tellClaim());
  }

  /** Asks for its records, now and after every payment. */
  listenerActId(actId: number): void {
    this.watched.add(actId);
    this.refresh(actId);
  }

  sendGetActInfo(actId: number): void {
    ActComN.I.C2SGetActShopList(actId);
  }

  sendGetWishGiftData(actId: number): void {
    ActComN.I.C2SGetWishGiftData(actId);
  }

  sendGetGift(actId: number, giftId: number): void {
    ActComN.I.C2SReceiveWishGift(actId, giftId);
  }

  /** The gifts come first: a bought pack whose gift is not listed yet would read as claimed. */
  private refresh(actId: number): void {
    this.sendGetWishGiftData(actId);
    this.sendGetActInfo(actId);
  }

  protected tellInfo(_actId: number): void {}

  protected tellClaim(): void {}
}
