import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { FairyN } from '#s/m/fairy/FairyN';
import {
  ProtoId as P,
  type S2COtherHelpPartner,
  type S2CPlayerXZXS,
  type S2CXZXSGetAllCanStartTask,
  type XZXSPartner,
  type XZXSStartTaskData,
  type XZXSTask,
} from '#types/proto';
import { SectORM } from './SectORM';

/** The messages of the bounty tasks. */
export class SectORN extends NetBse {
  static get I(): SectORN {
    return single(SectORN);
  }

  override init(): void {
    this.hear(P.S2CPlayerXZXS_ID, this.onRecord);
    this.hear(P.S2CXZXSGetAllCanStartTask_ID, this.onProposals);
    this.hear(P.S2COtherHelpPartner_ID, this.onLent);
  }

  C2SXZXSStartTask(Data: XZXSStartTaskData, done?: () => void): void {
    this.ask(P.C2SXZXSStartTask_ID, { Data }, P.S2CXZXSStartTask_ID, { done, alsoBy: [P.S2CPlayerXZXS_ID] });
  }

  C2SXZXSOneKeyStartTask(Tasks: XZXSTask[]): void {
    this.ask(P.C2SXZXSOneKeyStartTask_ID, { Tasks }, P.S2CXZXSOneKeyStartTask_ID, {
      alsoBy: [P.S2CPlayerXZXS_ID],
    });
  }

  C2SXZXSGetAllCanStartTask(): void {
    NetMgr.I.sendMessage(P.C2SXZXSGetAllCanStartTask_ID, {});
  }

  C2SOtherHelpPartner(): void {
    NetMgr.I.sendMessage(P.C2SOtherHelpPartner_ID, {});
  }

  CSAllPet2(): void {
    NetMgr.I.sendMessage(P.C2SAllPet2_ID, {});
  }

  C2SUserPetA(): void {
    FairyN.I.CSUserPetA();
  }

  claim(TaskId: number): void {
    this.ask(P.C2SXZXSGetPrize_ID, { TaskId }, P.S2CXZXSGetPrize_ID);
  }

  refresh(): void {
    this.ask(P.C2SXZXSRefresh_ID, {}, P.S2CXZXSRefresh_ID);
  }

  /** All whom the player lends from now on. */
  lend(Partners: XZXSPartner[], done: () => void): void {
    this.ask(P.C2SSetHelpPartner_ID, { Partners }, P.S2CSetHelpPartner_ID, { done });
  }

  private onRecord(record: S2CPlayerXZXS): void {
    SectORM.I.offRwdData = record;
    E.I.onE(EId.S2CPlayerXZXS);
  }

  private onProposals({ Tasks }: S2CXZXSGetAllCanStartTask): void {
    const { tempTskPtrs } = SectORM.I;
    tempTskPtrs.clear();
    for (const { TaskId, partners } of Tasks) tempTskPtrs.set(TaskId, partners);
    E.I.onE(EId.S2CXZXSGetAllCanStartTask);
  }

  private onLent({ Partners }: S2COtherHelpPartner): void {
    SectORM.I.lent = Partners;
    E.I.onE(EId.UptOtherHelpPartner);
  }
}
