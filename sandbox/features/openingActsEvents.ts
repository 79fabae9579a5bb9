/*
 * Turns war results, charges and counted deeds into prizes. For the merger, the results from
 * `firstWars` become claims, and the wars' own weekly schedules supply the dates shown. For the
 * search, a charge opens a locked task list, play or tokens complete its deeds, and a gauge counts
 * the completed ones. A new day closes the search once its grand prize is claimed. The state of a
 * search lives in `search`, while the number bought lives in the player's attributes and so
 * outlasts that reset.
 */
import { dateFormat } from '#m/uts/calendar';
import { DAY } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { KuaFuFn } from '#s/m/kuaFu/ids';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import { PrizeTask } from '#s/m/newAct/qlxr/kinds';
import { SectFn } from '#s/m/sect/ids';
import { TaskState } from '#s/m/task/TaskType';
import type { ActivityEntry } from '#sandbox/activity/activity';
import { firstWars } from '#sandbox/activity/firstWars';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  actPrizes,
  attrs,
  feature,
  GROUP,
  grant,
  isRunning,
  type Player,
  pay,
  setAttrs,
  slice,
  TAG,
  taskOf,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { DROPS, EVENTS, SEEKER_TOKEN, THEME_COUNTER, THEME_GOODS, THEME_TASKS } from '#table/openingActsEvents';
import { ProtoId } from '#types/proto';
import { schedule as sectContest } from './sect/sectContest';
import { schedule as sectWar } from './sect/sectWar';
import { schedule as cityWar } from './war/cityWar';

const always = { functionId: ActFn.activities };

// The first wars after a merger

enum GiftState {
  /**
   * No result is recorded for this war yet, which differs from a recorded defeat.
   */
  notYet = 0,
  /**
   * Winners and losers share this state until they claim; the two states below tell them apart
   * afterwards.
   */
  claimable = 1,
  won = 2,
  tookPart = 3,
}
const WEEK = 7 * DAY;
/**
 * `start` gives one start of the war, which may lie before or after the merger activity; `startOf`
 * moves it by whole weeks. The `functionId` is also the key of the war's result and of its claim.
 */
const WARS = [
  { functionId: SectFn.contest, start: (player: Player) => sectContest.at(player).starts.first },
  { functionId: KuaFuFn.cityWar, start: (player: Player) => cityWar.at(player).starts.layer1 },
  { functionId: SectFn.war, start: (player: Player) => sectWar.at(player).starts.layer1 },
];
/**
 * The order matters: the first row is for a win, the second for taking part. The client receives
 * both rows for every war.
 */
const PRIZES = [
  `${ITEM.jade}:500|${ITEM.goldChest}:2|${ITEM.trueFire}:2`,
  `${ITEM.jade}:100|${ITEM.jadeChest}:2|${ITEM.silver}:50000`,
];

/**
 * A claim's id is the function id of the war, which is what `prizeState` looks for among the taken
 * ones and what `firstPrizes` passes to `claim`.
 */
const firsts = actPrizes(EVENTS.merged, {
  reached: (player) => [...firstWars(player)].map(([Id, hasWon]) => ({ Id, hasWon })),
  goods: (_, { hasWon }) => PRIZES[hasWon ? 0 : 1],
});
const merged: ActivityEntry = activity({
  ...TIMED.merged,
  ActId: EVENTS.merged,
  Type: OpeningKind.merged,
  Name: '合服首战',
  ...always,
  container: GROUP.more,
  claims: [firsts],
});

/** Each war comes once a week, and so once while the activity runs. */
function startOf(player: Player, { start }: (typeof WARS)[number]): number {
  const { from } = merged.timetable.at(player);
  // Rounding up gives the first start that is not before `from`. A start 10 days earlier moves by
  // ceil(10 / 7) = 2 weeks and lands 4 days after `from`; one 8 days later moves back a week and
  // lands 1 day after it.
  return start(player) + WEEK * Math.ceil((from - start(player)) / WEEK);
}

function prizeState(player: Player, functionId: number): GiftState {
  const hasWon = firstWars(player).get(functionId);
  // The test is for undefined because `false` is a real result: the player took part and lost, and
  // may still claim the second prize.
  if (hasWon === undefined) return GiftState.notYet;
  if (!firsts.taken(player).includes(functionId)) return GiftState.claimable;
  return hasWon ? GiftState.won : GiftState.tookPart;
}

// The search for immortals

/** `cycle` counts the searches that were finished: the next one starts anew. */
const search = slice(() => ({ cycle: 0, isActive: false, isDiscount: false, finished: new Set<number>() }));

/**
 * Builds the list and then replaces two members of its `taskList`, so that the state in `search`
 * decides which period the tasks belong to and which of them count as finished.
 */
function makeTheme(): ActivityEntry {
  const entry = activity({
    ...TIMED.theme,
    ActId: EVENTS.theme,
    Type: OpeningKind.theme,
    Name: '千里寻仙',
    ...always,
    container: GROUP.more,
    tasks: THEME_TASKS,
    locked: (player) => !search(player).isActive,
  });
  const { taskList } = entry;
  return {
    ...entry,
    taskList: taskList && {
      ...taskList,
      period: (player) => search(player).cycle,
      // A deed finished with tokens reports its full `Param`, and so meets its target whatever was
      // really counted.
      progress: (player, { Id, Param }) => (search(player).finished.has(Id) ? Param : undefined),
    },
  };
}
const theme = makeTheme();
/**
 * `AnimId` is compared as a number, and kinds from `milestone` upwards are not deeds. They are
 * left out of the gauge and cannot be finished with tokens.
 */
const isDeed = ({ AnimId }: (typeof THEME_TASKS)[number]) => Number(AnimId) < PrizeTask.milestone;
/**
 * Without a grand task this is undefined. `themeTask` then finds no row, and `onNewDay` leaves the
 * search as it is.
 */
const grandId = THEME_TASKS.find(({ AnimId }) => Number(AnimId) === PrizeTask.grand)?.Id;

function themeTask(player: Player, id: number | undefined) {
  const row = theme.taskList?.rows(player).find(({ Id }) => Id === id);
  return theme.taskList && row && { ...taskOf(player, theme.taskList, row), needed: row.Param };
}

function tellTheme(player: Player): void {
  const { isActive: IsActive, isDiscount: IsDiscount } = search(player);
  const Tag = isRunning(player, EVENTS.theme) ? TAG.done : TAG.over;
  player.send(ProtoId.S2CActTheme3Data_ID, { Tag, ActId: EVENTS.theme, IsActive, IsDiscount });
}

/**
 * The first two searches cost the full price, and the third and later ones the cheap one.
 */
const isCheap = (player: Player) => attrs(player).ActTheme3BuyTimes >= 2;

/** Extra drops, first events after a merger, packs for a new server, and the search for immortals. */
export default feature({
  client: 's/m/newAct/hfsz',
  visits: [{ title: 'The search for immortals: two searches bought', query: { veteran: 1, day: 43, searches: 2 } }],
  onVisit(player, { searches }) {
    if (searches) setAttrs(player, { ActTheme3BuyTimes: Number(searches) });
  },
  activities: [
    activity({
      ...TIMED.rebates,
      ActId: EVENTS.extraDrop,
      Type: OpeningKind.extraDrop,
      Name: '鸿运掉落',
      ...always,
      container: GROUP.opening,
    }),
    merged,
    activity({
      ...TIMED.gifts,
      ActId: EVENTS.openingGift,
      Type: OpeningKind.openingGift,
      Name: '开服礼包',
      ...always,
      container: GROUP.more,
    }),
    theme,
  ],
  gauges: {
    [THEME_COUNTER]: (player) =>
      THEME_TASKS.filter(isDeed).filter(({ Id }) => {
        // The count is compared with the target instead of the state, so a deed stays counted
        // after its own prize is claimed.
        const task = themeTask(player, Id);
        return task && task.C >= task.needed;
      }).length,
  },
  // `times` becomes the number of items, so an event counted 3 times at once brings 3 of the item,
  // provided that the extra drops are running.
  onCounted(player, counter, times) {
    const drop = DROPS.find((other) => other.counter === counter);
    if (drop && isRunning(player, EVENTS.extraDrop)) grant(player, `${drop.item}:${times}`);
  },
  onNewDay(player) {
    // A finished search whose grand prize is unclaimed survives the night, so the player does not
    // lose that prize.
    if (themeTask(player, grandId)?.S !== TaskState.Claimed) return;
    const { cycle } = search(player);
    // The higher `cycle` gives the task list a new period, and the emptied set drops the deeds
    // that tokens had finished.
    Object.assign(search(player), { cycle: cycle + 1, isActive: false, isDiscount: false, finished: new Set() });
    tellTheme(player);
  },
  // Goods of other features pass at once. Of the two theme goods just the one with the player's
  // current price is accepted, and not while a search is already active.
  refusesCharge(player, { GoodsId }) {
    if (GoodsId !== THEME_GOODS.full && GoodsId !== THEME_GOODS.cheap) return TAG.done;
    const isRight = GoodsId === (isCheap(player) ? THEME_GOODS.cheap : THEME_GOODS.full);
    return isRight && isRunning(player, EVENTS.theme) && !search(player).isActive ? TAG.done : TAG.closed;
  },
  onCharged(player, _yuan, goods) {
    if (goods?.GoodsId !== THEME_GOODS.full && goods?.GoodsId !== THEME_GOODS.cheap) return;
    // The discount must be read before the count goes up. On the second purchase the count is
    // still 1, so the price was full; raising it first would mark that search as discounted.
    Object.assign(search(player), { isActive: true, isDiscount: isCheap(player) });
    setAttrs(player, { ActTheme3BuyTimes: attrs(player).ActTheme3BuyTimes + 1 });
    tellTheme(player);
  },
  firstPrizes: Object.fromEntries(
    WARS.map(({ functionId }) => [functionId, (player: Player) => firsts.claim(player, functionId)]),
  ),
  answers: {
    C2SMergeFirstEvents(player, _, respond) {
      // The wars are listed by their date after this merger, not by their order in `WARS`, since
      // the day of the merger decides which comes first.
      const inOrder = WARS.toSorted((a, b) => startOf(player, a) - startOf(player, b));
      const Events = inOrder.map((war) => ({
        FuncId: war.functionId,
        PrizeNum: prizeState(player, war.functionId),
        Rewards: PRIZES,
        OpenTime: `${dateFormat(startOf(player, war), 'm月d日H:i')}开启`,
      }));
      respond({
        Tag: isRunning(player, EVENTS.merged) ? TAG.done : TAG.over,
        Events,
      });
    },
    C2SActTheme3Data: tellTheme,
    C2SActTheme3TaskFastFinish(player, { ActId, TaskId }, respond) {
      const row = THEME_TASKS.find(({ Id }) => Id === TaskId);
      const isOpen =
        row && isDeed(row) && search(player).isActive && themeTask(player, TaskId)?.S === TaskState.Running;
      // Tokens are taken after the checks, so a deed that is unknown, locked or no longer running
      // costs nothing. A falsy tag means that the payment went through.
      const Tag = isOpen ? pay(player, `${SEEKER_TOKEN}:10`) : TAG.failed;
      if (!Tag) search(player).finished.add(TaskId);
      respond({ Tag, ActId, TaskId });
    },
  },
});
