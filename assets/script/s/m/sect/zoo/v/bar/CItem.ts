import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { getNamecolor } from '#m/uts/colors';
import type { BgItem } from '#s/com/item/BgItem';
import { BagM } from '#s/m/bag/BagM';

/** A consumable along the foot of a park: a tap uses it. */
export class CItem extends CmpBse {
  cell!: BgItem;
  count!: Label;
  caption!: Label;
  red!: Node;

  itemId = 0;
  onUse = (_itemId: number) => {};

  /** Without a caption it bears its name. */
  draw(itemId: number, caption = '', need = 1): void {
    const row = Config.I.GetCfgItem(itemId);
    const held = BagM.I.getNumByIId(itemId);
    this.itemId = itemId;
    this.cell.fill({ IId: itemId, N: 1 }, { needLink: false, needName: false, needNum: false });
    this.count.string = `${held}/${need}`;
    this.count.node.color = held >= need ? '#7dff8a' : '#ff8a70';
    this.caption.string = caption || (row?.Name ?? '');
    if (!caption) this.caption.node.color = getNamecolor(row?.Quality ?? 1);
    this.red.active = held > 0 && Boolean(caption);
  }

  tapped(): void {
    this.onUse(this.itemId);
  }
}
