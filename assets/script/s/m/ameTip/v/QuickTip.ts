import type { Label } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { showRainBowStr } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import type { HeldItem } from '#s/m/bag/BagM';
import { AmeN } from '../AmeN';

/** What the two quick tips share: the head of a queue, in a cell and by name. */
export abstract class QuickTip extends CmpBse {
  nItem!: BgItem;
  tName!: Label;
  tUse!: Label;

  item: HeldItem | null = null;

  protected abstract current(): HeldItem | null;
  protected abstract dropCurrent(): void;
  protected abstract draw(item: HeldItem, isNew: boolean): void;

  override start(): void {
    this.node.forever = true;
    this.addE(EId.On_Bag_Item_Change, this.refresh);
    this.refresh();
  }

  /** The close button: on to the next. */
  skip(): void {
    this.dropCurrent();
    this.refresh();
  }

  protected refresh(): void {
    const item = this.current();
    if (!item) {
      this.colse();
      AmeN.I.onFEnd();
      return;
    }
    const isNew = item.itemData.Id !== this.item?.itemData.Id;
    this.item = item;
    this.nItem.fill(item.itemData, { needName: false, needLink: false });
    showRainBowStr(item.cfg_Item.Name, this.tName, item.cfg_Item.Quality);
    this.draw(item, isNew);
  }

  protected bringUp(): void {
    GmMgr.I.SetFocus(this.node);
    this.refresh();
  }
}
