import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import { showDarkRainBow } from '#m/uts/rainbow';
import { GoodsState } from '#s/com/giftPk/ActGoods';
import type { BgItem } from '#s/com/item/BgItem';
import { BuyPrp } from '#s/com/item/BuyPrp';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { RedDot } from '#s/m/redDot/RedDot';
import { ShopN } from '#s/m/shop/ShopN';

interface TreasuryGoods {
  Gid: number;
  items: string;
  /** What it costs. */
  cItem: number;
  cNum: number;
  bTimes: number;
  tTimes: number;
  state: GoodsState;
}

/** One goods of the treasury. */
export class ZDBKIt extends CmpBse {
  iNameLab!: Label;
  itemNode!: BgItem;
  exSpr!: Sprite;
  cPrizeLab!: Label;
  exBtn!: Node;
  exNumb!: Label;
  payOutSpr!: Node;

  private goods!: TreasuryGoods;

  init(goods: TreasuryGoods): void {
    this.goods = goods;
    this.node.name = `goods${goods.Gid}`;
    const { id, num } = String2Item(goods.items);
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(id) ?? {};
    this.itemNode.fill({ IId: id, N: num }, { needName: false });
    showDarkRainBow(Name, this.iNameLab, Quality);
    setItemIcon(this.exSpr, goods.cItem, true);
    PriceTag.Show(this.cPrizeLab, goods.cItem, goods.cNum);
    this.exNumb.string = `${goods.bTimes}/${goods.tTimes}`;
    this.payOutSpr.active = goods.state === GoodsState.SoldOut;
    this.exBtn.active = goods.state === GoodsState.Buyable;
    RedDot.add1(this.exBtn, null, canPay({ id: goods.cItem, num: goods.cNum }));
  }

  buy(): void {
    const { cItem, cNum, Gid } = this.goods;
    if (canPay({ id: cItem, num: cNum })) ShopN.I.CActBuy(Gid);
    else BuyPrp.I.buyPrp(cItem, held(cItem));
  }
}
