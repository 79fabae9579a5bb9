import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { type ItemInfo, ProtoId, type S2CBusinessData, type S2CBusinessEnd } from '#types/proto';
import { DailyPage, DailyTab, TradeState } from './ids';
import { TradeM } from './TradeM';

const REWARD_SECONDS = 5;

const asRewards = (items: ItemInfo[]) => items.map(({ ItemId, ItemNum }) => ({ Itemid: ItemId, Itemnum: ItemNum }));

/** The messages of the trade run. Its progress comes as ever new trade data. */
export class TradeN extends NetBse {
  static get I(): TradeN {
    return single(TradeN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.hear(ProtoId.S2CBusinessData_ID, this.onData);
    this.hearDone(ProtoId.S2CGetBusinessPrize_ID, () => this.setWaiting(false));
    this.hear(ProtoId.S2CBusinessSurprise_ID, ({ Data }) => Data && TradeM.I.sSurp(Data));
    this.hear(ProtoId.S2CBusinessEnd_ID, this.onEnd);
  }

  CGetDt(): void {
    this.send(ProtoId.C2SGetBusinessData_ID);
  }

  CStart(Id: number): void {
    this.ask(ProtoId.C2SStartBusiness_ID, { Id });
  }

  CConti(): void {
    this.ask(ProtoId.C2SContinueBusiness_ID);
  }

  CFast(): void {
    this.ask(ProtoId.C2SFastBusiness_ID);
  }

  claim(): void {
    this.ask(ProtoId.C2SGetBusinessPrize_ID);
  }

  private onData({ Data }: S2CBusinessData): void {
    TradeM.I.setDat(Data);
    if (TradeM.I.gState() !== TradeState.UnGetPrize) return;
    this.setWaiting(true);
    const window = Views.Daily.I;
    if (window?.currIndex === DailyTab.activities && window.selIdx === DailyPage.trade) this.claim();
  }

  private setWaiting(waits: boolean): void {
    TradeM.I._isGetR = waits;
    E.I.onE(EId.On_Trade_RTip);
  }

  private onEnd({ Data, Suprise }: S2CBusinessEnd): void {
    E.I.onE(EId.On_Trade_End, Data);
    const ticket = Config.I.Cfg_BusinessTicket_Data[TradeM.I.gTraId()];
    if (!ticket) return;
    Views.Reward1.Show(asRewards(Data), true, (popup) => {
      popup.setSubtitle(`本次跑商使用<color=#f3f049>${ticket.Name}</c>，跑商完成！`);
      popup.sData1(asRewards(Suprise), true);
      popup.countDownT = REWARD_SECONDS;
    });
  }
}
