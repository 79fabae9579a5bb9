/*
 * Runs a cycle of ranking contests, one rush a day, in a window shared with a prize wheel and
 * pages of tasks and goods. A rush ranks either the worth of a growth line or a score that onSpent
 * builds up while the rush runs. When a rush leaves its running phase, settle stores the final
 * value, clears the score and prepares a message that goes out at once or waits for the client to
 * ask. The wheel has a separate score per round, which spin raises and the gears turn into prizes.
 */
import { String2Items } from '#m/uts/itemTexts';
import { DAY, MINUTE } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { Area, CONTAINER_KIND } from '#s/m/activy/kinds';
import { CounterType } from '#s/m/task/TaskType';
import { DrawType, drawsOf, EndOf, GearStatus, RushCounter, RushFn, RushKind } from '#s/m/xinFCB/ids';
import type { ActivityEntry } from '#sandbox/activity/activity';
import { finalPlaces } from '#sandbox/activity/rankMail';
import { lineWorth } from '#sandbox/features/growth/lineWorth';
import {
  activity,
  actPrizes,
  attrs,
  type Contest,
  count,
  draw,
  feature,
  grant,
  isInGame,
  isOpen,
  isRunning,
  luck,
  NEIGHBOURS,
  type Player,
  pay,
  perRound,
  secondsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { GRADE_ITEM } from '#table/grade';
import { ITEM } from '#table/items';
import { RUSH, RUSHES, WHEEL_TICKET } from '#table/rush';
import { ProtoId, type S2CActRankEnd, type Sent, type TurntabDrawLog } from '#types/proto';
import { holdPrizes } from './prize';

type Rush = (typeof RUSHES)[number];

/**
 * Spread first, so an entry can override it; the rushes do so with their own `repeats`, `from` and
 * `until`.
 */
const DAILY = { functionId: ActFn.activities, container: RUSH.window, repeats: 1, until: '23:59:59' };
const RECHARGE_PAGE = 406;
const LISTED_AT_THE_END = 10;
const LOG_LENGTH = 50;
/**
 * The third gear needs 100 points and gives 3 skill books, 200 ingots and a peach; from the fourth
 * on, a gold chest takes the peach's place.
 */
const GEARS = [10, 50, 100, 300, 600].map((Integral, at) => ({
  Id: at + 1,
  Integral,
  Prize: `${GRADE_ITEM.skillBook}:${at + 1}|${ITEM.ingot}:${2 * Integral}|${at < 3 ? ITEM.peach : ITEM.goldChest}:1`,
}));

/**
 * `unseen` holds one message per kind, so a newer end replaces one that was not fetched.
 */
const state = slice(() => ({
  /** By rush: the score of its running round. */
  scores: new Map<number, number>(),
  /** By rush: the player's value when it ended last. */
  finals: new Map<number, number>(),
  unseen: new Map<EndOf, Sent<S2CActRankEnd>>(),
}));
const wheel = perRound(() => ({ score: 0, log: [] as TurntabDrawLog[] }));

const titleOf = ({ name }: Rush) => `${name}冲榜`;
const ownValue = (player: Player, { id, line, byScore }: Rush) =>
  byScore ? (state(player).scores.get(id) ?? 0) : lineWorth(player, line);
/** The last of the twenty places is free: it takes only the least value, as the lobby's bubble says. */
const RIVALS = NEIGHBOURS.slice(0, 19);
/**
 * The last three digits of the id are added to the best value: an id ending in 012 raises it by
 * 12.
 */
const contestOf = (rush: Rush, own: number): Contest => ({
  own,
  others: rush.best + (rush.id % 1000),
  people: RIVALS,
});

function tellEnd(player: Player, kind: EndOf): void {
  const end = state(player).unseen.get(kind);
  // Removed as it is read, so an end is sent once and a second request sends nothing.
  state(player).unseen.delete(kind);
  if (end) player.send(ProtoId.S2CActRankEnd_ID, end);
}

/** Only those who hold a place hear of the end. */
function settle(player: Player, rush: Rush, ActEndTime: number): void {
  const { scores, finals, unseen } = state(player);
  // Taken before the score is deleted below, or a score rush would settle at 0.
  const own = ownValue(player, rush);
  // Stored even for a player without a place, since C2SGetActRankEndData reads it while the next
  // rush runs.
  finals.set(rush.id, own);
  scores.delete(rush.id);
  const { listed, place } = finalPlaces(player, rush.id, contestOf(rush, own));
  if (!place || !isOpen(player, ActFn.activities)) return;
  const kind = rush.byScore ? EndOf.scoreRush : EndOf.fightValueRush;
  const SimpleDataRank = listed.slice(0, LISTED_AT_THE_END);
  unseen.set(kind, { ActEndTime, ActName: titleOf(rush), MyData: { R: place }, SimpleDataRank });
  // If the client does not have its role yet, the message waits until C2SActRankEnd asks for it.
  if (isInGame(player)) tellEnd(player, kind);
}

/**
 * Rush 0 runs on day 1 of a cycle as long as the list, rush 1 on day 2 and so on. The array keeps
 * the order of RUSHES, so an index found in one also serves the other.
 */
const rushes = RUSHES.map((rush, at) =>
  activity({
    ...DAILY,
    ActId: rush.id,
    Type: RushKind.rank,
    Name: titleOf(rush),
    Order: 1,
    repeats: RUSHES.length,
    from: `${at + 1} 00:00`,
    until: `${at + 1} 23:59:59`,
    score: (player) => ownValue(player, rush),
    contest: (player) => contestOf(rush, ownValue(player, rush)),
    // Only the step out of the running phase settles a rush; `before.until` is the end of that
    // phase.
    onPhase: (player, _now, before) => before.phase === 'running' && settle(player, rush, before.until),
  }),
);

/**
 * Gives -1 when no rush is running, which callers must expect: RUSHES[-1] is undefined.
 */
const todayOf = (player: Player) => rushes.findIndex(({ timetable }) => timetable.at(player).phase === 'running');

/** One window serves all rushes: it takes the name and the icon of the day's. */
function windowEntry(): ActivityEntry {
  // The window is itself the container, so it must not name one.
  const { container: _container, ...times } = DAILY;
  const entry = activity({ ...times, ActId: RUSH.window, Type: CONTAINER_KIND, Name: '冲榜', area: Area.side });
  const recordFor = (player: Player) => {
    const record = entry.recordFor(player);
    const rush = RUSHES[todayOf(player)];
    return record && rush && { ...record, Name: titleOf(rush), Icon: [{ Pos: Area.side, Icon: rush.icon }] };
  };
  return { ...entry, runs: (player) => entry.runs(player) && todayOf(player) >= 0, recordFor };
}

/**
 * Builds the tasks of a page, with prizes that grow by position. The second of YUAN, 30, becomes
 * Id 119_151 with 4 tickets, 3 skill books and 400 ingots.
 */
function tiers(firstId: number, amounts: number[], terms: (amount: number) => [string, number, number, number]) {
  return amounts.map((amount, at) => {
    const [Name, CounterType, Target, ClientFuncId] = terms(amount);
    const Prize = `${WHEEL_TICKET}:${2 * (at + 1)}|${GRADE_ITEM.skillBook}:${at + 2}|${ITEM.ingot}:${200 * (at + 1)}`;
    return { Id: firstId + at, Name, CounterType, Target, ClientFuncId, Prize };
  });
}

const YUAN = [6, 30, 68, 128, 328];
/** The amounts of the recharge page, since no others can be paid at once. */
const SINGLE_YUAN = [6, 30, 98, 198, 328];
/**
 * Single payments have a counter per amount, the base plus the yuan, with a target of 1. onCharged
 * has to build the same sum, so that a payment of 98 meets the tier for 98 and no other.
 */
const TIER_PAGES = [
  {
    ActId: RUSH.recharge,
    Type: RushKind.recharge,
    Name: '冲榜累充',
    tasks: tiers(119_150, YUAN, (yuan) => [`累计充值${yuan}元`, RushCounter.yuan, yuan, RECHARGE_PAGE]),
  },
  {
    ActId: RUSH.singleRecharge,
    Type: RushKind.singleRecharge,
    Name: '单笔充值',
    tasks: tiers(119_160, SINGLE_YUAN, (yuan) => [
      `单笔充值${yuan}元`,
      RushCounter.singleRecharge + yuan,
      1,
      RECHARGE_PAGE,
    ]),
  },
  {
    ActId: RUSH.spending,
    Type: RushKind.spending,
    Name: '冲榜消费',
    tasks: tiers(119_170, [100, 300, 800, 2000, 5000], (jade) => [
      `累计消耗${jade}仙玉`,
      CounterType.JadeSpent,
      jade,
      RushFn.gifts,
    ]),
  },
];

const gears = actPrizes(RUSH.wheel, {
  reached: (player) => GEARS.filter(({ Integral }) => Integral <= wheel(player, RUSH.wheel).score),
  goods: (_, { Prize }) => Prize,
});

function gearsOf(player: Player, actId: number) {
  const { score } = wheel(player, actId);
  return GEARS.map((gear) => {
    // With 60 points the gears at 10 and 50 are claimable and the one at 100 is not; a claimed
    // gear shows as claimed whatever the score.
    const unclaimed = score >= gear.Integral ? GearStatus.claimable : GearStatus.unreached;
    return { ...gear, status: gears.taken(player).includes(gear.Id) ? GearStatus.claimed : unclaimed };
  });
}

const slotsOf = (actId: number) => tables.Cfg_ActTurntabItem.filter(({ ActId }) => ActId === actId);

function spin(player: Player, actId: number, type: DrawType) {
  const settings = isRunning(player, actId) && tables.Cfg_ActTurntab[actId];
  if (!settings || !(type in DrawType)) return { Tag: TAG.closed };
  const times = drawsOf(type);
  const Tag = pay(player, settings.UnitPriceOfTurntable, { times });
  if (Tag) return { Tag };
  // Every draw uses the full slot list, so a slot can come up more than once; Odd is its weight.
  const won = Array.from({ length: times }, () => draw(luck(player, 'rushWheel'), slotsOf(actId), ({ Odd }) => Odd));
  const own = wheel(player, actId);
  own.score += times * settings.ActTurnTabGearAdd;
  const lines = won.map(({ Id }) => ({ DataId: Id, Nick: attrs(player).Nick, Timestamp: secondsOf(player) }));
  // Newest last, capped at 50: 45 old lines and 10 new ones drop the oldest 5.
  own.log = [...own.log, ...lines].slice(-LOG_LENGTH);
  const prizes = won.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
  holdPrizes(player, prizes);
  // The lowest Odd marks the rarest slot, and the strict comparison keeps the earlier of two
  // equals. With no starting value, reduce needs at least one draw.
  return { Prize: won, SortId: won.reduce((rarest, slot) => (slot.Odd < rarest.Odd ? slot : rarest)).SortId };
}

/**
 * Makes one line per slot, each a minute older than the one before. Steps of 7 through the
 * neighbours vary the names: the third slot takes index 14, wrapped at the list's length.
 */
function othersLog(player: Player, actId: number): TurntabDrawLog[] {
  return slotsOf(actId).map(({ Id }, at) => ({
    DataId: Id,
    Nick: NEIGHBOURS[(7 * at) % NEIGHBOURS.length].Nick,
    Timestamp: secondsOf(player) - (at + 1) * MINUTE,
  }));
}

/** A rush for each day, with its turntable, its goods and its tiers of recharging. */
export default feature({
  client: 's/m/xinFCB',
  activities: [
    windowEntry(),
    ...rushes,
    activity({
      ...DAILY,
      ActId: RUSH.wheel,
      Type: RushKind.wheel,
      Name: '冲榜转盘',
      Order: 2,
      claims: [gears],
    }),
    activity({ ...DAILY, ActId: RUSH.offers, Type: RushKind.offers, Name: '冲榜特惠', Order: 3 }),
    activity({ ...DAILY, ActId: RUSH.gifts, Type: RushKind.gifts, Name: '冲榜礼包', Order: 4 }),
    ...TIER_PAGES.map((page, at) => activity({ ...DAILY, ...page, Order: 5 + at })),
  ],
  onVeteran: (player) => grant(player, `${WHEEL_TICKET}:60`),
  onCharged(player, yuan, goods) {
    count(player, RushCounter.yuan, yuan);
    // A pack is no tier of the recharge page.
    if (!goods || !tables.Cfg_ActShop_Data[goods.GoodsId]) count(player, RushCounter.singleRecharge + yuan);
  },
  onSpent(player, cost) {
    const rush = RUSHES[todayOf(player)];
    if (!rush?.byScore) return;
    const worths = String2Items(tables.Cfg_ActRank_Data[rush.id]?.ScoreItems);
    // Three of an item worth 10 add 30; an item that is not listed adds 0.
    const gained = cost.reduce((sum, { IId, N }) => sum + N * (worths.find(({ id }) => id === IId)?.num ?? 0), 0);
    state(player).scores.set(rush.id, ownValue(player, rush) + gained);
  },
  answers: {
    C2SActRankEnd: (player, { Type }) => tellEnd(player, Type),
    C2SGetActRankEndData(player, _, respond) {
      const today = todayOf(player);
      if (today < 0) return respond({ Tag: TAG.closed });
      // The rush before today's: on the first day of the cycle the index wraps to the last in the
      // list.
      const rush = RUSHES[(today + RUSHES.length - 1) % RUSHES.length];
      const { listed, place } = finalPlaces(player, rush.id, contestOf(rush, state(player).finals.get(rush.id) ?? 0));
      // Rushes end at the same time of day, so today's end less a day is the end of the rush
      // shown.
      respond({
        ActEndTime: rushes[today].timetable.at(player).until - DAY,
        ActName: titleOf(rush),
        MyRank: place,
        SettleRank10: listed.slice(0, LISTED_AT_THE_END),
      });
    },
    C2SActTurntabDraw: (player, { ActId, Type }, respond) => respond({ ActId, ...spin(player, ActId, Type) }),
    C2SGeTurntabDrawLog(player, { ActId, IsSelf }, respond) {
      const DrawLogs = [...wheel(player, ActId).log, ...(IsSelf ? [] : othersLog(player, ActId))];
      respond({ ActId, IsSelf, DrawLogs });
    },
    C2STabGearPrizeState: (player, { ActId }, respond) =>
      respond({
        ActId,
        Gears: gearsOf(player, ActId),
        Integral: wheel(player, ActId).score,
      }),
    C2STurnTabGearPrize(player, { ActId, Id }, respond) {
      const Tag = ActId === RUSH.wheel ? gears.claim(player, Id) : TAG.closed;
      respond({ Tag, ActId, Id });
    },
  },
});
