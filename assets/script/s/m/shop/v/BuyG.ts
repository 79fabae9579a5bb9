import type { Label, Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { showSources } from '#m/ui/showSources';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { ConvertNum } from '#m/uts/numbers';
import { showDarkRainBow } from '#m/uts/rainbow';
import { AttrModel } from '#s/com/attr/AttrModel';
import { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import { BagM } from '#s/m/bag/BagM';
import { CountedBuy } from '#s/m/shopM/v/CountedBuy';
import { CURRENCY, MallType } from '../ids';
import { type OnBought, ShopM } from '../ShopM';
import type { ShopMallGoodsData } from '../ShopMallGoodsData';

export interface Wish {
  /** Takes the first goods of this item that the role can pay. */
  itemId?: number;
  GoodsId?: number;
  itemNum?: number;
}

const SWORD_SOUL = 15;
const BROWN = '#8D4A2C';

/** The mall's purchase popup. */
export class BuyG extends CountedBuy {
  static Show({ itemId, GoodsId = 0, itemNum }: Wish, onBought: OnBought = null): void {
    const shop = ShopM.I;
    const count = itemNum || 1;
    const given = Config.I.Cfg_ShopCity_Data[GoodsId];
    const offers = itemId ? shop.GetCommonShopCityGoodsbyItemId(itemId).map((row) => shop.goodsOf(row)) : [];
    const payable = offers.find(({ GoldType, mallPrice }) => shop.affordable(GoldType, mallPrice) >= count);
    const goods = payable ?? (given && shop.goodsOf(given));
    if (goods) UIMgr.I.showWindowFrameMiddle<BuyG>({ prefabName: 'p/m/shop/BuyG' }, goods, count, onBought);
    else showSources(offers.at(-1)?.GoldType ?? CURRENCY.jade);
  }

  PriceLabel!: Label;
  ItemLevel!: Label;
  ItemDetail!: RichText;
  LimDes!: Label;
  /** The currency held. */
  tgCnt!: Node;
  heldName!: Label;
  heldNum!: Label;
  heldIcon!: Sprite;

  protected get unitPrice(): number {
    return this.itemData.mallPrice;
  }

  protected get currencyWord(): string {
    return Config.I.GetCfgItemName(this.itemData.GoldType);
  }

  override onShow([goods, count, onBought]: [ShopMallGoodsData, number, OnBought]): void {
    this.itemData = goods;
    this.onBought = onBought;
    this.setCount(count);
    this.updateUi();
    this.tgCnt.active = goods.MallType === MallType.showsPurse;
    this.heldName.string = this.currencyWord;
    setItemIcon(this.heldIcon, goods.GoldType, true);
    // Its icon leads to where more can be had.
    this.addEach([EId.On_Bag_Item_Change, EId.On_RoleAttr_Change], this.showHeld);
    this.showHeld();
    this.askForRecord();
  }

  updateUi(): void {
    const { ItemID, BuyNum, GoldType } = this.itemData;
    const item = Config.I.GetCfgItem(ItemID);
    if (!item) return;
    this.ItemIcon.fill({ IId: ItemID, N: BuyNum }, { needName: false, needLevel: false });
    this.ItemLevel.node.active = item.Level > 0;
    this.ItemLevel.string = `Lv.${item.Level}`;
    this.ItemLevel.node.color = BgItem.getNamecolor(item.Quality);
    showDarkRainBow(item.Name, this.ItemName, item.Quality);
    this.ItemDetail.node.active = item.Description !== '';
    this.ItemDetail.string = BagM.I.rules.getDescByIID(ItemID, BROWN);
    if (item.DetailType === SWORD_SOUL) {
      const soul = AttrModel.GetAttrSwordSoul(ItemID);
      this.ItemDetail.string += `\n${AttrModel.GetColorStr(soul, 1, '    ', BROWN, this.color_g, '+', 3)}`;
      this.ItemDetail.horizontalAlign = 'center';
    }
    setItemIcon(this.Currency, GoldType, true);
    this.showLimit();
  }

  buyCurrency(): void {
    Views.FBP.Show(this.itemData.GoldType, 1);
  }

  protected showLimit(): void {
    const { LimitUseTimes, LimitTotalTimes, left } = this.itemData;
    this.LimDes.node.active = LimitTotalTimes > 0;
    this.LimDes.string = left ? `(限购${LimitUseTimes}/${LimitTotalTimes})` : '(已卖完)';
  }

  protected showTotal(total: number): void {
    PriceTag.Show(this.PriceLabel, this.itemData.GoldType, total);
  }

  private showHeld(): void {
    this.heldNum.string = ConvertNum(BagM.I.getNumByIId(this.itemData.GoldType));
  }
}
