import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { BJYSM } from './BJYSM';

/** The requests of the worship. */
export class BJYSN extends NetBse {
  static get I(): BJYSN {
    return single(BJYSN);
  }

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CActWorship_ID, EId.On_S2CActWorship);
    this.hearDone(ProtoId.S2CGetWorshipRecord_ID, EId.On_S2CGetWorshipRecord);
    this.relay(ProtoId.S2CGetWorshipPlayerData_ID, EId.On_UptWorshipPlayerData, (reply) =>
      BJYSM.I.setWorshipData(reply),
    );
    this.hearDone(ProtoId.S2CRecvStepReward_ID, (reply) => {
      BJYSM.I.setClaimed(reply.ActId, reply.RewardId);
      bus.onE(EId.On_S2CRecvStepReward, reply);
    });
  }

  c_worship(ActId: number, ItemId: number, Auto = 0, refused?: () => void): void {
    const outcomes = { refused, repeats: true };
    this.ask(ProtoId.C2SActWorship_ID, { ActId, ItemId, Auto }, outcomes);
    BJYSM.I.isShowAni = true;
  }

  c_worshipLog(ActId: number): void {
    this.send(ProtoId.C2SGetWorshipRecord_ID, { ActId });
  }

  c_worshipData(ActId: number): void {
    this.send(ProtoId.C2SGetWorshipPlayerData_ID, { ActId });
  }

  c_getStepRwd(ActId: number, RewardId: number): void {
    this.ask(ProtoId.C2SRecvStepReward_ID, { ActId, RewardId });
  }
}
