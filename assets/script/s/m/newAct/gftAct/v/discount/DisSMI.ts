import type { Label, Node, RichText, Sprite } from '#engine';
import { Config, type Row } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { NowS } from '#m/uts/serverClock';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { PriceTag } from '#s/com/v/PriceTag';
import { canPay } from '#s/m/bag/costs';
import { ShopN } from '#s/m/shop/ShopN';
import type { ActShopGoods } from '#types/proto';

const FULL_PRICE = 10;
const TAPS_APART_MS = 500;

/** One goods of the discount shop. */
export class DisSMI extends CmpBse {
  BagItemPar!: Node;
  ItemName!: Label;
  ItemLimitNum!: RichText;
  /** The list price, and the price. */
  ItemPrice1!: Label;
  ItemPrice2!: Label;
  Currency1!: Sprite;
  Currency2!: Sprite;
  Discount!: Node;
  zhekou!: Label;
  BtnBuy!: Node;
  BuyLimit!: Label;
  HasBuy!: Node;

  private row: Row<'Cfg_ActShop_Data'> | undefined;
  private tappedAt = 0;

  setData({ Gid, Bt, T, F }: ActShopGoods): void {
    this.row = Config.I.Cfg_ActShop_Data[Gid];
    if (!this.row) return;
    const { Name, ItemStr, CostItemId, CostItemNum, LimitTimeID, LimConDes } = this.row;
    const tenths = this.row.DisCount || FULL_PRICE;
    const most = Config.I.Cfg_LimitTimes_Data[LimitTimeID]?.MaxTimes;
    const isSoldOut = most !== undefined && Bt >= most;
    this.node.name = `goods${Gid}`;
    this.ItemName.string = Name;
    ShowItems(this.BagItemPar, ItemStr);
    for (const icon of [this.Currency1, this.Currency2]) setItemIcon(icon, CostItemId, true);
    this.ItemPrice1.string = String(Math.round((CostItemNum * FULL_PRICE) / tenths));
    PriceTag.Show(this.ItemPrice2, CostItemId, CostItemNum);
    this.Discount.active = tenths < FULL_PRICE;
    this.zhekou.string = `${tenths}折`;
    this.BtnBuy.active = F && !isSoldOut;
    this.HasBuy.active = F && isSoldOut;
    this.BuyLimit.string = F ? '' : LimConDes;
    this.ItemLimitNum.node.active = F && T > 0;
    this.ItemLimitNum.string = `<color=#8d4a2c>限购（</c><color=#ff3e40>${Bt}/${most ?? T}</c><color=#8d4a2c>）</c>`;
  }

  buy(): void {
    if (!this.row || NowS() - this.tappedAt <= TAPS_APART_MS) return;
    this.tappedAt = NowS();
    const { Id, CostItemId, CostItemNum } = this.row;
    if (canPay({ id: CostItemId, num: CostItemNum })) ShopN.I.CActBuy(Id);
    else MsgToast.ShowWithColor(`${Config.I.GetCfgItemName(CostItemId)}数量不足`);
  }
}
