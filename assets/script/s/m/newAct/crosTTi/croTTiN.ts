import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { OwnFights } from '#s/com/fights/OwnFights';
import { FuncType } from '#s/m/grade/FuncType';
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
    // The entrances and badges of a running season need its state.
    this.addEach(
      [EId.On_Login_Success, EId.On_Role_LevelUp, EId.On_Game_ServerAge],
      () => !model.actStateInfo && OpenLmtM.isOpen(FuncType.KFTianTi) && this.CSTTStateInfo(),
    );
    this.hear(P.S2CTTStateInfo_ID, (state) => model.setState(state));
    this.hear(P.S2CTTPanelInfo_ID, this.onPanel);
    this.hear(P.S2CTTNotice_ID, (notice) => model.openNotice(notice));
    this.hear(P.S2CTTTargetList_ID, ({ Targets }) => bus.onE(EId.On_TianTi_TargetList, Targets));
    this.hearDone(P.S2CTTFight_ID, (reply) => model.setFightInfo(reply));
    this.hearDone(P.S2CTTPlayRecord_ID, ({ Report }) => model.replay(Report));
    this.hear(P.S2CTTGetBuyInfo_ID, EId.On_TianTi_BuyInfo);
    this.hear(P.S2CTTRankData_ID, EId.On_TianTi_Rank);
    this.hear(P.S2CTTFightRecordList_ID, ({ Records }) => bus.onE(EId.On_TianTi_RecordList, Records));
    this.hear(P.S2CTTHallData_ID, EId.On_TianTi_HallData);
    this.hear(P.S2CTTTeamBattleList_ID, (teams) => {
      model.setBattleTeam(teams);
      bus.onE(EId.On_TianTi_TeamBattleList, teams);
    });
  }

  CSTTStateInfo(): void {
    this.send(P.C2STTStateInfo_ID);
  }

  CSTTPanelInfo(): void {
    this.send(P.C2STTPanelInfo_ID);
  }

  CSTTTeamBattleList(): void {
    this.send(P.C2STTTeamBattleList_ID);
  }

  CSTTTargetList(): void {
    this.send(P.C2STTTargetList_ID);
  }

  CSTTFight(UserId: number, NowRank: number): void {
    OwnFights.I.ask(LADDER_FIGHT, P.C2STTFight_ID, { UserId, NowRank });
  }

  CSTTSweep(): void {
    this.ask(P.C2STTSweep_ID);
  }

  CSTTGetBuyInfo(): void {
    this.ask(P.C2STTGetBuyInfo_ID);
  }

  CSTTBuyTimes(): void {
    this.ask(P.C2STTBuyTimes_ID);
  }

  CSTTGetToken(): void {
    this.ask(P.C2STTGetToken_ID);
  }

  CSTTRankData(): void {
    this.send(P.C2STTRankData_ID);
  }

  CSTTFightRecordList(): void {
    this.send(P.C2STTFightRecordList_ID);
  }

  CSTTPlayRecord(Id: string): void {
    this.ask(P.C2STTPlayRecord_ID, { Id });
  }

  CSTTSetNoticeClose(): void {
    this.send(P.C2STTSetNoticeClose_ID);
  }

  /** `Pos` and `Team` say where the unit stands now. */
  CSTTPartnerIntoBattle(place: TTBattleSet, Pos: number, Team: number): void {
    this.ask(P.C2STTPartnerIntoBattle_ID, { Set: place, Pos, Team }, { repeats: true });
  }

  CSTTHallData(): void {
    this.send(P.C2STTHallData_ID);
  }

  private onPanel(panel: S2CTTPanelInfo): void {
    croTTiM.I.PanelInfo = panel;
    E.I.onE(EId.On_TianTi_PanelInfo, panel);
  }
}
