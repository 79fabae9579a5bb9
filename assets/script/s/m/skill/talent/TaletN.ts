import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { TaletM } from './TaletM';

/** The talents' messages. */
export class TaletN extends NetBse {
  static get I(): TaletN {
    return single(TaletN);
  }

  override init(): void {
    this.relay(ProtoId.S2CRoleTalents_ID, EId.On_Role_Talent_Change, ({ Talents }) => TaletM.I.setTalents(Talents));
  }

  /** Learns it, or raises it by a level. */
  cTalentUp(Id: number, done: () => void): void {
    this.ask(ProtoId.C2STalentUp_ID, { Id }, { done, repeats: true });
  }
}
