import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import type * as msg from '#types/proto';
import { ProtoId } from '#types/proto';
import { HdBoM } from './HdBoM';
import { COLLECTION_PRIZE } from './ids';

/** Activates, stars and strengthens cards, and claims the collection prizes. */
export class HdBoN extends NetBse {
  static get I(): HdBoN {
    return single(HdBoN);
  }

  override init(): void {
    this.hear(ProtoId.S2CUserPhotoBook_ID, this.onCards);
    this.relay(ProtoId.S2CPhotoBookLevelUp_ID, EId.On_S2CPhotoBookLevelUp, ({ Id, L, SL }) => {
      HdBoM.I.curBookDatL[Id] = { Id, L, SL };
    });
    this.hearDone(ProtoId.S2CPhotoBookStrength_ID, this.onStrengthened);
    this.relay(ProtoId.S2CPhotoBookPrize_ID, EId.On_PhotoBookRewardRecord, (reply) => HdBoM.I.setAwarded(reply));
  }

  /** Also activates. */
  C2SPhotoBookLevelUp(Id: number, done?: () => void): void {
    this.ask(ProtoId.C2SPhotoBookLevelUp_ID, { Id }, { done, repeats: true });
  }

  CStrength(Id: number, Type = 0, done?: () => void): void {
    this.ask(ProtoId.C2SPhotoBookStrength_ID, { Id, Type }, { done, repeats: true });
  }

  CPrize(Num: number): void {
    this.ask(ProtoId.C2SPhotoBookPrize_ID, { Type: COLLECTION_PRIZE, Num });
  }

  private onCards({ T, Awarded }: msg.S2CUserPhotoBook): void {
    HdBoM.I.curBookDatL = Object.fromEntries(T.map((card) => [card.Id, card]));
    HdBoM.I.awarded = new Set(Awarded);
  }

  private onStrengthened(reply: msg.S2CPhotoBookStrength): void {
    HdBoM.I.setStrength(reply);
    E.I.onE(EId.On_PhotoBookStrength, reply.Type, reply.Id);
  }
}
