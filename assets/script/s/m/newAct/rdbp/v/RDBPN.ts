import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { CampPKN } from './CampPKN';
import { RDBPM } from './RDBPM';

/** The requests of the heat vote. */
export class RDBPN extends CampPKN {
  static get I(): RDBPN {
    return single(RDBPN);
  }

  protected get model(): RDBPM {
    return RDBPM.I;
  }

  override init(): void {
    const { model } = this;
    const bus = E.I;
    this.hearOurs(ProtoId.S2CCampPKInfo_ID, (info) => {
      model.setActData(info);
      bus.onE(EId.On_Act_RDBP_Info, info.ActId);
    });
    this.hearOurs(ProtoId.S2CSelectCamp_ID, ({ ActId, Camp }) => {
      model.setCamp(Camp);
      bus.onE(EId.On_Act_RDBP_CAMP_SEL, ActId);
    });
    this.hearOurs(ProtoId.S2CDoVote_ID, ({ ActId }) => bus.onE(EId.On_Act_RDBP_DoVote, ActId));
    this.hearOurs(ProtoId.S2CReceiveActReachReward_ID, ({ ActId, RewardId, Type }) => {
      model.setRewards(RewardId, Type);
      bus.onE(EId.On_Act_RDBP_Info, ActId);
    });
    this.hearOurs(ProtoId.S2CCampRewardRecords_ID, (reply) => bus.onE(EId.On_Act_RDBP_REWLOG, reply));
  }

  sendCampRewardLog(ActId: number): void {
    this.send(ProtoId.C2SCampRewardRecords_ID, { ActId });
  }
}
