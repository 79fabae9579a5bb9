/*
 * Sets up two groups of opening activities, a carnival of themed task lists and a row of single
 * days, and rewards progress across each group. Both fill their lists through `mixed`, which turns
 * one table of goals into tasks of growing difficulty. Claiming those tasks raises the two gauges
 * at the bottom, which feed the carnival's milestones and the big gift of the seven days. No score
 * is stored here: a gauge counts task states afresh when it is read, so it must look at the same
 * entries that the feature registers.
 */
import { DAY } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { ChargeFn } from '#s/m/exChag/ids';
import { FUNCTION } from '#s/m/main/functionIds';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import { StageFn } from '#s/m/stage/ids';
import { CounterType, TaskState } from '#s/m/task/TaskType';
import type { ActivityEntry } from '#sandbox/activity/activity';
import { TIMED } from '#sandbox/activity/timedDays';
import { activity, feature, GROUP, type Player, secondsOf, taskOf } from '#sandbox/services';
import { DAY_NAMES, DAYS, OPENING, OpeningCounter, prizeAt, SHOWCASE, steps, THEMES } from '#table/openingActs';

/**
 * Two claimed tasks reach the first milestone of 40 points and fifteen reach the last one of 300,
 * so a change here moves the whole ladder.
 */
const POINTS_A_TASK = 20;
const CHALLENGE_DAYS = 2;
/** The first server day of each theme. */
const OPENS_ON = [1, 2, 5];
const { carnivalPoints, sevenDayTasks, recharged } = OpeningCounter;
const always = { functionId: ActFn.activities };

/**
 * `scale` is the target of round 1 and is multiplied by the round: 50 jade becomes 150 in round 3.
 * The login row is the exception, as its scale is not read.
 */
const ways: [counter: number, name: string, functionId: number, scale: number][] = [
  [CounterType.StageWins, '闯关获胜{0}次', StageFn.stage, 1],
  [CounterType.QuickGains, '快速挂机{0}次', StageFn.idle, 1],
  [CounterType.JadeSpent, '消耗{0}仙玉', FUNCTION.shop, 50],
  [recharged, '累计充值{0}元', ChargeFn.recharge, 6],
  [CounterType.Level, '等级达到{0}级', StageFn.stage, 12],
  [CounterType.LoginDays, '累计登录{0}天', 0, 1],
];

/** A mixed list: each of the ways once, harder with every `round`. Nobody logs in on more days than it lasts. */
const mixed = (actId: number, round: number, days: number) =>
  ways.map(([counter, name, functionId, scale], at) => {
    // The cap keeps the login goal within reach: in round 3 of a list that lasts two days it asks
    // for 2 logins, while the recharge goal is 6 * 3 = 18.
    const target = counter === CounterType.LoginDays ? Math.min(round, days) : scale * round;
    const [task] = steps(actId, counter, name, [[target, prizeAt((at + round) % 7)]], functionId);
    // An activity has room for ten ids, so an eleventh goal would run into the ids of the activity
    // numbered one higher.
    return { ...task, Id: 10 * actId + at };
  });

/** Its tasks end after some days, while the list stays to be seen. */
function challenge(ActId: number, theme: number, round: number): ActivityEntry {
  // It may name `entry` above its declaration because the name is read when the function is
  // called. A call before `activity` has returned would throw.
  const endOf = (player: Player) => entry.timetable.at(player).from + CHALLENGE_DAYS * DAY;
  const isOver = (player: Player) => secondsOf(player) >= endOf(player);
  const entry: ActivityEntry = activity({
    ...TIMED.opening,
    from: `${OPENS_ON[round]} 00:00`,
    ActId,
    Type: OpeningKind.carnivalPart,
    Name: '限时挑战',
    container: theme,
    Order: 2,
    ...always,
    locked: isOver,
    tasks: mixed(ActId, 2 * round + 3, CHALLENGE_DAYS),
  });
  // The timetable itself runs on past the two days, so the earlier end is written into the record
  // here. A player without a record still gets none.
  const recordFor = (player: Player) => {
    const record = entry.recordFor(player);
    return record && { ...record, EndTime: endOf(player), ActIsClosed: isOver(player) };
  };
  return { ...entry, recordFor };
}

/**
 * The challenge uses rounds 3, 5 and 7 for the first three themes, the daily list rounds 1, 2 and
 * 3. The lists stay apart from the theme's entry and its goods because the points gauge counts the
 * lists alone.
 */
const themes = THEMES.map(({ name, theme, lists, goods }, at) => {
  const from = { ...TIMED.opening, from: `${OPENS_ON[at]} 00:00`, ...always };
  const part = { ...from, Type: OpeningKind.carnivalPart, container: theme };
  return {
    entry: activity({
      ...from,
      ActId: theme,
      Type: OpeningKind.carnivalTheme,
      Name: name,
      container: OPENING.carnival,
    }),
    lists: [
      activity({
        ...part,
        ActId: lists[0],
        Name: '每日福利',
        Order: 1,
        tasks: mixed(lists[0], at + 1, DAYS.length + 1 - OPENS_ON[at]),
      }),
      challenge(lists[1], theme, at),
    ],
    goods: activity({ ...part, ActId: goods, Name: '超值特惠', Order: 3 }),
  };
});

/**
 * Later days use a harder round but leave fewer logins: if there are seven days, the last one asks
 * for min(7, 1) = 1 login.
 */
const days = DAYS.map((ActId, at) =>
  activity({
    ...TIMED.opening,
    from: `${at + 1} 00:00`,
    ActId,
    Type: OpeningKind.day,
    Name: DAY_NAMES[at],
    ...always,
    container: OPENING.sevenDays,
    Order: at + 1,
    tasks: mixed(ActId, at + 1, DAYS.length - at),
  }),
);

function claimedIn(player: Player, entries: readonly ActivityEntry[]): number {
  const states = entries.flatMap(({ taskList }) =>
    taskList ? taskList.rows(player).map((row) => taskOf(player, taskList, row).S) : [],
  );
  // A task that is done but not yet claimed does not count, so points arrive with the claim and
  // not with the deed.
  return states.filter((state) => state === TaskState.Claimed).length;
}

/** The carnival, whose tasks bring points, and the seven days with their big gift. */
export default feature({
  client: 's/m/newAct/opnAct',
  activities: [
    activity({
      ...TIMED.opening,
      ActId: OPENING.carnival,
      Type: OpeningKind.carnival,
      Name: '开服狂欢',
      ...always,
      container: GROUP.more,
    }),
    ...themes.flatMap(({ entry, lists, goods }) => [entry, ...lists, goods]),
    activity({
      ...TIMED.opening,
      ActId: OPENING.milestones,
      Type: OpeningKind.carnivalPart,
      Name: '狂欢积分',
      ...always,
      container: OPENING.carnival,
      tasks: steps(OPENING.milestones, carnivalPoints, '狂欢积分达到{0}', [
        ...[40, 100, 160, 230].map((points, at): [number, string] => [points, prizeAt(at + 2, 100)]),
        [300, SHOWCASE.carnival],
      ]),
    }),
    activity({
      ...TIMED.opening,
      ActId: OPENING.sevenDays,
      Type: OpeningKind.sevenDays,
      Name: '七日登仙',
      ...always,
      container: GROUP.more,
      tasks: steps(OPENING.sevenDays, sevenDayTasks, '完成{0}个七日任务', [[30, SHOWCASE.sevenDays]]),
    }),
    ...days,
  ],
  gauges: {
    [carnivalPoints]: (player) =>
      POINTS_A_TASK *
      claimedIn(
        player,
        themes.flatMap(({ lists }) => lists),
      ),
    // A day holds six tasks, so the gift at 30 takes as many claims as five full days.
    [sevenDayTasks]: (player) => claimedIn(player, days),
  },
});
