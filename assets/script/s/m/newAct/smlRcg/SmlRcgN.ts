import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import {
  type C2SActRechargeTurntabItem,
  type C2SActRechargeTurntabReward,
  type C2SGetRechargeTurntabLog,
  ProtoId,
  type S2CActRechargeTurntabItem,
  type S2CActRechargeTurntabReward,
  type S2CGetActRechargeTurntabInfo,
  type Sent,
} from '#types/proto';
import { SmlRcgM } from './SmlRcgM';

/** The requests of the recharge turntable and of the gear draw. */
export class SmlRcgN extends NetBse {
  static get I(): SmlRcgN {
    return single(SmlRcgN);
  }

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CGetActRechargeTurntabInfo_ID, this.onInfo);
    this.hearDone(ProtoId.S2CActRechargeTurntabItem_ID, this.onDrawn);
    this.hear(ProtoId.S2CActRechargeTurntabReward_ID, this.onReward);
    const log = ProtoId.S2CGetRechargeTurntabLog_ID;
    this.hearDone(log, (reply) => bus.onE(EId.On_S2CGetRechargeTurntabLog, reply));
    const gears = ProtoId.S2CGetRechargeGearData_ID;
    this.hearDone(gears, (reply) => SmlRcgM.I.setGetRGeardata(reply));
    this.hearDone(ProtoId.S2CRechargeGearDraw_ID, (reply) => SmlRcgM.I.setRGearDraw(reply));
  }

  C2SGARTI(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetActRechargeTurntabInfo_ID, { ActId });
  }

  /** False while a draw waits for its reply. */
  C2SARTI(record: Sent<C2SActRechargeTurntabItem>, refused: () => void): boolean {
    return this.ask(ProtoId.C2SActRechargeTurntabItem_ID, record, ProtoId.S2CActRechargeTurntabItem_ID, {
      refused,
      quiet: true,
    });
  }

  C2SARTR(record: Sent<C2SActRechargeTurntabReward>): void {
    this.ask(ProtoId.C2SActRechargeTurntabReward_ID, record, ProtoId.S2CActRechargeTurntabReward_ID, { quiet: true });
  }

  C2SGRTL(record: Sent<C2SGetRechargeTurntabLog>): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetRechargeTurntabLog_ID, record);
  }

  CSGetRechargeGearD(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetRechargeGearData_ID, { ActId });
  }

  /** False while a draw waits for its reply. */
  CSRechargeGDraw(ActId: number, refused: () => void): boolean {
    return this.ask(ProtoId.C2SRechargeGearDraw_ID, { ActId }, ProtoId.S2CRechargeGearDraw_ID, {
      refused,
      quiet: true,
    });
  }

  private onInfo(reply: S2CGetActRechargeTurntabInfo): void {
    SmlRcgM.I.ActRecTurInfo = reply;
    E.I.onE(EId.On_S2CGetActRechargeTurntabInfo);
  }

  private onDrawn(reply: S2CActRechargeTurntabItem): void {
    SmlRcgM.I.ActRecTurItem = reply;
    E.I.onE(EId.On_S2CActRechargeTurntabItem);
  }

  private onReward({ Tag, RewardId }: S2CActRechargeTurntabReward): void {
    const info = SmlRcgM.I.ActRecTurInfo;
    if (Tag || !info) return;
    info.RewardId = RewardId;
    E.I.onE(EId.On_S2CGetActRechargeTurntabInfo);
  }
}
