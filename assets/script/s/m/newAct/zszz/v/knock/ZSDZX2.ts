import type { Sprite } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { drawLines, pairsOf, sideOf } from './pairs';
import type { ZSMark } from './ZSMark';
import type { ZSSeat } from './ZSSeat';
import type { ZSWinner } from './ZSWinner';

/** The upper bracket of a zone: 32 players, and the ways that the winners have gone. */
export class ZSDZX2 extends CmpBse {
  NodeLab: ZSSeat[] = [];
  /** From the places to the first junctions, and from each junction to the next. */
  SpLine11: Sprite[] = [];
  SpLine12: Sprite[] = [];
  SpLine21: Sprite[] = [];
  SpLine22: Sprite[] = [];
  SpLine31: Sprite[] = [];
  SpLine32: Sprite[] = [];
  SpLine41: Sprite[] = [];
  SpLine51: Sprite[] = [];
  /** The junctions of rounds 1, 3, 5 and 7. */
  NodeB1: ZSMark[] = [];
  NodeB2: ZSMark[] = [];
  NodeB3: ZSMark[] = [];
  NodeB4: ZSMark[] = [];
  winner!: ZSWinner;

  override start(): void {
    this.addEach([EId.On_GainstInfo, EId.On_FinStateInfo], this.uptUI);
    this.uptUI();
  }

  private uptUI(): void {
    const first = pairsOf(1);
    for (const [at, seat] of this.NodeLab.entries()) seat.show(...sideOf(first[at >> 1], at % 2));
    this.uptLine();
    for (const [at, junctions] of [this.NodeB1, this.NodeB2, this.NodeB3, this.NodeB4].entries()) {
      const round = 2 * at + 1;
      const pairs = pairsOf(round);
      for (const [place, mark] of junctions.entries()) mark.show(round, pairs[place]);
    }
    this.winner.show(9, pairsOf(9)[0]);
  }

  private uptLine(): void {
    const lines = [
      [this.SpLine11, this.SpLine12],
      [this.SpLine21, this.SpLine22],
      [this.SpLine31, this.SpLine32],
      [this.SpLine41],
      [this.SpLine51],
    ];
    for (const [at, sets] of lines.entries()) for (const set of sets) drawLines(set, 2 * at + 1, 2 ** at);
  }
}
