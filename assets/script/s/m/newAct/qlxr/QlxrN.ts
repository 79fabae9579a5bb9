import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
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
    this.hearDone(ProtoId.S2CActTheme3TaskFastFinish_ID, EId.On_ActTheme3TaskFastFinish);
  }

  CSActTheme3Data(ActId: number): void {
    this.send(ProtoId.C2SActTheme3Data_ID, { ActId });
  }

  CSActTheme3TFastF(ActId: number, TaskId: number): void {
    this.ask(ProtoId.C2SActTheme3TaskFastFinish_ID, { ActId, TaskId });
  }

  private onData({ Tag, ActId, IsActive, IsDiscount }: S2CActTheme3Data): void {
    if (Tag || ActId !== QlxrM.I.ActId) return;
    QlxrM.I.isActJH = Number(IsActive);
    QlxrM.I.isDisBuy = IsDiscount;
    E.I.onE(EId.On_ActTheme3Data);
  }
}
