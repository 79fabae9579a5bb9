import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** Dresses the role in one step. The pieces move with the bag's changes. */
export class EquipN extends NetBse {
  static get I(): EquipN {
    return single(EquipN);
  }

  Send_C2SWearEquip(): void {
    this.ask(ProtoId.C2SWearEquip_ID);
  }
}
