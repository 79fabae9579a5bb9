import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';
import { CampPKN } from '#s/m/newAct/rdbp/v/CampPKN';
import { ProtoId } from '#types/proto';
import { SSBPM } from './SSBPM';

/** The requests of the popularity vote. */
export class SSBPN extends CampPKN {
  static get I(): SSBPN {
    return single(SSBPN);
  }

  protected get model(): SSBPM {
    return SSBPM.I;
  }

  override init(): void {
    const { model } = this;
    const bus = E.I;
    this.hearOurs(ProtoId.S2CCampPKInfo_ID, (info) => {
      model.setActData(info);
      bus.onE(EId.On_Act_SSBP_Info, info.ActId);
    });
    this.hearOurs(ProtoId.S2CSelectCamp_ID, ({ ActId, Camp }) => {
      model.setCamp(Camp);
      bus.onE(EId.On_Act_SSBP_CAMP, ActId);
    });
    this.hearOurs(ProtoId.S2CDoVote_ID, (reply) => {
      model.setMyScore(reply);
      bus.onE(EId.On_Act_SSBP_Score, reply.ActId);
    });
    this.hearOurs(ProtoId.S2CReceiveActReachReward_ID, ({ ActId, RewardId }) => {
      model.setRewards(RewardId);
      bus.onE(EId.On_Act_SSBP_Info, ActId);
    });
  }
}
