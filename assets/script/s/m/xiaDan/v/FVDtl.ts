import type { Node } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { DrugM } from '#s/m/drug/DrugM';
import { showLines } from './lines';

/** What all attribute pills give. Its panel grows with its lines. */
export class FVDtl extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/xiaDan/FVDtl', GmMgr.I.topUI);
  }

  atrLst!: Node;
  bg1!: Node;

  override start(): void {
    const { attrs } = DrugM.I.gDAtt();
    showLines(
      this.atrLst,
      attrs.map(({ name, value }) => [name, `+${value}`]),
    );
    this.bg1.height = 100 + 50 * attrs.length;
  }
}
