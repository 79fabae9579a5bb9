import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { BagInf } from '#s/m/bag/BagInf';
import type { BgItem } from '../item/BgItem';

export interface PassPrize {
  /** "id:count|..."; the first is shown, and none for an empty text. */
  items: string;
  /** A tap claims it. */
  isDue: boolean;
  isTaken: boolean;
}

export interface PassRow {
  name: string;
  isReached: boolean;
  free: PassPrize;
  /** That of whoever has bought the pass. */
  bought: PassPrize;
  isBought: boolean;
}

/** Base of the row of one level of a pass, with its free prize and the bought one. */
export abstract class PassLevel extends CmpBse {
  level!: Label;
  reached!: Node;
  /** These have the free prize first. */
  slots: Node[] = [];
  cells: BgItem[] = [];
  taken: Node[] = [];
  badges: Node[] = [];
  /** There is no free prize. */
  none!: Node;
  lock!: Node;

  private row!: PassRow;

  /** Claims whatever is due. */
  protected abstract claim(): void;

  protected show(row: PassRow): void {
    this.row = row;
    this.level.string = row.name;
    this.reached.active = row.isReached;
    this.none.active = !row.free.items;
    this.lock.active = !row.isBought && row.bought.items !== '';
    for (const [side, { items, isDue, isTaken }] of [row.free, row.bought].entries()) {
      const { id, num } = String2Item(items);
      this.slots[side].active = id > 0;
      if (id > 0) this.cells[side].fill({ IId: id, N: num }, { needLink: false, needName: false });
      this.taken[side].active = isTaken;
      this.badges[side].active = isDue;
    }
  }

  pressFree(): void {
    this.press(this.row.free);
  }

  pressBought(): void {
    this.press(this.row.bought);
  }

  private press({ items, isDue }: PassPrize): void {
    const { id, num } = String2Item(items);
    if (isDue) this.claim();
    else if (id > 0) BagInf.Show({ IId: id, N: num });
  }
}
