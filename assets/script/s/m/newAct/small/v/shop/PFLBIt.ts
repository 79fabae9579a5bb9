import type { Label, Node, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showSources } from '#m/ui/showSources';
import { canClick } from '#m/uts/callGuards';
import { String2Item } from '#m/uts/itemTexts';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import type { YearGoods } from '#types/proto';
import { PFLBN } from './PFLBN';

/** A goods of the yearly timed shop. */
export class PFLBIt extends CmpBse {
  title!: Label;
  items!: Node;
  left!: Label;
  costIcon!: Sprite;
  price!: Label;
  buyBtn!: Node;
  soldOut!: Node;
  private actId = 0;
  private goodId = 0;
  private cost = { id: 0, num: 0 };

  setData(actId: number, { GoodId, Name, Items, Cost, Left }: YearGoods): void {
    this.cost = String2Item(Cost);
    this.actId = actId;
    this.goodId = GoodId;
    this.title.string = Name;
    ShowItems(this.items, Items);
    setItemIcon(this.costIcon, this.cost.id, true);
    PriceTag.Show(this.price, this.cost.id, this.cost.num);
    this.left.string = `剩余${Left}件`;
    this.buyBtn.active = Left > 0;
    this.soldOut.active = Left <= 0;
  }

  buy(): void {
    if (ensure(this.cost, showSources) && !canClick('PFLB', 1)) PFLBN.I.exchange(this.actId, this.goodId);
  }
}
