import type { Label, Node } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { BgItem } from '#s/com/item/BgItem';
import type { ItemData_C } from '#s/m/bag/BagM';
import { cellsOf } from '#s/m/bag/bagLists';
import { capacityOf } from '../rules';
import { ShengWM } from '../ShengWM';

/** The relics that no mark wears. */
export class SWBag extends CmpBse {
  bagSW!: List;
  bagCount!: Label;
  nothing!: Node;

  curItemArray: ItemData_C[] = [];

  override start(): void {
    this.addEach([EId.On_ShengWuSmelt, EId.On_Bag_Item_Change], this.updateUi);
    this.updateUi();
  }

  updateUi(): void {
    const relics = ShengWM.I.getSengWBagData();
    const TotleNum = capacityOf(Config.I);
    this.curItemArray = cellsOf(relics, TotleNum);
    this.bagSW.numItems = this.curItemArray.length;
    this.bagCount.string = `${relics.length}/${TotleNum}`;
    this.nothing.active = relics.length === 0;
  }

  renderItem(cell: Node, index: number): void {
    BgItem.of(cell)?.fill(this.curItemArray[index]?.itemData);
  }

  onSmelt(): void {
    Views.SWFenJ.Show();
  }
}
