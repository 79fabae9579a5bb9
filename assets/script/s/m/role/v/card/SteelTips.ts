import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { AttrModel } from '#s/com/attr/AttrModel';
import type { AttrBlock } from '#s/com/v/AttrBlock';
import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import { BagM } from '#s/m/bag/BagM';

/** What the refining suit of the whole body gives. Any tap closes it. */
export class SteelTips extends CmpBse {
  static Show(): void {
    UIMgr.I.showPrefab('p/m/role/LianHun', GmMgr.I.topUI);
  }

  tAttr!: AttrBlock;
  tFV!: ZhanLiNode;
  tDesc!: Label;

  override start(): void {
    const [, suit] = BagM.I.starSuit();
    if (!suit) {
      this.colse();
      return;
    }
    const set = AttrModel.GetAttribute(suit.Attr);
    this.tAttr.show(set);
    this.tFV.updateFP(set.fightValue);
    this.tDesc.string = `全身10件装备所有炼器层级达到${suit.Level}层`;
    this.node.need('panel').on('touchend', this.colse, this);
  }
}
