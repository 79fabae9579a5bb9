import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CPetShare } from '#types/proto';
import { SSLBM } from './SSLBM';

/** Exchanges items for shares of a pet. */
export class SSLBN extends NetBse {
  static get I(): SSLBN {
    return single(SSLBN);
  }

  override init(): void {
    const keep = (share: S2CPetShare) => {
      SSLBM.I.LBData[share.ActId] = share;
    };
    this.hear(ProtoId.S2CPetShare_ID, keep);
  }

  sendExchangeGift(ActId: number, GoodsId: number): boolean {
    return this.ask(ProtoId.C2SPetShareExchange_ID, { ActId, GoodsId });
  }
}
