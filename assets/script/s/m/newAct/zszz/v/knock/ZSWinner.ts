import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { BoxState } from '../../ids';
import type { RRPlayer } from '../../pairings';
import { ZszzM } from '../../ZszzM';
import type { ZSTopIt } from '../ZSTopIt';
import { sideOf } from './pairs';
import type { ZSMark } from './ZSMark';

/** The winner's box of a bracket. Until the last pairing is decided it says which place is to be won. */
export class ZSWinner extends CmpBse {
  top!: ZSTopIt;
  LabRound!: Node;
  marks!: ZSMark;
  vacancy = '虚位以待';

  show(round: number, pair: RRPlayer | undefined): void {
    const isDecided = ZszzM.I.finals.getPlayerState(round) === BoxState.decided;
    const isKnown = isDecided && pair && pair.Win >= 0;
    this.top.show(...sideOf(isKnown ? pair : undefined, pair?.Win ?? 0), this.vacancy);
    this.LabRound.active = !isDecided;
    this.marks.show(round, pair);
  }
}
