/*
 * Runs three weekly games: bags with purchase limits, a wheel whose prizes the player picks, and
 * fireworks with a drawn prize. Bags and fireworks check a request first, then take the payment,
 * then grant the goods; counts, picks and the log live in state kept per round or per day. Bags
 * sold for money go another way: refusesCharge checks before the payment and onCharged opens the
 * bag after it. The wheel is not drawn here; wheelHunt hands its prizes, refusals and score data
 * to the hunts hook.
 */
import { String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { ActFn } from '#s/m/activy/ids';
import { FestivalKind } from '#s/m/newAct/dqd/kinds';
import { RankChild } from '#s/m/newAct/fndBao/kinds';
import {
  activity,
  countOf,
  daily,
  draw,
  feature,
  GROUP,
  grant,
  isRunning,
  luck,
  type Player,
  pay,
  perRound,
  secondsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { FAIR, FAIR_ITEM, FAIR_RULES, WHEEL_SLOTS } from '#table/luckyBags';
import { type NightReward, ProtoId, type Sent } from '#types/proto';
import { type Hunt, huntState, litByFreeDraws } from './huntDraws';
import { holdPrizes } from './prize';

const WEEKLY = { functionId: ActFn.activities, repeats: 7, until: '7 23:59:59' };
const LOG_LINES = 20;
const asItems = (goods: { IId: number; N: number }[]) => goods.map(({ IId, N }) => ({ ItemId: IId, ItemNum: N }));

// The bags

const bought = perRound(() => new Map<number, number>());
/**
 * The same purchases are counted twice: `bought` holds for the round of the activity, this one for
 * the day.
 */
const boughtToday = daily(() => new Map<number, number>());
const bagRow = (id: number) => tables.Cfg_FuDai[FAIR.bags]?.find(({ Id }) => Id === id);

/**
 * Gives TAG.done when the bag may be bought. C2SBuyFuDai chains the result with `||`, which relies
 * on TAG.done being falsy.
 */
function bagRefusal(player: Player, id: number): number {
  const row = bagRow(id);
  if (!row || !isRunning(player, FAIR.bags)) return TAG.over;
  const { DayLimit, LifeLimit } = row;
  // A limit of 0 means no limit. With a limit of 3 the third purchase still passes, for only 2 are
  // counted by then, and the fourth is refused.
  const isFull = (limit: number, counts: Map<number, number>) => limit > 0 && (counts.get(id) ?? 0) >= limit;
  return isFull(DayLimit, boughtToday(player)) || isFull(LifeLimit, bought(player, FAIR.bags)) ? TAG.noTimes : TAG.done;
}

function tellBags(player: Player, ActId: number): void {
  const Items = (tables.Cfg_FuDai[ActId] ?? []).map(({ Id }) => ({
    Id,
    DayTimes: boughtToday(player).get(Id),
    LifeTimes: bought(player, FAIR.bags).get(Id),
  }));
  player.send(ProtoId.S2CGetFuDaiData_ID, { Tag: Items.length ? TAG.done : TAG.closed, ActId, Items });
}

/** What a bag holds besides its fixed rewards. Those of a bag for money have come with the payment. */
function openBag(player: Player, id: number, isPaid = false): void {
  const row = bagRow(id);
  if (!row) return;
  // Both ways of buying count here. The limits are not checked again, so that has to happen before
  // the call.
  for (const counts of [boughtToday(player), bought(player, FAIR.bags)]) counts.set(id, (counts.get(id) ?? 0) + 1);
  const fixed = String2Items(row.RewardItems).map(({ id: IId, num: N }) => ({ IId, N }));
  const random = luck(player, 'luckyBags');
  // An entry reads item:count:weight. Each is rolled by itself, so one bag can bring several
  // extras or none; a weight of half of WHOLE hits about half the time.
  const extra = row.ShowDropItems.split('|')
    .map((entry) => entry.split(':').map(Number))
    .filter(([, , weight]) => random() * WHOLE < weight)
    .map(([IId, N]) => ({ IId, N }));
  // A paid bag grants only the extras, or its fixed goods would be handed out twice. The message
  // below still names both, so that the client shows the full content.
  grant(player, isPaid ? extra : [...fixed, ...extra]);
  player.send(ProtoId.S2CBuyFuDai_ID, { ActId: FAIR.bags, Id: id, Prize: asItems([...fixed, ...extra]) });
}

// The double wheel

const picks = perRound(() => new Map<number, { ItemId: number; ItemCount: number }>());
/**
 * A pick replaces the slot's ItemId and ItemCount. Without one the slot keeps its own values,
 * since spreading undefined adds nothing.
 */
const slotsOf = (player: Player) =>
  WHEEL_SLOTS.map((slot) => ({ ...slot, ...picks(player, FAIR.wheels).get(slot.Id) }));
const wheelScore = (player: Player) => huntState(player, FAIR.wheels).Score;

const wheelHunt: Hunt = {
  prizes: WHEEL_SLOTS,
  prizesOf: slotsOf,
  pool: 100,
  info: { Score: 10 },
  deliver: holdPrizes,
  refusal(player) {
    if (!isRunning(player, FAIR.wheels)) return TAG.over;
    // A single slot with an ItemId below 1 blocks the wheel, so the player has to fill the open
    // slots first.
    return slotsOf(player).some(({ ItemId }) => ItemId < 1) ? TAG.failed : TAG.done;
  },
  // A slot with ItemId 0 goes out as -1.
  score: (player) => ({
    Items: slotsOf(player).map(({ Id, ItemId, ItemCount, GroupId }) => ({
      Id,
      ItemId: ItemId || -1,
      ItemNum: ItemCount,
      GroupId,
      ShowPos: Id,
    })),
  }),
};

// The fireworks

const night = perRound(() => ({ Times: 0, log: [] as Sent<NightReward>[] }));

function makeFirework(player: Player, id: number): { Tag: number; Prize?: { ItemId: number; ItemNum: number }[] } {
  const row = tables.Cfg_Night[FAIR.fireworks]?.[id];
  // Payment comes last, once the row exists and the activity runs, so a firework refused for
  // either reason costs nothing.
  const Tag = row && isRunning(player, FAIR.fireworks) ? pay(player, row.CostItems) : TAG.over;
  if (!row || Tag) return { Tag };
  const drops = row.ShowDropItems.split('|').map((entry) => entry.split(':').map(Number));
  // One drop is drawn on top of the fixed items; the third number of an entry is its share in the
  // draw.
  const [IId = 0, N = 0] = draw(luck(player, 'fireworks'), drops, ([, , percent]) => percent) ?? [];
  const won = [...String2Items(row.FixedItems).map(({ id: item, num }) => ({ IId: item, N: num })), { IId, N }];
  grant(player, won);
  const Prize = asItems(won);
  const state = night(player, FAIR.fireworks);
  state.Times++;
  // Each prize is a line of its own and the oldest lines fall out: 19 lines and a firework with
  // two prizes make 21, of which the last 20 stay.
  state.log = [...state.log, ...Prize.map((prize) => ({ ...prize, Timestamp: secondsOf(player) }))].slice(-LOG_LINES);
  return { Tag, Prize };
}

/**
 * One affordable firework is enough, but for that one the player must own every cost item in full.
 */
const canMake = (player: Player) =>
  Object.values(tables.Cfg_Night[FAIR.fireworks] ?? {}).some((row) =>
    String2Items(row?.CostItems).every(({ id, num }) => countOf(player, id) >= num),
  );

/** Lucky bags, the double wheel and the fireworks night. */
export default feature({
  client: 's/m/newAct/dqd',
  activities: [
    activity({
      ActId: FAIR.bags,
      Type: FestivalKind.bags,
      Name: '新春福袋',
      container: GROUP.wheels,
      ...WEEKLY,
      HelpId: FAIR_RULES.bags,
    }),
    activity({
      ActId: FAIR.wheels,
      Type: FestivalKind.wheels,
      Name: '仙池双轮',
      container: GROUP.wheels,
      ...WEEKLY,
      HelpId: FAIR_RULES.wheels,
      score: wheelScore,
      ...litByFreeDraws(FAIR.wheels),
    }),
    activity({
      ActId: FAIR.wheelRank,
      Type: RankChild.score,
      Name: '积分榜',
      container: FAIR.wheels,
      ...WEEKLY,
      contest: (player) => ({ own: wheelScore(player), others: 900 }),
    }),
    activity({
      ActId: FAIR.fireworks,
      Type: FestivalKind.fireworks,
      Name: '烟花之夜',
      container: GROUP.festival,
      ...WEEKLY,
      HelpId: FAIR_RULES.fireworks,
      lit: canMake,
    }),
  ],
  // Goods that are no bag give undefined instead of a tag. A bag gets the same check as one bought
  // with items.
  refusesCharge(_player, { GoodsId }) {
    const row = tables.Cfg_FuDai[FAIR.bags]?.find((bag) => bag.GoodsId === GoodsId);
    return row && bagRefusal(_player, row.Id);
  },
  onCharged(player, _yuan, goods) {
    const row = goods && tables.Cfg_FuDai[FAIR.bags]?.find(({ GoodsId }) => GoodsId === goods.GoodsId);
    if (row) openBag(player, row.Id, true);
  },
  // The day's counts belong to one day, so the client is sent the numbers again without asking.
  onNewDay: (player) => tellBags(player, FAIR.bags),
  onVeteran: (player) =>
    grant(
      player,
      Object.values(FAIR_ITEM).map((IId) => ({ IId, N: 60 })),
    ),
  hunts: { [FAIR.wheels]: wheelHunt },
  answers: {
    C2SGetFuDaiData: (player, { ActId }) => tellBags(player, ActId),
    C2SBuyFuDai(player, { ActId, Id }, respond) {
      const row = bagRow(Id);
      // A bag without CostItems cannot be had by this request; otherwise one sold for money would
      // be opened unpaid.
      const isSold = ActId === FAIR.bags && row?.CostItems;
      // pay is reached only when bagRefusal finds nothing, so a bag at its limit takes no items.
      const Tag = isSold ? bagRefusal(player, Id) || pay(player, row.CostItems) : TAG.failed;
      if (Tag) respond({ Tag, ActId, Id });
      else openBag(player, Id);
    },
    C2SXBSelectItem(player, { ActId, Items }, respond) {
      const chosen = Items.map(({ Pos, ItemId }) => {
        // Pos counts from 1, so Pos 1 reads WHEEL_SLOTS[0]. The pick is stored under Pos but
        // slotsOf reads it by slot.Id, so the Ids must follow the same count. The sign of GroupId
        // plays no part in the lookup.
        const group = tables.Cfg_ChoosePrizeGroup[Math.abs(WHEEL_SLOTS[Pos - 1]?.GroupId)];
        return { Pos, pick: String2Items(group?.Items).find(({ id }) => id === ItemId) };
      });
      // All or nothing: one item outside its group refuses the request, and none of the choices is
      // stored.
      const Tag = ActId === FAIR.wheels && chosen.every(({ pick }) => pick) ? TAG.done : TAG.failed;
      if (!Tag)
        for (const { Pos, pick } of chosen)
          if (pick) picks(player, ActId).set(Pos, { ItemId: pick.id, ItemCount: pick.num });
      respond({ Tag, ActId });
    },
    C2SGetNightData(player, { ActId }, respond) {
      const Tag = ActId === FAIR.fireworks ? TAG.done : TAG.closed;
      respond({ Tag, ActId, Times: night(player, ActId).Times });
    },
    C2SNightMake(player, { ActId, Id }, respond) {
      const made = ActId === FAIR.fireworks ? makeFirework(player, Id) : { Tag: TAG.closed };
      // Times is read after makeFirework and so includes this one. After a refusal it is unchanged
      // and Prize is absent.
      respond({ ...made, ActId, Id, Times: night(player, ActId).Times });
    },
    C2SNightRewardLog: (player, { ActId }, respond) => respond({ ActId, RewardLog: night(player, ActId).log }),
  },
});
