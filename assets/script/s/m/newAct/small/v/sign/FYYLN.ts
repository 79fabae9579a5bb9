import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { RushN } from '#s/m/xinFCB/RushN';
import { ProtoId, type S2CGetSignActPlayerData, type S2CReceiveActReachReward } from '#types/proto';
import { FYYLM } from './FYYLM';

/** The requests of the sign-in activities. */
export class FYYLN extends NetBse {
  static get I(): FYYLN {
    return single(FYYLN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CGetSignActPlayerData_ID, this.onData);
    this.hearDone(ProtoId.S2CReceiveActReachReward_ID, this.onClaimed);
  }

  sendGetSignActPlayerData(ActId: number): void {
    this.send(ProtoId.C2SGetSignActPlayerData_ID, { ActId });
  }

  sendGetReward(actId: number, rewardId: number, type: number): void {
    RushN.I.CSReCActReachR(actId, rewardId, type);
  }

  private onData(record: S2CGetSignActPlayerData): void {
    FYYLM.I.setActData(record);
    E.I.onE(EId.On_S2CGetSignActPlayerData, record.ActId);
  }

  private onClaimed(reply: S2CReceiveActReachReward): void {
    FYYLM.I.setActRewardData(reply.ActId, reply.RewardId);
    E.I.onE(EId.On_UpdateReward, reply);
  }
}
