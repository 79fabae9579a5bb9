import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import { BgItem } from '#s/com/item/BgItem';
import type { ItemData, Sent } from '#types/proto';

const IN_A_ROW = 5;

/** The cells of a warehouse, in full rows. A tap marks an item, unless the page forbids it. */
export class StoreGrid extends CmpBse {
  list!: List;

  /** The marked items' ids, in the order of marking. */
  readonly selectItemIds: number[] = [];
  /** False: a tap tells about the item. */
  picks = true;
  least = 30;

  private items: readonly Sent<ItemData>[] = [];

  /** New contents are unmarked. */
  show(items: readonly Sent<ItemData>[]): void {
    this.selectItemIds.length = 0;
    this.items = items;
    this.list.numItems = Math.ceil(Math.max(items.length, this.least) / IN_A_ROW) * IN_A_ROW;
  }

  renderCell(cell: Node, index: number): void {
    const item = this.items[index];
    cell.name = `item${item?.IId ?? ''}`;
    BgItem.fillSlot(cell.need('NodeProp'), item ?? null, { needLink: !this.picks, needName: this.picks });
    cell.need('Select').active = this.picks && item?.IId !== undefined && this.selectItemIds.includes(item.IId);
    cell.off('touchend');
    if (this.picks && item?.IId) cell.on('touchend', () => this.flip(Number(item.IId)), this);
  }

  private flip(itemId: number): void {
    const at = this.selectItemIds.indexOf(itemId);
    if (at < 0) this.selectItemIds.push(itemId);
    else this.selectItemIds.splice(at, 1);
    this.list.updateAll();
  }
}
