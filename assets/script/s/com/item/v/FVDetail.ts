import { Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { UtilsCC } from '#m/uts/UtilsCC';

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
    UtilsCC.I.ensureListableChildren(this.nCont, lines.length);
    lines.forEach(({ title, fv }, index) => {
      this.nCont.children[index].need('tName', Label).string = title;
      this.nCont.children[index].need('tFV', Label).string = fv;
    });
  }
}
