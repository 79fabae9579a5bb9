import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ActComM } from '#s/com/actCom/ActComM';
import { BuyTmsTip, type TriesForSale } from '#s/com/item/BuyTmsTip';
import { SetN } from '#s/m/set/SetN';
import type * as proto from '#types/proto';
import { ProtoId } from '#types/proto';
import { BossN, ENTERING } from '../BossN';
import { BossFn } from '../ids';
import { ExmChlM } from './ExmChlM';
import type { HurtRank } from './ids';

/** The messages of the extreme challenge. */
export class ExmChlN extends NetBse {
  static get I(): ExmChlN {
    return single(ExmChlN);
  }

  /** What the next challenge costs. */
  private offer?: TriesForSale;

  override init(): void {
    this.hear(ProtoId.S2CGetLimitFightData_ID, this.takeData);
    this.hear(ProtoId.S2CLimitFightRank_ID, this.takeHurtRank);
    this.hear(ProtoId.S2CLimitFightSectRank_ID, this.takeSectRank);
    this.relay(ProtoId.S2CRecLimitFightSpeedReward_ID, EId.On_S2CRecLimitFightSpeedReward, ({ Layers }) =>
      ExmChlM.I.uptCDt(Layers),
    );
    this.hearDone(ProtoId.S2CLeaveLimitFight_ID, this.left);
  }

  c_getDt(): void {
    this.send(ProtoId.C2SGetLimitFightData_ID);
  }

  c_hurtRank(RankType: HurtRank): void {
    this.send(ProtoId.C2SLimitFightRank_ID, { RankType });
  }

  c_sectRank(): void {
    this.send(ProtoId.C2SLimitFightSectRank_ID);
  }

  c_getRwd(): void {
    this.ask(ProtoId.C2SRecLimitFightReward_ID, {}, { done: () => this.c_getDt() });
  }

  c_totalRwd(Layer: number): void {
    this.ask(ProtoId.C2SRecLimitFightSpeedReward_ID, { Layer });
  }

  /** Asks for the terms, and offers one challenge. */
  c_buyTInfo(isUpdate = false): void {
    const done = ({ Currency, Price, Left, Most }: proto.S2CLimitFightBuyInfo) => {
      this.offer = { id: Currency, num: Price, left: Left, most: Most };
      const read = () => (ActComM.I.getRunningAct(ExmChlM.I.actId) ? this.offer : undefined);
      if (!isUpdate) BuyTmsTip.Show(BossFn.extreme, read, () => this.c_buy());
    };
    this.ask(ProtoId.C2SLimitFightBuyInfo_ID, {}, { done });
  }

  c_joinAct(): void {
    this.ask(ProtoId.C2SJoinLimitFight_ID, {}, ENTERING);
  }

  c_leave(done?: () => void): void {
    this.ask(ProtoId.C2SLeaveLimitFight_ID, {}, { done });
  }

  c_challenge(refused: () => void): void {
    this.ask(ProtoId.C2SChallengeLimitFight_ID, {}, { refused });
  }

  private c_buy(): void {
    const done = () => {
      this.c_getDt();
      this.c_buyTInfo(true);
    };
    this.ask(ProtoId.C2SLimitFightBuy_ID, {}, { done });
  }

  private left(): void {
    // At its end the challenge puts everybody out, and hosting has nobody else to go on.
    if (!this.isAsking(ProtoId.C2SLeaveLimitFight_ID)) SetN.I.s_helpNext();
    BossN.I.leftScene(BossFn.extreme);
  }

  private takeData(data: proto.S2CGetLimitFightData): void {
    if (data.IsPass) data.RecoveryTimes = 0;
    ExmChlM.I.currData = data;
    E.I.onE(EId.On_S2CGetLimitFightData);
  }

  private takeHurtRank(record: proto.S2CLimitFightRank): void {
    ExmChlM.I.setHurtDt(record.RankType, record);
    E.I.onE(EId.On_S2CLimitFightRank, record);
  }

  private takeSectRank(record: proto.S2CLimitFightSectRank): void {
    ExmChlM.I.sectRkDt = record;
    E.I.onE(EId.On_S2CLimitFightRank);
  }
}
