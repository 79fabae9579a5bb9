import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import type * as msg from '#types/proto';
import { ProtoId } from '#types/proto';
import { FayBoyM } from './FayBoyM';

/** Activates and raises the fairy boys, and feeds them drugs. */
export class FayBoyN extends NetBse {
  static get I(): FayBoyN {
    return single(FayBoyN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.hear(ProtoId.S2CGetAllPartnerByType_ID, ({ Partners }) => FayBoyM.I.partnerAll(Partners));
    this.hear(ProtoId.S2CGetPartner_ID, this.sGetPartner);
    this.hear(ProtoId.S2CPartnerLevelUp_ID, (reply) => this.upParner(reply));
    this.hear(ProtoId.S2CPartnerStarUp_ID, (reply) => this.upParner(reply));
    this.hear(ProtoId.S2CUnlockNewPartner_ID, this.sUnlockNewPartner);
    this.relay(ProtoId.S2CGetDrugBase_ID, EId.On_DrugBaseGet, ({ DrugBase }) => FayBoyM.I.stDrugBsD(DrugBase));
    this.hearDone(ProtoId.S2CDrugBaseEat_ID, this.sDrugEat);
    this.relay(ProtoId.S2CToyMaster_ID, EId.On_ToyMaster_Change, ({ Level }) => (FayBoyM.I.toyMasterLevel = Level));
    this.addE(EId.On_Login_Success, this.gDrugBs);
  }

  cUnlockNewPartner(Id: number, Type: number): void {
    this.ask(ProtoId.C2SUnlockNewPartner_ID, { Id, Type });
  }

  cGetPartner(Id: number, Type: number): void {
    this.send(ProtoId.C2SGetPartner_ID, { Type, Id });
  }

  levelUp(Type: number, Id: number, ItemId: number, Times: number, Auto: number, done?: () => void): void {
    this.ask(ProtoId.C2SPartnerLevelUp_ID, { Id, Times, Auto, Type, ItemId }, { done, repeats: true });
  }

  starUp(Type: number, Id: number): void {
    this.ask(ProtoId.C2SPartnerStarUp_ID, { Id, Type }, { repeats: true });
  }

  gDrugBs(): void {
    this.send(ProtoId.C2SGetDrugBase_ID);
  }

  gDrugBaseEat(Type: number, Class: number): void {
    this.ask(ProtoId.C2SDrugBaseEat_ID, { Class, Type }, { repeats: true });
  }

  private sGetPartner({ P }: msg.S2CGetPartner): void {
    if (!P) return;
    FayBoyM.I.stPartner(P);
    E.I.onE(EId.On_GetPartner, P.Id, P.T);
  }

  private upParner({ Tag, P }: msg.S2CPartnerLevelUp): void {
    if (Tag || !P) return;
    FayBoyM.I.stPartner(P);
    E.I.onE(EId.On_FayBoyUP);
  }

  private sUnlockNewPartner({ Tag, Id, Type }: msg.S2CUnlockNewPartner): void {
    if (!Tag) E.I.onE(EId.On_UnlockNewPartner, Id, Type);
  }

  private sDrugEat({ Class, Type, Count }: msg.S2CDrugBaseEat): void {
    E.I.onE(EId.On_DrugBaseEat, Class, Type, Count);
    this.gDrugBs();
  }
}
