import type { Label, Node, RichText, Sprite } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showSources } from '#m/ui/showSources';
import { convertNeed } from '#m/uts/numbers';
import { type ActGoods, GoodsState } from '#s/com/giftPk/ActGoods';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { PriceTag } from '#s/com/v/PriceTag';
import { DAILY_LIMIT } from '#s/m/activy/kinds';
import { ensure } from '#s/m/bag/costs';
import { payFor } from '#s/m/exChag/payFor';
import { RedDot } from '#s/m/redDot/RedDot';
import { ShopN } from '#s/m/shop/ShopN';

/** One pack of an activity: what it holds, its limit, and the button that buys it for an item, for money or for nothing. */
export class ActGfIt extends CmpBse {
  title!: Label;
  limit!: RichText;
  cells!: Node;
  discount!: Label;
  buyBtn!: Node;
  costIcon!: Sprite;
  price!: Label;
  soldOut!: Node;
  condition!: Label;

  goods: ActGoods | null = null;

  stData(goods: ActGoods): void {
    this.goods = goods;
    const { state, cItem, cNum, Price, dis, spike, bTimes, tTimes } = goods;
    this.title.string = goods.name;
    ShowItems(this.cells, goods.items);
    const period = goods.LimitTimesType === DAILY_LIMIT ? '每日' : '';
    const colour = bTimes < tTimes ? this.color_g : this.color_r;
    this.limit.string = tTimes ? `${period}限购 <color=${colour}>${Math.min(bTimes, tTimes)}/${tTimes}</c>` : '不限购';
    this.discount.string = spike ? '秒杀' : `${dis}折`;
    if (this.discount.node.parent) this.discount.node.parent.active = spike > 0 || dis > 0;
    this.buyBtn.active = state === GoodsState.Buyable;
    this.soldOut.active = state === GoodsState.SoldOut;
    this.condition.string = state === GoodsState.Locked ? goods.lmtDesc || '未解锁' : '';
    this.costIcon.node.active = cItem > 0;
    if (cItem) setItemIcon(this.costIcon, cItem, true);
    const money = Price ? `${Price / 100}元` : '免费';
    PriceTag.Show(this.price, cItem, cNum, cItem ? convertNeed(cNum) : money);
    RedDot.add1(this.buyBtn, null, !cItem && !Price);
  }

  buy(): void {
    if (!this.goods) return;
    const { Gid, cItem, cNum, Price } = this.goods;
    if (cItem && !ensure({ id: cItem, num: cNum }, showSources)) return;
    if (!cItem && Price) payFor(Gid);
    else ShopN.I.CActBuy(Gid);
  }
}
