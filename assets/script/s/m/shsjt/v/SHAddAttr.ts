import { Label, type Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { UtilsCC } from '#m/uts/UtilsCC';

/** Explains an entry's percentage bonus. */
export class SHAddAttr extends CmpBse {
  static Show(text: string): void {
    UIMgr.I.showPrefab('p/m/shsjt/SHAddAttr', GmMgr.I.topUI, (node) =>
      node.need('', SHAddAttr).setLines(text.split('\n')),
    );
  }

  attrBox!: Node;

  private setLines(lines: string[]): void {
    UtilsCC.I.ensureListableChildren(this.attrBox, lines.length);
    for (const [at, line] of lines.entries()) this.attrBox.children[at].need('', Label).string = line;
  }
}
