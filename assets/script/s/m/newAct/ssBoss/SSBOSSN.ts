import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { comeBack } from '#m/ui/comeBack';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { CommonNet } from '#s/com/CommonNet';
import { openActivity } from '#s/m/activy/EntranceByType';
import { ProtoId } from '#types/proto';
import { SSBOSSM } from './SSBOSSM';

/** The requests of the beast boss. */
export class SSBOSSN extends NetBse {
  static get I(): SSBOSSN {
    return single(SSBOSSN);
  }

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CGetSSBossData_ID, (reply) => SSBOSSM.I.setActData(reply));
    this.hearDone(ProtoId.S2CSSBossBuyTimes_ID, () => bus.onE(EId.On_Act_SSBOSS_BuyTimes));
    bus.addE(EId.On_FightResult_Close, this.comeBack, this);
  }

  sendGetSSBossData(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetSSBossData_ID, { ActId });
  }

  sendSSBossFight(ActId: number): void {
    const refused = () => Object.assign(CommonNet.I, { lastActid: 0, fightNeedCloseAll: false });
    this.ask(ProtoId.C2SSSBossFight_ID, { ActId }, ProtoId.S2CSSBossFight_ID, { refused });
  }

  sendSSBossBuyTimes(ActId: number): void {
    this.ask(ProtoId.C2SSSBossBuyTimes_ID, { ActId }, ProtoId.S2CSSBossBuyTimes_ID);
  }

  private comeBack(): void {
    const actId = CommonNet.I.lastActid;
    if (!SSBOSSM.I.isValidActId(actId)) return;
    CommonNet.I.lastActid = 0;
    comeBack(() => openActivity(actId));
  }
}
