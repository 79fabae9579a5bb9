import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { dateFormat } from '#m/uts/calendar';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { TTimer } from '#m/uts/TTimer';
import { MINUTE } from '#m/uts/timeUnits';
import { OwnFights } from '#s/com/fights/OwnFights';
import { MatchTab } from '#s/m/arena/hubTabs';
import { type C2SKingRank, ProtoId as P, type S2CKingInfo } from '#types/proto';
import { KingPay } from '../ids';
import { KingM } from './KingM';

const cancelMatch = () => E.I.onE(EId.On_JXSCCancelMatch);

/** The messages of the king contest. */
export class KingN extends NetBse {
  static get I(): KingN {
    return single(KingN);
  }

  /** The time of the recovery that is waited for. */
  private recovery = 0;

  override init(): void {
    const bus = E.I;
    this.hear(P.S2CKingInfo_ID, this.onInfo);
    this.hear(P.S2CKingState_ID, (reply) => KingM.I.setKingState(reply));
    this.hear(P.S2CKingMatch_ID, (reply) => bus.onE(EId.On_S2CKingMatch, reply));
    this.hear(P.S2CKingFight_ID, (reply) => bus.onE(EId.On_S2CKingFight, reply));
    this.hear(P.S2CKingRank_ID, (reply) => bus.onE(EId.On_S2CKingRank, reply));
    this.hear(P.S2CKingPlayer_ID, (reply) => bus.onE(EId.On_S2CKingPlayer, reply));
    this.hear(P.S2CKingBuyTimes_ID, () => this.C2SKingInfo());
    this.hearDone(P.S2CKingRespect_ID, () => bus.onE(EId.On_King_Respect));
  }

  C2SKingInfo(): void {
    NetMgr.I.sendMessage(P.C2SKingInfo_ID, {});
  }

  C2SKingState(): void {
    NetMgr.I.sendMessage(P.C2SKingState_ID, {});
  }

  C2SKingMatch(): void {
    this.ask(P.C2SKingMatch_ID, {}, P.S2CKingMatch_ID, { refused: cancelMatch });
  }

  C2SKingFight(): void {
    const own = { kinds: BATTLE_TYPE.WZZB, back: () => Views.MatchP.Show(MatchTab.king) };
    OwnFights.I.ask(own, P.C2SKingFight_ID, {}, P.S2CKingFight_ID, { refused: cancelMatch });
  }

  C2SKingRank(request: C2SKingRank): void {
    NetMgr.I.sendMessage(P.C2SKingRank_ID, request);
  }

  C2SKingPlayer(): void {
    NetMgr.I.sendMessage(P.C2SKingPlayer_ID, {});
  }

  C2SKingRespect(): void {
    this.ask(P.C2SKingRespect_ID, {}, P.S2CKingRespect_ID);
  }

  /** 0 leaves the currency to the server. */
  C2SKingBuyTimes(T: KingPay | 0 = KingPay.jade): void {
    this.ask(P.C2SKingBuyTimes_ID, T ? { T } : {}, P.S2CKingBuyTimes_ID);
  }

  /** A match that recovers is asked for, so that the badges tell of it. */
  private onInfo(info: S2CKingInfo): void {
    KingM.I.setKingInfo(info);
    if (info.NextTime <= Math.max(Now(), this.recovery)) return;
    this.recovery = info.NextTime;
    TTimer.I.add(dateFormat(info.NextTime + MINUTE, 'H:i'), () => this.C2SKingInfo());
  }
}
