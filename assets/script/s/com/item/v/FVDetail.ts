import { Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';

export interface FightValueLine {
  title: string;
  fv: number;
}

/** A small list of titled fight values. Any tap closes it. */
export class FVDetail extends CmpBse {
  static Show(lines: readonly FightValueLine[], y = 0): void {
    const callFunc = (node: Node) => node.need('', FVDetail).list(lines, y);
    UIMgr.I.createUi({ prefabName: 'p/com/bag/InfEqp/FVDetail', parent: GmMgr.I.topUI, callFunc });
  }

  /** Holds the rows, of which `nAttr` is the first. */
  nCont!: Node;
  nAttr!: Node;

  private list(lines: readonly FightValueLine[], y: number): void {
    this.nCont.y = y;
    showEach(this.nCont, lines, (cell, { title, fv }) => {
      cell.need('tName', Label).string = title;
      cell.need('tFV', Label).string = fv;
    });
  }
}
