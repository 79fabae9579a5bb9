import { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { BgItem } from '#s/com/item/BgItem';
import { type ItemData_C, ShowSrc } from '../BagM';

/** One line of the bag's cells, for a list whose entries are whole lines. Its children are the cells' slots. */
export class BagLin extends CmpBse {
  lineNum = 5;
  spaceX = 126;

  updateItem(records: readonly Pick<ItemData_C, 'itemData'>[] | null): void {
    if (!records) return;
    for (const [index, { itemData }] of records.entries()) {
      const options = {
        src: ShowSrc.Bag,
        needNum: (itemData?.N ?? 0) > 1,
        limitTime: itemData?.V,
        fromeBag: true,
        showFVUp: true,
      };
      BgItem.fillSlot(this.node.children[index] ?? this.addSlot(index), itemData, options);
    }
    for (const [index, slot] of this.node.children.entries()) slot.active = index < records.length;
  }

  setItemPos(cell: Node, index: number): void {
    cell.x = (index - 0.5 * (this.lineNum - 1)) * this.spaceX;
  }

  private addSlot(index: number): Node {
    const slot = new Node('slot');
    this.node.addChild(slot);
    this.setItemPos(slot, index);
    return slot;
  }
}
