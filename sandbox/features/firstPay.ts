/*
 * Keeps two purchases per player, the gift and the investment, each as a day of purchase and a
 * list of claimed days. A charge sets the day, which then unlocks one more prize day with each new
 * day. Buying the gift also starts the hours in which the investment can be bought. Claims of both
 * plans go through one function, and the role's attributes are brought in line with the plans
 * whenever something changes.
 */
import { FirstPayFn, FirstPayState, InvestFlag } from '#s/m/fstPay/ids';
import {
  attrs,
  dayOf,
  feature,
  type Goods,
  grant,
  isOpen,
  type Player,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { FIRST_PAY } from '#table/privilegeCard';
import { ProtoId } from '#types/proto';

/** `from` is the day of the purchase. */
type Plan = { from: number | null; Claimed: number[] };

const plans = slice(() => ({ gift: { from: null, Claimed: [] } as Plan, invest: { from: null, Claimed: [] } as Plan }));

/**
 * Counts the day of purchase as 1: bought on day 10, the plan has reached 3 on day 12. Before the
 * purchase it is 0, so no day can be claimed.
 */
const reached = (player: Player, { from }: Plan) => (from === null ? 0 : dayOf(player) - from + 1);
/**
 * Several rows can share a day, one for each item, so distinct days are counted and not rows.
 */
const giftDays = () => new Set(tables.Cfg_ActFirstRecharge2.map(({ Day }) => Day)).size;
const investDays = () => rowsOf(tables.Cfg_FirstRechargeInvest).length;
const isOfferOver = (player: Player) =>
  secondsOf(player) >= attrs(player).FirstRechargeInvest_Timestamp + FIRST_PAY.hours * 3600;

function investFlag(player: Player): InvestFlag {
  const { invest } = plans(player);
  // Without a purchase the investment finishes when the offer runs out; with one, only when every
  // day is claimed, however late that is.
  if (invest.from === null ? isOfferOver(player) : invest.Claimed.length === investDays()) return InvestFlag.finished;
  return invest.Claimed.length < reached(player, invest) ? InvestFlag.prizeWaits : InvestFlag.running;
}

function follow(player: Player): void {
  const role = attrs(player);
  // Written only while it is still unset, so the first opening time stays.
  if (!role.FirstRechargeOpenTimestamp && isOpen(player, FirstPayFn.firstRecharge))
    setAttrs(player, { FirstRechargeOpenTimestamp: secondsOf(player) });
  if (role.FirstRechargeInvest_Timestamp && role.FirstRechargeInvest_FinishFlag !== investFlag(player))
    setAttrs(player, { FirstRechargeInvest_FinishFlag: investFlag(player) });
}

function tell(player: Player): void {
  const { gift, invest } = plans(player);
  follow(player);
  // Attributes are brought up to date even for those who have bought nothing, but the plans are
  // sent only after the gift's purchase.
  if (gift.from === null) return;
  const [Gift, Invest] = [gift, invest].map((plan) => ({ Day: reached(player, plan), Claimed: plan.Claimed }));
  player.send(ProtoId.S2CFirstRechargeInfo_ID, { Gift, Invest });
}

function claim(player: Player, plan: Plan, day: number, prize: Goods | undefined): number {
  if (!prize || day > reached(player, plan)) return TAG.closed;
  if (plan.Claimed.includes(day)) return TAG.taken;
  // The day is noted before the message goes out, so that the client already sees it as claimed.
  plan.Claimed.push(day);
  grant(player, prize);
  tell(player);
  return TAG.done;
}

function buyGift(player: Player): void {
  plans(player).gift.from = dayOf(player);
  setAttrs(player, {
    FirstRechargeGiftStateNew: FirstPayState.bought,
    FirstRechargeInvest_Timestamp: secondsOf(player),
  });
}

/** The first recharge with its prizes day by day, and the investment that is offered after it. */
export default feature({
  client: 's/m/fstPay',
  visits: [{ title: 'First recharge: just bought', query: { veteran: 1, firstPaid: 1 } }],
  onVisit(player, { firstPaid }) {
    // A repeated visit must not buy again, since that would restart the days and the offer.
    if (firstPaid && plans(player).gift.from === null) buyGift(player);
  },
  onLogin: tell,
  onNewDay: tell,
  afterChange: follow,
  refusesCharge(player, { GoodsId }) {
    const { gift, invest } = plans(player);
    if (GoodsId === FIRST_PAY.goods && gift.from !== null) return TAG.taken;
    if (GoodsId !== FIRST_PAY.investment) return TAG.done;
    // The investment needs the gift first, can be bought once, and only until the offer ends.
    return gift.from === null || invest.from !== null || isOfferOver(player) ? TAG.closed : TAG.done;
  },
  onCharged(player, _yuan, goods) {
    if (goods?.GoodsId === FIRST_PAY.goods) buyGift(player);
    if (goods?.GoodsId === FIRST_PAY.investment) plans(player).invest.from = dayOf(player);
    tell(player);
  },
  answers: {
    C2SFirstRechargePrize(player, { Day }, respond) {
      const { gift } = plans(player);
      const rows = tables.Cfg_ActFirstRecharge2.filter((row) => row.Day === Day);
      const prize = rows.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
      const Tag = claim(player, gift, Day, prize.length ? prize : undefined);
      if (gift.Claimed.length === giftDays()) setAttrs(player, { FirstRechargeGiftStateNew: FirstPayState.allClaimed });
      respond({ Tag });
    },
    C2SRechargeInvestGift(player, { Day }, respond) {
      const Tag = claim(player, plans(player).invest, Day, tables.Cfg_FirstRechargeInvest[Day]?.Prize);
      // Read after the claim, so the answer to the last prize already says finished.
      respond({ Tag, Finished: investFlag(player) === InvestFlag.finished });
    },
  },
});
