import type { Label, Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

const ORDER = 99;

/** The season's pass has risen. It stays until it is tapped, and a further rise changes the level in it. */
export class SYTrUp extends CmpBse {
  static Show(level: number): void {
    const path = 'p/m/newAct/shenYu/main/SYTrUp';
    UIMgr.I.showPrefab(path, GmMgr.I.topUI, (node: Node) => {
      node.zIndex = ORDER;
      node.need('', SYTrUp).LabelLv.string = level;
    });
  }

  LabelLv!: Label;
}
