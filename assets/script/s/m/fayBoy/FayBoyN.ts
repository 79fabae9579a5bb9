import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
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
    this.hear(ProtoId.S2CGetDrugBase_ID, this.sDrugBs);
    this.hearDone(ProtoId.S2CDrugBaseEat_ID, this.sDrugEat);
    this.hear(ProtoId.S2CToyMaster_ID, this.sToyMaster);
    this.addE(EId.On_Login_Success, this.gDrugBs);
  }

  cUnlockNewPartner(Id: number, Type: number): void {
    this.ask(ProtoId.C2SUnlockNewPartner_ID, { Id, Type }, ProtoId.S2CUnlockNewPartner_ID);
  }

  cGetPartner(Id: number, Type: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetPartner_ID, { Type, Id });
  }

  levelUp(Type: number, Id: number, ItemId: number, Times: number, Auto: number, done?: () => void): void {
    this.ask(ProtoId.C2SPartnerLevelUp_ID, { Id, Times, Auto, Type, ItemId }, ProtoId.S2CPartnerLevelUp_ID, {
      done,
      repeats: true,
    });
  }

  starUp(Type: number, Id: number): void {
    this.ask(ProtoId.C2SPartnerStarUp_ID, { Id, Type }, ProtoId.S2CPartnerStarUp_ID, { repeats: true });
  }

  gDrugBs(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetDrugBase_ID);
  }

  gDrugBaseEat(Type: number, Class: number): void {
    this.ask(ProtoId.C2SDrugBaseEat_ID, { Class, Type }, ProtoId.S2CDrugBaseEat_ID, { repeats: true });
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

  private sDrugBs({ DrugBase }: msg.S2CGetDrugBase): void {
    FayBoyM.I.stDrugBsD(DrugBase);
    E.I.onE(EId.On_DrugBaseGet);
  }

  private sDrugEat({ Class, Type, Count }: msg.S2CDrugBaseEat): void {
    E.I.onE(EId.On_DrugBaseEat, Class, Type, Count);
    this.gDrugBs();
  }

  private sToyMaster({ Level }: msg.S2CToyMaster): void {
    FayBoyM.I.toyMasterLevel = Level;
    E.I.onE(EId.On_ToyMaster_Change);
  }
}
