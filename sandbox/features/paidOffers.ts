/*
 * Sells weekly packs and investments, and decides which purchases may go ahead. Packs earn gifts
 * through `giftsOf`, with one purchase enough for each pack's gift. An investment is a task list
 * that stays locked until its stake is paid, either with an item through `C2SBuyInvest` or with
 * money through a charge. Both ways are checked by `refusesStake` and end in `answerStake`, which
 * marks the stake and tells the client. Stakes and recharge sums are kept per round, so they start
 * anew with the next one.
 */
import { ActFn } from '#s/m/activy/ids';
import { OfferKind } from '#s/m/newAct/gftAct/kinds';
import { CounterType } from '#s/m/task/TaskType';
import { runningEntry } from '#sandbox/activity/activity';
import { activity, attrs, feature, GROUP, isRunning, type Player, pay, perRound, TAG, tables } from '#sandbox/services';
import { ITEM } from '#table/items';
import { AFTER_THREE_DISCOUNTS, Cfg_ActGiftNew, PACKS_TO_CHOOSE, PAID, RULES } from '#table/paidOffers';
import { ProtoId } from '#types/proto';
import { purchaseGifts, purchasesIn } from './actCommon';

const WEEKLY = { functionId: ActFn.activities, repeats: 7, until: '7 23:59:59' };

const recharged = perRound(() => ({ yuan: 0 }));
/**
 * This flag is what unlocks an investment's tasks, so it must be set only after payment.
 */
const stake = perRound(() => ({ isPaid: false }));

/** Each pack earns its own gift. */
const giftsOf = (actId: number) =>
  purchaseGifts(
    actId,
    Cfg_ActGiftNew.filter(({ ActId }) => ActId === actId).map(({ Id, ItemStr }) => ({
      Id,
      Gid: Id,
      Need: 1,
      Prize: ItemStr,
    })),
  );

/**
 * Each target brings the same prize. An activity has ten task ids, counted from the distance to
 * `PAID.jadeInvest`: an `ActId` one higher starts at 119320, so a list of more than ten targets
 * would run into the next one.
 */
function investment(
  ActId: number,
  Name: string,
  steps: { name: string; counter: CounterType; targets: number[]; prize: string },
) {
  return activity({
    ActId,
    Name,
    Type: OfferKind.investment,
    functionId: ActFn.activities,
    container: GROUP.rebates,
    // The lock is looked up per player, so the targets can be shown before the stake is paid.
    locked: (player) => !stake(player, ActId).isPaid,
    tasks: steps.targets.map((Target, at) => ({
      Id: 119_310 + 10 * (ActId - PAID.jadeInvest) + at,
      Order: at,
      Target,
      Prize: steps.prize,
      Name: steps.name.replace('{0}', String(Target)),
      CounterType: steps.counter,
    })),
  });
}

/**
 * Serves the item purchase and the charge alike, and a falsy result means that the stake may be
 * paid. The table row is tested before its `NeedVipLevel` is read, since an unknown id has no row.
 */
function refusesStake(player: Player, actId: number): number {
  const row = tables.Cfg_ActInvest_Data[actId];
  if (!isRunning(player, actId)) return TAG.over;
  if (!row || attrs(player).VipLevel < row.NeedVipLevel) return TAG.closed;
  return stake(player, actId).isPaid ? TAG.taken : TAG.done;
}

function answerStake(player: Player, ActId: number, Tag: number): void {
  // Only a falsy tag marks the stake, so a refused purchase reaches the client without unlocking
  // anything.
  if (!Tag) stake(player, ActId).isPaid = true;
  player.send(ProtoId.S2CBuyInvest_ID, { Tag, ActId });
}

/** The discount shop, the packs that earn gifts, and the investments. */
export default feature({
  client: 's/m/activy',
  activities: [
    activity({
      ActId: PAID.discount,
      Type: OfferKind.discountShop,
      Name: '折扣商店',
      container: GROUP.gifts,
      ...WEEKLY,
    }),
    activity({
      ActId: PAID.shopGifts,
      Type: OfferKind.shopGifts,
      Name: '珍宝礼盒',
      container: GROUP.gifts,
      ...WEEKLY,
      gifts: giftsOf(PAID.shopGifts),
    }),
    activity({
      ActId: PAID.singlePack,
      Type: OfferKind.singlePack,
      Name: '神兽礼包',
      container: GROUP.gifts,
      ...WEEKLY,
      gifts: giftsOf(PAID.singlePack),
      // The score shows the money recharged while this pack was running in the round, whatever it
      // was spent on.
      score: (player) => recharged(player, PAID.singlePack).yuan,
    }),
    activity({
      ActId: PAID.packCards,
      Type: OfferKind.packCards,
      Name: '灵宠献礼',
      container: GROUP.more,
      ...WEEKLY,
      gifts: giftsOf(PAID.packCards),
      HelpId: RULES.packCards,
    }),
    investment(PAID.jadeInvest, '仙玉投资', {
      name: '累计登录{0}天',
      counter: CounterType.LoginDays,
      targets: [1, 2, 3, 5, 7],
      prize: `${ITEM.jade}:300|${ITEM.silver}:20000`,
    }),
    investment(PAID.moneyInvest, '成长基金', {
      name: '等级达到{0}级',
      counter: CounterType.Level,
      targets: [40, 60, 80, 100, 120],
      prize: `${ITEM.jade}:680|${ITEM.ingot}:1000`,
    }),
  ],
  refusesCharge(player, { GoodsId }) {
    // An investment's goods id is the same number as its activity id, so it can be passed on
    // directly.
    if (tables.Cfg_ActInvest_Data[GoodsId]) return refusesStake(player, GoodsId);
    const isCard = tables.Cfg_ActShop_Data[GoodsId]?.ActId === PAID.packCards;
    // The pack cards share one limit: once `PACKS_TO_CHOOSE` of them are bought, further cards are
    // refused, while other goods pass.
    return isCard && purchasesIn(player, PAID.packCards) >= PACKS_TO_CHOOSE ? TAG.noTimes : TAG.done;
  },
  onCharged(player, yuan, goods) {
    if (isRunning(player, PAID.singlePack)) recharged(player, PAID.singlePack).yuan += yuan;
    // The stake was checked in `refusesCharge` before the money was taken, so here it is marked as
    // paid without another check.
    if (goods && tables.Cfg_ActInvest_Data[goods.GoodsId]) answerStake(player, goods.GoodsId, TAG.done);
  },
  goodsConditions: { [AFTER_THREE_DISCOUNTS]: (player) => purchasesIn(player, PAID.discount) >= 3 },
  answers: {
    C2SGetInvestInfo(player, { ActId }, respond) {
      // Without a running entry there are no tasks, and the answer is `closed`.
      const Task = runningEntry(player, ActId)?.plan.tasks;
      const Bought = stake(player, ActId).isPaid;
      respond({ Tag: Task ? TAG.done : TAG.closed, ActId, Bought, Task });
    },
    C2SBuyInvest(player, { ActId }) {
      const row = tables.Cfg_ActInvest_Data[ActId];
      // An investment sold for yuan is refused here, because its stake is marked when the charge
      // arrives.
      if (!row || row.UseYuan) return answerStake(player, ActId, TAG.failed);
      // The `||` keeps the order: the item is taken only if nothing speaks against the stake, and
      // a failed payment becomes the tag that is sent.
      answerStake(
        player,
        ActId,
        refusesStake(player, ActId) || pay(player, { IId: row.NeedItemId, N: row.NeedItemNum }),
      );
    },
  },
});
