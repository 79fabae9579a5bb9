import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { comeBack } from '#m/ui/comeBack';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { PEAK_FINALS } from '#s/m/result/kinds';
import type * as proto from '#types/proto';
import { ProtoId as P } from '#types/proto';
import { MatchTab } from '../hubTabs';
import { MatchState, NBAActId, PeakNotice, PeakStage } from './ids';
import { isPending, TopCpM } from './TopCpM';

/** The messages of the peak contest. */
export class TopCpN extends NetBse {
  static get I(): TopCpN {
    return single(TopCpN);
  }

  /** Those whose fight is being replayed. */
  private watched: proto.NBAPlayer[] = [];

  override init(): void {
    const model = TopCpM.I;
    const keep = (fields: Partial<TopCpM>, event: typeof EId.On_NBAState) => {
      Object.assign(model, fields);
      E.I.onE(event);
    };
    this.hear(P.S2CNBAState_ID, ({ State, Auto, Due }) => {
      const AutoFit = model.AutoFit && State === PeakStage.preliminaries;
      keep({ State, NBAAuto: Auto, isDue: Due, AutoFit }, EId.On_NBAState);
    });
    this.hear(P.S2CNBASignCount_ID, (signUps) => keep({ signUps }, EId.On_NBASignCount));
    this.hear(P.S2CNBALastWin_ID, (champion) => keep({ champion }, EId.On_NBALastWin));
    this.hear(P.S2CNBAFinalData_ID, (finals) => keep({ finals }, EId.On_NBAFinalData));
    this.hear(P.S2CNBAPreScore_ID, ({ Score, Rank }) => keep({ Scroce: Score, Rank }, EId.On_NBAPreScore));
    this.hear(P.S2CNearbyTarget_ID, (NearByTarget) => keep({ NearByTarget }, EId.On_S2CNearbyTarget));
    this.hear(P.S2CNBAFrame_ID, EId.On_NBAFrame);
    this.hear(P.S2CNBAFinalResult_ID, ({ PrizeId }) => (model.final_PId = PrizeId));
    this.hearDone(P.S2CNBAMatch_ID, (match) => this.onMatch(match));
    this.hear(P.S2CNBANotice_ID, (notice) => this.onNotice(notice));
    this.hearDone(P.S2CJoinActive_ID, ({ AId }) => AId === NBAActId.Act_NBA_2 && Views.MatchP.I?.colse());
    this.hearDone(P.S2CLeaveActive_ID, ({ AId }) => this.onLeft(AId));
    this.addE(EId.On_FightResult_Close, this.onFightOver);
  }

  CSSCnt(): void {
    this.send(P.C2SNBASignCount_ID);
  }

  CSNSi(): void {
    this.ask(P.C2SNBASign_ID);
  }

  CSNLWi(): void {
    this.send(P.C2SNBALastWin_ID);
  }

  CSNFiD(): void {
    this.send(P.C2SNBAFinalData_ID);
  }

  CSNFra(): void {
    this.send(P.C2SNBAFrame_ID);
  }

  CSNMat(): void {
    this.ask(P.C2SNBAMatch_ID);
  }

  entrust(done: () => void): void {
    this.ask(P.C2SNBAAuto_ID, {}, { done });
  }

  guess(Pair: number, UserId: number): void {
    this.ask(P.C2SNBAGuess_ID, { Pair, UserId });
  }

  replay(Pair: number): void {
    const done = () => {
      this.watched = TopCpM.I.playersOf(Pair).filter((player) => player !== undefined);
    };
    OwnFights.I.ask({ kinds: BATTLE_TYPE.DFJJ_REPLAY }, P.C2SNBAReplay_ID, { Pair }, { done });
  }

  private onMatch(match: proto.S2CNBAMatch): void {
    TopCpM.I.MatchInfo = isPending(match) ? match : null;
    if (match.State === MatchState.starting && match.SelfReady) OwnFights.I.expect({ kinds: PEAK_FINALS });
    E.I.onE(EId.On_NBAMatch, match);
  }

  /** Whoever looks at the contest needs no notice of it. */
  private onNotice({ Stage, FightTime }: proto.S2CNBANotice): void {
    if (Views.TopCpt.I?.node.activeInHierarchy) return;
    if (Stage === PeakNotice.preliminaries) Views.TCTip.Show();
    else Views.TCStat.Show(Stage, FightTime);
  }

  private onLeft(actId: number): void {
    if (actId === NBAActId.Act_NBA_2) TopCpM.I.AutoFit = false;
    E.I.onE(EId.On_SevtLeaveEnd, actId);
  }

  private onFightOver(Report?: proto.S2CBattlefieldReport | null): void {
    if (Report?.T !== BATTLE_TYPE.DFJJ_REPLAY) return;
    const [user1, user2] = this.watched
      .splice(0)
      .map((player) => ({ ...player, ShowHead: player.Head, ShowHeadFrame: player.HeadFrame }));
    if (!user2) return;
    comeBack(() => Views.MatchP.Show(MatchTab.peak));
    Views.RepOvr.Show({ Report, user1, user2 });
  }
}
