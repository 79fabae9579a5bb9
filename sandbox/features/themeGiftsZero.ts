/*
 * Turns purchases in the zero-price shop into plans that pay the price back later. afterChange
 * finds new purchases and books a plan for each, tell sends the plans to the client, and claim
 * pays one out when its day has come. The plans also steer the activities: the page stays as long
 * as one is unpaid, and the window stays as long as something inside it runs.
 */
import { ActFn } from '#s/m/activy/ids';
import { ZERO, ZeroKind } from '#s/m/newAct/zroBuy/kinds';
import { calendarOf } from '#sandbox/activity/activity';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  attrs,
  feature,
  GROUP,
  grant,
  isInGame,
  isRunning,
  type Player,
  rowsOf,
  serverAge,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { ZERO_VIP } from '#table/themeGiftsZero';
import { ProtoId, type ZeroBuyGiftPlan } from '#types/proto';
import { purchasesIn } from './actCommon';

/**
 * By the id of the shop row. Paid plans stay in the map, because afterChange takes a missing entry
 * for a new purchase.
 */
const plans = slice(() => new Map<number, ZeroBuyGiftPlan>());

const today = (player: Player) => serverAge(player).ServerOpenAge;
/**
 * The day of the purchase counts as the first: bought on day 3 with 7 days, the money is due from
 * day 9 on, and there is no last day.
 */
const isDue = (player: Player, { BuyDay, Days, Receive }: ZeroBuyGiftPlan) =>
  !Receive && today(player) >= BuyDay + Days - 1;
const isOpen = (player: Player) => [...plans(player).values()].some(({ Receive }) => !Receive);

function tell(player: Player): void {
  const ZeroBuyGiftReturnPlan = [...plans(player).values()];
  player.send(ProtoId.S2CZeroBuyGiftReturnPlan_ID, { ActId: ZERO.page, ZeroBuyGiftReturnPlan });
}

function claim(player: Player, giftId: number): number {
  const plan = plans(player).get(giftId);
  if (!plan || !isDue(player, plan)) return TAG.failed;
  // Marked before the grant, so that a change set off by the grant already finds the plan paid,
  // and so that tell sends the new state.
  plan.Receive = 1;
  grant(player, { IId: plan.Type, N: plan.Total });
  tell(player);
  return TAG.done;
}

const shop = (ActId: number, Type: number, Name: string, Order: number) =>
  activity({ ActId, Type, Name, Order, container: ZERO.window, functionId: ActFn.activities, ...TIMED.gifts });

/** Gifts whose price comes back some days after the purchase, also when their shop has closed by then. */
export default feature({
  client: 's/m/newAct/zroBuy',
  activities: [
    activity({
      ActId: ZERO.window,
      Type: ZeroKind.window,
      Name: '零元购',
      container: GROUP.more,
      when: (player) => calendarOf(player).some(({ plan, runs }) => plan.container === ZERO.window && runs(player)),
    }),
    activity({
      ActId: ZERO.page,
      Type: ZeroKind.page,
      Name: '零元购',
      Order: 1,
      container: ZERO.window,
      functionId: ActFn.activities,
      from: TIMED.gifts.from,
      // An unpaid plan keeps the page open after the shop has closed, else the money could not be
      // fetched.
      when: (player) => isRunning(player, ZERO.shop) || isOpen(player),
      lit: (player) => [...plans(player).values()].some((plan) => isDue(player, plan)),
    }),
    shop(ZERO.shop, ZeroKind.shop, '零元购礼包', 4),
    shop(ZERO.jade, ZeroKind.discounts, '仙玉超值', 2),
    shop(ZERO.ingots, ZeroKind.discounts, '元宝超值', 3),
  ],
  onNewDay: tell,
  afterChange(player) {
    const rows = rowsOf(tables.Cfg_ActShop_Data).filter(({ ActId }) => ActId === ZERO.shop);
    // A purchase without a plan is a new one. This runs after any change, so the check of the map
    // is what keeps a plan from being booked twice.
    const bought = rows.filter(({ Id }) => !plans(player).has(Id) && purchasesIn(player, ZERO.shop, Id));
    for (const { Id: GiftId, ReturnDay: Days, CostItemId: Type, CostItemNum: Total } of bought)
      plans(player).set(GiftId, { GiftId, BuyDay: today(player), Days, Type, Total, Receive: 0 });
    if (bought.length && isInGame(player)) tell(player);
  },
  goodsConditions: { [ZERO_VIP.condition]: (player) => attrs(player).VipLevel >= ZERO_VIP.level },
  answers: {
    C2SZeroBuyGiftReturnPlan: tell,
    C2SGetZeroBuyReturnMoney: (player, { GiftId }, respond) => respond({ Tag: claim(player, GiftId) }),
  },
});
