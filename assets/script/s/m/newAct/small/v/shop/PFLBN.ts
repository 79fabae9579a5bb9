import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of the yearly timed shop. They have no reply of their own: the shop's list comes anew. */
export class PFLBN extends NetBse {
  static get I(): PFLBN {
    return single(PFLBN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetYearTimeShop_ID, EId.On_S2CGetYearTimeShop);
  }

  getInfo(ActId: number): void {
    this.send(ProtoId.C2SGetYearTimeShop_ID, { ActId });
  }

  refresh(ActId: number): void {
    this.send(ProtoId.C2SYearTimeShopRefresh_ID, { ActId });
  }

  exchange(ActId: number, GoodId: number): void {
    this.send(ProtoId.C2SYearTimeShopExchange_ID, { ActId, GoodId });
  }
}
