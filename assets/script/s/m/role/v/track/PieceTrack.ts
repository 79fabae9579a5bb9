import type { Node, ProgressBar } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { EQUIPMENT_PARTS } from '../../ids';

const PIECES_PER_MARK = 2;

/** How many of a suit's ten pieces are there, with a mark for every two. */
export class PieceTrack extends CmpBse {
  bar!: ProgressBar;
  marks: Node[] = [];

  show(count: number): void {
    this.bar.progress = count / EQUIPMENT_PARTS.length;
    for (const [at, mark] of this.marks.entries()) {
      const isLit = count >= PIECES_PER_MARK * (at + 1);
      mark.need('light').active = isLit;
      mark.need('Label').color = isLit ? '#682D01' : '#EDD3BF';
    }
  }
}
