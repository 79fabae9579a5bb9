import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskType } from '#s/m/task/TaskType';
import { ProtoId } from '#types/proto';
import type { ActZDBKTask } from './ZDM';

/** The messages of the eggs. A refusal is told by `ask`, and changes nothing. */
export class ZDN extends NetBse {
  static get I(): ZDN {
    return single(ZDN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CActTheme2Lucky_ID, EId.On_ActTheme2EGG);
    this.hearDone(ProtoId.S2CActTheme2Do_ID, EId.On_ActTheme2EGGKnock);
    this.hearDone(ProtoId.S2CTheme2TreasuryState_ID, EId.On_ActTheme2Treasury);
    this.hearDone(ProtoId.S2CGetTaskPrize_ID, EId.On_ActTheme2PrizeCB);
  }

  /** Asks for the luck with each egg. */
  gAThemeD(ActId: number): void {
    this.send(ProtoId.C2SActTheme2Lucky_ID, { ActId });
  }

  gEggDo(ActId: number, Type: number, Times: number): void {
    this.ask(ProtoId.C2SActTheme2Do_ID, { ActId, Type, Times });
  }

  s_treasury(ActId: number): void {
    this.send(ProtoId.C2STheme2TreasuryState_ID, { ActId });
  }

  getBkPrize({ taskID }: ActZDBKTask): void {
    TaskNet.I.C2SGetTaskPrize(taskID, TaskType.TaskType_Activity);
  }
}
