import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { showRainBowStr } from '#m/uts/rainbow';
import { GoodsState } from '#s/com/giftPk/ActGoods';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { ShopN } from '#s/m/shop/ShopN';
import { RushN } from '#s/m/xinFCB/RushN';

/** The one goods of a theme, at a discount. */
export class OpnGds extends CmpBse {
  itemName!: Label;
  prop!: Node;
  count!: Label;
  limit!: Label;
  /** The whole price, and the price. */
  icons: Sprite[] = [];
  num1!: Label;
  num2!: Label;
  BtnBuy!: Node;
  Geted!: Node;
  private actId = 0;
  private goodsId = 0;

  override onLoad(): void {
    this.addE(EId.On_ActShopData, this.draw);
    this.addE(EId.On_Discount_Suc, this.ask);
  }

  show(actId: number): void {
    this.actId = actId;
    this.ask();
    this.draw();
  }

  buy(): void {
    ShopN.I.CActBuy(this.goodsId, 1, { quiet: false });
  }

  private ask(): void {
    if (this.actId) RushN.I.CActShop(this.actId);
  }

  private draw(): void {
    const goods = GiftPkM.I.gGoods(this.actId).at(0);
    this.BtnBuy.active = goods?.state === GoodsState.Buyable;
    this.Geted.active = goods?.state === GoodsState.SoldOut;
    if (!goods) return;
    const item = Config.I.GetCfgItem(String2Item(goods.items).id);
    this.goodsId = goods.Gid;
    if (item) showRainBowStr(item.Name, this.itemName, item.Quality);
    ShowItems(this.prop, goods.items);
    this.count.string = `${goods.dis}折`;
    this.limit.string = goods.showlmtDesc;
    for (const icon of this.icons) setItemIcon(icon, goods.cItem, true);
    this.num1.string = String(goods.Price);
    this.num2.string = String(goods.cNum);
  }
}
