import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import type { Attribute } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';

/** What all drugs, or all toys, give. */
export class FByAPy extends CmpBse {
  static Show(set: Attribute, title?: string): void {
    UIMgr.I.showPrefab('p/m/fayBoy/FByAPy', GmMgr.I.topUI, (node) => node.need('', FByAPy).stData(set, title));
  }

  title!: Label;
  power!: ZhanLiNode;
  attrs!: AttrBlock;

  stData(set: Attribute, title = '仙药属性'): void {
    this.title.string = title;
    this.power.show(set.fightValue);
    this.attrs.show({ attrs: set.attrs.toSorted((a, b) => a.attrType - b.attrType) });
  }
}
