import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { BoxState } from '../../ids';
import type { RRPlayer } from '../../pairings';
import { ZszzM } from '../../ZszzM';
import { ZSWYJC } from '../bet/ZSWYJC';
import { isWhole } from './pairs';

/** What a pairing offers now: a bet, or its fights to be watched again. */
export class ZSMark extends CmpBse {
  BtnPlay!: Node;
  BtnBet!: Node;

  private round = 0;
  private pair: RRPlayer | undefined;

  show(round: number, pair: RRPlayer | undefined): void {
    const state = ZszzM.I.finals.getPlayerState(round);
    this.round = round;
    this.pair = pair;
    this.BtnPlay.active = state === BoxState.decided && isWhole(pair) && pair.Win >= 0;
    this.BtnBet.active = state === BoxState.bet && isWhole(pair);
  }

  play(): void {
    const { round, pair } = this;
    if (pair) ZszzM.I.finals.showFightIt(this.BtnPlay, pair.zone, round, pair.UserId, pair.UserIdB);
  }

  bet(): void {
    ZSWYJC.Show();
  }
}
