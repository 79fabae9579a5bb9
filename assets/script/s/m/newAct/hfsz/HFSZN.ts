import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The first events after a merger of servers. */
export class HFSZN extends NetBse {
  static get I(): HFSZN {
    return single(HFSZN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CMergeFirstEvents_ID, (reply) => E.I.onE(EId.On_MergeFirstEvents, reply.Events));
    this.hearDone(ProtoId.S2CMergeGetFirPrize_ID, () => this.getEvents());
  }

  getEvents(): void {
    this.send(ProtoId.C2SMergeFirstEvents_ID);
  }
}
