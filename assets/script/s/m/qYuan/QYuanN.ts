import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { ProtoId, type S2CActLuckOpen } from '#types/proto';

/** The luck encounters: which are open, and the way through one. */
export class QYuanN extends NetBse {
  static get I(): QYuanN {
    return single(QYuanN);
  }

  /** Kept for the lobby, which stands later than the login data arrive. */
  open: S2CActLuckOpen | null = null;
  /** The encounter that was entered last. */
  chosenId = 0;
  /** The unit that came onto the map last: in an encounter, its guardian. */
  guardianId = 0;

  override init(): void {
    this.hear(ProtoId.S2CActLuckOpen_ID, (open) => (this.open = open));
    this.hear(ProtoId.S2CMonsterEnterMap_ID, ({ Id }) => (this.guardianId = Id));
    this.hear(ProtoId.S2CActLuckFight_ID, ({ Tag }) => Tag && tellRefusal(Tag));
  }

  C2SActLuckEnter(ActId: number): void {
    this.chosenId = ActId;
    this.ask(ProtoId.C2SActLuckEnter_ID, { ActId }, { alsoBy: [ProtoId.S2CChangeMap_ID] });
  }

  C2SActLuckFight(): void {
    this.send(ProtoId.C2SActLuckFight_ID);
  }

  C2SActLuckLeave(): void {
    this.send(ProtoId.C2SActLuckLeave_ID);
  }
}
