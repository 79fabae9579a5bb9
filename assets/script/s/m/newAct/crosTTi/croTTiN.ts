import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { ProtoId as P, type S2CTTPanelInfo, type TTBattleSet } from '#types/proto';
import { croTTiM, LADDER_FIGHT } from './croTTiM';

/** The messages of the cross-server ladder. */
export class croTTiN extends NetBse {
  static get I(): croTTiN {
    return single(croTTiN);
  }

  override init(): void {
    const bus = E.I;
    const model = croTTiM.I;
    this.hear(P.S2CTTStateInfo_ID, (state) => model.setState(state));
    this.hear(P.S2CTTPanelInfo_ID, this.onPanel);
    this.hear(P.S2CTTNotice_ID, (notice) => model.openNotice(notice));
    this.hear(P.S2CTTTargetList_ID, ({ Targets }) => bus.onE(EId.On_TianTi_TargetList, Targets));
    this.hearDone(P.S2CTTFight_ID, (reply) => model.setFightInfo(reply));
    this.hearDone(P.S2CTTPlayRecord_ID, ({ Report }) => model.replay(Report));
    this.hear(P.S2CTTGetBuyInfo_ID, (offer) => bus.onE(EId.On_TianTi_BuyInfo, offer));
    this.hearDone(P.S2CTTBuyTimes_ID, () => this.CSTTGetBuyInfo());
    this.hear(P.S2CTTRankData_ID, (ranking) => bus.onE(EId.On_TianTi_Rank, ranking));
    this.hear(P.S2CTTFightRecordList_ID, ({ Records }) => bus.onE(EId.On_TianTi_RecordList, Records));
    this.hear(P.S2CTTHallData_ID, (hall) => bus.onE(EId.On_TianTi_HallData, hall));
    this.hear(P.S2CTTTeamBattleList_ID, (teams) => {
      model.setBattleTeam(teams);
      bus.onE(EId.On_TianTi_TeamBattleList, teams);
    });
  }

  CSTTStateInfo(): void {
    NetMgr.I.sendMessage(P.C2STTStateInfo_ID, {});
  }

  CSTTPanelInfo(): void {
    NetMgr.I.sendMessage(P.C2STTPanelInfo_ID, {});
  }

  CSTTTeamBattleList(): void {
    NetMgr.I.sendMessage(P.C2STTTeamBattleList_ID, {});
  }

  CSTTTargetList(): void {
    NetMgr.I.sendMessage(P.C2STTTargetList_ID, {});
  }

  CSTTFight(UserId: number, NowRank: number): void {
    OwnFights.I.ask(LADDER_FIGHT, P.C2STTFight_ID, { UserId, NowRank }, P.S2CTTFight_ID);
  }

  CSTTSweep(): void {
    this.ask(P.C2STTSweep_ID, {}, P.S2CTTSweep_ID);
  }

  CSTTGetBuyInfo(): void {
    this.ask(P.C2STTGetBuyInfo_ID, {}, P.S2CTTGetBuyInfo_ID);
  }

  CSTTBuyTimes(): void {
    this.ask(P.C2STTBuyTimes_ID, {}, P.S2CTTBuyTimes_ID);
  }

  CSTTGetToken(): void {
    this.ask(P.C2STTGetToken_ID, {}, P.S2CTTGetToken_ID);
  }

  CSTTRankData(): void {
    NetMgr.I.sendMessage(P.C2STTRankData_ID, {});
  }

  CSTTFightRecordList(): void {
    NetMgr.I.sendMessage(P.C2STTFightRecordList_ID, {});
  }

  CSTTPlayRecord(Id: string): void {
    this.ask(P.C2STTPlayRecord_ID, { Id }, P.S2CTTPlayRecord_ID);
  }

  CSTTSetNoticeClose(): void {
    NetMgr.I.sendMessage(P.C2STTSetNoticeClose_ID, {});
  }

  /** `Pos` and `Team` say where the unit stands now. */
  CSTTPartnerIntoBattle(place: TTBattleSet, Pos: number, Team: number): void {
    this.ask(P.C2STTPartnerIntoBattle_ID, { Set: place, Pos, Team }, P.S2CTTPartnerIntoBattle_ID, { repeats: true });
  }

  CSTTHallData(): void {
    NetMgr.I.sendMessage(P.C2STTHallData_ID, {});
  }

  private onPanel(panel: S2CTTPanelInfo): void {
    croTTiM.I.PanelInfo = panel;
    E.I.onE(EId.On_TianTi_PanelInfo, panel);
  }
}
