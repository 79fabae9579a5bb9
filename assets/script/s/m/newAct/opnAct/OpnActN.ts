import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { RushN } from '#s/m/xinFCB/RushN';
import { ProtoId } from '#types/proto';
import { OpnActM } from './OpnActM';

/** The requests of the opening activities: the title of the newly wed, and the turntable that the rushes have too. */
export class OpnActN extends NetBse {
  static get I(): OpnActN {
    return single(OpnActN);
  }

  /** A page decides what a refusal means to it. The draw and its log are relayed by `RushN`. */
  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CGetActLiangYuanState_ID, (reply) => bus.onE(EId.On_S2CGetActLiangYuanState, reply));
    this.hear(ProtoId.S2CGetActLiangYuanLog_ID, (reply) => bus.onE(EId.On_S2CGetActLiangYuanLog, reply));
    this.hear(ProtoId.S2CActLiangYuanReceive_ID, (reply) => bus.onE(EId.On_S2CActLiangYuanReceive, reply));
    this.hear(ProtoId.S2CGetActTurntabInfo_ID, (reply) => bus.onE(EId.On_S2CGetActTurntabInfo, reply));
    const slots = ProtoId.S2CGetActTurntabData_ID;
    this.hearDone(slots, (reply) => OpnActM.I.turnDt(reply));
    this.hear(slots, (reply) => bus.onE(EId.On_S2CGetActTurntabData, reply));
  }

  gMarS(Aid: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetActLiangYuanState_ID, { Aid });
  }

  gMarD(Aid: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetActLiangYuanLog_ID, { Aid });
  }

  gMarP(Aid: number): void {
    this.ask(ProtoId.C2SActLiangYuanReceive_ID, { Aid }, ProtoId.S2CActLiangYuanReceive_ID);
  }

  gPCfg(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetActTurntabInfo_ID, { ActId });
  }

  gPInfo(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetActTurntabData_ID, { ActId });
  }

  draw(actId: number, type: number): void {
    RushN.I.draw(actId, type);
  }

  gLog(actId: number): void {
    RushN.I.gLog(actId, 0);
  }
}
