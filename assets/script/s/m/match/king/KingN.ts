import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { MatchTab } from '#s/m/arena/hubTabs';
import { type C2SKingRank, ProtoId as P } from '#types/proto';
import { KingPay } from '../ids';
import { KingM } from './KingM';

const cancelMatch = () => E.I.onE(EId.On_JXSCCancelMatch);

/** The messages of the king contest. */
export class KingN extends NetBse {
  static get I(): KingN {
    return single(KingN);
  }

  override init(): void {
    this.hear(P.S2CKingInfo_ID, (reply) => KingM.I.setKingInfo(reply));
    this.hear(P.S2CKingState_ID, (reply) => KingM.I.setKingState(reply));
    this.hear(P.S2CKingMatch_ID, EId.On_S2CKingMatch);
    this.hear(P.S2CKingFight_ID, EId.On_S2CKingFight);
    this.hear(P.S2CKingRank_ID, EId.On_S2CKingRank);
    this.hear(P.S2CKingPlayer_ID, EId.On_S2CKingPlayer);
    this.hear(P.S2CKingBuyTimes_ID, () => this.C2SKingInfo());
    this.relay(P.S2CKingRespect_ID, EId.On_King_Respect);
  }

  C2SKingInfo(): void {
    this.send(P.C2SKingInfo_ID);
  }

  C2SKingState(): void {
    this.send(P.C2SKingState_ID);
  }

  C2SKingMatch(): void {
    this.ask(P.C2SKingMatch_ID, {}, { refused: cancelMatch });
  }

  C2SKingFight(): void {
    const own = { kinds: BATTLE_TYPE.WZZB, back: () => Views.MatchP.Show(MatchTab.king) };
    OwnFights.I.ask(own, P.C2SKingFight_ID, {}, { refused: cancelMatch });
  }

  C2SKingRank(request: C2SKingRank): void {
    this.send(P.C2SKingRank_ID, request);
  }

  C2SKingPlayer(): void {
    this.send(P.C2SKingPlayer_ID);
  }

  C2SKingRespect(): void {
    this.ask(P.C2SKingRespect_ID);
  }

  /** 0 leaves the currency to the server. */
  C2SKingBuyTimes(T: KingPay | 0 = KingPay.jade): void {
    this.ask(P.C2SKingBuyTimes_ID, T ? { T } : {});
  }
}
