import type { Row } from '#m/cfg/Config';
import { BEIJING_OFFSET, DAY } from '#m/uts/timeUnits';
import { DailyCounter, PracticeTask } from '#s/m/daily/ids';
import { findPrice } from '#s/m/daily/rules';
import {
  type Amount,
  amountsOf,
  attrs,
  count,
  daily,
  dayOf,
  feature,
  grant,
  isBagFull,
  isOpen,
  type Player,
  pay,
  rowsOf,
  slice,
  TAG,
  tables,
  taskList,
  taskOf,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import { isVeteran } from './veteran';

type Deed = Row<'Cfg_DayPracticeTask_Data'>;
/** Times by id. */
type Remains = Map<number, number>;

const FIRST_SUNDAY = 3;
const VETERAN_EXP = 40;

const practiceWeek = (player: Player) => Math.floor((dayOf(player) - FIRST_SUNDAY) / 7);

/** The tasks of a period, and the tiers that their points reach. */
function period(
  name: string,
  type: number,
  tierType: number,
  rows: () => Deed[],
  tiers: () => Row<'Cfg_DayPracticePrize_Data'>[],
  period: (player: Player) => number,
) {
  const deeds = taskList({ type, period, rows: () => rows().map((row) => ({ ...row, Prize: '' })) });
  const done = (player: Player, row: Deed) => taskOf(player, deeds, { ...row, Prize: '' }).C;
  const points = (player: Player) => rows().reduce((sum, row) => sum + done(player, row) * row.Prize, 0);
  return { done, points, lists: [deeds, taskList({ name, type: tierType, period, rows: tiers, progress: points })] };
}

const dayDeeds = () => rowsOf(tables.Cfg_DayPracticeTask_Data);
const day = period(
  '每日修炼',
  PracticeTask.day,
  PracticeTask.dayPrize,
  dayDeeds,
  () => rowsOf(tables.Cfg_DayPracticePrize_Data),
  dayOf,
);
const week = period(
  '每周修炼',
  PracticeTask.week,
  PracticeTask.weekPrize,
  () => rowsOf(tables.Cfg_WeekPracticeTask_Data),
  () => rowsOf(tables.Cfg_WeekPracticePrize_Data),
  practiceWeek,
);

const book = slice(() => ({ Level: 1, CurExp: 0 }));
/** What was done on the last day played. */
const lastSeen = slice(() => ({ day: 0, done: new Map() as Remains }));

/** Made at the day's first use, while `lastSeen` still tells of the day before. */
const today = daily((player) => {
  const seen = lastSeen(player);
  const createdOn = Math.floor((attrs(player).CreateTime + BEIJING_OFFSET) / DAY);
  const wasThere = createdOn < dayOf(player) || isVeteran(player);
  function undone({ Id, Param, LinkTo }: Deed): number {
    if (!wasThere || !isOpen(player, LinkTo)) return 0;
    return Param - (seen.day === dayOf(player) - 1 ? (seen.done.get(Id) ?? 0) : 0);
  }
  const practice: Remains = new Map(dayDeeds().map((row) => [row.Id, undone(row)]));
  const resources: Remains = new Map(
    rowsOf(tables.Cfg_ResourceFind_Data).map((row) => [row.Id, practice.get(row.TaskId) ?? 0]),
  );
  return { credited: 0, practice, resources };
});

const left = (remains: Remains) => [...remains].filter(([, times]) => times > 0);
const sendBook = (player: Player) => player.send(ProtoId.S2CPlayerPractice_ID, { Data: book(player) });

function gain(player: Player, exp: number): void {
  book(player).CurExp += exp;
  sendBook(player);
}

function creditPoints(player: Player): void {
  const state = today(player);
  const fresh = day.points(player) - state.credited;
  state.credited += fresh;
  Object.assign(lastSeen(player), {
    day: dayOf(player),
    done: new Map(dayDeeds().map((row) => [row.Id, day.done(player, row)])),
  });
  if (fresh > 0) gain(player, fresh);
}

function levelUp(player: Player): number {
  const own = book(player);
  const [now, next] = [own.Level, own.Level + 1].map((level) => tables.Cfg_PracticeLevel_Data[level]);
  if (!now || !next) return TAG.atTop;
  if (own.CurExp < now.Exp) return TAG.fewItems;
  own.CurExp -= now.Exp;
  own.Level++;
  return TAG.done;
}

/** Takes the times off the list and the price off the purse, or neither. */
function buyBack(
  player: Player,
  remains: Remains,
  wanted: [id: number, times: number][],
  priceOf: (id: number) => Amount & { half: number },
): number {
  if (wanted.length === 0 || wanted.some(([id, times]) => times < 1 || times > (remains.get(id) ?? 0)))
    return TAG.noTimes;
  const prices = new Map<number, number>();
  for (const [id, times] of wanted) {
    const { IId, N, half } = priceOf(id);
    prices.set(IId, (prices.get(IId) ?? 0) + findPrice(N, half, attrs(player).VipLevel) * times);
  }
  const tag = pay(
    player,
    [...prices].map(([IId, N]) => ({ IId, N: Math.floor(N) })),
  );
  if (!tag) for (const [id, times] of wanted) remains.set(id, (remains.get(id) ?? 0) - times);
  return tag;
}

function findResources(player: Player, wanted: [number, number][]): number {
  const goods = wanted.map(([id, times]) => amountsOf(tables.Cfg_ResourceFind_Data[id]?.Items, times));
  if (isBagFull(player, goods)) return TAG.bagFull;
  const rowOf = (id: number) => tables.Cfg_ResourceFind_Data[id] as Row<'Cfg_ResourceFind_Data'>;
  const tag = buyBack(player, today(player).resources, wanted, (id) => ({
    IId: rowOf(id).CostItemId,
    N: rowOf(id).CostItemNum,
    half: rowOf(id).HalfCostId,
  }));
  if (!tag) grant(player, goods);
  return tag;
}

/** Its points pay for all the levels that are left. */
function isBookFull(player: Player): boolean {
  const { Level, CurExp } = book(player);
  const levels = tables.Cfg_PracticeLevel_Data;
  const ahead = rowsOf(levels).filter((row) => row.Level >= Level && levels[row.Level + 1]);
  return CurExp >= ahead.reduce((sum, { Exp }) => sum + Exp, 0);
}

function findPractice(player: Player, wanted: [number, number][]): number {
  if (isBookFull(player)) return TAG.atTop;
  const rowOf = (id: number) => tables.Cfg_DayPracticeTask_Data[id] as Deed;
  const tag = buyBack(player, today(player).practice, wanted, (id) => ({
    IId: ITEM.ingot,
    N: rowOf(id).FindCost,
    half: rowOf(id).HalfCostId,
  }));
  if (!tag)
    gain(
      player,
      wanted.reduce((sum, [id, times]) => sum + rowOf(id).Prize * times, 0),
    );
  return tag;
}

function sendResources(player: Player): void {
  const List = left(today(player).resources).map(([Id, Times]) => ({
    Id,
    Times,
    ItemData: amountsOf(tables.Cfg_ResourceFind_Data[Id]?.Items),
  }));
  player.send(ProtoId.S2CLastDayResourceRemain_ID, { List });
}

function sendPractice(player: Player): void {
  player.send(ProtoId.S2CLastDayPracticeRemain_ID, {
    List: isBookFull(player) ? [] : left(today(player).practice).map(([TaskId, Times]) => ({ TaskId, Times })),
  });
}

function sendRemains(player: Player): void {
  sendResources(player);
  sendPractice(player);
}

export default feature({
  client: 's/m/daily',
  tasks: [...day.lists, ...week.lists],
  gauges: { [DailyCounter.practiceLevel]: (player) => book(player).Level },
  strength(player) {
    const { Level } = book(player);
    const { A = 0, D = 0, B = 0, FV = 0 } = tables.Cfg_PracticeLevel_Data[Level] ?? {};
    const raised = (type: number, amount: number) =>
      Math.floor(
        amount *
          (1 + (tables.Cfg_PracticeRate_Data[type]?.findLast((step) => step.Level <= Level)?.Rate ?? 0) / 10_000),
      );
    return { Attr_1: raised(1, B), Attr_2: raised(2, A), Attr_3: raised(3, D), FightValue: FV };
  },
  onVeteran(player) {
    book(player).CurExp += VETERAN_EXP;
  },
  visits: [{ title: 'Practice: the book is full', query: { veteran: 1, book: 'full' } }],
  onVisit(player, query) {
    if (query.book === 'full') book(player).Level = rowsOf(tables.Cfg_PracticeLevel_Data).length;
  },
  onLogin(player) {
    sendBook(player);
    sendRemains(player);
  },
  onNewDay: sendRemains,
  onSpent(player, cost) {
    if (cost.some(({ IId }) => IId === ITEM.ingot)) count(player, DailyCounter.ingotPurchases);
  },
  afterChange: creditPoints,
  answers: {
    C2SPlayerPractice: sendBook,
    C2SPracticeLevelUp: (player, _, respond) => respond({ Tag: levelUp(player), Data: book(player) }),
    C2SLastDayResourceRemain: sendResources,
    C2SLastDayPracticeRemain: sendPractice,
    C2SResourceFind: (player, { Id, Times }, respond) => respond({ Tag: findResources(player, [[Id, Times]]) }),
    C2SResourceFastFind: (player, _, respond) => respond({ Tag: findResources(player, left(today(player).resources)) }),
    C2SDayPracticeFind: (player, { TaskId, Times }, respond) =>
      respond({ Tag: findPractice(player, [[TaskId, Times]]) }),
    C2SDayPracticeFastFind: (player, _, respond) =>
      respond({ Tag: findPractice(player, left(today(player).practice)) }),
  },
});
