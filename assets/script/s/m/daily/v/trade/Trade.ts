import { Label, type Node, type ProgressBar, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import type { TimeDw } from '#s/com/TimeDw';
import { ensure } from '#s/m/bag/costs';
import { ViewBlock } from '#s/uts/ViewBlock';
import { TradeState } from '../../ids';
import { type TicketInfo, TradeM } from '../../TradeM';
import { TradeN } from '../../TradeN';
import { showPrice } from '../pages';

const PICTURES = 'i/m/daily/trade/';
const DOINGS: Partial<Record<TradeState, string>> = {
  [TradeState.Move]: '赶路中',
  [TradeState.Trade]: '交易中',
  [TradeState.Back]: '返程中',
  [TradeState.UnGetPrize]: '已抵达',
  [TradeState.Offline]: '商队歇息中',
};

/** The trade run's page: the tickets, or the run that is under way. */
export class Trade extends CmpBse {
  runsLeft!: Label;
  tickets!: Node;
  cards!: Node;
  run!: Node;
  doing!: Label;
  timeLeft!: TimeDw;
  note!: Label;
  goldBar!: ProgressBar;
  gold!: Label;
  wares!: Node;
  noWares!: Node;
  prize!: Node;
  hint!: Node;
  btnGoOn!: Node;
  btnClaim!: Node;

  override onLoad(): void {
    showEach(this.cards, TradeM.I.gSList(), (card, ticket) => this.showTicket(card, ticket));
    this.addE(EId.On_Trade_Data_Change, this.draw);
  }

  override onEnable(): void {
    TradeN.I.CGetDt();
    this.draw();
  }

  goOn(): void {
    TradeN.I.CConti();
  }

  claim(): void {
    TradeN.I.claim();
  }

  private showTicket(card: Node, ticket: TicketInfo): void {
    const cost = { id: ticket.nItem, num: ticket.nNum };
    card.name = `ticket${ticket.Id}`;
    setSprite(card.need('icon', Sprite), PICTURES + ticket.Icon);
    card.need('name', Label).string = ticket.Name;
    card.need('gold', Label).string = `本金 ${ticket.InitGold}\n目标 ${ticket.TargetGold}`;
    ViewBlock.ShowItems(card.need('items'), ticket.Prize);
    showPrice(card.need('price'), cost);
    UIMgr.I.clk(card.need('buy'), () => ensure(cost) && TradeN.I.CStart(ticket.Id), this);
  }

  private draw(): void {
    const state = TradeM.I.gState();
    const info = TradeM.I.gTradInf();
    const { remain, total } = TradeM.I.gTimes();
    this.runsLeft.string = `今日次数：${remain}/${total}`;
    this.tickets.active = state === TradeState.Not;
    this.run.active = !this.tickets.active;
    if (!this.run.active) return;
    this.doing.string = DOINGS[state] ?? '';
    if (info.rTime) this.timeLeft.stTime(Now(), Now() + info.rTime);
    else this.timeLeft.stopTime();
    this.note.string = info.note;
    this.gold.string = `${info.currGold}/${info.tgtGold}`;
    this.goldBar.progress = Math.min(1, info.currGold / (info.tgtGold || 1));
    this.noWares.active = info.goods.length === 0;
    showEach(this.wares, info.goods, (node, { Id, Count }) => {
      const { Icon = '', Name = '' } = Config.I.Cfg_BusinessGoods_Data[Id] ?? {};
      setSprite(node.need('icon', Sprite), PICTURES + Icon);
      node.need('count', Label).string = String(Count);
      node.need('name', Label).string = Name;
    });
    ViewBlock.ShowItems(this.prize, Config.I.Cfg_BusinessTicket_Data[info.ticket]?.Prize ?? '');
    this.btnGoOn.active = state === TradeState.Offline;
    this.btnClaim.active = state === TradeState.UnGetPrize;
    this.hint.active = !this.btnGoOn.active && !this.btnClaim.active;
  }
}
