import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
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
    this.hearDone(ProtoId.S2CActWorship_ID, (reply) => bus.onE(EId.On_S2CActWorship, reply));
    const log = ProtoId.S2CGetWorshipRecord_ID;
    this.hearDone(log, (reply) => bus.onE(EId.On_S2CGetWorshipRecord, reply));
    this.hearDone(ProtoId.S2CGetWorshipPlayerData_ID, (reply) => {
      BJYSM.I.setWorshipData(reply);
      bus.onE(EId.On_UptWorshipPlayerData);
    });
    this.hearDone(ProtoId.S2CRecvStepReward_ID, (reply) => {
      BJYSM.I.setClaimed(reply.ActId, reply.RewardId);
      bus.onE(EId.On_S2CRecvStepReward, reply);
    });
  }

  c_worship(ActId: number, ItemId: number, Auto = 0, refused?: () => void): void {
    const outcomes = { refused, repeats: true };
    this.ask(ProtoId.C2SActWorship_ID, { ActId, ItemId, Auto }, ProtoId.S2CActWorship_ID, outcomes);
    BJYSM.I.isShowAni = true;
  }

  c_worshipLog(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetWorshipRecord_ID, { ActId });
  }

  c_worshipData(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetWorshipPlayerData_ID, { ActId });
  }

  c_getStepRwd(ActId: number, RewardId: number): void {
    this.ask(ProtoId.C2SRecvStepReward_ID, { ActId, RewardId }, ProtoId.S2CRecvStepReward_ID);
  }
}
