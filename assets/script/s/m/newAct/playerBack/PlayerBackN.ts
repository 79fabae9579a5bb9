import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of those who have come back. Their pages hear the replies themselves. */
export class PlayerBackN extends NetBse {
  static get I(): PlayerBackN {
    return single(PlayerBackN);
  }

  askRebates(ActId: number): void {
    this.send(ProtoId.C2SGetBackRebatePlayerData_ID, { ActId });
  }

  claimRebate(ActId: number, RebateId: number): void {
    const request = { ActId, RebateId };
    this.ask(ProtoId.C2SGetBackRebateReward_ID, request, {
      quiet: true,
      refused: (tag) => console.info(`The rebate ${RebateId} is refused: ${tag}`),
    });
  }

  askIdleTimes(ActId: number): void {
    this.send(ProtoId.C2SGetBackAFKPlayerData_ID, { ActId });
  }

  claimMeetGift(ActId: number): void {
    this.ask(ProtoId.C2SGetBackActMeetGift_ID, { ActId });
  }
}
