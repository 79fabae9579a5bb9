import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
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
    const bus = E.I;
    this.hearDone(ProtoId.S2CActTheme2Lucky_ID, (luck) => bus.onE(EId.On_ActTheme2EGG, luck));
    this.hearDone(ProtoId.S2CActTheme2Do_ID, (prizes) => bus.onE(EId.On_ActTheme2EGGKnock, prizes));
    this.hearDone(ProtoId.S2CTheme2TreasuryState_ID, (state) => bus.onE(EId.On_ActTheme2Treasury, state));
    this.hearDone(ProtoId.S2CGetTaskPrize_ID, (reply) => bus.onE(EId.On_ActTheme2PrizeCB, reply));
  }

  /** Asks for the luck with each egg. */
  gAThemeD(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SActTheme2Lucky_ID, { ActId });
  }

  gEggDo(ActId: number, Type: number, Times: number): void {
    this.ask(ProtoId.C2SActTheme2Do_ID, { ActId, Type, Times }, ProtoId.S2CActTheme2Do_ID);
  }

  s_treasury(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2STheme2TreasuryState_ID, { ActId });
  }

  getBkPrize({ taskID }: ActZDBKTask): void {
    TaskNet.I.C2SGetTaskPrize(taskID, TaskType.TaskType_Activity);
  }
}
