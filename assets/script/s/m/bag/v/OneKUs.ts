import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { BgItem } from '#s/com/item/BgItem';
import { BagM, type HeldItem } from '../BagM';
import { BagN } from '../BagN';
import { BagUIM } from '../BagUIM';
import { itemOrder } from '../bagLists';

/** The dialog that uses every chest and tonic of the bag at once. */
export class OneKUs extends WinSm<WinFS1> {
  list!: List;
  nothing!: Node;
  btnUse!: Node;

  private records: HeldItem[] = [];

  override onShow(): void {
    this.addE(EId.On_Bag_Item_Change, this.draw);
    this.draw();
  }

  renderCell(slot: Node, index: number): void {
    BgItem.of(slot)?.fill(this.records[index].itemData);
  }

  use(): void {
    for (const { itemData } of this.records) BagN.I.C2SExchange({ ItemID: itemData.Id, Count: itemData.N, Param1: 0 });
    this.colse();
  }

  private draw(): void {
    const usable = BagUIM.I.gItmUD().filter(({ cfg_Item }) => !cfg_Item.IsHide && BagM.I.rules.canUse(cfg_Item.Id));
    this.records = usable.sort(itemOrder);
    this.list.numItems = this.records.length;
    this.nothing.active = this.records.length === 0;
    this.btnUse.active = this.records.length > 0;
  }
}
