import { Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { UIMgr } from '#m/ui/UIMgr';

/** Explains an entry's percentage bonus. */
export class SHAddAttr extends CmpBse {
  static Show(text: string): void {
    UIMgr.I.showPrefab('p/m/shsjt/SHAddAttr', GmMgr.I.topUI, (node) =>
      node.need('', SHAddAttr).setLines(text.split('\n')),
    );
  }

  attrBox!: Node;

  private setLines(lines: string[]): void {
    showEach(this.attrBox, lines, (cell, line) => (cell.need('', Label).string = line));
  }
}
