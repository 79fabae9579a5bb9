import type { Row } from '#m/cfg/Config';
import { dateFormat2 } from '#m/uts/calendar';
import { DIAMONDS_FOR_MONEY, DOUBLED, SHOP_TYPE } from '#s/m/exChag/ids';
import { CURRENCY } from '#s/m/shop/ids';
import {
  amountsOf,
  attrs,
  feature,
  grant,
  isPaid,
  type Player,
  pay,
  postMail,
  rowsOf,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { CHARGE_TAG, JADE_PER_YUAN } from '#table/shop';
import { ProtoId } from '#types/proto';

type Goods = Row<'Cfg_ChargeMall_D'>;

const till = slice(() => ({ ordersMade: 0, unpaid: new Map<string, Goods>(), bought: new Set<number>() }));

/** It is paid for and on its way. */
const isUnderWay = (player: Player, row: Goods) =>
  [...till(player).unpaid].some(([id, other]) => other === row && isPaid(player, id));

const isOwn = ({ MallType }: Goods) => MallType in SHOP_TYPE;

/** Jade comes twice the first time, and every time where the goods has no limit. */
function isDoubled(player: Player, row: Goods): boolean {
  const isJade = isOwn(row) && row.GoodsType !== DIAMONDS_FOR_MONEY;
  return isJade && (!row.LimitId || !till(player).bought.has(row.GoodsId));
}

function refusalOf(player: Player, row: Goods): number {
  return player.world.features.map(({ refusesCharge }) => refusesCharge?.(player, row)).find(Boolean) ?? TAG.done;
}

function deliver(player: Player, row: Goods): void {
  grant(player, amountsOf(row.ItemString, isDoubled(player, row) ? 2 : 1));
  till(player).bought.add(row.GoodsId);
}

/** Gold diamonds count as recharged when they are spent. */
function book(player: Player, yuan: number, row?: Goods): void {
  const { VipExp, Recharge, RechargeToday, FirstRechargeDate } = attrs(player);
  setAttrs(player, {
    VipExp: VipExp + yuan,
    Recharge: Recharge + yuan,
    RechargeToday: RechargeToday + yuan,
    FirstRechargeDate: FirstRechargeDate || dateFormat2(player.now(), 'Y-m-d'),
  });
  for (const { onCharged } of player.world.features) onCharged?.(player, yuan, row);
}

function settle(player: Player, row: Goods): void {
  deliver(player, row);
  if (row.GoodsType !== DIAMONDS_FOR_MONEY) book(player, row.Money / 100, row);
}

/** What was ordered may be over when the money comes, or had in another way. It then brings jade. */
function refund(player: Player, { Money, GoodsTitle }: Goods): void {
  const yuan = Money / 100;
  const N = yuan * JADE_PER_YUAN;
  const text = `道友支付的【${GoodsTitle}】已经结束、已经拥有或已达购买上限，无法获得，现折合${N}仙玉退还，请查收。`;
  postMail(player, { title: '充值退还', text, goods: { IId: CURRENCY.jade, N } });
  book(player, yuan);
}

const tell = (player: Player, row?: Goods) => player.send(ProtoId.S2CPayNotify_ID, { Gid: row?.GoodsId });

function order(player: Player, row: Goods | undefined): { Tag: number; data?: string } {
  const Tag = row?.Money ? refusalOf(player, row) : TAG.failed;
  if (!row || Tag) return { Tag };
  // A goods has one order at a time: who has left his wallet pays for the same one, and nobody pays for two.
  if (isUnderWay(player, row)) return { Tag: CHARGE_TAG.paidAlready };
  const open = [...till(player).unpaid].find(([, other]) => other === row)?.[0];
  const order_id = open ?? `order-${++till(player).ordersMade}`;
  till(player).unpaid.set(order_id, row);
  return { Tag, data: JSON.stringify({ order_id, goods_name: row.GoodsTitle, price: row.Money }) };
}

function buyWithDiamonds(player: Player, row: Goods | undefined, count: number): number {
  if (!row || count !== 1 || row.GoodsType === DIAMONDS_FOR_MONEY) return TAG.failed;
  const N = row.Diamonds || row.Money / 100;
  if (isUnderWay(player, row)) return CHARGE_TAG.paidAlready;
  const tag = refusalOf(player, row) || pay(player, { IId: CURRENCY.diamond, N });
  if (tag) return tag;
  deliver(player, row);
  book(player, N, row);
  return TAG.done;
}

function listOf(player: Player, mall: number) {
  return rowsOf(tables.Cfg_ChargeMall_D)
    .filter(({ MallType }) => MallType === mall)
    .map((row, S) => ({
      Gid: row.GoodsId,
      P: row.Diamonds || row.Money,
      I: isDoubled(player, row) ? DOUBLED : 1,
      Mt: mall,
      Gt: row.GoodsType,
      S,
    }));
}

/** Orders, payments and exchanges. A feature's own paid goods use `refusesCharge` and `onCharged`. */
export default feature({
  client: 's/m/exChag',
  visits: [
    { title: 'Recharge: a mini game, which also sells gold diamonds', query: { veteran: 1, shell: 'wechat' } },
    {
      title: 'Recharge: the mini game on iOS, which sells nothing',
      query: { veteran: 1, shell: 'wechat', launch: '{"platform":"xyx_ios","nocharge":1}' },
    },
  ],
  onNewDay: (player) => setAttrs(player, { RechargeToday: 0 }),
  commands: {
    recharge(player, N = 0) {
      if (!N) return;
      grant(player, { IId: CURRENCY.jade, N });
      book(player, Math.floor(N / JADE_PER_YUAN));
      tell(player);
    },
    buy(player, goodsId = 0) {
      const row = tables.Cfg_ChargeMall_D[goodsId];
      if (!row?.Money || refusalOf(player, row)) return;
      settle(player, row);
      tell(player, row);
    },
  },
  delivers(player, { order_id }) {
    const { unpaid } = till(player);
    const row = unpaid.get(order_id);
    if (!row) return false;
    unpaid.delete(order_id);
    if (refusalOf(player, row)) refund(player, row);
    else settle(player, row);
    tell(player, row);
    return true;
  },
  answers: {
    C2SGetChargeMallList: (player, { T }, respond) => respond({ List: listOf(player, T) }),
    C2SGetChargeMallList2: (player, { T }, respond) => respond({ List: listOf(player, T) }),
    C2SChargeMallBuy: (player, { Gid }, respond) => respond(order(player, tables.Cfg_ChargeMall_D[Gid])),
    C2SBuyGoodByDiamond(player, { GoodId, Num }, respond) {
      const Tag = buyWithDiamonds(player, tables.Cfg_ChargeMall_D[GoodId], Num);
      respond({ Tag, GoodId });
    },
    C2SCurrencyExchange(player, { ExchangeId }, respond) {
      const row = tables.Cfg_DH_D.find(({ Id }) => Id === ExchangeId);
      const Tag = row ? pay(player, { IId: CURRENCY.jade, N: row.CurrentNum }) : TAG.failed;
      if (row && !Tag) grant(player, { IId: CURRENCY.ingot, N: row.TargetNum });
      respond({ Tag });
    },
  },
});
