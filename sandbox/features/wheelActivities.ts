import { String2Items } from '#m/uts/itemTexts';
import { DAY } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { RankChild } from '#s/m/newAct/fndBao/kinds';
import { WheelKind } from '#s/m/newAct/zxsy/kinds';
import { runningEntry } from '#sandbox/activity/activity';
import { firstOfGroup } from '#sandbox/activity/choices';
import {
  activity,
  actPrizes,
  draw,
  drawApart,
  feature,
  GROUP,
  grant,
  isRunning,
  luck,
  type Player,
  perRound,
  postMail,
  secondsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { BOARD, BOARD_ITEM, LUCKY_SLOTS, POOL_PRIZES, TARGET_REWARD } from '#table/boards';
import { ProtoId, type TRGearItem } from '#types/proto';
import { purchasesIn } from './actCommon';
import { huntState, litByFreeDraws } from './huntDraws';
import { holdPrizes } from './prize';

const WEEKLY = { functionId: ActFn.activities, repeats: 7, until: '7 23:59:59' };

// The investment plan

const target = perRound(() => ({ isPaid: false }));
const tiers = () => Object.keys(tables.Cfg_ActGiftNew[BOARD.invest] ?? {}).map(Number);
const bought = (player: Player) => tiers().filter((tier) => purchasesIn(player, BOARD.invest, tier) > 0);

function today(player: Player): number {
  const start = runningEntry(player, BOARD.invest)?.recordFor(player)?.StartTime ?? 0;
  return 1 + Math.floor((secondsOf(player) - start) / DAY);
}

/** One id for a day of a tier. */
const dayId = (tier: number, day: number) => 10 * tier + day;
const daysOf = (tier: number) =>
  (tables.Cfg_ActGiftNew[BOARD.invest]?.[tier]?.DayItems.split(';') ?? []).map((items, at) => ({
    Id: dayId(tier, at + 1),
    day: at + 1,
    items,
  }));
const yields = actPrizes(BOARD.invest, {
  reached: (player) => bought(player).flatMap(daysOf),
  isLater: (player, { day }) => day > today(player),
  goods: (_, { items }) => items,
});

function claimedDays(player: Player) {
  const taken = yields.taken(player);
  return tiers().map((GiftId) => ({
    GiftId,
    Days: daysOf(GiftId).flatMap(({ Id, day }) => (taken.includes(Id) ? day : [])),
  }));
}

// The lucky turntable

const lucky = perRound(() => ({
  yuan: 0,
  turns: 0,
  won: new Set<number>(),
  picks: new Map<number, { ItemId: number; ItemNum: number }>(),
}));
const luckyOf = (player: Player) => lucky(player, BOARD.lucky);
const slotsOf = (player: Player) =>
  LUCKY_SLOTS.map((slot) => ({
    ...slot,
    ...luckyOf(player).picks.get(slot.ShowPos),
    IsGet: luckyOf(player).won.has(slot.Id),
  }));
const turnsLeft = (player: Player) =>
  tables.Cfg_TRGear_Data.filter(({ ActId, Amount }) => ActId === BOARD.lucky && Amount <= luckyOf(player).yuan).length -
  luckyOf(player).turns;
const freeSlots = (player: Player) => slotsOf(player).filter(({ IsGet }) => !IsGet);
const leftTurns = actPrizes(BOARD.lucky, {
  reached: (player) => (turnsLeft(player) > 0 ? [{ Id: 1 }] : []),
  isLater: () => true,
  goods: (player) =>
    drawApart(luck(player, 'lucky'), freeSlots(player), turnsLeft(player), ({ Odd }) => Odd).map(
      ({ ItemId, ItemNum, GroupId }) => (ItemId > 0 ? { IId: ItemId, N: ItemNum } : firstOfGroup(GroupId)),
    ),
});

function tellLucky(player: Player, ActId: number): void {
  const { turns: Gear, yuan: Amount } = luckyOf(player);
  const Tag = ActId === BOARD.lucky && isRunning(player, ActId) ? TAG.done : TAG.over;
  const Items = slotsOf(player).map(({ Odd: _odd, ...item }): Partial<TRGearItem> => item);
  player.send(ProtoId.S2CGetTRGearInfo_ID, { Tag, ActId, Items, Gear, Amount });
}

const investments = (player: Player) => ({
  Gifts: bought(player),
  MailPrize: TARGET_REWARD,
  HadReceiveDays: claimedDays(player),
});

/** The wheel that fills a pool, three tiers that pay by the day, and a wheel that recharging turns. */
export default feature({
  client: 's/m/newAct/zxsy',
  activities: [
    activity({
      ActId: BOARD.pool,
      Type: WheelKind.pool,
      Name: '仙池转盘',
      container: GROUP.wheels,
      ...WEEKLY,
      score: (player) => huntState(player, BOARD.pool).Score,
      ...litByFreeDraws(BOARD.pool),
    }),
    activity({
      ActId: BOARD.poolRank,
      Type: RankChild.score,
      Name: '仙池榜',
      container: BOARD.pool,
      ...WEEKLY,
      contest: (player) => ({ own: huntState(player, BOARD.pool).Score, others: 900 }),
    }),
    activity({
      ActId: BOARD.lucky,
      Type: WheelKind.lucky,
      Name: '至臻轮盘',
      container: GROUP.wheels,
      ...WEEKLY,
      lit: (player) => turnsLeft(player) > 0,
      claims: [leftTurns],
    }),
    activity({
      ActId: BOARD.invest,
      Type: WheelKind.invest,
      Name: '投资计划',
      container: GROUP.rebates,
      ...WEEKLY,
      invest: {
        data: investments,
        claim: (player, tier, day) => yields.claim(player, dayId(tier, day)),
      },
      claims: [yields],
    }),
  ],
  onVeteran: (player) => grant(player, { IId: BOARD_ITEM.nectar, N: 60 }),
  /** Another day of the investments can be claimed. */
  onNewDay(player) {
    if (!isRunning(player, BOARD.invest)) return;
    player.send(ProtoId.S2CGetWishGiftData_ID, { ActId: BOARD.invest, ...investments(player) });
  },
  onCharged(player, yuan) {
    luckyOf(player).yuan += yuan;
    tellLucky(player, BOARD.lucky);
    const reward = target(player, BOARD.invest);
    if (reward.isPaid || bought(player).length < tiers().length) return;
    reward.isPaid = true;
    postMail(player, { title: '投资目标奖励', text: '仙友已购买全部三档投资，请领取目标奖励。', goods: TARGET_REWARD });
  },
  hunts: { [BOARD.pool]: { prizes: POOL_PRIZES, pool: 120, info: { Score: 10 } } },
  answers: {
    C2SGetTRGearInfo: (player, { ActId }) => tellLucky(player, ActId),
    C2STRGearSelectItem(player, { ActId, Pos, ItemId }, respond) {
      const slot = slotsOf(player).find(({ ShowPos }) => ShowPos === Pos);
      const group = tables.Cfg_ChoosePrizeGroup[Math.abs(slot?.GroupId ?? 0)];
      const pick = String2Items(group?.Items).find(({ id }) => id === ItemId);
      const isAllowed = ActId === BOARD.lucky && pick && !slot?.IsGet;
      if (isAllowed) luckyOf(player).picks.set(Pos, { ItemId: pick.id, ItemNum: pick.num });
      respond({ Tag: isAllowed ? TAG.done : TAG.failed });
    },
    C2STRGearDraw(player, { ActId }, respond) {
      const state = luckyOf(player);
      const slots = slotsOf(player);
      const isReady = ActId === BOARD.lucky && isRunning(player, ActId) && slots.every(({ ItemId }) => ItemId > 0);
      const Tag = isReady ? (turnsLeft(player) > 0 ? TAG.done : TAG.noTimes) : TAG.closed;
      const won = Tag ? undefined : draw(luck(player, 'lucky'), freeSlots(player), ({ Odd }) => Odd);
      if (won) {
        state.turns++;
        state.won.add(won.Id);
        holdPrizes(player, [{ IId: won.ItemId, N: won.ItemNum }]);
      }
      const ItemNum = won && { ItemId: won.ItemId, ItemNum: won.ItemNum };
      respond({ Tag, ActId, ItemNum });
    },
  },
});
