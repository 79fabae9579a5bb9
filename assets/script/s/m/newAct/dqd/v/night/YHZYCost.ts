import type { Label, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { ConvertNum } from '#m/uts/numbers';
import { setItemIcon } from '#s/com/item/itemIcon';
import { BagInf } from '#s/m/bag/BagInf';
import { BagM } from '#s/m/bag/BagM';

/** A material of a firework: how many are held, of how many it takes. Its item stays. */
export class YHZYCost extends CmpBse {
  numLab!: Label;
  iconSp!: Sprite;

  actId = 0;
  itemId = 0;
  itemNum = 0;

  get inited(): boolean {
    return this.itemId > 0;
  }

  init(actId: number, itemId: number, itemNum: number): void {
    if (!this.inited) {
      this.actId = actId;
      this.itemId = itemId;
      setItemIcon(this.iconSp, itemId);
      UIMgr.I.clk(this.iconSp.node, () => BagInf.Show({ IId: itemId, N: this.itemNum }, 1, true), this);
    }
    this.itemNum = itemNum;
    this.uptNum();
  }

  uptNum(): void {
    if (!this.itemId || !this.itemNum) return;
    const held = BagM.I.getNumByIId(this.itemId);
    this.numLab.string = `${ConvertNum(held)}/${this.itemNum}`;
    this.numLab.node.color = held >= this.itemNum ? this.color_g : this.color_r;
  }
}
