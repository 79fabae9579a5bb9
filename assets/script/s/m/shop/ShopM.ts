import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { BagM } from '#s/m/bag/BagM';
import type { S2CShopBuy } from '#types/proto';
import { MallType } from './ids';
import { type GoodsState, ShopMallGoodsData } from './ShopMallGoodsData';

type GoodsRow = Row<'Cfg_ShopCity_Data'>;
export type OnBought = ((reply: S2CShopBuy) => void) | null;

/** The mall: which types are open, and what has been bought of each goods. */
export class ShopM extends ModBse {
  static get I(): ShopM {
    return single(ShopM);
  }

  /** The ids of the open mall types. */
  openMall: number[] = [];
  /** Goes with the very next `cBuy`. Handing the function to `cBuy` itself is the plainer way. */
  onBuyCallback: OnBought = null;

  private readonly states = new Map<number, GoodsState>();

  setShopMallList(list: readonly GoodsState[]): void {
    for (const state of list) this.states.set(state.GoodsID, state);
  }

  /** Changes the count of one goods, and its limit and price if they come with it. */
  upShopMallList({ GoodsID, LimitUseTimes, ...terms }: GoodsState): void {
    const old = this.states.get(GoodsID);
    this.states.set(GoodsID, {
      GoodsID,
      LimitUseTimes,
      LimitTotalTimes: terms.LimitTotalTimes ?? old?.LimitTotalTimes,
      GoodsPrice: terms.GoodsPrice ?? old?.GoodsPrice,
      Sale: terms.Sale ?? old?.Sale,
      SalePrice: terms.SalePrice ?? old?.SalePrice,
    });
  }

  getShopMallDataByGoodId(goodsId: number): GoodsState | undefined {
    return this.states.get(goodsId);
  }

  GetQukShopCityGoodsbyItemId(itemId: number): GoodsRow | undefined {
    return Config.I.GetShopCityGoodsbyItemId(itemId).find((row) => row.MallType === MallType.quick);
  }

  /** The rows of the mall's pages that sell the item. */
  GetCommonShopCityGoodsbyItemId(itemId: number): GoodsRow[] {
    return Config.I.GetShopCityGoodsbyItemId(itemId).filter((row) => row.MallType !== MallType.quick);
  }

  goodsOf(row: GoodsRow): ShopMallGoodsData {
    return new ShopMallGoodsData(row, this.states.get(row.GoodsID));
  }

  /** What the quick shop sells the item as, with the role's own state of it. */
  quickGoodsOf(itemId: number): ShopMallGoodsData | undefined {
    const row = this.GetQukShopCityGoodsbyItemId(itemId);
    return row && this.goodsOf(row);
  }

  /** The goods of a type, as its page lists them. */
  goodsOfType(mallType: number): ShopMallGoodsData[] {
    return rowsOf(Config.I.GetShopMallGoodsbyType(mallType))
      .sort((a, b) => a.Sort - b.Sort)
      .map((row) => this.goodsOf(row));
  }

  /** How many of the wanted count the quick shop can sell now, and for which currency; 0 when it has none. */
  getQukShopMaxNum(itemId: number, wanted: number): { num: number; GoldType: number } {
    const goods = this.quickGoodsOf(itemId);
    if (!goods) return { num: 0, GoldType: 0 };
    const purchases = Math.min(goods.left, this.affordable(goods.GoldType, goods.quickPrice));
    return { num: Math.max(0, Math.min(wanted, purchases * goods.BuyNum)), GoldType: goods.GoldType };
  }

  /** How often the role can pay a price. */
  affordable(currency: number, price: number): number {
    return price > 0 ? Math.floor(BagM.I.getNumByIId(currency) / price) : Infinity;
  }

  /** Opens the mall at the type whose row names the function. */
  openTypeOf(functionId: number): void {
    const type = rowsOf(Config.I.Cfg_ShopCityType_Data).find(({ FuncId }) => FuncId === functionId);
    if (Game.I.paymentsAreOff) MsgToast.ShowWithColor('ios端不支持支付');
    else Views.ShopP.Show((type?.ShopId ?? 1) - 1, type?.Id);
  }

  goToCharge(tab = 0): void {
    if (Game.I.paymentsAreOff) MsgToast.ShowWithColor('ios端不支持支付');
    else Views.AllGft.Show(tab);
  }
}
