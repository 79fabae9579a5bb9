import type { Label, Node, ProgressBar, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { setSprite } from '#m/uts/sprites';
import { FinState } from '../../ids';
import type { RRPlayer } from '../../pairings';
import { ZszzM } from '../../ZszzM';
import type { ZSTopIt } from '../ZSTopIt';
import { isWhole, sideOf } from './pairs';
import type { ZSMark } from './ZSMark';

const WON = 'i/m/newCht/img_sheng';
const LOST = 'i/m/newCht/img_bai';

/** A match of the knock-out: both players, how it ended, and until then the support and the own bet. */
export class ZSM32I extends CmpBse {
  sides: ZSTopIt[] = [];
  results: Sprite[] = [];
  marks!: ZSMark;
  /** Left out where rounds are over. */
  support: ProgressBar | null = null;
  rates: Label[] = [];
  /** Gives way to the own bet. */
  versus!: Node;
  LabBet!: Label;

  init(round: number, pair: RRPlayer): void {
    const { Win, RateA, BetUserId, BetVlue } = pair;
    const isDecided = isWhole(pair) && Win >= 0 && ZszzM.I.finals.getFinState(round) === FinState.FShow;
    for (const [seat, side] of this.sides.entries()) {
      side.show(...sideOf(pair, seat), '本轮轮空');
      this.results[seat].node.active = isDecided;
      setSprite(this.results[seat], seat === Win ? WON : LOST);
    }
    this.marks.show(round, pair);
    if (ZszzM.I.isContestant || BetUserId) this.marks.BtnBet.active = false;
    this.versus.active = !BetUserId;
    this.LabBet.string = BetUserId ? `支持${BetUserId === pair.UserId ? '左' : '右'} ${BetVlue}` : '';
    if (!this.support) return;
    const isKnown = RateA !== undefined && isWhole(pair);
    this.support.node.active = isKnown;
    if (!isKnown) return;
    this.support.progress = RateA / 100;
    for (const [seat, rate] of [RateA, 100 - RateA].entries()) this.rates[seat].string = `${rate}%`;
  }
}
