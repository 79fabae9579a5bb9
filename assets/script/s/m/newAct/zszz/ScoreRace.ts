import { Config, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Outcome } from '#s/m/result/kinds';
import * as proto from '#types/proto';
import { ZsSetting } from './ids';
import { settingOf } from './rules';

/** A participation reward. */
export interface RaceTask {
  ID: number;
  /** A reward group. */
  Prize: number;
  Desc: string;
  CurrCount: number;
  TargetCount: number;
  State: RaceTaskState;
}

export enum RaceTaskState {
  open,
  claimable,
  claimed,
}

const COUNTS_WINS = 1;
const SHOWN_FIRST = [RaceTaskState.claimable, RaceTaskState.open, RaceTaskState.claimed];

/** The better of two ranks, where 0 or less is none. */
const betterRank = (...ranks: (number | undefined)[]) => {
  const real = ranks.filter((rank) => rank !== undefined && rank > 0) as number[];
  return real.length ? Math.min(...real) : 0;
};

/** The score race of one season: the player's counters and ranks, the zone's best, and the rewards for taking part. */
export class ScoreRace {
  /** Today's matches. Losses and wins are the season's. */
  MatchTimes = 0;
  FailTimes = 0;
  WinTimes = 0;
  _myFight = 0;
  _receivedArr: number[] = [];
  /** The best rank, and what it was before the last update. */
  _MaxSort: number | undefined;
  _MaxSortPre: number | undefined;
  _scoreRaceMyRank = 0;
  _scoreRaceMyRankPre = 0;
  _MyScore = 0;
  /** The opponent of the last match. */
  _RoleOpp: proto.ZSOpponent | null = null;
  scoreRaceTopRank: readonly proto.ZSScoreRank[] = [];
  _scoreRaceRank: proto.S2CZSScoreRaceRank | null = null;
  /** The player's own fights, newest first. */
  reports: readonly proto.ZSReport[] = [];
  autoMatch = false;

  get CanYuTimes(): number {
    return this.WinTimes + this.FailTimes;
  }

  /** Where no table sets a limit, the server alone does. */
  getMatchTotal(): number {
    return settingOf(ZsSetting.matchesADay) || Infinity;
  }

  get matchesLeft(): number {
    return this.getMatchTotal() - this.MatchTimes;
  }

  get revivesLeft(): number {
    return (settingOf(ZsSetting.revives) || Infinity) - this.FailTimes;
  }

  setScoreRaceInfo(info: proto.S2CZSScoreRaceInfo): void {
    this.count(info);
    this._receivedArr = info.ReceivedReward;
    this._MaxSortPre ||= this._MaxSort || info.MaxSort;
    this._MaxSort = info.MaxSort;
    E.I.onE(EId.On_ScoreRaceInfo);
  }

  setScoreRaceMatch(match: proto.S2CZSScoreRaceMatch): void {
    this.count(match);
    this._MaxSortPre = this._MaxSort || 0;
    this._MaxSort = match.MaxSort;
    this._scoreRaceMyRankPre = this._scoreRaceMyRank;
    this._scoreRaceMyRank = match.MySort;
    this._MyScore = match.Score;
    this._RoleOpp = match.Role;
    E.I.onE(EId.On_ScoreRaceMatch);
  }

  /** Claimable ones first, then those not reached, then the claimed. */
  gtTaskInfo(): RaceTask[] {
    const tasks = rowsOf(Config.I.Cfg_ZSScorePrize_Data).map(({ ID, Prize, PrizeName, CounterType, Param }) => {
      const CurrCount = CounterType === COUNTS_WINS ? this.WinTimes : this.CanYuTimes;
      const reached = CurrCount >= Param ? RaceTaskState.claimable : RaceTaskState.open;
      const State = this._receivedArr.includes(ID) ? RaceTaskState.claimed : reached;
      return { ID, Prize, Desc: PrizeName, CurrCount, TargetCount: Param, State };
    });
    return SHOWN_FIRST.flatMap((state) => tasks.filter(({ State }) => State === state));
  }

  gCYRed(): boolean {
    return this.gtTaskInfo().some(({ State }) => State === RaceTaskState.claimable);
  }

  /** What the panel after a tournament fight shows: best rank and rank, each with the one before, and the score. */
  resultOf({ Report, Prize }: proto.P2CFightInit): proto.S2CPrizeReport {
    return new proto.Msg.S2CPrizeReport({
      FBType: Report?.T,
      Type: Report && Report.Win > 0 ? Outcome.win : Outcome.loss,
      Idx: Report?.Idx,
      Items: Prize.map(
        ({ ItemId, ItemNum, ItemValid, Bind, DSL, DSS }) =>
          new proto.Msg.ItemData({ IId: ItemId, N: ItemNum, V: ItemValid, B: Bind, DSL, DSS }),
      ),
      Data: [
        betterRank(this._MaxSort, this._scoreRaceMyRank),
        this._MaxSortPre ?? 0,
        this._scoreRaceMyRank,
        this._scoreRaceMyRankPre,
        this._MyScore,
      ],
    });
  }

  private count({
    MatchTimes,
    FailTimes,
    WinTimes,
    Power,
  }: proto.S2CZSScoreRaceInfo | proto.S2CZSScoreRaceMatch): void {
    this.MatchTimes = MatchTimes;
    this.FailTimes = FailTimes;
    this.WinTimes = WinTimes;
    this._myFight = Power;
  }
}
