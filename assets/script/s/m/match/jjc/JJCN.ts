import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { MatchTab } from '#s/m/arena/hubTabs';
import { type C2SJJCFight, ProtoId as P, type S2CAllRank, type S2CJJCFight, type S2CJJCList } from '#types/proto';
import { ARENA_LIMIT, ARENA_RANKING, STALE_OPPONENT } from '../ids';
import { TriesBox } from '../TriesBox';
import { JJCM } from './JJCM';

const PLACES = 100;

/** The messages of the arena. */
export class JJCN extends NetBse {
  static get I(): JJCN {
    return single(JJCN);
  }

  private readonly buyBox = new TriesBox(ARENA_LIMIT, () => this.C2SJJCBuyTimes());

  override init(): void {
    this.hear(P.S2CJJCList_ID, this.onList);
    this.hear(P.S2CJJCFight_ID, this.onFight);
    this.hearDone(P.S2CJJCBuyTimes_ID, this.C2SJJCGetBuyInfo);
    this.hear(P.S2CJJCGetBuyInfo_ID, (offer) => this.buyBox.show(offer));
    this.hear(P.S2CAllRank_ID, this.onRanking);
    this.hearDone(P.S2CJJCSweep_ID, EId.On_JJC_Sweep);
  }

  C2SJJCList(): void {
    this.send(P.C2SJJCList_ID);
  }

  /** With `Kill` the opponent is beaten without a fight. */
  C2SJJCFight(challenge: C2SJJCFight): void {
    const own = { kinds: BATTLE_TYPE.JJC, back: () => Views.MatchP.Show(MatchTab.arena) };
    const outcomes = { refused: (tag: number) => tag !== STALE_OPPONENT && tellRefusal(tag), quiet: true };
    if (challenge.Kill) this.ask(P.C2SJJCFight_ID, challenge, outcomes);
    else OwnFights.I.ask(own, P.C2SJJCFight_ID, challenge, outcomes);
  }

  C2SJJCGetBuyInfo(): void {
    this.ask(P.C2SJJCGetBuyInfo_ID);
  }

  C2SJJCBuyTimes(): void {
    this.ask(P.C2SJJCBuyTimes_ID);
  }

  CSweep(): void {
    this.ask(P.C2SJJCSweep_ID);
  }

  C2SAllRank(): void {
    const SimpleDataRank = Array.from({ length: PLACES }, (_, at) => at + 1);
    this.send(P.C2SAllRank_ID, { ...ARENA_RANKING, FullDataRank: [], SimpleDataRank });
  }

  private onList(reply: S2CJJCList): void {
    JJCM.I.setJJCList(reply);
    E.I.onE(EId.On_S2CJJCList, reply);
  }

  private onFight({ Tag, Kill }: S2CJJCFight): void {
    if (Tag === STALE_OPPONENT || (!Tag && Kill)) this.C2SJJCList();
  }

  private onRanking({ Type, Param, SimpleDataRank }: S2CAllRank): void {
    if (Type === ARENA_RANKING.Type && Param === ARENA_RANKING.Param) E.I.onE(EId.On_JJCRankInfo, SimpleDataRank);
  }
}
