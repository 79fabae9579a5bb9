/*
 * Answers the requests of three week-long activities: a sign-in scored by login days, a shop with
 * a drawn shelf, and a dice game on a ring of prizes. Shop requests share one helper that checks
 * the activity, runs the purchase or refresh and then pushes the whole shelf, whatever the tag.
 * Throws move a position and add to held prizes in one state per player, and only the collecting
 * request turns those into items. Payment comes before each change to the shelf or the board.
 */
import { Items2String, String2Item } from '#m/uts/itemTexts';
import { BEIJING_OFFSET, DAY } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { SmallKind, THROWS, type ThrowType } from '#s/m/newAct/small/kinds';
import { claimedRewards } from '#sandbox/features/activityRewards';
import {
  activity,
  between,
  daily,
  drawApart,
  feature,
  GROUP,
  grant,
  isRunning,
  luck,
  type Player,
  pay,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { WEEK_PRIZES, WELFARE } from '#table/welfare';
import { ProtoId } from '#types/proto';
import { loginDaysSince } from './welfare';

const WEEKLY = { Order: 6, functionId: ActFn.activities, repeats: 7, until: '7 23:59:59' };
const REFRESH_COST = `${ITEM.jade}:10`;
const THROW_COST = `${ITEM.jade}:20`;
const SHELF = 6;
const STOCK = 2;
const DIE_FACES = 6;
/**
 * Each row holds the item, how many one purchase gives, and the price in ingots: the first becomes
 * Items "peach id:2" at Cost "ingot id:100".
 */
const WARES = [
  [ITEM.peach, 2, 100],
  [ITEM.pearl, 1, 200],
  [ITEM.purplePill, 2, 150],
  [ITEM.goldPill, 1, 400],
  [ITEM.pills, 5, 80],
  [ITEM.forgeStone, 20, 120],
  [ITEM.jadeChest, 1, 300],
  [ITEM.phoenixFeather, 1, 500],
  [ITEM.trueFire, 1, 800],
];
/**
 * `Pos` is an index into this list, so inserting or reordering entries moves a role that already
 * stands on the board to another prize.
 */
const BOARD = [
  ...WEEK_PRIZES,
  `${ITEM.silver}:20000`,
  `${ITEM.goldPill}:1`,
  ...WEEK_PRIZES,
  `${ITEM.jade}:50`,
  `${ITEM.lotus}:1`,
];

const signAct = activity({
  ActId: WELFARE.signAct,
  Type: SmallKind.signIn,
  Name: '福缘有礼',
  container: GROUP.opening,
  ...WEEKLY,
  score: daysSigned,
});

/**
 * The offset is added before dividing, so the day number changes at midnight in Beijing. A round
 * that starts there at 00:00 is still at 16:00 UTC of the day before, and would otherwise count
 * one day too many.
 */
function daysSigned(player: Player): number {
  return loginDaysSince(player, Math.floor((signAct.timetable.at(player).from + BEIJING_OFFSET) / DAY));
}

/**
 * Builds new objects on each call, so counting down `Left` never touches WARES.
 */
const stock = (player: Player) =>
  drawApart(luck(player, 'year shop'), WARES, SHELF).map(([id, num, price]) => ({
    GoodId: id,
    Name: tables.Cfg_Item_Data[id]?.Name,
    Items: `${id}:${num}`,
    Cost: `${ITEM.ingot}:${price}`,
    Left: STOCK,
  }));
const shop = daily((player) => ({ Goods: stock(player) }));
const board = slice(() => ({ Pos: 0, held: new Map<number, number>() }));

const heldText = (player: Player) => Items2String([...board(player).held].map(([id, num]) => ({ id, num })));

/**
 * `act` runs only while the shop itself is running, so nothing is charged for another id or a
 * closed shop. Without an `act` the call merely shows the shelf.
 */
function answerShop(player: Player, ActId: number, act: () => number = () => TAG.done): void {
  const Tag = ActId === WELFARE.yearShop && isRunning(player, ActId) ? act() : TAG.over;
  player.send(ProtoId.S2CGetYearTimeShop_ID, { Tag, ActId, Goods: shop(player).Goods, RefreshCost: REFRESH_COST });
}

/**
 * Its result is chained with `||` below, which relies on TAG.done being falsy.
 */
const diceRefusal = (player: Player, actId: number) =>
  actId === WELFARE.dice && isRunning(player, actId) ? TAG.done : TAG.over;

function roll(player: Player): number {
  const state = board(player);
  const points = between(luck(player, 'dice'), 1, DIE_FACES);
  // The remainder closes the ring: from the last cell, a throw of 1 lands on index 0. The prize is
  // read after the move, so the starting cell gives nothing.
  state.Pos = (state.Pos + points) % BOARD.length;
  const { id, num } = String2Item(BOARD[state.Pos]);
  state.held.set(id, (state.held.get(id) ?? 0) + num);
  return points;
}

/** A week's sign-in, a timed shop and a dice board. What the board holds outlasts a round. */
export default feature({
  client: 's/m/newAct/small',
  activities: [
    signAct,
    activity({
      ActId: WELFARE.yearShop,
      Type: SmallKind.yearShop,
      Name: '年货集市',
      container: GROUP.festival,
      ...WEEKLY,
    }),
    activity({
      ActId: WELFARE.dice,
      Type: SmallKind.dice,
      Name: '遗迹探宝',
      container: GROUP.games,
      ...WEEKLY,
      lit: (player) => board(player).held.size > 0,
    }),
  ],
  answers: {
    C2SGetSignActPlayerData(player, { ActId }, respond) {
      const Tag = isRunning(player, ActId) ? TAG.done : TAG.over;
      respond({
        Tag,
        ActId,
        PlayerScore: daysSigned(player),
        Reward: [...claimedRewards(player, ActId)],
      });
    },
    C2SGetYearTimeShop: (player, { ActId }) => answerShop(player, ActId),
    C2SYearTimeShopRefresh(player, { ActId }) {
      answerShop(player, ActId, () => {
        const Tag = pay(player, REFRESH_COST);
        // Replaces the whole shelf, so goods that were sold out can return with full stock.
        if (!Tag) shop(player).Goods = stock(player);
        return Tag;
      });
    },
    C2SYearTimeShopExchange(player, { ActId, GoodId }) {
      answerShop(player, ActId, () => {
        // An unknown good and one that is sold out get the same answer, before anything is paid.
        const goods = shop(player).Goods.find((other) => other.GoodId === GoodId && other.Left > 0);
        if (!goods) return TAG.noTimes;
        const Tag = pay(player, goods.Cost);
        if (Tag) return Tag;
        goods.Left--;
        grant(player, goods.Items);
        return TAG.done;
      });
    },
    C2SGetActYiJiTanBaoInfo: (player, { ActId }, respond) =>
      respond({
        Tag: diceRefusal(player, ActId),
        ActId,
        Grids: BOARD,
        Cost: THROW_COST,
        Pos: board(player).Pos,
        Held: heldText(player),
      }),
    C2SActYiJiTanBaoDice(player, { ActId, Type }, respond) {
      // An unknown Type gives undefined here, which the next line turns into a failure without
      // payment.
      const times = THROWS[Type as ThrowType];
      const Tag = diceRefusal(player, ActId) || (times ? pay(player, THROW_COST, { times }) : TAG.failed);
      // Any refusal makes the length 0, so nothing moves. The throws must come before the answer
      // reads the position and the held prizes.
      const Points = Array.from({ length: Tag ? 0 : times }, () => roll(player));
      respond({
        Tag,
        ActId,
        Points,
        Pos: board(player).Pos,
        Held: heldText(player),
      });
    },
    C2SActYiJiTanBaoGetAllPrize(player, { ActId }, respond) {
      // The text is taken before the map is cleared, or there would be nothing left to grant.
      // Whether the activity still runs isn't asked, so prizes can be collected after it ends.
      const prizes = heldText(player);
      board(player).held.clear();
      grant(player, prizes);
      respond({ Tag: prizes ? TAG.done : TAG.failed, ActId });
    },
  },
});
