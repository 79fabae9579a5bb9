import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { Msg, ProtoId, type S2CCatchPet, type S2CPrizeReport } from '#types/proto';
import { Outcome } from './kinds';

/** The network module of fight results: keeps the latest prize report and the latest catch. */
export class BatRtN extends NetBse {
  static get I(): BatRtN {
    return single(BatRtN);
  }

  /** A feature whose own message carries the prize puts it here before its fight ends. */
  curPrizeReport: S2CPrizeReport | null = null;
  catchResult: S2CCatchPet | null = null;
  /** The function that the player was sent to from a lost fight; 0 after any later jump. */
  CurFunkLinkiD = 0;

  override init(): void {
    this.hear(ProtoId.S2CPrizeReport_ID, this.takePrize);
    this.hear(ProtoId.S2CCatchPet_ID, this.takeCatch);
    this.addE(EId.On_LinkTo, this.forgetShortcut);
  }

  send_S2CCatchPet(): void {
    this.send(ProtoId.C2SCatchPet_ID);
  }

  private takePrize(report: S2CPrizeReport): void {
    this.curPrizeReport = new Msg.S2CPrizeReport({ ...report, Items: [...report.Items] });
    if (report.Type === Outcome.quickWin || report.Type === Outcome.sweep) E.I.onE(EId.On_JJC_Second);
    E.I.onE(EId.On_PrizeReport, report);
  }

  private takeCatch(result: S2CCatchPet): void {
    this.catchResult = { ...result };
  }

  private forgetShortcut(): void {
    this.CurFunkLinkiD = 0;
  }
}
