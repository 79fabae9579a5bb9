import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { showSources } from '#m/ui/showSources';
import { ConvertNum } from '#m/uts/numbers';
import type { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { ensure } from '#s/m/bag/costs';
import { DragonM } from '../../DragonM';
import { DragonN } from '../../DragonN';
import { FULL_PRICE, priceOfCoins, tierOf } from '../../rules';

export interface CoinOffer {
  id: number;
  coin_type: number;
  text: string;
}

/** One currency's offer of wish coins: how many, at what price, and what is left today. */
export class DrgMByIt extends CmpBse {
  cell!: BgItem;
  sale!: Node;
  saleText!: Label;
  left!: Label;
  amount!: Label;
  currencyIcon!: Sprite;
  priceText!: Label;
  verb!: Label;

  private actId = 0;
  private currency = 0;
  private count = 1;

  private get bought(): number {
    return DragonM.I.coinsBoughtWith(this.currency);
  }

  private get forSale(): number {
    const limits = Config.I.Cfg_DragonBuy[this.currency]?.map(({ Times_Max }) => Times_Max + 1) ?? [];
    return Math.max(this.bought, ...limits) - this.bought;
  }

  private get price(): number | undefined {
    return priceOfCoins(Config.I, this.currency, this.bought, this.count);
  }

  show({ id, coin_type, text }: CoinOffer, actId: number): void {
    this.actId = actId;
    this.currency = coin_type;
    this.cell.fill({ IId: id }, { needName: false });
    this.verb.string = text;
    setItemIcon(this.currencyIcon, coin_type, true);
    this.addEach([EId.On_DrgWshData, EId.On_RoleAttr_Change], () => this.choose(this.count));
    this.choose(1);
  }

  onLess(): void {
    this.choose(this.count - 1);
  }

  onMore(): void {
    this.choose(this.count + 1);
  }

  onTen(): void {
    this.choose(this.count - (this.count % 10) + 10);
  }

  onBuy(): void {
    const { price } = this;
    if (price === undefined) MsgToast.Show('今日购买次数已用完');
    else if (ensure({ id: this.currency, num: price }, showSources))
      DragonN.I.c_C2SDragonXBBuyTimes(this.actId, this.currency, this.count);
  }

  private choose(count: number): void {
    this.count = Math.max(1, Math.min(count, this.forSale));
    const { price } = this;
    const discount = tierOf(Config.I, this.currency, this.bought)?.Discount || FULL_PRICE;
    this.sale.active = discount < FULL_PRICE;
    this.saleText.string = `${discount}折`;
    this.left.string = `今日可购\n${this.forSale}枚`;
    this.amount.string = String(this.count);
    PriceTag.Show(this.priceText, this.currency, price ?? Infinity, price === undefined ? '已售罄' : ConvertNum(price));
  }
}
