import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { String2Item } from '#m/uts/itemTexts';
import { StringFormat } from '#m/uts/placeholders';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { type BusinessData, type ItemInfo, Msg } from '#types/proto';
import { TradeState } from './ids';

export { TradeState };

export type TicketInfo = ReturnType<TradeM['gSList']>[number];
export type TradeInfo = ReturnType<TradeM['gTradInf']>;

const RETURN_NOTE = 3;

/** The trade run, which the server drives: its state, as the page and the map show it. */
export class TradeM extends ModBse {
  static get I(): TradeM {
    return single(TradeM);
  }

  _data: BusinessData | null = null;
  /** A finished run's reward waits. */
  _isGetR = false;

  setDat(data: BusinessData | null): void {
    this._data = data;
    E.I.onE(EId.On_Trade_Data_Change);
  }

  sSurp({ ItemId }: ItemInfo): void {
    const row = Config.I.Cfg_BusinessPrize_Data[ItemId];
    if (row) E.I.onE(EId.On_Trade_Surprise, StringFormat(row.Note, `${Config.I.GetCfgItemName(row.Id)}x${row.Count}`));
  }

  gState(): TradeState {
    return this._data?.State ?? TradeState.Not;
  }

  gTraId(): number {
    return this._data?.Ticket ?? 0;
  }

  gTimes(): { total: number; remain: number } {
    const total = Number(Config.I.Cfg_Config_Data.BusinessDayTimes ?? 0);
    return { total, remain: Math.max(0, total - (this._data?.TodayTimes ?? 0)) };
  }

  gSList() {
    return rowsOf(Config.I.Cfg_BusinessTicket_Data).map(({ Buy, ...ticket }) => {
      const { id, num } = String2Item(Buy);
      return { ...ticket, nItem: id, nNum: num };
    });
  }

  gTradInf() {
    const data = this._data ?? new Msg.BusinessData();
    const result = data.State === TradeState.Back ? RETURN_NOTE : data.TradeResult;
    return {
      ticket: data.Ticket,
      note: StringFormat(Config.I.Cfg_BusinessCount_Data[result]?.Note ?? '', data.Gold),
      rTime: Math.max(0, this.endOfPhase(data) - Now()),
      goods: data.Goods,
      currGold: data.Gold,
      tgtGold: Config.I.Cfg_BusinessTicket_Data[data.Ticket]?.TargetGold ?? 0,
      okPirce: String(Config.I.Cfg_Config_Data.BusinessFastCost ?? ''),
      lastPos: data.LastPos,
      nextPos: data.NextPos,
      startPos: data.ThisStartPos,
      endPos: data.ThisEndPos,
      thisWay: data.ThisWay,
    };
  }

  gEndTime(): number {
    return this._data?.ThisWay.find(({ Id }) => Id === this._data?.ThisEndPos)?.ArriveTime ?? 0;
  }

  isTravelling(): boolean {
    return this.gState() === TradeState.Move || this.gState() === TradeState.Back;
  }

  private endOfPhase({ State, LastPosStartTime }: BusinessData): number {
    if (State !== TradeState.Trade) return this.isTravelling() ? this.gEndTime() : 0;
    return LastPosStartTime + (Number.parseInt(String(Config.I.Cfg_Config_Data.BusinessPointStay), 10) || 0);
  }
}
