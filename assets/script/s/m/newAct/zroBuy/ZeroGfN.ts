import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CZeroBuyGiftReturnPlan } from '#types/proto';
import { ZeroGfM } from './ZeroGfM';

/** The requests of the zero-cost gifts. They are bought as any goods of an activity. */
export class ZeroGfN extends NetBse {
  static get I(): ZeroGfN {
    return single(ZeroGfN);
  }

  override init(): void {
    this.hear(ProtoId.S2CZeroBuyGiftReturnPlan_ID, this.takePlans);
    this.relay(ProtoId.S2CGetZeroBuyReturnMoney_ID, EId.On_ZeroGf_Get);
  }

  cZrePln(ActId: number): void {
    this.send(ProtoId.C2SZeroBuyGiftReturnPlan_ID, { ActId });
  }

  cZreMon(ActId: number, GiftId: number): void {
    this.ask(ProtoId.C2SGetZeroBuyReturnMoney_ID, { ActId, GiftId });
  }

  private takePlans(reply: S2CZeroBuyGiftReturnPlan): void {
    ZeroGfM.I.zGfData(reply);
    E.I.onE(EId.On_ZeroGf_Data);
  }
}
