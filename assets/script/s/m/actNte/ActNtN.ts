import { Link } from '#m/mgr/Link';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ActComM } from '#s/com/actCom/ActComM';
import { type ActPreReport, ProtoId } from '#types/proto';

/** Which timed activities the server runs, and the small requests of the platform's gifts. */
export class ActNtN extends NetBse {
  static get I(): ActNtN {
    return single(ActNtN);
  }

  /** By activity id. */
  readonly preList = new Map<number, ActPreReport>();

  override init(): void {
    this.hear(ProtoId.S2CActList_ID, ({ ActPreReport }) => this.begun(ActPreReport));
    this.hear(ProtoId.S2CActStartPre_ID, ({ ActPreReport }) => this.begun(ActPreReport ? [ActPreReport] : []));
    this.hear(ProtoId.S2CActOverPre_ID, ({ AId }) => this.ended(AId));
    this.hear(ProtoId.S2CActShowWindow_ID, ({ AId }) => this.onActShow1(AId));
    this.hear(ProtoId.S2CGetBindPhoneInfo_ID, EId.On_S2CGetBindPhoneInfo);
    this.hear(ProtoId.S2CGetMpFocusInfo_ID, EId.On_S2CGetMpFocusInfo);
  }

  isRunning(actId: number): boolean {
    return this.preList.has(actId);
  }

  C2SMpFocusReward(ActId: number): void {
    this.send(ProtoId.C2SMpFocusReward_ID, { ActId });
  }

  C2SBindPhoneReward(ActId: number): void {
    this.send(ProtoId.C2SBindPhoneReward_ID, { ActId });
  }

  C2SAuthPoliteGetPrize(ActId: number): void {
    this.ask(ProtoId.C2SAuthPoliteGetPrize_ID, { ActId }, { quiet: true });
  }

  C2SGetBindPhoneInfo(AppId: number, ChannelId: number): void {
    this.send(ProtoId.C2SGetBindPhoneInfo_ID, { AppId, ChannelId });
  }

  C2SGetMpFocusInfo(AppId: number, ChannelId: number): void {
    this.send(ProtoId.C2SGetMpFocusInfo_ID, { AppId, ChannelId });
  }

  private begun(reports: readonly ActPreReport[]): void {
    for (const report of reports) this.preList.set(report.AId, report);
    E.I.onE(EId.On_ActStartChange);
  }

  private ended(actId: number): void {
    this.preList.delete(actId);
    E.I.onE(EId.On_ActStartChange);
  }

  private onActShow1(actId: number): void {
    const row = ActComM.I.getActCfg(actId);
    if (row && Game.I.ServerOpenAge >= row.StartDay) Link.I.To(row.ClientFuncId);
  }
}
