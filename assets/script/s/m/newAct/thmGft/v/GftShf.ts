import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { TMchN } from '#s/m/newAct/small/TMchN';
import type { TimeShopGood } from '#types/proto';
import { GftShfI } from './GftShfI';
import { onShelf, SHELVES, type ShelfName } from './shelves';

/** The gifts of the timed shop, or of the moonlight box. */
export class GftShf extends BaseActivity {
  static override readonly settings: readonly string[] = ['shelf'];

  shelf: ShelfName = 'timed';
  list!: List;
  private gifts: readonly TimeShopGood[] = [];

  override onLoad(): void {
    onShelf(this, (name, list) => name === this.shelf && this.draw(list));
  }

  override Show(actId: number): void {
    super.Show(actId);
    SHELVES[this.shelf].ask();
  }

  renderGift(item: Node, index: number): void {
    item.need('', GftShfI).setData(this.shelf, this.gifts[index]);
  }

  refresh(): void {
    TMchN.I.gRefresh();
  }

  private draw(list: readonly TimeShopGood[]): void {
    this.gifts = list;
    this.list.numItems = list.length;
  }
}
