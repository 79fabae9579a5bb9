import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { HeldItem } from '#s/m/bag/ItemData_C';
import type { DeEqIt } from './DeEqIt';

/** An equipment slot of a line with the piece's name, and its refinement where that is wanted. */
export class DeBEqI extends CmpBse {
  slot!: DeEqIt;
  gabBg!: Node;
  gadLb!: Label;
  hjLv!: Label;

  stData(
    piece: HeldItem | null | undefined,
    line: { type: number } | null | undefined,
    part: number,
    isHJ = false,
  ): void {
    this.slot.stData(piece, line, part, true, true, !isHJ);
    const refined = isHJ ? piece?.itemData.HJLev : 0;
    this.hjLv.node.active = Boolean(refined);
    this.hjLv.string = `+${refined}`;
    this.gabBg.active = Boolean(piece);
    if (piece) showDarkRainBow(piece.cfg_Item.Name, this.gadLb, piece.cfg_Item.Quality);
  }
}
