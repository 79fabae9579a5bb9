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

  protected override readonly isQuiet = true;

  override init(): void {
    this.hear(ProtoId.S2CUserPhotoBook_ID, this.onCards);
    this.hearDone(ProtoId.S2CPhotoBookLevelUp_ID, this.onStarred);
    this.hearDone(ProtoId.S2CPhotoBookStrength_ID, this.onStrengthened);
    this.hearDone(ProtoId.S2CPhotoBookPrize_ID, this.onClaimed);
  }

  /** Also activates. */
  C2SPhotoBookLevelUp(Id: number, done?: () => void): void {
    this.ask(ProtoId.C2SPhotoBookLevelUp_ID, { Id }, ProtoId.S2CPhotoBookLevelUp_ID, { done, repeats: true });
  }

  CStrength(Id: number, Type = 0, done?: () => void): void {
    this.ask(ProtoId.C2SPhotoBookStrength_ID, { Id, Type }, ProtoId.S2CPhotoBookStrength_ID, { done, repeats: true });
  }

  CPrize(Num: number): void {
    this.ask(ProtoId.C2SPhotoBookPrize_ID, { Type: COLLECTION_PRIZE, Num }, ProtoId.S2CPhotoBookPrize_ID);
  }

  private onCards({ T, Awarded }: msg.S2CUserPhotoBook): void {
    HdBoM.I.curBookDatL = Object.fromEntries(T.map((card) => [card.Id, card]));
    HdBoM.I.awarded = new Set(Awarded);
  }

  private onStarred({ Id, L, SL }: msg.S2CPhotoBookLevelUp): void {
    HdBoM.I.curBookDatL[Id] = { Id, L, SL };
    E.I.onE(EId.On_S2CPhotoBookLevelUp);
  }

  private onStrengthened(reply: msg.S2CPhotoBookStrength): void {
    HdBoM.I.setStrength(reply);
    E.I.onE(EId.On_PhotoBookStrength, reply.Type, reply.Id);
  }

  private onClaimed(reply: msg.S2CPhotoBookPrize): void {
    HdBoM.I.setAwarded(reply);
    E.I.onE(EId.On_PhotoBookRewardRecord);
  }
}
