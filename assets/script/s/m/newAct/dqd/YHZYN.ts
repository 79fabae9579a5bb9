import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of the fireworks night. */
export class YHZYN extends NetBse {
  static get I(): YHZYN {
    return single(YHZYN);
  }

  override init(): void {
    this.hear(ProtoId.S2CGetNightData_ID, EId.S2CGetNightData);
    this.hear(ProtoId.S2CNightMake_ID, EId.S2CNightMake);
    this.hear(ProtoId.S2CNightRewardLog_ID, EId.S2CNightRewardLog);
  }

  getData(ActId: number): void {
    this.send(ProtoId.C2SGetNightData_ID, { ActId });
  }

  /** False while one is being made. */
  makeYH(ActId: number, Id: number): boolean {
    return this.ask(ProtoId.C2SNightMake_ID, { ActId, Id }, { repeats: true });
  }

  rwdLog(ActId: number): void {
    this.send(ProtoId.C2SNightRewardLog_ID, { ActId });
  }
}
