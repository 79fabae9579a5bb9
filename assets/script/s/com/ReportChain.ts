import { BtlCfg } from '#m/cfg/BtlCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { ModBse } from '#m/ui/ModBse';
import type { S2CBattlefieldReport } from '#types/proto';
import { CommonNet } from './CommonNet';

export enum ChainRequest {
  next,
  stop,
}

/**
 * One long fight that the server hands out report by report. One plays while the next is asked for. A reply without
 * steps is the end, and so is the first reply after a skip.
 */
export class ReportChain {
  /** From the first report to the reply that ends the chain. */
  private kind: number | null = null;
  private isPlaying = false;
  private isSkipped = false;
  private queued: S2CBattlefieldReport[] = [];

  /**
   * The chain ends with its owner, a model. `ask` sends the feature's request. Hand its reply to `receive`, and nothing
   * for a refusal or a time-out.
   */
  constructor(
    owner: ModBse,
    private readonly ask: (kind: number, request: ChainRequest) => void,
  ) {
    E.I.addE(EId.On_FIGHT_REAL_END, (_win, report) => this.fightEnded(report), owner);
    E.I.addE(EId.On_STOP_FIGHT, () => this.skip(), owner);
  }

  receive(report?: S2CBattlefieldReport | null): void {
    if (!report?.S.length || this.isSkipped) {
      this.kind = null;
      this.isPlaying = this.isSkipped = false;
      this.queued = [];
      BtlCfg.I.isEndFight = true;
    } else if (this.isPlaying) {
      this.queued.push(report);
    } else {
      BtlCfg.I.isEndFight = false;
      this.play(report);
    }
  }

  private play(report: S2CBattlefieldReport): void {
    CommonNet.I.fightNeedCloseAll = this.kind === null;
    this.kind = report.T;
    E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report);
    // Before its first map, and while another loads, the scene shows nothing, and tells no end either.
    this.isPlaying = BtlCfg.I.fightType === report.T;
    if (this.isPlaying) this.ask(report.T, ChainRequest.next);
    else this.skip();
  }

  private fightEnded({ T }: S2CBattlefieldReport): void {
    if (T !== this.kind) return;
    this.isPlaying = false;
    const next = this.queued.shift();
    if (next) this.play(next);
  }

  private skip(): void {
    if (this.kind === null || this.isSkipped) return;
    this.isSkipped = true;
    this.isPlaying = CommonNet.I.fightNeedCloseAll = false;
    this.queued = [];
    this.ask(this.kind, ChainRequest.stop);
  }
}
