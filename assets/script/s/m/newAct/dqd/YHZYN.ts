import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of the fireworks night. */
export class YHZYN extends NetBse {
  static get I(): YHZYN {
    return single(YHZYN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetNightData_ID, (reply) => E.I.onE(EId.S2CGetNightData, reply));
    this.hear(ProtoId.S2CNightMake_ID, (reply) => E.I.onE(EId.S2CNightMake, reply));
    this.hear(ProtoId.S2CNightRewardLog_ID, (reply) => E.I.onE(EId.S2CNightRewardLog, reply));
  }

  getData(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetNightData_ID, { ActId });
  }

  /** False while one is being made. */
  makeYH(ActId: number, Id: number): boolean {
    return this.ask(ProtoId.C2SNightMake_ID, { ActId, Id }, ProtoId.S2CNightMake_ID, { repeats: true });
  }

  rwdLog(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SNightRewardLog_ID, { ActId });
  }
}
