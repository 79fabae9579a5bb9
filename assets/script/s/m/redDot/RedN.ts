import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { RDM } from './RDM';

/** The messages about the badges that the server keeps. */
export class RedN extends NetBse {
  static get I(): RedN {
    return single(RedN);
  }

  override init(): void {
    this.hear(ProtoId.S2CRedDotState_ID, ({ States }) => RDM.I.NetCheck(States));
  }

  /** State 0 says that the player has seen the badge. */
  c_C2SAnyRedPoint(RedId: number, State: number): void {
    this.send(ProtoId.C2SAnyRedPoint_ID, { RedId, State });
  }
}
