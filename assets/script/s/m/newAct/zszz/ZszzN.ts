import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type C2SZsBet, type MessageId, ProtoId as P, type S2CBattlefieldReport, type Sent } from '#types/proto';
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
    this.hearDone(P.P2CZSScoreMySort_ID, ({ Sort, Score }) => {
      model.race._scoreRaceMyRank = Sort;
      model.race._MyScore = Score;
      bus.onE(EId.On_ScoreRaceMyRank);
    });
    this.hearDone(P.S2CZSScoreRaceTopRank_ID, ({ Rank }) => {
      model.race.scoreRaceTopRank = Rank;
      bus.onE(EId.On_ScoreRaceTopRank);
    });
    this.hearDone(P.S2CZSScoreRaceRank_ID, (reply) => {
      model.race._scoreRaceRank = reply;
      bus.onE(EId.On_ScoreRaceRank);
    });
    this.hearDone(P.S2CZSScoreRaceMatch_ID, (reply) => {
      model.race.setScoreRaceMatch(reply);
      model.checkMainRed();
    });
    this.hearDone(P.P2CZSScoreRaceReport_ID, ({ Reports }) => {
      model.race.reports = Reports;
      bus.onE(EId.On_ScoreRaceReport);
    });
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
    this.hearDone(P.S2CZsSupportRate_ID, (reply) => {
      model.finals.setSupportRate(reply);
      bus.onE(EId.On_SupportRate);
    });
    this.hearDone(P.S2CZsBetInfo_ID, ({ Bets }) => {
      model.finals.setBets(Bets);
      bus.onE(EId.On_ZsBetInfo);
    });
    this.hearDone(P.S2CZsBet_ID, ({ Bet }) => {
      if (Bet) model.finals.setBets([...model.finals.gbetinfo, Bet]);
      bus.onE(EId.On_UpZsBet);
    });

    this.hearDone(P.S2CZsAllRank_ID, (reply) => bus.onE(EId.On_AllRankInfo, reply));
    this.hearDone(P.S2CZsGiveStar_ID, (reply) => bus.onE(EId.On_GiveStar, reply));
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
    this.ask(P.C2SZSSignUp_ID, {}, P.S2CZSSignUp_ID, { quiet: true });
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
    this.ask(P.C2SZSScoreRaceMatch_ID, {}, P.S2CZSScoreRaceMatch_ID, { quiet: true });
  }

  sendScoreRaceReport(): void {
    this.send(P.C2PZSScoreRaceReport_ID);
  }

  sendC2SZSScoreRaceReceiveReward(Id: number): void {
    this.ask(P.C2SZSScoreRaceReceiveReward_ID, { Id }, P.S2CZSScoreRaceReceiveReward_ID, { quiet: true });
  }

  /** Pages go through `KnockOut`, which knows whose reply counts. */
  sendAgainstInfo(RegionId: number): void {
    this.send(P.C2SZSAgainstInfo_ID, { RegionId });
  }

  sendPlayReport(Type: number, ReportId: string): void {
    this.ask(P.C2PZSGetReport_ID, { Type, ReportId }, P.P2CZSGetReport_ID, { quiet: true });
  }

  sendReportNum(ReportId: string): void {
    this.send(P.C2PZSFinalReportNum_ID, { ReportId });
  }

  sendSupportRate(RegionId: number, Round: number): void {
    this.send(P.C2SZsSupportRate_ID, { RegionId, Round });
  }

  /** A bet on one side of a pairing. */
  sendBet(bet: Sent<C2SZsBet>, done?: () => void): void {
    this.ask(P.C2SZsBet_ID, bet, P.S2CZsBet_ID, { done, quiet: true });
  }

  sendAllRankInfo(Session: number, RegionId: number): void {
    this.send(P.C2SZsAllRank_ID, { Session, RegionId });
  }

  sendAllSession(): void {
    this.send(P.C2SZsAllSession_ID);
  }

  sendGiveStar(RegionId: number, Rank: number): void {
    this.ask(P.C2SZsGiveStar_ID, { RegionId, Rank }, P.S2CZsGiveStar_ID, { quiet: true });
  }

  sendRegionRed(): void {
    this.send(P.C2SZsRegionRed_ID);
  }

  sendSessionAward(): void {
    this.ask(P.C2SZsSessionAward_ID, {}, P.S2CZsSessionAward_ID, { quiet: true });
  }

  sendUserFlag(): void {
    this.send(P.C2SZsQueryUserFlag_ID);
  }

  private send<M>(id: MessageId<M>, message = {} as NoInfer<Sent<M>>): void {
    NetMgr.I.sendMessage(id, message);
  }

  private recSignUpInfo(isSignUp: boolean, event: typeof EId.On_SignUp): void {
    ZszzM.I.isSignUp = isSignUp;
    E.I.onE(event);
    ZszzM.I.checkAllocate();
    ZszzM.I.checkMainRed();
  }

  private play(report: S2CBattlefieldReport | null, isReplay: boolean): void {
    if (!report) return;
    ZszzM.I.fights.OnFightStart(isReplay);
    E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report);
  }
}
