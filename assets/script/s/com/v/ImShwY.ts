import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { ConvertNum } from '#m/uts/numbers';
import { showDarkRainBow } from '#m/uts/rainbow';
import { BgItem } from '#s/com/item/BgItem';
import { BagM } from '#s/m/bag/BagM';

/** A required item, with how many are held and needed. */
export class ImShwY extends CmpBse {
  itemNd!: Node;
  nameLb: Label | null = null;
  numLb: Label | null = null;

  stData(itemId: number, need: number): void {
    const row = Config.I.GetCfgItem(itemId);
    if (!row) return;
    BgItem.fillSlot(this.itemNd, { IId: itemId }, { needName: false, needLevel: false, needNum: false });
    if (this.nameLb) showDarkRainBow(row.Name, this.nameLb, row.Quality);
    if (!this.numLb) return;
    const held = BagM.I.getNumByIId(itemId);
    this.numLb.string = `${ConvertNum(held)}/${need}`;
    this.numLb.node.color = held >= need ? this.color_g : this.color_r;
  }
}
