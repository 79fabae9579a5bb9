import { EId } from '#m/net/EId';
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
    this.hear(ProtoId.S2CGetActLiangYuanState_ID, EId.On_S2CGetActLiangYuanState);
    this.hear(ProtoId.S2CGetActLiangYuanLog_ID, EId.On_S2CGetActLiangYuanLog);
    this.hear(ProtoId.S2CActLiangYuanReceive_ID, EId.On_S2CActLiangYuanReceive);
    this.hear(ProtoId.S2CGetActTurntabInfo_ID, EId.On_S2CGetActTurntabInfo);
    const slots = ProtoId.S2CGetActTurntabData_ID;
    this.hearDone(slots, (reply) => OpnActM.I.turnDt(reply));
    this.hear(slots, EId.On_S2CGetActTurntabData);
  }

  gMarS(Aid: number): void {
    this.send(ProtoId.C2SGetActLiangYuanState_ID, { Aid });
  }

  gMarD(Aid: number): void {
    this.send(ProtoId.C2SGetActLiangYuanLog_ID, { Aid });
  }

  gMarP(Aid: number): void {
    this.ask(ProtoId.C2SActLiangYuanReceive_ID, { Aid });
  }

  gPCfg(ActId: number): void {
    this.send(ProtoId.C2SGetActTurntabInfo_ID, { ActId });
  }

  gPInfo(ActId: number): void {
    this.send(ProtoId.C2SGetActTurntabData_ID, { ActId });
  }

  draw(actId: number, type: number): void {
    RushN.I.draw(actId, type);
  }

  gLog(actId: number): void {
    RushN.I.gLog(actId, 0);
  }
}
