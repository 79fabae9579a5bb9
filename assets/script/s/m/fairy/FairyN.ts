import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type PetA, ProtoId } from '#types/proto';
import { FairyM } from './FairyM';

/** The messages of the heavenly fairies and the merged fairy. */
export class FairyN extends NetBse {
  static get I(): FairyN {
    return single(FairyN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    const bus = E.I;
    const model = FairyM.I;
    const onRaised = ({ P }: { P: PetA | null }) => {
      model.setFairInfo(P);
      // The merged fairy rises with those of whom she is made.
      if (P?.Use) this.sendMergeFv();
    };
    this.hear(ProtoId.S2CUserPetA_ID, ({ P }) => model.setAllFairInfo(P));
    this.hear(ProtoId.S2CGetPetAMergeFv_ID, (reply) => model.setMergeFv(reply));
    this.hearDone(ProtoId.S2CGetPetAMergeInfo_ID, (reply) => {
      model.setHTXLInfo(reply);
      this.sendMergeFv();
    });
    this.hearDone(ProtoId.S2CGetPetAInfo_ID, ({ P }) => model.setFairInfo(P));
    this.hearDone(ProtoId.S2CPetALevelUp_ID, onRaised);
    this.hearDone(ProtoId.S2CUnlockNewPetA_ID, (reply) => {
      model.setFairInfo(reply.P);
      bus.onE(EId.On_UnlockNewPetA, reply);
    });
    this.relay(ProtoId.S2CPetABattlePos_ID, EId.On_PetABattlePos, (reply) => model.setFPosFair(reply));
    this.relay(ProtoId.S2CPetAStarUp_ID, EId.On_StarUpFair, onRaised);
    this.addE(EId.On_Login_Success, this.onLogin);
  }

  CSUserPetA(): void {
    this.send(ProtoId.C2SUserPetA_ID);
  }

  CSGetPAInfo(Id: number): void {
    this.send(ProtoId.C2SGetPetAInfo_ID, { Id });
  }

  CSUlockNPetA(Id: number): void {
    this.ask(ProtoId.C2SUnlockNewPetA_ID, { Id });
  }

  /** Position 0 lets her rest. */
  CSPABPos(Id: number, Pos: number): void {
    this.ask(ProtoId.C2SPetABattlePos_ID, { Id, Pos });
  }

  CSPALevUp(Id: number, Auto: number, Times = 1): void {
    this.ask(ProtoId.C2SPetALevelUp_ID, { Id, Auto, Times }, { repeats: true });
  }

  CSPAStarUp(Id: number): void {
    this.ask(ProtoId.C2SPetAStarUp_ID, { Id }, { repeats: true });
  }

  sendMergeInfo(): void {
    this.send(ProtoId.C2SGetPetAMergeInfo_ID);
  }

  sendMergeFv(): void {
    this.send(ProtoId.C2SGetPetAMergeFv_ID);
  }

  /** The list, the merged record and, behind that, its fight value. */
  sendAll(): void {
    this.CSUserPetA();
    this.sendMergeInfo();
  }

  activateMerge(): void {
    this.send(ProtoId.C2SPetAMergeActive_ID);
  }

  /** Fairy 0 empties the position. */
  place(Pos: number, PetAId: number): void {
    this.send(ProtoId.C2SPetAMergeUp_ID, { Pos, PetAId });
  }

  private onLogin(): void {
    this.sendMergeInfo();
    this.send(ProtoId.C2SGetAllEquipData_ID);
  }
}
