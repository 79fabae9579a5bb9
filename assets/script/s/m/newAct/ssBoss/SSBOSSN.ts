import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { ProtoId } from '#types/proto';
import { SSBOSSM } from './SSBOSSM';

/** The requests of the beast boss. */
export class SSBOSSN extends NetBse {
  static get I(): SSBOSSN {
    return single(SSBOSSN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CGetSSBossData_ID, (reply) => SSBOSSM.I.setActData(reply));
    this.relay(ProtoId.S2CSSBossBuyTimes_ID, EId.On_Act_SSBOSS_BuyTimes);
  }

  sendGetSSBossData(ActId: number): void {
    this.ask(ProtoId.C2SGetSSBossData_ID, { ActId }, { quiet: true });
  }

  sendSSBossFight(ActId: number): void {
    OwnFights.I.ask({ kinds: BATTLE_TYPE.SSBOSS }, ProtoId.C2SSSBossFight_ID, { ActId }, { quiet: true });
  }

  sendSSBossBuyTimes(ActId: number): void {
    this.ask(ProtoId.C2SSSBossBuyTimes_ID, { ActId }, { quiet: true });
  }
}
