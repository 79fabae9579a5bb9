import type { Sample } from '#m/cfg/tables/index';
import { MallType } from '#s/m/shop/ids';

type Row = Record<string, string | number | undefined>;
export interface ShopRows {
  Cfg_Item: { Id?: number }[];
  Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'>;
  Cfg_ShopCity: Sample<'Cfg_ShopCity_Data'>;
  Cfg_ChargeMall: Sample<'Cfg_ChargeMall_D'>;
  [table: string]: object[];
}

/** What the page of a shop says that a row costs. */
interface Price {
  /** "id:count|id:count". */
  items?: string;
  /** The goods of `Cfg_ChargeMall` that is paid, and the yuan that the page names if it has a number of its own. */
  payment?: unknown;
  yuan?: number;
  /** It may be free, since it is limited. */
  isLimited?: boolean;
}
const each = (item: unknown, count: unknown) => (item ? `${item}:${count}` : '');

/** The tables that sell, besides the mall. */
const SHOPS: Record<string, (row: Row) => Price> = {
  Cfg_ActShop: ({ Id, CostItemId, CostItemNum, Price, LimitTimeID }) => ({
    items: each(CostItemId, CostItemNum),
    payment: Id,
    yuan: Number(Price) / 100,
    isLimited: Boolean(LimitTimeID),
  }),
  Cfg_PushGift: ({ Id, CostItemId, CostItemNum }) => ({ items: each(CostItemId, CostItemNum), payment: Id }),
  Cfg_FuDai: ({ CostItems, GoodsId }) => ({ items: String(CostItems ?? ''), payment: GoodsId }),
  Cfg_ThemeGift: ({ GoodID, CostNum }) => ({ payment: GoodID, yuan: Number(CostNum) }),
  Cfg_DirectBuyGift: ({ GoodID, CostNum }) => ({ payment: GoodID, yuan: Number(CostNum) }),
  Cfg_ActInvest: ({ Id, UseYuan, NeedItemId, NeedItemNum }) =>
    UseYuan ? { payment: Id, yuan: Number(NeedItemNum) } : { items: each(NeedItemId, NeedItemNum) },
  Cfg_SecretMall: ({ Price }) => ({ items: String(Price) }),
  Cfg_ShenyuShopGood: ({ Price }) => ({ items: String(Price) }),
  Cfg_BusinessTicket: ({ Buy }) => ({ items: String(Buy) }),
};

/** The purchases without a price, and those that a page offers for another price than is taken. */
export function checkPurchases(rows: ShopRows): string[] {
  const items = new Set(rows.Cfg_Item.map(({ Id }) => String(Id)));
  const payments = new Map(rows.Cfg_ChargeMall.map(({ GoodsId, Money = 0 }) => [GoodsId, Money / 100]));
  const pages = new Set([MallType.quick, ...rows.Cfg_ShopCityType.map(({ Id }) => Id)]);

  function faultOf({ items: cost, payment, yuan, isLimited }: Price): string {
    if (cost) {
      const isKnown = cost.split('|').every((part) => items.has(part.split(':')[0]) && Number(part.split(':')[1]) > 0);
      return isKnown ? '' : `costs ${cost}`;
    }
    const paid = payments.get(Number(payment));
    if (paid && yuan && yuan !== paid) return `is offered for ${yuan} yuan and costs ${paid}`;
    return paid || (isLimited && !yuan) ? '' : 'has no price';
  }

  const mall = rows.Cfg_ShopCity.map(({ GoodsID, MallType: page, GoldType, SalePrice }) => {
    const fault = pages.has(page) ? faultOf({ items: each(GoldType, SalePrice) }) : 'stands on no page';
    return [`Cfg_ShopCity ${GoodsID}`, fault];
  });
  const paid = rows.Cfg_ChargeMall.map(({ GoodsId, Money, Diamonds }) => [
    `Cfg_ChargeMall ${GoodsId}`,
    Money || Diamonds ? '' : 'has no price',
  ]);
  const others = Object.entries(SHOPS).flatMap(([table, priceOf]) =>
    ((rows[table] ?? []) as Row[]).map((row) => [`${table} ${row.Id ?? row.GoodID}`, faultOf(priceOf(row))]),
  );
  const faults = [...mall, ...paid, ...others].flatMap(([what, fault]) => (fault ? `${what} ${fault}` : []));
  return [...faults, ...checkDraws(rows)];
}

/** A draw takes money for the items that are lacking. It must not be dearer than buying them first. */
function checkDraws(rows: ShopRows): string[] {
  const quick = rows.Cfg_ShopCity.filter(({ MallType: page }) => page === MallType.quick);
  const prices = new Map(quick.map(({ ItemID, GoldType, GoodsPrice }) => [ItemID, each(GoldType, GoodsPrice)]));
  return Object.entries(rows).flatMap(([table, list]) =>
    (list as Row[]).flatMap(({ OneTimeItemId, ItemId = OneTimeItemId, GoldType, GoodsPrice }) => {
      const price = prices.get(Number(ItemId));
      return GoldType && price && price !== each(GoldType, GoodsPrice)
        ? `${table} takes ${each(GoldType, GoodsPrice)} for item ${ItemId}, and the quick shop ${price}`
        : [];
    }),
  );
}
