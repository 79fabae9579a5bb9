import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type MessageId, ProtoId } from '#types/proto';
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
    const onDone = <Reply extends { Tag: number }>(id: MessageId<Reply>, keep: (reply: Reply) => void) =>
      this.hear(id, (reply) => reply.Tag === 0 && keep(reply));
    this.hear(ProtoId.S2CUserPetA_ID, ({ P }) => model.setAllFairInfo(P));
    this.hear(ProtoId.S2CGetPetAMergeFv_ID, (reply) => model.setMergeFv(reply));
    onDone(ProtoId.S2CGetPetAMergeInfo_ID, (reply) => model.setHTXLInfo(reply));
    onDone(ProtoId.S2CGetPetAInfo_ID, ({ P }) => model.setFairInfo(P));
    onDone(ProtoId.S2CPetALevelUp_ID, ({ P }) => model.setFairInfo(P));
    onDone(ProtoId.S2CUnlockNewPetA_ID, (reply) => {
      model.setFairInfo(reply.P);
      bus.onE(EId.On_UnlockNewPetA, reply);
    });
    onDone(ProtoId.S2CPetABattlePos_ID, (reply) => {
      model.setFPosFair(reply);
      bus.onE(EId.On_PetABattlePos);
    });
    onDone(ProtoId.S2CPetAStarUp_ID, ({ P }) => {
      model.setFairInfo(P);
      bus.onE(EId.On_StarUpFair);
    });
    this.addE(EId.On_Login_Success, this.onLogin);
  }

  CSUserPetA(): void {
    NetMgr.I.sendMessage(ProtoId.C2SUserPetA_ID, {});
  }

  CSGetPAInfo(Id: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetPetAInfo_ID, { Id });
  }

  CSUlockNPetA(Id: number): void {
    this.ask(ProtoId.C2SUnlockNewPetA_ID, { Id }, ProtoId.S2CUnlockNewPetA_ID);
  }

  /** Position 0 lets her rest. */
  CSPABPos(Id: number, Pos: number): void {
    this.ask(ProtoId.C2SPetABattlePos_ID, { Id, Pos }, ProtoId.S2CPetABattlePos_ID);
  }

  CSPALevUp(Id: number, Auto: number, Times = 1): void {
    this.ask(ProtoId.C2SPetALevelUp_ID, { Id, Auto, Times }, ProtoId.S2CPetALevelUp_ID, { repeats: true });
  }

  CSPAStarUp(Id: number): void {
    this.ask(ProtoId.C2SPetAStarUp_ID, { Id }, ProtoId.S2CPetAStarUp_ID, { repeats: true });
  }

  sendMergeInfo(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetPetAMergeInfo_ID, {});
  }

  sendMergeFv(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetPetAMergeFv_ID, {});
  }

  /** The list, the merged record and its fight value. */
  sendAll(): void {
    this.CSUserPetA();
    this.sendMergeInfo();
    this.sendMergeFv();
  }

  activateMerge(): void {
    NetMgr.I.sendMessage(ProtoId.C2SPetAMergeActive_ID, {});
  }

  /** Fairy 0 empties the position. */
  place(Pos: number, PetAId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SPetAMergeUp_ID, { Pos, PetAId });
  }

  private onLogin(): void {
    this.sendMergeInfo();
    this.sendMergeFv();
    NetMgr.I.sendMessage(ProtoId.C2SGetAllEquipData_ID, {});
  }
}
