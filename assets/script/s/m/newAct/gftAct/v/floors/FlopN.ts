import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of the card floors. Their page hears the replies. */
export class FlopN extends NetBse {
  static get I(): FlopN {
    return single(FlopN);
  }

  reqFloorDt(ActId: number): void {
    this.send(ProtoId.C2SGetFlopFloor_ID, { ActId });
  }

  flip(ActId: number, Floor: number, CardId: number): void {
    this.ask(ProtoId.C2SFlopCard_ID, { ActId, Floor, CardId }, { quiet: true });
  }
}
