import type { EditBox, Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { WinMi } from '#m/ui/WinMi';
import type { BgItem } from '#s/com/item/BgItem';
import { type OnBought, ShopM } from '#s/m/shop/ShopM';
import type { ShopMallGoodsData } from '#s/m/shop/ShopMallGoodsData';
import { ShopN } from '#s/m/shop/ShopN';

const BIG_STEP = 10;

/** Base of the two popups in which the player chooses how many of a goods to buy. */
export abstract class CountedBuy extends WinMi {
  ItemIcon!: BgItem;
  ItemName!: Label;
  Currency!: Sprite;
  BuyNum!: EditBox;
  BtnBuy!: Node;

  protected itemData!: ShopMallGoodsData;
  protected onBought: OnBought = null;

  protected abstract get unitPrice(): number;
  protected abstract get currencyWord(): string;
  protected abstract showTotal(total: number): void;
  protected abstract showLimit(): void;

  private get count(): number {
    return Number(this.BuyNum.string) || 1;
  }

  /** The wanted count, cut down to the limit and the purse. The player is told why. */
  getMaxBuyNum(wanted = 1): number {
    const { left, GoldType } = this.itemData;
    const affordable = ShopM.I.affordable(GoldType, this.unitPrice);
    const allowed = Math.min(wanted, left, affordable);
    if (allowed < wanted) {
      const reasons = new Map([
        [affordable, `${this.currencyWord}不足`],
        [left, '已达到购买上限'],
      ]);
      MsgToast.ShowWithColor(reasons.get(allowed) ?? '');
    }
    return Math.max(1, allowed);
  }

  lessTen(): void {
    this.setCount(Math.max(1, this.count - BIG_STEP));
  }

  lessOne(): void {
    this.setCount(Math.max(1, this.count - 1));
  }

  moreOne(): void {
    this.setCount(this.getMaxBuyNum(this.count + 1));
  }

  moreTen(): void {
    this.setCount(this.getMaxBuyNum(this.count + BIG_STEP));
  }

  buy(): void {
    const { GoodsID, GoldType } = this.itemData;
    if (!/^[1-9]\d*$/.test(this.BuyNum.string)) MsgToast.ShowWithColor('请输入正确的购买数量');
    else if (ShopM.I.affordable(GoldType, this.unitPrice) < this.count) sayLacking(GoldType);
    else {
      ShopN.I.cBuy(GoodsID, this.count, this.onBought);
      this.colse();
    }
  }

  override onLoad(): void {
    this.addEach([EId.On_ShopMallBuy, EId.On_S2CShopMallList], this.renew);
    this.BuyNum.node.on('text-changed', this.typed, this);
    this.BuyNum.node.on('editing-did-ended', () => this.setCount(this.count), this);
  }

  /** Some servers tell how often a goods has been bought only when they are asked. */
  protected askForRecord(): void {
    const { GoodsID, MallType, LimitTotalTimes } = this.itemData;
    if (LimitTotalTimes && !ShopM.I.getShopMallDataByGoodId(GoodsID)) ShopN.I.cGList({ MallType });
  }

  protected setCount(count: number): void {
    this.BuyNum.string = String(count);
    this.showTotal(count * this.unitPrice);
  }

  private renew(): void {
    const row = Config.I.Cfg_ShopCity_Data[this.itemData?.GoodsID];
    if (!row) return;
    this.itemData = ShopM.I.goodsOf(row);
    this.showLimit();
    this.showTotal(this.count * this.unitPrice);
  }

  private typed(): void {
    const text = this.BuyNum.string;
    // The box may be empty, or hold the plus alone, on the way to another number.
    if (/^\+?$/.test(text)) return;
    const allowed = /^\+?[1-9]\d*$/.test(text) ? this.getMaxBuyNum(Number(text)) : 1;
    if (allowed < Number(text)) this.BuyNum.blur();
    this.setCount(allowed);
  }
}
