import { SceneBattle } from '#m/battle/SceneBattle';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGetQieCuoReport } from '#types/proto';
import { QieCuoM } from './QieCuoM';

/** Challenges, the record of past spars, and their reports. */
export class QieCuoN extends NetBse {
  static get I(): QieCuoN {
    return single(QieCuoN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.relay(ProtoId.S2CQieCuo_ID, EId.On_QieCuo_SUCC, () => QieCuoM.I.HideUI());
    this.hear(ProtoId.S2CGetQieCuoLog_ID, (reply) => QieCuoM.I.SetData(reply));
    this.hearDone(ProtoId.S2CGetQieCuoReport_ID, this.onReport);
  }

  C2SQieCuo(UserId: number): void {
    this.ask(ProtoId.C2SQieCuo_ID, { UserId });
  }

  C2SGetQieCuoLog(): void {
    this.send(ProtoId.C2SGetQieCuoLog_ID);
  }

  C2SGetQieCuoReport(UserId1: number, UserId2: number, FightTimestamp: number): void {
    const request = { UserId1, UserId2, FightTimestamp };
    this.ask(ProtoId.C2SGetQieCuoReport_ID, request, {
      refused: () => (QieCuoM.I.IsPlayBacking = false),
    });
  }

  private onReport({ Report }: S2CGetQieCuoReport): void {
    if (Report) QieCuoM.I.HideUI(Report);
    if (Report) SceneBattle.instance?.initData(Report);
    if (!SceneBattle.instance?.fight) QieCuoM.I.ShowUI();
  }
}
