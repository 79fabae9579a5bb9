import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CRoleTalents } from '#types/proto';
import { TaletM } from './TaletM';

/** The talents' messages. */
export class TaletN extends NetBse {
  static get I(): TaletN {
    return single(TaletN);
  }

  override init(): void {
    this.hear(ProtoId.S2CRoleTalents_ID, this.onTalents);
  }

  /** Learns it, or raises it by a level. */
  cTalentUp(Id: number, done: () => void): void {
    this.ask(ProtoId.C2STalentUp_ID, { Id }, ProtoId.S2CTalentUp_ID, { done, repeats: true });
  }

  private onTalents({ Talents }: S2CRoleTalents): void {
    TaletM.I.setTalents(Talents);
    E.I.onE(EId.On_Role_Talent_Change);
  }
}
