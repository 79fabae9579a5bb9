import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import type { Outcomes } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { ProtoId, type S2CActXunBaoDraw, type S2CGetActXunBaoInfo, type S2CGetScoreXunBaoData } from '#types/proto';
import { XBActM } from './XBActM';

/** The requests of all treasure hunts. Each reply is raised as an event, and a page picks out its own by `ActId`. */
export class XBActN extends NetBse {
  static get I(): XBActN {
    return single(XBActN);
  }

  /** The hunt of the latest draw. */
  lastDrawn = 0;

  override init(): void {
    const bus = E.I;
    this.hearDone(ProtoId.S2CGetActXunBaoInfo_ID, (reply) => this.onInfo(reply));
    this.hearDone(ProtoId.S2CGetActXunBaoData_ID, EId.On_S2CGetActXunBaoData);
    this.hearDone(ProtoId.S2CGetScoreXunBaoData_ID, (reply) => this.onScore(reply));
    this.hear(ProtoId.S2CActXunBaoDraw_ID, EId.On_S2CActXunBaoDraw);
    this.hear(ProtoId.S2CActXunBaoAllTake_ID, EId.On_S2CActXunBaoAllTake);
    this.hearDone(ProtoId.S2CGetXunBaoLog_ID, EId.On_S2CGetXunBaoLog);
    this.hearDone(ProtoId.S2CGetXunBaoScoreLog_ID, EId.On_S2CGetXunBaoScoreLog);
    this.hearDone(ProtoId.S2CXBExchData_ID, EId.On_S2CXBExchData);
    this.hearDone(ProtoId.S2CXBExchange_ID, EId.On_S2CXBExchange);
    this.hear(ProtoId.S2CUpdateAmount_ID, EId.On_S2CUpdateAmount);
    this.hearDone(ProtoId.S2CZSRechXBInfo_ID, EId.On_S2CZSRechXBInfo);
    this.addE(EId.On_Act_Rank, ({ ActId }) => bus.onE(EId.On_uptActRankData, { ActId }));
    this.addE(EId.On_ActXunBaoDrawLog, () => this.lastDrawn && this.xb_c_log(this.lastDrawn));
  }

  xb_c_info(ActId: number): void {
    this.send(ProtoId.C2SGetActXunBaoInfo_ID, { ActId });
  }

  xb_c_data(ActId: number): void {
    this.send(ProtoId.C2SGetActXunBaoData_ID, { ActId });
  }

  c_xbData(ActId: number): void {
    this.send(ProtoId.C2SGetScoreXunBaoData_ID, { ActId });
  }

  /** `Type` 1 is one draw, 2 ten, 3 fifty. With `PayMode` 1 currency makes up for missing draw items. */
  xb_c_draw(ActId: number, Type: number, PayMode = 0, outcomes?: Outcomes<S2CActXunBaoDraw>): boolean {
    const request = { ActId, Type, PayMode };
    if (!this.ask(ProtoId.C2SActXunBaoDraw_ID, request, outcomes)) return false;
    this.lastDrawn = ActId;
    E.I.onE(EId.On_C2SActXunBaoDraw, ActId);
    return true;
  }

  /** `Type` 1 asks for the player's own lines. */
  xb_c_log(ActId: number, Type = 0): void {
    this.send(ProtoId.C2SGetXunBaoLog_ID, { ActId, Type });
  }

  xb_c_sLog(ActId: number): void {
    this.send(ProtoId.C2SGetXunBaoScoreLog_ID, { ActId });
  }

  /** The places that are wanted in full, and in short. */
  c_actRk(ActId: number, FullDataRank: number[], SimpleDataRank: number[]): void {
    this.send(ProtoId.C2SGetActRankData_ID, { ActId, FullDataRank, SimpleDataRank });
  }

  xbExData(ActId: number): void {
    this.send(ProtoId.C2SXBExchData_ID, { ActId });
  }

  xbExchange(ActId: number, Id: number, Num: number): void {
    this.ask(ProtoId.C2SXBExchange_ID, { ActId, Id, Num });
  }

  c_ZSRechXBInfo(ActId: number): void {
    this.send(ProtoId.C2SZSRechXBInfo_ID, { ActId });
  }

  /** Fills a slot of the wheel whose prizes the player chooses. */
  c_ZSRechXBChoose(ActId: number, Pos: number, ItemId: number): void {
    const done = () => this.c_ZSRechXBInfo(ActId);
    this.ask(ProtoId.C2SZSRechXBChoose_ID, { ActId, Pos, ItemId }, { done });
  }

  private onScore(data: S2CGetScoreXunBaoData): void {
    XBActM.I.setStage(data.ActId, data.Stage);
    E.I.onE(EId.On_S2CGetScoreXunBaoData, data);
  }

  private onInfo(info: S2CGetActXunBaoInfo): void {
    XBActM.I.setXBInfo(info);
    E.I.onE(EId.On_S2CGetActXunBaoInfo, info);
  }
}
