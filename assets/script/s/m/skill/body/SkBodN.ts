import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import type { Outcomes } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { ProtoId, type S2CRoleBodyUp } from '#types/proto';
import { SkBodM } from './SkBodM';

/** The messages of body refining. */
export class SkBodN extends NetBse {
  static get I(): SkBodN {
    return single(SkBodN);
  }

  override init(): void {
    this.relay(ProtoId.S2CRoleBody_ID, EId.On_Role_Body_Change, ({ Parts }) => SkBodM.I.setParts(Parts));
  }

  /** Activates the part, or lights its next point. */
  cBodyUp(Id: number, outcomes?: Outcomes<S2CRoleBodyUp>): void {
    this.ask(ProtoId.C2SRoleBodyUp_ID, { Id }, { repeats: true, ...outcomes });
  }
}
