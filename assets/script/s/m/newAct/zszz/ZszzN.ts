import { MapCfg } from '#m/cfg/MapCfg';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type C2SZsBet, ProtoId as P, type S2CBattlefieldReport, type Sent } from '#types/proto';
import { ZszzM } from './ZszzM';

/** The messages of the season tournament. */
export class ZszzN extends NetBse {
  static get I(): ZszzN {
    return single(ZszzN);
  }

  override init(): void {
    const bus = E.I;
    const model = ZszzM.I;
    this.addE(EId.On_ServerTime, this.onReqMsg);

    this.hearDone(P.S2CZSStateInfo_ID, (reply) => model.setStateInfo(reply));
    this.hearDone(P.P2CZSRegionInfo_ID, (reply) => model.setRegionID(reply));
    this.hearDone(P.S2CZSSignUp_ID, () => this.recSignUpInfo(true, EId.On_SignUp));
    this.hearDone(P.S2CZSSignUpInfo_ID, ({ IsSignUp }) => this.recSignUpInfo(IsSignUp, EId.On_CheckSignUp));

    this.hearDone(P.S2CZSScoreRaceInfo_ID, (reply) => {
      model.race.setScoreRaceInfo(reply);
      model.checkMainRed();
    });
    this.relay(P.P2CZSScoreMySort_ID, EId.On_ScoreRaceMyRank, ({ Sort, Score }) => {
      model.race._scoreRaceMyRank = Sort;
      model.race._MyScore = Score;
    });
    this.relay(P.S2CZSScoreRaceTopRank_ID, EId.On_ScoreRaceTopRank, ({ Rank }) => (model.race.scoreRaceTopRank = Rank));
    this.relay(P.S2CZSScoreRaceRank_ID, EId.On_ScoreRaceRank, (reply) => (model.race._scoreRaceRank = reply));
    this.hearDone(P.S2CZSScoreRaceMatch_ID, (reply) => {
      model.race.setScoreRaceMatch(reply);
      model.checkMainRed();
    });
    this.relay(P.P2CZSScoreRaceReport_ID, EId.On_ScoreRaceReport, ({ Reports }) => (model.race.reports = Reports));
    this.hearDone(P.S2CZSScoreRaceReceiveReward_ID, ({ Id }) => {
      model.race._receivedArr = [...model.race._receivedArr, Id];
      bus.onE(EId.On_S2CZSScoreRaceReceiveReward);
      model.checkMainRed();
    });

    this.hearDone(P.P2CFightInit_ID, (reply) => {
      model.fights.fightStart(reply);
      this.play(reply.Report, false);
    });
    this.hearDone(P.P2CZSGetReport_ID, ({ Report }) => this.play(Report, true));

    this.hearDone(P.S2CZSAgainstInfo_ID, (reply) => model.finals.setAgainstInfo(reply));
    this.hearDone(P.S2CZSFinStateNotice_ID, (reply) => model.finals.setRound(reply));
    this.hearDone(P.S2CZSReportNotice_ID, (reply) => model.gReportNotice(reply));
    this.hearDone(P.P2CZSFinalReportNum_ID, ({ ReportId, Num }) => bus.onE(EId.On_ReportNum, [ReportId, Num]));
    this.hearDone(P.S2CZsFinBestRank_ID, ({ MyRank, BestRank }) =>
      Object.assign(model.finals, { _FinMyRank: MyRank, _FinBestRank: BestRank }),
    );
    this.relay(P.S2CZsSupportRate_ID, EId.On_SupportRate, (reply) => model.finals.setSupportRate(reply));
    this.relay(P.S2CZsBetInfo_ID, EId.On_ZsBetInfo, ({ Bets }) => model.finals.setBets(Bets));
    this.relay(P.S2CZsBet_ID, EId.On_UpZsBet, ({ Bet }) => {
      if (!Bet) return;
      // The new list of bets may have come before.
      const others = model.finals.gbetinfo.filter(
        ({ RegionId, Round, UserIdA, UserIdB }) =>
          RegionId !== Bet.RegionId || Round !== Bet.Round || UserIdA !== Bet.UserIdA || UserIdB !== Bet.UserIdB,
      );
      model.finals.setBets([...others, Bet]);
    });

    this.hearDone(P.S2CZsAllRank_ID, EId.On_AllRankInfo);
    this.hearDone(P.S2CZsGiveStar_ID, EId.On_GiveStar);
    this.hearDone(P.S2CZsAllSession_ID, ({ Sessions, NewestSession }) => {
      model._sessionData = Sessions;
      model._newestSession = NewestSession;
      bus.onE(EId.On_AllSession);
      model.checkMainRed();
    });
    this.hearDone(P.S2CZsRegionRed_ID, ({ RegionId }) => {
      model._regionRed = RegionId;
      bus.onE(EId.On_RegionRed);
      model.checkMainRed();
    });
    this.hearDone(P.S2CZsQueryUserFlag_ID, ({ Flag }) => {
      model._userFlag = Flag;
    });
  }

  /** Nothing else asks for the first state record. */
  onReqMsg(): void {
    if (!ZszzM.I.getStateInfo()) this.sendStateInfo();
  }

  /** What a client needs to know of a season, once. */
  sendMsg(): void {
    this.sendSignUpInfo();
    this.sendRegionInfo();
    this.send(P.C2SZSScoreRaceInfo_ID);
    this.sendScoreMySort();
    this.send(P.C2SZsBetInfo_ID);
    this.send(P.C2SZsFinBestRank_ID);
    this.sendAllSession();
    this.sendRegionRed();
  }

  sendStateInfo(): void {
    this.send(P.C2SZSStateInfo_ID);
  }

  sendRegionInfo(): void {
    this.send(P.C2PZSRegionInfo_ID);
  }

  sendSignUp(): void {
    this.ask(P.C2SZSSignUp_ID, {}, { quiet: true });
  }

  sendSignUpInfo(): void {
    this.send(P.C2SZSSignUpInfo_ID);
  }

  sendScoreMySort(): void {
    this.send(P.C2PZSScoreMySort_ID);
  }

  sendScoreRaceTopRank(): void {
    this.send(P.C2SZSScoreRaceTopRank_ID);
  }

  sendScoreRaceRank(RegionId: number): void {
    this.send(P.C2SZSScoreRaceRank_ID, { RegionId });
  }

  sendScoreRaceMatch(): void {
    this.ask(P.C2SZSScoreRaceMatch_ID, {}, { quiet: true, repeats: true });
  }

  sendScoreRaceReport(): void {
    this.send(P.C2PZSScoreRaceReport_ID);
  }

  sendC2SZSScoreRaceReceiveReward(Id: number): void {
    this.ask(P.C2SZSScoreRaceReceiveReward_ID, { Id }, { quiet: true });
  }

  /** Pages go through `KnockOut`, which knows whose reply counts. */
  sendAgainstInfo(RegionId: number): void {
    this.send(P.C2SZSAgainstInfo_ID, { RegionId });
  }

  sendPlayReport(Type: number, ReportId: string): void {
    this.ask(P.C2PZSGetReport_ID, { Type, ReportId }, { quiet: true });
  }

  sendReportNum(ReportId: string): void {
    this.send(P.C2PZSFinalReportNum_ID, { ReportId });
  }

  sendSupportRate(RegionId: number, Round: number): void {
    this.send(P.C2SZsSupportRate_ID, { RegionId, Round });
  }

  /** A bet on one side of a pairing. */
  sendBet(bet: Sent<C2SZsBet>, done?: () => void): void {
    this.ask(P.C2SZsBet_ID, bet, { done, quiet: true });
  }

  sendAllRankInfo(Session: number, RegionId: number): void {
    this.send(P.C2SZsAllRank_ID, { Session, RegionId });
  }

  sendAllSession(): void {
    this.send(P.C2SZsAllSession_ID);
  }

  sendGiveStar(RegionId: number, Rank: number): void {
    this.ask(P.C2SZsGiveStar_ID, { RegionId, Rank }, { quiet: true });
  }

  sendRegionRed(): void {
    this.send(P.C2SZsRegionRed_ID);
  }

  sendSessionAward(): void {
    this.ask(P.C2SZsSessionAward_ID, {}, { quiet: true });
  }

  sendUserFlag(): void {
    this.send(P.C2SZsQueryUserFlag_ID);
  }

  private recSignUpInfo(isSignUp: boolean, event: typeof EId.On_SignUp): void {
    ZszzM.I.isSignUp = isSignUp;
    E.I.onE(event);
    ZszzM.I.checkAllocate();
    ZszzM.I.checkMainRed();
  }

  private play(report: S2CBattlefieldReport | null, isReplay: boolean): void {
    if (!report) return;
    // While a map loads, a replay is ended without being shown.
    if (!isReplay || MapCfg.I.isLoadMapComplete) ZszzM.I.fights.OnFightStart(isReplay);
    E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report);
  }
}
