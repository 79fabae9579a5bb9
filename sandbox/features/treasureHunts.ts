/*
 * Defines the pages on which a player draws prizes, together with the boards, gift and shop pages
 * around them. Each hunt is an entry under its activity id in `hunts`, and its hooks decide the
 * prizes, the cost, the refusal and what follows a draw. Counts for the wish, the small demons and
 * the jade spent live in per-round records, so they belong to one round of an activity. Two
 * timetables change the rules by the clock, and their `onPhase` sends the player fresh data when
 * that happens. Treasure prizes go to a warehouse, whose badge is set anew at login and after
 * changes.
 */
import { HOUR } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { CONTAINER_KIND, Enum_ActivityType, PageKind } from '#s/m/activy/kinds';
import { HUNT_WAREHOUSE, HuntBadge, XB_ActId } from '#s/m/newAct/fndBao/ids';
import { HuntKind, RankChild } from '#s/m/newAct/fndBao/kinds';
import type { ActivityEntry } from '#sandbox/activity/activity';
import {
  activity,
  countOf,
  feature,
  GROUP,
  grant,
  isRunning,
  type Player,
  perRound,
  secondsOf,
  store,
  storedIn,
  TAG,
  tables,
  timetable,
} from '#sandbox/services';
import { HUNT, HUNT_ITEM, PRIZES, TREASURE_HUNTS } from '#table/hunts';
import { ITEM } from '#table/items';
import { ProtoId, type Sent, type WishPrize } from '#types/proto';
import { setBadges } from './badges';
import { canExchange, charge, type DrawnPrize, type Hunt, huntState, litByFreeDraws, tellCounters } from './huntDraws';

const OPEN = { functionId: ActFn.activities };
/**
 * Entries spread this before their own keys, so a later `until` replaces the one here. The wish
 * does so and ends at noon of day 7.
 */
const WEEKLY = { ...OPEN, repeats: 7, until: '7 23:59:59' };

// The treasure hunts, whose prizes wait in a warehouse

/** Prizes count double then, and a page that is open says so. */
const goldenHours = timetable({
  title: '寻宝双倍时刻',
  phases: { before: '00:00', golden: '20:00', after: '22:00' },
  // Double prizes depend on the clock alone, so no act of the player would refresh an open page.
  // Each phase change sends the counters of all treasure hunts.
  onPhase(player) {
    for (const actId of TREASURE_HUNTS) tellCounters(player, actId);
  },
});
const isGolden = (player: Player) => goldenHours.at(player).phase === 'golden';
/**
 * The caller's `info` is spread last, so it can add fields or replace the default discounts and
 * score.
 */
const treasure = (prizes: Hunt['prizes'], info: Hunt['info']): Hunt => ({
  prizes,
  info: { TenTimeDiscount: 9, FiftyTimeDiscount: 8, Score: 1, ...info },
  isDouble: isGolden,
  // Prizes skip the bag here. They stay in the warehouse, which `tellBadges` looks into.
  deliver: (player, goods) => store(player, HUNT_WAREHOUSE, goods),
});
/**
 * Fields to spread into a hunt's `info`: `sureAfter(30, 110_005)` gives 30 times, item 110005 and
 * a count of 1.
 */
const sureAfter = (Type3ItemNeedTotalTimes: number, Type3ItemId: number, Type3ItemCount = 1) => ({
  Type3ItemNeedTotalTimes,
  Type3ItemId,
  Type3ItemCount,
});

/** Its tab says "double" while that is so. */
function treasureTab(ActId: number, Type: number, Name: string): ActivityEntry {
  const plan = { ActId, Type, Name, container: HUNT.treasure, ...OPEN, ...litByFreeDraws(ActId) };
  const entry = activity(plan);
  // Wraps the record at each request, because the tag changes with the hour. A missing record is
  // passed on as it is, and the tag is 1 in golden hours and 0 otherwise.
  const recordFor = (player: Player) => {
    const record = entry.recordFor(player);
    return record && { ...record, ShowTagType: Number(isGolden(player)) };
  };
  // The copy replaces only `recordFor`. The wrapper still calls the one of `entry`, so it doesn't
  // call itself.
  return { ...entry, recordFor };
}

/**
 * The exchange badges are numbered by position: the third hunt has index 2 and sets `XB_Exchange +
 * 2`. The order of `TREASURE_HUNTS` must therefore match the order of the badge ids.
 */
function tellBadges(player: Player): void {
  setBadges(player, [
    [HuntBadge.XB_Warehouse, storedIn(player, HUNT_WAREHOUSE).length > 0],
    ...TREASURE_HUNTS.map((id, at): [number, boolean] => [HuntBadge.XB_Exchange + at, canExchange(player, id)]),
  ]);
}

// The score hunts

const scoreIn = (actId: number) => (player: Player) => huntState(player, actId).Score;
/**
 * `container` does two jobs: it is the page that holds the board and the hunt whose score is
 * ranked.
 */
const board = (ActId: number, container: number, Name: string) =>
  activity({
    ActId,
    Type: RankChild.hunt,
    Name,
    container,
    ...WEEKLY,
    contest: (player) => ({ own: scoreIn(container)(player), others: 900 }),
  });

/**
 * Filled by `onSpent` and read by the contest of the jade ranking.
 */
const spent = perRound(() => ({ jade: 0 }));

// The wish: a free draw comes back every hour, and the chosen prize is drawn until it is won

const MOST_FREE = 10;
/**
 * Divides and shifts times from `secondsOf`, so it must be in the same unit.
 */
const RECOVERS_IN = HOUR;
const FIRST_FREE = 5;
const WISHED = 1;
/**
 * A `wishId` of 0 means that nothing is chosen, and a `since` of 0 that the clock for free draws
 * has not started.
 */
const wishes = perRound(() => ({ wishId: 0, free: FIRST_FREE, since: 0, paid: 0 }));

/**
 * No timer adds the free draws; each read works out what has come since the last one. With 5 free
 * at 10:00, a read at 12:30 adds 2, makes it 7 and moves `since` to 12:00, so the half hour still
 * counts. Go through this function rather than `wishes`, or the number may be out of date.
 */
function wishState(player: Player) {
  const state = wishes(player, HUNT.wish);
  const now = secondsOf(player);
  state.since ||= now;
  const come = Math.floor((now - state.since) / RECOVERS_IN);
  state.free = Math.min(MOST_FREE, state.free + come);
  // At the limit the clock restarts with each read. Time spent with 10 free draws is not saved up,
  // and after one is taken the next is a full hour away.
  state.since = state.free < MOST_FREE ? state.since + come * RECOVERS_IN : now;
  return state;
}

const wishRow = (id: number) => tables.Cfg_ActXunBaoWish[HUNT.wish]?.find(({ Id }) => Id === id);
/**
 * Without a table row the limit is 0, so no draws are left to buy.
 */
const paidLeft = (player: Player) => (tables.Cfg_ActXunBao[HUNT.wish]?.BuyTimes ?? 0) - wishState(player).paid;

/**
 * Sends the state whatever activity was asked for; the tag tells whether the wish is running.
 * `RecoverTime` is the moment of the next free draw.
 */
function tellWish(player: Player, ActId: number): void {
  const { wishId, free, since } = wishState(player);
  player.send(ProtoId.S2CGetWishXunBaoData_ID, {
    Tag: ActId === HUNT.wish && isRunning(player, ActId) ? TAG.done : TAG.over,
    ActId,
    WishId: wishId,
    FreeTimes: free,
    CostTimes: paidLeft(player),
    RecoverTime: since + RECOVERS_IN,
  });
}

const wishHunt: Hunt = {
  prizes: PRIZES[HUNT.wish],
  // Adds the chosen prize to the usual ones, marked by its category so that `outcome` can
  // recognise it.
  prizesOf(player) {
    const wish = wishRow(wishState(player).wishId);
    const others = PRIZES[HUNT.wish];
    if (!wish) return others;
    const percent = Number.parseFloat(wish.OddClient);
    // Finds the weight that gives the wish its stated share of the new total. If the others sum to
    // 900 and the text says 10%, it is 900 * 10 / 90 = 100, and 100 of 1000 is 10%. The percent
    // must stay below 100.
    const Odd = (others.reduce((sum, prize) => sum + prize.Odd, 0) * percent) / (100 - percent);
    return [{ ItemId: wish.ItemId, ItemCount: wish.ItemNum, Odd, Category: WISHED }, ...others];
  },
  // There is no draw without a wish. Since `outcome` clears it on a win, the player must choose
  // again before the next throw.
  refusal: (player) => (wishState(player).wishId ? TAG.done : TAG.failed),
  free: {
    left: (player) => wishState(player).free,
    take(player, draws) {
      wishState(player).free -= draws;
    },
  },
  spend(player, draws, payMode) {
    // Free draws cover a throw only as a whole: 4 free ones don't make a throw of 10 cheaper.
    const isFree = wishState(player).free >= draws;
    if (payMode && !isFree && paidLeft(player) < draws) return TAG.noTimes;
    // Only what jade makes up for: lamps have no limit.
    const bought = payMode && !isFree ? Math.max(0, draws - countOf(player, HUNT_ITEM.wish)) : 0;
    const Tag = charge(player, HUNT.wish, draws, payMode);
    // `TAG.done` is falsy, so the limit shrinks only after a successful charge.
    if (!Tag) wishState(player).paid += bought;
    return Tag;
  },
  outcome(player, prize) {
    if (prize.Category === WISHED) wishState(player).wishId = 0;
    return prize;
  },
  onDrawn: (player) => tellWish(player, HUNT.wish),
};

// The sword hunt: by day a big demon, in the evening the small ones that have stolen from it

const demons = timetable({
  title: '降妖伏魔',
  repeats: 1,
  phases: { demon: '00:00', thieves: '20:00' },
  query: { veteran: 1 },
  // The stage decides the prizes, the discounts and the locks, so the page needs new data when the
  // phase changes.
  onPhase: (player) => player.send(ProtoId.S2CGetScoreXunBaoData_ID, { ActId: HUNT.sword, ...swordData(player) }),
});
/**
 * The number is also the key of the stage in both sword tables.
 */
const stageOf = (player: Player) => (demons.at(player).phase === 'thieves' ? 2 : 1);
const thieves = perRound(() => ({ draws: 0 }));

const swordData = (player: Player) => ({
  Stage: stageOf(player),
  StageEnd: demons.at(player).until,
  DrawTimes2: thieves(player, HUNT.sword).draws,
  Score: huntState(player, HUNT.sword).Score,
});
const swordRow = (player: Player) => tables.Cfg_XunBao_ZhuShenStage[HUNT.sword]?.[stageOf(player)];
/** A thief carries a multiple of the loot. */
const swordPrizes = (player: Player): DrawnPrize[] =>
  (tables.Cfg_ZhuShen_Items[HUNT.sword]?.[stageOf(player)] ?? []).map((row) => ({
    ItemId: row.ItemId,
    ItemCount: row.ItemNum * (stageOf(player) === 2 ? row.PrizeParam : 1),
    Odd: row.Odd,
    PrizeType: row.PrizeType,
    ExtParam: row.PrizeParam,
  }));

const swordHunt: Hunt = {
  prizes: [],
  pool: 300,
  score: swordData,
  // Prizes and discounts are looked up for the present stage, which is why `prizes` above is
  // empty.
  now(player) {
    const { TenTimeDiscount, FiftyTimeDiscount } = swordRow(player) ?? {};
    return { prizes: swordPrizes(player), info: { TenTimeDiscount, FiftyTimeDiscount, Score: 1 } };
  },
  isOneThrow: (player) => stageOf(player) === 2,
  refusal(player, draws) {
    const { EnableTen = 0, EnableFifty = 0 } = swordRow(player) ?? {};
    // A throw of 10 or 50 opens after enough draws from the small demons. With an `EnableTen` of
    // 20, a throw of 10 is closed at 19 draws and open at 20. Other sizes compare with 0 and are
    // never locked.
    const isLocked = thieves(player, HUNT.sword).draws < (draws === 10 ? EnableTen : draws === 50 ? EnableFifty : 0);
    return isLocked ? TAG.closed : TAG.done;
  },
  // In the second stage each outcome adds one to the draws that unlock the larger throws. The
  // first stage leaves that count alone.
  outcome(player, prize) {
    if (stageOf(player) === 1) return { ...prize, State: 1 };
    thieves(player, HUNT.sword).draws++;
    return { ...prize, State: 2, IsHit: 1 };
  },
  onDrawn: (player, draws) => grant(player, { IId: HUNT_ITEM.essence, N: draws }),
};

/** Treasure hunts of three kinds, a wish, two hunts with a score, and a hunt for demons in two stages. */
export default feature({
  client: 's/m/newAct/fndBao',
  timetables: [demons, goldenHours],
  activities: [
    activity({ ActId: HUNT.treasure, Type: HuntKind.treasure, Name: '寻宝', area: 2, Order: 2, ...OPEN }),
    ...[Enum_ActivityType.PetAXunBao, Enum_ActivityType.PetXunBao, Enum_ActivityType.ShenZhuangXunBao].map((Type, at) =>
      treasureTab(TREASURE_HUNTS[at], Type, ['寻仙阁', '封妖殿', '悟道台'][at]),
    ),
    activity({ ActId: HUNT.festival, Type: CONTAINER_KIND, Name: '寻宝盛会', container: GROUP.more, ...OPEN }),
    activity({
      ActId: HUNT.wish,
      Type: HuntKind.wish,
      Name: '心愿抽奖',
      container: HUNT.festival,
      Order: 1,
      ...WEEKLY,
      until: '7 12:00:00',
      ...litByFreeDraws(HUNT.wish),
    }),
    activity({
      ActId: HUNT.jade,
      Type: HuntKind.jadeSnatch,
      Name: '仙玉夺宝',
      container: HUNT.festival,
      Order: 2,
      ...WEEKLY,
      score: scoreIn(HUNT.jade),
      ...litByFreeDraws(HUNT.jade),
    }),
    activity({
      ActId: HUNT.score,
      Type: HuntKind.score,
      Name: '寻宝积分',
      container: HUNT.festival,
      Order: 3,
      ...WEEKLY,
      score: scoreIn(HUNT.score),
      ...litByFreeDraws(HUNT.score),
    }),
    activity({
      ActId: HUNT.spent,
      Type: HuntKind.jadeRank,
      Name: '仙玉消耗',
      container: HUNT.festival,
      Order: 4,
      ...WEEKLY,
      contest: (player) => ({ own: spent(player, HUNT.spent).jade, others: 3000 }),
    }),
    activity({
      ActId: HUNT.wishGoods,
      Type: PageKind.gifts,
      Name: '寻宝礼包',
      container: HUNT.festival,
      Order: 5,
      ...WEEKLY,
    }),
    activity({
      ActId: HUNT.swordShop,
      Type: PageKind.shop,
      Name: '降妖兑换',
      container: HUNT.festival,
      Order: 6,
      ...WEEKLY,
    }),
    activity({ ActId: HUNT.sword, Type: Enum_ActivityType.ZSRS, Name: '降妖伏魔', container: GROUP.more, ...WEEKLY }),
    board(HUNT.wishRank, HUNT.wish, '寻宝榜'),
    board(HUNT.jadeRank, HUNT.jade, '夺宝排名'),
    board(HUNT.scoreRank, HUNT.score, '寻宝榜'),
  ],
  // One payment may hold several items, and only its jade counts for the ranking.
  onSpent(player, paid) {
    for (const { IId, N } of paid) if (IId === ITEM.jade) spent(player, HUNT.spent).jade += N;
  },
  onVeteran: (player) =>
    grant(
      player,
      Object.values(HUNT_ITEM).map((IId) => ({ IId, N: 60 })),
    ),
  onLogin: tellBadges,
  afterChange: tellBadges,
  hunts: {
    [XB_ActId.XunXianGe]: treasure(PRIZES[XB_ActId.XunXianGe], { RelatedCfg: 'Cfg_PetA', ...sureAfter(30, 110_005) }),
    [XB_ActId.FenYaoDian]: treasure(PRIZES[XB_ActId.FenYaoDian], { RelatedCfg: 'Cfg_Pet2', ...sureAfter(30, 109_003) }),
    [XB_ActId.SkillXunBao]: treasure(PRIZES[XB_ActId.SkillXunBao], sureAfter(30, ITEM.trueFire)),
    [HUNT.jade]: {
      prizes: PRIZES[HUNT.jade],
      pool: 200,
      info: { TenTimeDiscount: 9, FiftyTimeDiscount: 8, Score: 10 },
    },
    [HUNT.score]: { prizes: PRIZES[HUNT.score], info: { TenTimeDiscount: 9, FiftyTimeDiscount: 8, Score: 10 } },
    [HUNT.wish]: wishHunt,
    [HUNT.sword]: swordHunt,
  },
  answers: {
    C2SGetWishXunBaoData: (player, { ActId }) => tellWish(player, ActId),
    C2SGetWishList(_player, { ActId }, respond) {
      const WishList: Sent<WishPrize>[] = tables.Cfg_ActXunBaoWish[ActId] ?? [];
      respond({ ActId, WishList });
    },
    C2SSelectWishReward(player, { ActId, WishId }, respond) {
      // The id must be in the wish table, since `prizesOf` would otherwise find no row and leave
      // the wish out of the draw.
      const Tag = ActId === HUNT.wish && wishRow(WishId) ? TAG.done : TAG.failed;
      if (!Tag) wishState(player).wishId = WishId;
      respond({ ActId, Tag });
      if (!Tag) tellWish(player, ActId);
    },
  },
});
