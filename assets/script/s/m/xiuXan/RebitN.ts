import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of rebirth. The new pair arrives as the role's level. */
export class RebitN extends NetBse {
  static get I(): RebitN {
    return single(RebitN);
  }

  override init(): void {
    this.relay(ProtoId.S2CRebornUp_ID, EId.On_RebornUpSucc_P);
    this.relay(ProtoId.S2CRebornPill_ID, EId.On_RebornPillSucc_P);
    this.relay(ProtoId.S2CRebornPillStick_ID, EId.On_RebornPillStick_P);
  }

  /** The next break or rebirth. */
  cRebUp(): void {
    this.ask(ProtoId.C2SRebornUp_ID, {}, { repeats: true });
  }

  /** Spends pills to finish the present tasks. */
  cRbPill(): void {
    this.ask(ProtoId.C2SRebornPill_ID, {}, { repeats: true });
  }

  /** Makes a pill from shards. */
  cPillStk(ItemId: number): void {
    this.ask(ProtoId.C2SRebornPillStick_ID, { ItemId }, { repeats: true });
  }
}
