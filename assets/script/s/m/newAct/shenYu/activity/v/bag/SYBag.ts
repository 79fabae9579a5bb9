import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { existing } from '#m/uts/single';
import { BgItem } from '#s/com/item/BgItem';
import { isWorn } from '#s/m/bag/BagStore';
import { cellsOf } from '#s/m/bag/bagLists';
import type { ItemData_C } from '#s/m/bag/ItemData_C';
import { ShowSrc } from '#s/m/bag/itemKinds';
import { SYBagM } from '../../../SYBagM';

/** What the player holds in the domain, as a grid. */
export class SYBag extends CmpBse {
  bagSW!: List;

  /** One record for each cell. */
  curItemArray: ItemData_C[] = [];

  override start(): void {
    this.addE(EId.On_SYBag_Item_Change, this.fill);
    this.fill();
  }

  override onDestroy(): void {
    existing(SYBagM)?.clearAllNew();
  }

  renderCell(slot: Node, index: number): void {
    const { itemData } = this.curItemArray[index];
    slot.name = itemData ? `item${itemData.IId}` : 'empty';
    BgItem.of(slot)?.fill(itemData, { src: ShowSrc.Bag, fromeBag: true });
  }

  private fill(): void {
    const { bagPlieItems, bagUnPlieItems, Size } = SYBagM.I;
    const stacks = Object.values(bagPlieItems).filter((record) => !isWorn(record));
    const records = [...stacks, ...Object.values(bagUnPlieItems)].filter(({ cfg_Item }) => !cfg_Item.IsHide);
    records.sort((a, b) => b.cfg_Item.ItemSort - a.cfg_Item.ItemSort);
    this.curItemArray = cellsOf(records, Size);
    this.bagSW.numItems = this.curItemArray.length;
  }
}
