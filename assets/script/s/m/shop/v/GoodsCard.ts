import { Label, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import type { ItemCount } from '#m/uts/itemTexts';
import { convertNeed } from '#m/uts/numbers';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';

export interface ShownGoods {
  item: ItemCount;
  price: ItemCount;
  /** In tenths; 0 for none. */
  sale: number;
  /** A line under the item, such as its limit. */
  note: string;
  isSoldOut: boolean;
  onTap(): void;
}

/** One goods on a shop's page. */
export class GoodsCard extends CmpBse {
  cell!: BgItem;
  itemName!: Label;
  note!: Label;
  saleTag!: Node;
  priceTag!: Node;
  currency!: Sprite;
  price!: Label;
  soldOut!: Node;

  private goods?: ShownGoods;

  show(goods: ShownGoods): void {
    const { item, price, sale, note, isSoldOut } = goods;
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(item.id) ?? {};
    this.goods = goods;
    this.node.name = `goods${item.id}`;
    this.cell.fill({ IId: item.id, N: item.num }, { needName: false, needLink: false });
    showDarkRainBow(Name, this.itemName, Quality);
    this.note.string = note;
    this.saleTag.active = sale > 0 && sale < 10;
    this.saleTag.need('Label', Label).string = `${sale}折`;
    setItemIcon(this.currency, price.id, true);
    PriceTag.Show(this.price, price.id, price.num, convertNeed(price.num));
    this.priceTag.active = !isSoldOut;
    this.soldOut.active = isSoldOut;
  }

  tapped(): void {
    this.goods?.onTap();
  }
}
