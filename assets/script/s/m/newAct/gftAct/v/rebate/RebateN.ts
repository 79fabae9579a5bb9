import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The state and the spin of the rebate wheel. Its page hears the replies. */
export class RebateN extends NetBse {
  static get I(): RebateN {
    return single(RebateN);
  }

  askInfo(ActId: number): void {
    this.send(ProtoId.C2SGetChargeReturnInfo_ID, { ActId });
  }

  spin(ActId: number): void {
    this.ask(ProtoId.C2SChargeReturnDraw_ID, { ActId });
  }
}
