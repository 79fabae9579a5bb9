import type { Row } from '#m/cfg/Config';
import type { ItemCount } from '#m/uts/itemTexts';
import type { ShopGoodsInfo } from '#types/proto';

const FULL_PRICE = 10;

export type GoodsState = Pick<ShopGoodsInfo, 'GoodsID' | 'LimitUseTimes'> & Partial<ShopGoodsInfo>;

/** A goods of the mall: its row, with what the server says of it laid over. */
export class ShopMallGoodsData {
  readonly GoodsID: number;
  readonly MallType: number;
  readonly ItemID: number;
  readonly BuyNum: number;
  readonly GoldType: number;
  readonly GoodsPrice: number;
  readonly Sale: number;
  readonly SalePrice: number;
  readonly LimitType: number;
  readonly LimitUseTimes: number;
  readonly LimitTotalTimes: number;

  constructor(row: Row<'Cfg_ShopCity_Data'>, state?: GoodsState) {
    this.GoodsID = row.GoodsID;
    this.MallType = row.MallType;
    this.ItemID = row.ItemID;
    this.BuyNum = row.BuyNum;
    this.GoldType = row.GoldType;
    this.LimitType = row.LimitType;
    this.GoodsPrice = state?.GoodsPrice ?? row.GoodsPrice;
    this.Sale = state?.Sale ?? row.Sale;
    this.SalePrice = state?.SalePrice ?? row.SalePrice;
    this.LimitUseTimes = state?.LimitUseTimes ?? 0;
    this.LimitTotalTimes = state?.LimitTotalTimes ?? row.LimitTotalTimes;
  }

  /** Of one purchase in the quick shop. */
  get quickPrice(): number {
    return (this.Sale && this.SalePrice) || this.GoodsPrice;
  }

  /** What so many purchases in the quick shop cost. */
  quickCost(count: number): ItemCount {
    return { id: this.GoldType, num: count * this.quickPrice };
  }

  /** Of one purchase in the mall, where a sale price needs no rate. */
  get mallPrice(): number {
    return (this.Sale !== FULL_PRICE && this.SalePrice) || this.GoodsPrice;
  }

  /** Purchases that the limit still allows. */
  get left(): number {
    return this.LimitTotalTimes > 0 ? Math.max(0, this.LimitTotalTimes - this.LimitUseTimes) : Infinity;
  }
}
