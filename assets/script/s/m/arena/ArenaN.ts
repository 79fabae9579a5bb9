import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { JJCN } from '#s/m/match/jjc/JJCN';
import { KingN } from '#s/m/match/king/KingN';
import type { C2SJJCFight, C2SKingRank } from '#types/proto';

/** The first-generation sender of the requests of `JJCN` and `KingN`. */
export class ArenaN extends NetBse {
  static get I(): ArenaN {
    return single(ArenaN);
  }

  readonly C2SJJCList = () => JJCN.I.C2SJJCList();
  readonly C2SJJCFight = (challenge: C2SJJCFight) => JJCN.I.C2SJJCFight(challenge);
  readonly C2SJJCGetBuyInfo = () => JJCN.I.C2SJJCGetBuyInfo();
  readonly C2SJJCBuyTimes = () => JJCN.I.C2SJJCBuyTimes();
  readonly C2SKingInfo = () => KingN.I.C2SKingInfo();
  readonly C2SKingState = () => KingN.I.C2SKingState();
  readonly C2SKingMatch = () => KingN.I.C2SKingMatch();
  readonly C2SKingFight = () => KingN.I.C2SKingFight();
  readonly C2SKingRank = (request: C2SKingRank) => KingN.I.C2SKingRank(request);
  readonly C2SKingPlayer = () => KingN.I.C2SKingPlayer();
  readonly C2SKingRespect = () => KingN.I.C2SKingRespect();
  readonly C2SKingBuyTimes = () => KingN.I.C2SKingBuyTimes(0);
}
