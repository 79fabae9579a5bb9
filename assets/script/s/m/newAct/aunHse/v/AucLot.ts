import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { BgItem } from '#s/com/item/BgItem';
import { setItemIcon } from '#s/com/item/itemIcon';
import { PriceTag } from '#s/com/v/PriceTag';
import type { AucGoods } from '#types/proto';
import { AunHseM } from '../AunHseM';
import { LotState } from '../ids';

interface Deeds {
  bid(): void;
  buy(): void;
}

/** One lot of an auction. */
export class AucLot extends CmpBse {
  cell!: BgItem;
  title!: Label;
  /** Of the top bid, and of the purchase. */
  icons: Sprite[] = [];
  amounts: Label[] = [];
  bidder!: Label;
  buttons!: Node;
  soldOut!: Node;
  unsold!: Node;

  private deeds!: Deeds;

  setDt(goods: AucGoods, isOpen: boolean, deeds: Deeds): void {
    const row = Config.I.Cfg_Auction_Item[goods.GoodsId];
    if (!row) return;
    this.deeds = deeds;
    this.node.name = `lot${goods.GoodsId}`;
    const { Name = '', Quality = 0 } = Config.I.GetCfgItem(row.ItemID) ?? {};
    this.cell.fill({ IId: row.ItemID, N: row.ItemNum }, { needName: false });
    showDarkRainBow(Name, this.title, Quality);
    for (const [index, price] of [goods.Bid, row.OnePrice].entries()) {
      setItemIcon(this.icons[index], row.CostItemId, true);
      PriceTag.Show(this.amounts[index], row.CostItemId, price);
    }
    const isSold = goods.State === LotState.sold;
    const isOwn = AunHseM.I.isLeading(goods);
    this.bidder.string = isOwn ? '我领先' : goods.BidNick || '暂无出价';
    this.bidder.node.color = isOwn ? this.color_g : '#8d6a4c';
    this.buttons.active = isOpen && !isSold;
    this.soldOut.active = isSold;
    this.unsold.active = !isOpen && !isSold && !goods.BidUserId;
  }

  bid(): void {
    this.deeds.bid();
  }

  buy(): void {
    this.deeds.buy();
  }
}
