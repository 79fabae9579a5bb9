import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CActTheme3Data } from '#types/proto';
import { QlxrM } from './QlxrM';

/** The requests of the search for immortals. */
export class QlxrN extends NetBse {
  static get I(): QlxrN {
    return single(QlxrN);
  }

  override init(): void {
    this.hear(ProtoId.S2CActTheme3Data_ID, this.onData);
    const finished = ProtoId.S2CActTheme3TaskFastFinish_ID;
    this.hearDone(finished, (reply) => E.I.onE(EId.On_ActTheme3TaskFastFinish, reply));
  }

  CSActTheme3Data(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SActTheme3Data_ID, { ActId });
  }

  CSActTheme3TFastF(ActId: number, TaskId: number): void {
    const reply = ProtoId.S2CActTheme3TaskFastFinish_ID;
    this.ask(ProtoId.C2SActTheme3TaskFastFinish_ID, { ActId, TaskId }, reply);
  }

  private onData({ Tag, ActId, IsActive, IsDiscount }: S2CActTheme3Data): void {
    if (Tag || ActId !== QlxrM.I.ActId) return;
    QlxrM.I.isActJH = Number(IsActive);
    QlxrM.I.isDisBuy = IsDiscount;
    E.I.onE(EId.On_ActTheme3Data);
  }
}
