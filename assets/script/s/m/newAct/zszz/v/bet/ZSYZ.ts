import type { Label } from '#engine';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import type { NumSel } from '#s/com/NumSel';
import { BagM } from '#s/m/bag/BagM';
import { ensure } from '#s/m/bag/costs';
import { FinState, ZSZZ_COIN } from '../../ids';
import type { RRPlayer } from '../../pairings';
import { ZszzM } from '../../ZszzM';
import { ZszzN } from '../../ZszzN';
import { sideOf } from '../knock/pairs';
import type { ZSTopIt } from '../ZSTopIt';
import { gainFor, withSign } from './bets';

const LEAST = 10;
const USUAL = 100;

/** Takes the stake of a bet on one side of a match. */
export class ZSYZ extends WinSm<WinFS1> {
  static Show(pair: RRPlayer, userId: number): void {
    const size = { width: 650, height: 560 };
    UIMgr.I.showWinFSmall1<ZSYZ>({ prefabName: 'p/m/newAct/zszz/ZSYZ', size, title: '竞猜支持' }, pair, userId);
  }

  top!: ZSTopIt;
  amount!: NumSel;
  gain!: Label;
  held!: Label;

  private pair!: RRPlayer;
  private userId = 0;
  private round = 0;

  override onShow([pair, userId]: [pair: RRPlayer, userId: number]): void {
    const held = BagM.I.getNumByIId(ZSZZ_COIN);
    this.pair = pair;
    this.userId = userId;
    this.round = ZszzM.I.finals.Round;
    this.top.show(...sideOf(pair, userId === pair.UserId ? 0 : 1));
    this.amount.SetData(null, Math.max(Math.min(USUAL, held), LEAST), LEAST, Math.max(held, LEAST), LEAST);
    this.addEach([EId.On_FinStateInfo], this.onPhase);
    // Who lacks coins is led to where they are had, and comes back.
    this.addEach([EId.On_Bag_Item_Change], this.showHeld);
    this.showHeld();
  }

  /** The stake is chosen in the selector. */
  override update(): void {
    this.gain.string = `猜中收益 ${withSign(gainFor(this.amount.count))}`;
  }

  bet(): void {
    const { pair, userId: BetUserId, round: Round } = this;
    const { count: BetValue } = this.amount;
    if (!ensure({ id: ZSZZ_COIN, num: BetValue }, showSources)) return;
    const bet = { RegionId: pair.zone, Round, UserIdA: pair.UserId, UserIdB: pair.UserIdB, BetUserId, BetValue };
    ZszzN.I.sendBet(bet, () => {
      MsgToast.Show('竞猜成功');
      if (this.isValid) this.colse();
    });
  }

  private showHeld(): void {
    const held = BagM.I.getNumByIId(ZSZZ_COIN);
    this.held.string = String(held);
    this.amount.maxNum = Math.max(held, LEAST);
  }

  private onPhase(): void {
    if (ZszzM.I.finals.getFinState() === FinState.Bet && ZszzM.I.finals.Round === this.round) return;
    MsgToast.Show('本轮竞猜已截止');
    this.colse();
  }
}
