import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import {
  type C2SEquipSteel,
  type C2SEquipWash,
  Msg,
  ProtoId,
  type S2CEquipDuJin,
  type S2CEquipPos,
  type S2CEquipShenDuan,
  type S2CEquipZhuHun,
} from '#types/proto';
import { EqDevM } from './EqDevM';
import { DivineStep } from './kinds';

/** The forge's requests. A reply changes the records, whether a page is open or not, and then tells the pages. */
export class EqDevN extends NetBse {
  static get I(): EqDevN {
    return single(EqDevN);
  }

  override init(): void {
    const bus = E.I;

    this.hear(ProtoId.S2CEquipPos_ID, this.onParts);
    this.hear(ProtoId.S2CEquipJingLian_ID, ({ JingLian }) => RoleM.I.setEquipJingl(JingLian));
    this.hearDone(ProtoId.S2CEquipStrength_ID, ({ Part }) => bus.onE(EId.On_EqpStrengthSuccess, Part));
    this.hearDone(ProtoId.S2CEquipStrengthOneKey_ID, ({ Parts }) => bus.onE(EId.On_EqpStrengthOnekeySuccess, Parts));
    this.hearDone(ProtoId.S2CEquipWash_ID, ({ Part }) => bus.onE(EId.On_EqpForgeSuccess, Part));
    this.hearDone(ProtoId.S2CEquipSteel_ID, ({ Part, Success }) =>
      bus.onE(Success ? EId.On_EqpSteelSuccess : EId.On_EqpSteelFail, Part),
    );
    this.hearDone(ProtoId.S2CEquipRise_ID, ({ Ids }) => bus.onE(EId.On_RiseStarSucc, Ids));
    this.hearDone(ProtoId.S2CEquipZhuHun_ID, this.onSoulCast);
    this.hearDone(ProtoId.S2CEquipDuJin_ID, this.onGilded);
    this.hearDone(ProtoId.S2CEquipShenDuan_ID, this.onDivine);
  }

  C2SEquipStrength(Part: number): void {
    this.ask(ProtoId.C2SEquipStrength_ID, { Part }, { repeats: true });
  }

  C2SEquipStrengthOneKey(): void {
    this.ask(ProtoId.C2SEquipStrengthOneKey_ID, {}, { repeats: true });
  }

  CWash(request: C2SEquipWash): void {
    this.ask(ProtoId.C2SEquipWash_ID, request, { repeats: true });
  }

  /** Advances the part's wash level. */
  CForgeUp(Part: number): void {
    this.ask(ProtoId.C2SEquipWashUp_ID, { Part }, { repeats: true });
  }

  CSteel(request: C2SEquipSteel, refused: () => void): void {
    this.ask(ProtoId.C2SEquipSteel_ID, request, { refused, repeats: true });
  }

  CInlay(Part: number): void {
    this.ask(ProtoId.C2SEquipGemInlay_ID, { Part });
  }

  CGemUp(Part: number, ItemId: number, done: () => void): void {
    this.ask(ProtoId.C2SEquipGemUp_ID, { Part, ItemId }, { done, repeats: true });
  }

  CRise(Ids: string[], Part: number, Quality: number, Reborn: number, Star: number): void {
    this.ask(ProtoId.C2SEquipRise_ID, { Ids, Part, Quality, Reborn, Star });
  }

  CZhuHun(EquipPart: number, MingHunID: number, done: () => void): void {
    this.ask(ProtoId.C2SEquipZhuHun_ID, { EquipPart, MingHunID }, { done, repeats: true });
  }

  CDuJin(EquipPart: number): void {
    this.ask(ProtoId.C2SEquipDuJin_ID, { EquipPart }, { repeats: true });
  }

  CShenDuan(Part: number, Step: DivineStep): void {
    this.ask(ProtoId.C2SEquipShenDuan_ID, { Part, Step }, { repeats: true });
  }

  private onParts({ Parts, MasterLevel }: S2CEquipPos): void {
    const forge = EqDevM.I;
    const isNewMaster = MasterLevel !== forge.strength.masterLevel;
    forge.setParts(Parts);
    forge.strength.masterLevel = MasterLevel;
    E.I.onE(EId.On_EqpDevChanged);
    if (isNewMaster) E.I.onE(EId.On_EqpStrengthSuitChanged);
  }

  private onSoulCast({ ZhuHun }: S2CEquipZhuHun): void {
    if (!ZhuHun) return;
    // The role keeps its suits when a list is empty, but a change of soul can break the last one.
    RoleM.I.dicZhSuitInfo = {};
    RoleM.I.setEquipZhuhun(ZhuHun);
  }

  private onGilded({ EquipPart, NewLevel }: S2CEquipDuJin): void {
    RoleM.I.EquipDuJins[EquipPart] = new Msg.EquipDuJin({ EquipPart, DuJinLevel: NewLevel });
    E.I.onE(EId.On_EqpDujinBack, { NewLevel, EquipPart });
  }

  private onDivine({ Step, Info }: S2CEquipShenDuan): void {
    if (!Info) return;
    EqDevM.I.divine.setSDLvinfo(Info);
    E.I.onE(EId.On_EqpShenDuanInfo);
    if (Step === DivineStep.activate) E.I.onE(EId.On_EquipShenDuanActive, Info.Part);
    else E.I.onE(Step === DivineStep.level ? EId.On_EquipShenDuanLev : EId.On_EquipShenDuanGrade, Info.Part);
  }
}
