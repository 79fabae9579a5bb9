import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import {
  type C2SActRechargeTurntabItem,
  type C2SActRechargeTurntabReward,
  type C2SGetRechargeTurntabLog,
  ProtoId,
  type S2CActRechargeTurntabReward,
  type Sent,
} from '#types/proto';
import { SmlRcgM } from './SmlRcgM';

/** The requests of the recharge turntable and of the gear draw. */
export class SmlRcgN extends NetBse {
  static get I(): SmlRcgN {
    return single(SmlRcgN);
  }

  override init(): void {
    this.relay(ProtoId.S2CGetActRechargeTurntabInfo_ID, EId.On_S2CGetActRechargeTurntabInfo, (reply) => {
      SmlRcgM.I.ActRecTurInfo = reply;
    });
    this.relay(ProtoId.S2CActRechargeTurntabItem_ID, EId.On_S2CActRechargeTurntabItem, (reply) => {
      SmlRcgM.I.ActRecTurItem = reply;
    });
    this.hear(ProtoId.S2CActRechargeTurntabReward_ID, this.onReward);
    this.hearDone(ProtoId.S2CGetRechargeTurntabLog_ID, EId.On_S2CGetRechargeTurntabLog);
    this.hearDone(ProtoId.S2CGetRechargeGearData_ID, (reply) => SmlRcgM.I.setGetRGeardata(reply));
    this.hearDone(ProtoId.S2CRechargeGearDraw_ID, (reply) => SmlRcgM.I.setRGearDraw(reply));
  }

  C2SGARTI(ActId: number): void {
    this.send(ProtoId.C2SGetActRechargeTurntabInfo_ID, { ActId });
  }

  /** False while a draw waits for its reply. */
  C2SARTI(record: Sent<C2SActRechargeTurntabItem>, refused: () => void): boolean {
    return this.ask(ProtoId.C2SActRechargeTurntabItem_ID, record, {
      refused,
      quiet: true,
    });
  }

  C2SARTR(record: Sent<C2SActRechargeTurntabReward>): void {
    this.ask(ProtoId.C2SActRechargeTurntabReward_ID, record, { quiet: true });
  }

  C2SGRTL(record: Sent<C2SGetRechargeTurntabLog>): void {
    this.send(ProtoId.C2SGetRechargeTurntabLog_ID, record);
  }

  CSGetRechargeGearD(ActId: number): void {
    this.send(ProtoId.C2SGetRechargeGearData_ID, { ActId });
  }

  /** False while a draw waits for its reply. */
  CSRechargeGDraw(ActId: number, refused: () => void): boolean {
    return this.ask(ProtoId.C2SRechargeGearDraw_ID, { ActId }, { refused, quiet: true });
  }

  private onReward({ Tag, RewardId }: S2CActRechargeTurntabReward): void {
    const info = SmlRcgM.I.ActRecTurInfo;
    if (Tag || !info) return;
    info.RewardId = RewardId;
    E.I.onE(EId.On_S2CGetActRechargeTurntabInfo);
  }
}
