import { Button, type Label, type Node, type Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { PlatformEnum } from '#m/cfg/PlatformEnum';
import { Game } from '#m/sdk/Game';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { showDarkRainBow } from '#m/uts/rainbow';
import { SetGrey } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowSourceItemMulti } from '#s/com/item/sourceLinks';
import { PriceTag } from '#s/com/v/PriceTag';
import { CURRENCY } from '#s/m/shop/ids';
import { ShopM } from '#s/m/shop/ShopM';
import { CountedBuy } from './CountedBuy';

const ON_PAPER = 2;
const WITHIN_LIMIT = '#6c300b';
const CURRENCY_WORDS: Partial<Record<number, string>> = { [CURRENCY.jade]: '仙玉', [CURRENCY.ingot]: '元宝' };

/** The quick-buy popup: sells an item that the player lacks, and names its other sources. */
export class FBP extends CountedBuy {
  /** What the quick shop does not sell, or automatic buying cannot pay, leads to the list of sources instead. */
  static Show(itemId: number, itemNum = 1, isAutoBuy = false): void {
    if (!itemId || Game.I.paymentsAreOff) return;
    const count = Math.max(1, Math.ceil(itemNum) || 1);
    const goods = ShopM.I.quickGoodsOf(itemId);
    if (!goods) showSources(itemId);
    else if (isAutoBuy && ShopM.I.affordable(goods.GoldType, goods.quickPrice) < count) showSources(goods.GoldType);
    else UIMgr.I.showWindowFrameMiddle<FBP>({ prefabName: 'p/m/shopM/FBP' }, { itemId, itemNum: count });
  }

  txtPrice!: Label;
  txtTotalPrice!: Label;
  txtLimitBuyLabel!: Label;
  txtLimitBuy!: Label;
  Currency2!: Sprite;
  btnRecharge!: Node;
  nodeSource!: Node;

  private defaultNum = 1;

  protected get unitPrice(): number {
    return this.itemData.quickPrice;
  }

  protected get currencyWord(): string {
    return CURRENCY_WORDS[this.itemData.GoldType] ?? '货币';
  }

  override onShow([{ itemId, itemNum }]: [{ itemId: number; itemNum: number }]): void {
    const goods = ShopM.I.quickGoodsOf(itemId);
    if (!goods) {
      this.colse();
      return;
    }
    this.itemData = goods;
    this.defaultNum = itemNum;
    this.btnRecharge.active = Game.I.platform !== PlatformEnum.weGameIos;
    this.nodeSource.clearChildren();
    ShowSourceItemMulti(itemId, this.nodeSource, (opened) => opened && this.colse(), ON_PAPER);
    this.updateUi();
    this.showLimit();
    this.askForRecord();
  }

  updateUi(): void {
    const { ItemID, BuyNum, GoldType } = this.itemData;
    const { Name = '', Level = 0, Quality = 0 } = Config.I.GetCfgItem(ItemID) ?? {};
    this.ItemIcon.fill({ IId: ItemID, N: BuyNum }, { needName: false, needLevel: false });
    showDarkRainBow(Level ? `${Name} Lv.${Level}` : Name, this.ItemName, Quality);
    for (const icon of [this.Currency, this.Currency2]) setItemIcon(icon, GoldType, true);
    this.setCount(this.defaultNum);
  }

  refreshLimitBuy(made: number, limit: number): void {
    const isReached = limit > 0 && made >= limit;
    this.txtLimitBuyLabel.node.active = limit > 0;
    this.txtLimitBuy.string = limit > 0 ? `${made}/${limit}` : '';
    this.txtLimitBuy.node.color = isReached ? this.color_r : WITHIN_LIMIT;
    this.BtnBuy.getComponent(Button)!.interactable = !isReached;
    SetGrey(this.BtnBuy, isReached);
  }

  recharge(): void {
    ShopM.I.goToCharge();
    this.colse();
  }

  protected showLimit(): void {
    this.refreshLimitBuy(this.itemData.LimitUseTimes, this.itemData.LimitTotalTimes);
  }

  protected showTotal(total: number): void {
    PriceTag.Show(this.txtPrice, this.itemData.GoldType, this.unitPrice);
    PriceTag.Show(this.txtTotalPrice, this.itemData.GoldType, total);
  }
}
