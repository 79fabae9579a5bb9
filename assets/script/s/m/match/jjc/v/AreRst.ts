import type { Label, Node, Sprite } from '#engine';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { WinSm } from '#m/ui/WinSm';
import { setSprite } from '#m/uts/sprites';
import { GainNews } from '#s/com/notice/GainNews';
import { ViewBlock } from '#s/uts/ViewBlock';
import { openSmall } from '../../com/v/contestants';
import { HONOUR_ITEM } from '../../ids';

interface ArenaResult {
  IsWin: number;
  HonorPrize: number;
  Coin1Prize: number;
  Coin4Prize: number;
  HistoryRank: number;
  NowRank: number;
}

const INGOT = 2;
const SILVER = 3;

/** What the arena has yielded, and how the rank has changed. */
export class AreRst extends WinSm {
  static Show(result: ArenaResult): void {
    openSmall('AreRst', '竞技结算', MsgBoxBtnType.Close_Confirm, result);
  }

  outcome!: Sprite;
  items!: Node;
  ingots!: Label;
  before!: Label;
  now!: Label;
  change!: Label;
  arrow!: Node;

  override onShow([{ IsWin, HonorPrize, Coin1Prize, Coin4Prize, HistoryRank, NowRank }]: [ArenaResult]): void {
    setSprite(this.outcome, `i/m/arena/compet/${IsWin ? 'won' : 'lost'}`);
    ViewBlock.ShowItems(this.items, `${HONOUR_ITEM}:${HonorPrize}|${SILVER}:${Coin1Prize}`);
    GainNews.I.list([
      { IId: HONOUR_ITEM, N: HonorPrize },
      { IId: SILVER, N: Coin1Prize },
      { IId: INGOT, N: Coin4Prize },
    ]);
    this.ingots.string = String(Coin4Prize);
    this.before.string = String(HistoryRank);
    this.now.string = String(NowRank);
    this.arrow.active = HistoryRank !== NowRank;
    this.change.string = this.arrow.active ? String(HistoryRank - NowRank) : '不变';
  }
}
