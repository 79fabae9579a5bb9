import type { Row } from '#m/cfg/Config';
import { MallType } from '#s/m/shop/ids';
import { ShopMallGoodsData } from '#s/m/shop/ShopMallGoodsData';
import {
  daily,
  feature,
  grant,
  isBagFull,
  isOpen,
  type Player,
  pay,
  rowsOf,
  slice,
  TAG,
  tables,
  weekly,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';

type Goods = Row<'Cfg_ShopCity_Data'>;

const noPurchases = () => new Map<number, number>();
/** Purchases by goods id, in the order of `LimitPeriod`. */
const PURCHASES = [slice(noPurchases), daily(noPurchases), weekly(noPurchases)];

function stateOf(player: Player, { GoodsID, LimitType, LimitTotalTimes }: Goods) {
  return { GoodsID, LimitTotalTimes, LimitUseTimes: PURCHASES[LimitType](player).get(GoodsID) ?? 0 };
}

function openTypes(player: Player): number[] {
  return rowsOf(tables.Cfg_ShopCityType_Data).flatMap(({ Id, FuncId }) =>
    !FuncId || isOpen(player, FuncId) ? Id : [],
  );
}

function buy(player: Player, row: Goods | undefined, times: number): number {
  if (!row) return TAG.failed;
  if (row.MallType !== MallType.quick && !openTypes(player).includes(row.MallType)) return TAG.closed;
  const goods = new ShopMallGoodsData(row, stateOf(player, row));
  const bought = { IId: row.ItemID, N: row.BuyNum * times };
  if (times > goods.left) return TAG.noTimes;
  if (isBagFull(player, bought)) return TAG.bagFull;
  const price = { IId: row.GoldType, N: row.MallType === MallType.quick ? goods.quickPrice : goods.mallPrice };
  const Tag = pay(player, price, { times });
  if (Tag) return Tag;
  const items = grant(player, bought);
  PURCHASES[row.LimitType](player).set(row.GoodsID, goods.LimitUseTimes + times);
  for (const { onBought } of player.world.features) onBought?.(player, items);
  return TAG.done;
}

function tellGoods(player: Player, mallType: number, rows: Goods[]): void {
  player.send(ProtoId.S2CGetShopMallList_ID, {
    MallType: mallType,
    GoodsData: rows.map((row) => stateOf(player, row)),
  });
}

/** The popups show a limit without having asked for its page. */
function tellLimited(player: Player): void {
  const limited = rowsOf(tables.Cfg_ShopCity_Data).filter(({ LimitTotalTimes }) => LimitTotalTimes);
  tellGoods(player, 0, limited);
}

export default feature({
  client: 's/m/shop',
  onLogin: tellLimited,
  onNewDay: tellLimited,
  priceOf(itemId) {
    const row = tables.Cfg_ShopCity_ByItem[itemId]?.find((goods) => goods.MallType === MallType.quick);
    if (!row || row.LimitTotalTimes) return undefined;
    return { IId: row.GoldType, N: Math.ceil(new ShopMallGoodsData(row).quickPrice / row.BuyNum) };
  },
  answers: {
    C2SGetShopMallTypeList: (player, _, respond) => respond({ MallTypeIdList: openTypes(player) }),
    C2SGetShopMallList: (player, request) =>
      tellGoods(player, request.MallType, rowsOf(tables.Cfg_ShopCity_ByType[request.MallType])),
    C2SShopBuy(player, { GoodsId, Num }, respond) {
      const row = tables.Cfg_ShopCity_Data[GoodsId];
      const Tag = buy(player, row, Num);
      respond({ Tag, ...(row && stateOf(player, row)) });
    },
    C2SGetGoodsLimit(player, { GoodsId }, respond) {
      const row = tables.Cfg_ShopCity_Data[GoodsId];
      const { LimitUseTimes = 0, LimitTotalTimes = 0 } = row ? stateOf(player, row) : {};
      const Tag = row ? TAG.done : TAG.failed;
      respond({ Tag, GoodsId, LimitUseTimes, LimitTotalTimes });
    },
  },
});
