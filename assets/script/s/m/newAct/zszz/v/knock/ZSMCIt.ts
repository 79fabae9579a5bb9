import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { BoxState } from '../../ids';
import type { RRPlayer } from '../../pairings';
import type { ZSTopIt } from '../ZSTopIt';
import { sideOf } from './pairs';

const WAITING: Partial<Record<BoxState, string>> = { [BoxState.bet]: '竞猜中', [BoxState.fight]: '战斗中' };

/** A place of the own quarter. While it is empty it says how many get so far. */
export class ZSMCIt extends CmpBse {
  top!: ZSTopIt;
  LabRound!: Label;

  /** `before` is the state of the round that leads here; a place of the first round has none. */
  init(before: BoxState | 0, size: number, pair: RRPlayer | undefined, seat: number): void {
    const waiting = before ? WAITING[before] : undefined;
    const [userId, show] = sideOf(waiting ? undefined : pair, seat);
    this.top.show(userId, show, waiting);
    this.LabRound.string = show ? '' : String(size);
  }
}
