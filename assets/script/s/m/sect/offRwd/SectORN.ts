import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { FairyN } from '#s/m/fairy/FairyN';
import {
  ProtoId as P,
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
    this.relay(P.S2CPlayerXZXS_ID, EId.S2CPlayerXZXS, (record) => (SectORM.I.offRwdData = record));
    this.hear(P.S2CXZXSGetAllCanStartTask_ID, this.onProposals);
    this.relay(P.S2COtherHelpPartner_ID, EId.UptOtherHelpPartner, ({ Partners }) => (SectORM.I.lent = Partners));
  }

  C2SXZXSStartTask(Data: XZXSStartTaskData, done?: () => void): void {
    this.ask(P.C2SXZXSStartTask_ID, { Data }, { done, alsoBy: [P.S2CPlayerXZXS_ID] });
  }

  C2SXZXSOneKeyStartTask(Tasks: XZXSTask[]): void {
    this.ask(P.C2SXZXSOneKeyStartTask_ID, { Tasks }, { alsoBy: [P.S2CPlayerXZXS_ID] });
  }

  C2SXZXSGetAllCanStartTask(): void {
    this.send(P.C2SXZXSGetAllCanStartTask_ID);
  }

  C2SOtherHelpPartner(): void {
    this.send(P.C2SOtherHelpPartner_ID);
  }

  CSAllPet2(): void {
    this.send(P.C2SAllPet2_ID);
  }

  C2SUserPetA(): void {
    FairyN.I.CSUserPetA();
  }

  claim(TaskId: number): void {
    this.ask(P.C2SXZXSGetPrize_ID, { TaskId });
  }

  refresh(): void {
    this.ask(P.C2SXZXSRefresh_ID);
  }

  /** All whom the player lends from now on. */
  lend(Partners: XZXSPartner[], done: () => void): void {
    this.ask(P.C2SSetHelpPartner_ID, { Partners }, { done });
  }

  private onProposals({ Tasks }: S2CXZXSGetAllCanStartTask): void {
    const { tempTskPtrs } = SectORM.I;
    tempTskPtrs.clear();
    for (const { TaskId, partners } of Tasks) tempTskPtrs.set(TaskId, partners);
    E.I.onE(EId.S2CXZXSGetAllCanStartTask);
  }
}
