/*
 * Serves the requests that activities have in common: joining and leaving timed ones, listing and
 * buying goods, and reporting the gifts that purchases earn. Goods pass `refusalOf` before a sale,
 * whether bought with items or by a charge, and `book` then counts them for limits and gifts. An
 * item purchase is paid, granted and booked here, while a charge is only booked. Activities supply
 * their own behaviour through rules looked up by id.
 */
import type { Row } from '#m/cfg/Config';
import { DAILY_LIMIT } from '#s/m/activy/kinds';
import { calendarOf, runningEntry } from '#sandbox/activity/activity';
import {
  actPrizes,
  amountsOf,
  daily,
  feature,
  grant,
  isOpen,
  isRunning,
  type Player,
  pay,
  perRound,
  rowsOf,
  secondsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { isDailyLimit } from '#table/actGoods';
import { ProtoId, type S2CGetWishGiftData, type Sent } from '#types/proto';

type Goods = Row<'Cfg_ActShop_Data'>;

export interface TimedActivity {
  /** The round that runs, or else the next, in seconds. */
  round(player: Player): { Start: number; End: number } | null;
  /** The function that must be open to join. */
  functionId?: number;
  /** Runs only during a round. Both answer a `TAG`. */
  join?(player: Player): number;
  /**
   * Where it is missing, leaving answers failed; without `join`, joining answers closed.
   */
  leave?(player: Player): number;
}

/**
 * A pack without a limit isn't taken as free, even if it has neither cost nor price.
 */
const isFree = (row: Goods) => !row.CostItemId && !row.Price && row.LimitTimeID > 0;
const FREE_PACKS = rowsOf(tables.Cfg_ActShop_Data).filter(isFree);

/**
 * `all` adds up the purchases of an activity's round, while `byGoods` holds only goods without a
 * daily limit; those with one are counted in `boughtToday`.
 */
const bought = perRound(() => ({ all: 0, byGoods: new Map<number, number>() }));
const boughtToday = daily(() => new Map<number, number>());
/** The shops that the client has looked at since the login. */
const seenShops = slice(() => new Set<number>());
const timed = (player: Player) => player.world.rules('timedActivities');

function join(player: Player, activity: TimedActivity | undefined): number {
  const round = activity?.round(player);
  const now = secondsOf(player);
  if (!activity?.join || (activity.functionId && !isOpen(player, activity.functionId))) return TAG.closed;
  // The end is exclusive: in a round from 100 to 200, second 199 can join and 200 cannot.
  return round && now >= round.Start && now < round.End ? activity.join(player) : TAG.notRunning;
}

function purchasesOf(player: Player, { ActId, LimitTimeID }: Goods): Map<number, number> {
  return isDailyLimit(LimitTimeID) ? boughtToday(player) : bought(player, ActId).byGoods;
}

/** How many of its goods the player has bought in this round of an activity. */
export const purchasesIn = (player: Player, actId: number, goodsId?: number) =>
  goodsId ? (bought(player, actId).byGoods.get(goodsId) ?? 0) : bought(player, actId).all;

/** Gifts of an activity, each for `Need` purchases of all its goods, or of the one goods `Gid`. */
export const purchaseGifts = (
  actId: number,
  gifts: readonly { Id: number; Need: number; Prize: string; Gid?: number }[],
) =>
  actPrizes(actId, {
    // Without `Gid` the total counts: after four purchases a gift with `Need` 3 is reached and one
    // with 5 is not.
    reached: (player) => gifts.filter(({ Need, Gid }) => purchasesIn(player, actId, Gid) >= Need),
    goods: (_, { Prize }) => Prize,
  });

/**
 * A `T` of 0 means no limit. `F` tells whether the condition is met, and a condition id without a
 * rule counts as unmet.
 */
export function goodsOf(player: Player, row: Goods) {
  const { Id, LimConID, LimitTimeID } = row;
  return {
    Gid: Id,
    T: tables.Cfg_LimitTimes_Data[LimitTimeID]?.MaxTimes ?? 0,
    Bt: purchasesOf(player, row).get(Id) ?? 0,
    F: !LimConID || Boolean(player.world.rules('goodsConditions')[LimConID]?.(player)),
    LimitTimesType: isDailyLimit(LimitTimeID) ? DAILY_LIMIT : 0,
  };
}

function refusalOf(player: Player, row: Goods, times: number): number {
  const { F, Bt, T } = goodsOf(player, row);
  const isPlanned = calendarOf(player).some(({ plan }) => plan.ActId === row.ActId);
  // Goods of an activity that isn't in the calendar at all are not held back by this.
  if (!F || (isPlanned && !isRunning(player, row.ActId))) return TAG.over;
  // With a limit of 5 and 3 bought, two more pass and three give `noTimes`. Callers take a zero
  // tag as consent, so `TAG.done` must stay 0.
  return T && Bt + times > T ? TAG.noTimes : TAG.done;
}

function tellGoods(player: Player, Aid: number): void {
  // Once the activity is over the client still gets a list, but an empty one.
  const isOver = calendarOf(player).some(({ plan }) => plan.ActId === Aid) && !isRunning(player, Aid);
  const rows = rowsOf(tables.Cfg_ActShop_Data).filter(({ ActId }) => ActId === Aid && !isOver);
  player.send(ProtoId.S2CGetActShopList_ID, { Aid, List: rows.map((row) => goodsOf(player, row)) });
}

function book(player: Player, row: Goods, times: number): void {
  purchasesOf(player, row).set(row.Id, goodsOf(player, row).Bt + times);
  // Goods with a daily limit raise the round's total too, so they count towards gifts without
  // `Gid`.
  bought(player, row.ActId).all += times;
}

/** Whether a free pack of the activity waits for the player. */
export const hasFreePack = (player: Player, actId: number) =>
  FREE_PACKS.some((row) => row.ActId === actId && !refusalOf(player, row, 1));

/** Packs that are free or cost an item: money goes through a payment. */
function buy(player: Player, row: Goods | undefined, times: number): number {
  if (!row || times < 1 || !(row.CostItemId || isFree(row))) return TAG.failed;
  const cost = row.CostItemId ? { IId: row.CostItemId, N: row.CostItemNum } : [];
  // The refusal comes first, so nothing is paid for goods that can't be had, and a failed payment
  // ends before anything is granted or booked. A free pack passes an empty cost.
  const Tag = refusalOf(player, row, times) || pay(player, cost, { times });
  if (Tag) return Tag;
  grant(player, amountsOf(row.ItemStr, times));
  book(player, row, times);
  return TAG.done;
}

/** What the player's purchases in an activity have earned. */
export function giftsOf(player: Player, ActId: number): Sent<S2CGetWishGiftData> {
  const plan = runningEntry(player, ActId)?.plan;
  if (!plan) return { Tag: TAG.closed, ActId };
  const gifts = { Gifts: plan.gifts?.due(player).map(({ Id }) => Id), BuyTimes: purchasesIn(player, ActId) };
  return { ActId, ...(plan.invest?.data(player) ?? gifts) };
}

/** The requests that all activities share, handed to the feature that has registered the id. */
export default feature({
  client: 's/com/actCom',
  onLogin(player) {
    seenShops(player).clear();
  },
  onNewDay(player) {
    // The daily counts start again, so lists sent earlier are out of date.
    for (const actId of seenShops(player)) tellGoods(player, actId);
  },
  refusesCharge(player, { GoodsId }) {
    const row = tables.Cfg_ActShop_Data[GoodsId];
    return row && refusalOf(player, row, 1);
  },
  onCharged(player, _yuan, goods) {
    // A charge without goods, or for goods that this table doesn't hold, isn't booked.
    const row = goods && tables.Cfg_ActShop_Data[goods.GoodsId];
    if (!row) return;
    book(player, row, 1);
    player.send(ProtoId.S2CActShopBuy_ID, { Goods: goodsOf(player, row) });
  },
  answers: {
    C2SGetActTimes: (player, { AId }) =>
      player.send(ProtoId.S2CActTimes_ID, { Times: [{ AId, ...timed(player)[AId]?.round(player) }] }),
    C2SJoinActive: (player, { AId }, respond) => respond({ AId, Tag: join(player, timed(player)[AId]) }),
    C2SLeaveActive: (player, { AId }, respond) =>
      respond({ AId, Tag: timed(player)[AId]?.leave?.(player) ?? TAG.failed }),
    C2SMergeGetFirPrize: (player, { FuncId }, respond) =>
      respond({ FuncId, Tag: player.world.rules('firstPrizes')[FuncId]?.(player) ?? TAG.closed }),
    C2SGetActShopList(player, { Aid }) {
      seenShops(player).add(Aid);
      tellGoods(player, Aid);
    },
    C2SExchangeAtRShop(player, { ActId, Gid }, respond) {
      const row = tables.Cfg_ActShop_Data[Gid];
      // The goods must belong to the named activity and cost an item, so this request doesn't hand
      // out free packs.
      const Tag = row?.ActId === ActId && row.CostItemId ? buy(player, row, 1) : TAG.failed;
      respond({ Tag, ActId });
      if (Tag) return;
      player.send(ProtoId.S2CGetWishGiftData_ID, giftsOf(player, ActId));
      tellGoods(player, ActId);
    },
    C2SActShopBuy(player, { Gid, Num }, respond) {
      const row = tables.Cfg_ActShop_Data[Gid];
      const Tag = buy(player, row, Num);
      // A refusal for known goods still sends their current counts; an unknown id sends none.
      respond({ Tag, Goods: row && goodsOf(player, row) });
    },
  },
});
