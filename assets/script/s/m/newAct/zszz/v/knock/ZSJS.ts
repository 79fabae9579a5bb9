import type { Node, Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { BoxState, LAST_ROUND } from '../../ids';
import type { RRPlayer } from '../../pairings';
import { ZszzM } from '../../ZszzM';
import type { ZSTopIt } from '../ZSTopIt';
import { drawLine, pairsOf, sideOf } from './pairs';
import type { ZSWinner } from './ZSWinner';

const UPPER_FINAL = 9;
const LOWER_FINAL = 12;

/** The pair of a final whose winner may be known. */
function decided(round: number): RRPlayer | undefined {
  const { finals } = ZszzM.I;
  const [pair] = pairsOf(round);
  return pair?.Win >= 0 && (finals.Round > round || finals.isFightShow(round)) ? pair : undefined;
}

/** The finals: the winners of both brackets, and who of them is the zone's champion. */
export class ZSJS extends CmpBse {
  /** From the two finalists to the champion. */
  SpLine: Sprite[] = [];
  /** The winners of the upper and of the lower bracket. */
  NodeList: ZSTopIt[] = [];
  winner!: ZSWinner;
  SpResult!: Node;

  override start(): void {
    this.addEach([EId.On_GainstInfo, EId.On_FinStateInfo], this.uptUI);
    this.uptUI();
  }

  private uptUI(): void {
    const { finals } = ZszzM.I;
    const final = finals.Round >= LAST_ROUND ? pairsOf(LAST_ROUND)[0] : undefined;
    const isOver = finals.getPlayerState(LAST_ROUND) === BoxState.decided && (final?.Win ?? -1) >= 0;
    for (const [seat, round] of [UPPER_FINAL, LOWER_FINAL].entries()) {
      const before = decided(round);
      this.NodeList[seat].show(...(final ? sideOf(final, seat) : sideOf(before, before?.Win ?? 0)));
      drawLine(this.SpLine[seat], isOver && final?.Win === seat);
    }
    this.winner.show(LAST_ROUND, final);
    this.SpResult.active = isOver;
  }
}
