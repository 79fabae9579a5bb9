import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of those who have come back. Their pages hear the replies themselves. */
export class PlayerBackN extends NetBse {
  static get I(): PlayerBackN {
    return single(PlayerBackN);
  }

  askRebates(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetBackRebatePlayerData_ID, { ActId });
  }

  claimRebate(ActId: number, RebateId: number): void {
    this.ask(ProtoId.C2SGetBackRebateReward_ID, { ActId, RebateId }, ProtoId.S2CGetBackRebateReward_ID, {
      quiet: true,
      refused: (tag) => console.info(`The rebate ${RebateId} is refused: ${tag}`),
    });
  }

  askIdleTimes(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetBackAFKPlayerData_ID, { ActId });
  }

  claimMeetGift(ActId: number): void {
    this.ask(ProtoId.C2SGetBackActMeetGift_ID, { ActId }, ProtoId.S2CGetBackActMeetGift_ID);
  }
}
