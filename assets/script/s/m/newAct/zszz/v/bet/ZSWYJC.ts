import type { Label, Node, Toggle } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BagM } from '#s/m/bag/BagM';
import type { ZSBet } from '#types/proto';
import { FinState, ZSZZ_COIN } from '../../ids';
import type { RRPlayer } from '../../pairings';
import { roundName } from '../../rules';
import { ZszzM } from '../../ZszzM';
import { closeReportOnScroll, followSupport, isWhole, pairsOf } from '../knock/pairs';
import { ZSJCIt } from './ZSJCIt';
import { ZSJCTJ } from './ZSJCTJ';

/** The bets: the matches of the running round, and what was bet so far. */
export class ZSWYJC extends WinSm<WinFS1> {
  static Show(): void {
    const size = { width: 650, height: 788 };
    UIMgr.I.showWinFSmall1<ZSWYJC>({ prefabName: 'p/m/newAct/zszz/ZSWYJC', size, title: '我要竞猜' });
  }

  note!: Label;
  coins!: Label;
  sv!: List;
  empty!: Node;

  private isOwn = false;
  private pairs: RRPlayer[] = [];
  private bets: ZSBet[] = [];

  override onShow(): void {
    const events = [EId.On_GainstInfo, EId.On_SupportRate, EId.On_UpZsBet, EId.On_ZsBetInfo, EId.On_FinStateInfo];
    this.addEach([...events, EId.On_Bag_Item_Change], this.draw);
    closeReportOnScroll(this.sv);
    if (!pairsOf(ZszzM.I.finals.Round).length) ZszzM.I.finals.sendAgainstInfo();
    followSupport(this);
    this.draw();
  }

  onTab({ node }: Toggle): void {
    this.isOwn = node.name === '1';
    this.draw();
  }

  openStatistics(): void {
    ZSJCTJ.Show();
  }

  renderRow(row: Node, index: number): void {
    const view = row.need('', ZSJCIt);
    if (this.isOwn) view.initRecord(this.bets[index]);
    else view.init(this.pairs[index], this.hindrance === '');
  }

  /** Why no bet can be made now. */
  private get hindrance(): string {
    if (ZszzM.I.isContestant) return '参赛选手不能竞猜';
    return ZszzM.I.finals.getFinState() === FinState.Bet ? '' : '竞猜已截止，请等待下一轮';
  }

  private draw(): void {
    const { Round, gbetinfo } = ZszzM.I.finals;
    this.pairs = pairsOf(Round).filter(isWhole);
    this.bets = [...gbetinfo].reverse();
    this.note.string = `${roundName(Round)}　${this.hindrance || '每场可竞猜一次'}`;
    this.coins.string = String(BagM.I.getNumByIId(ZSZZ_COIN));
    this.sv.numItems = this.isOwn ? this.bets.length : this.pairs.length;
    this.empty.active = this.sv.numItems === 0;
  }
}
