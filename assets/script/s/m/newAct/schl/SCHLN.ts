import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** Claims the gifts for the total of all recharges. */
export class SCHLN extends NetBse {
  static get I(): SCHLN {
    return single(SCHLN);
  }

  /** The role's `TotalRechargeState` follows. */
  claim(Stage: number, Day: number): void {
    this.ask(ProtoId.C2SReceiveTotalRechargeGift_ID, { Stage, Day });
  }
}
