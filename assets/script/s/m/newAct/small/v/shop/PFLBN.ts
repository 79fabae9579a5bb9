import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of the yearly timed shop. They have no reply of their own: the shop's list comes anew. */
export class PFLBN extends NetBse {
  static get I(): PFLBN {
    return single(PFLBN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetYearTimeShop_ID, (reply) => E.I.onE(EId.On_S2CGetYearTimeShop, reply));
  }

  getInfo(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetYearTimeShop_ID, { ActId });
  }

  refresh(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SYearTimeShopRefresh_ID, { ActId });
  }

  exchange(ActId: number, GoodId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SYearTimeShopExchange_ID, { ActId, GoodId });
  }
}
