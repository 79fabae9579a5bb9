/*
 * Runs two passes of the same make, whose levels give a free prize and, once unlocked, a paid one.
 * Experience comes from claimed tasks and a daily box and goes through `addExp`, while bought
 * levels are added directly. Claims run through `levelPrizes`, which asks the pass what is reached
 * and reports back to `note`. The pass record is renewed with the season number from `seasonOf`.
 * Requests pass `reply` first, which checks the page before any lookup by its id.
 */
import { DAY } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { CONTAINER_KIND } from '#s/m/activy/kinds';
import { PASS_TASKS_KIND, PassTasks, UIACTTYPE } from '#s/m/newAct/fsPass/kinds';
import { TaskState } from '#s/m/task/TaskType';
import { calendarOf } from '#sandbox/activity/activity';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  actPrizes,
  amountsOf,
  daily,
  dayOf,
  feature,
  GROUP,
  isInGame,
  isRunning,
  type Player,
  pay,
  postMail,
  renewed,
  rowsOf,
  secondsOf,
  slice,
  TAG,
  tables,
  taskList,
  taskOf,
} from '#sandbox/services';
import type { Prizes } from '#sandbox/services/claims';
import { FESTIVAL_PASS, PASS_RULES } from '#table/festivalPass';
import { ProtoId } from '#types/proto';

const NAMES = { season: '封神金令', stage: '荣耀宝藏' };
const GROUP_OF_LEVELS = 1;
/** The ids of the free prizes are the levels; those of the paid ones lie so much higher. */
const PAID_FROM = 1000;
/**
 * The page ids key the tables, the passes and the prizes, and are also the goods ids by which a
 * pass is bought.
 */
const PAGES = [FESTIVAL_PASS.season.page, FESTIVAL_PASS.stage.page];

/**
 * Lies outside the renewed record, so the count goes on across seasons.
 */
const purchases = slice(() => new Map<number, number>());
/**
 * Holds the pages whose experience box was taken today.
 */
const boxes = daily(() => new Set<number>());

const rulesOf = (actId: number) => tables.Cfg_ActPassCheck[actId]!;
/**
 * In rising order, so index n holds the row that leads from level n to n + 1. `addExp` relies on
 * this.
 */
const levelsOf = (actId: number) => rowsOf(tables.Cfg_ActPassCheckLevel_Data[actId]?.[GROUP_OF_LEVELS]);

/** Counted from the day on which the activity began. */
function seasonOf(player: Player, actId: number): { Session: number; start: number } {
  const from =
    calendarOf(player)
      .find(({ plan }) => plan.ActId === actId)
      ?.timetable.at(player).from ?? 0;
  // With seasons of 14 days, day 30 after the beginning lies in session 3, since two whole seasons
  // have passed, and that session started on day 28. A time before the beginning counts as the
  // first session.
  const length = rulesOf(actId).SessionInternal * DAY;
  const past = Math.max(0, Math.floor((secondsOf(player) - from) / length));
  return { Session: past + 1, start: from + past * length };
}

const passes = Object.fromEntries(
  PAGES.map((actId) => [
    actId,
    renewed(
      (player) => seasonOf(player, actId).Session,
      () => ({
        Level: 0,
        Exp: 0,
        Unlock: 0,
        /** Prizes that were handed over: see `PAID_FROM`. */
        given: [] as number[],
        /** How often the last level was claimed without the pass. */
        unpaidLoops: 0,
      }),
    ),
  ]),
);
const passOf = (player: Player, actId: number) => passes[actId](player);

/** The prizes of the levels that are reached. */
const levelPrizes: Record<number, Prizes<{ Id: number; prize: string }>> = Object.fromEntries(
  PAGES.map((actId) => [
    actId,
    actPrizes(actId, {
      period: (player) => seasonOf(player, actId).Session,
      reached(player) {
        // Level 7 yields the ids 7 and, with the pass unlocked, 1007. Since paid ids are missing
        // from `given` until then, unlocking makes them due for levels already reached. Levels
        // without a prize are dropped.
        const { Level: reached, Unlock } = passOf(player, actId);
        const levels = levelsOf(actId).filter(({ Level }) => Level <= reached);
        const free = levels.map(({ Level, Prize1 }) => ({ Id: Level, prize: Prize1 }));
        const paid = Unlock ? levels.map(({ Level, Prize2 }) => ({ Id: PAID_FROM + Level, prize: Prize2 })) : [];
        return [...free, ...paid].filter(({ prize }) => prize);
      },
      goods: (_, { prize }) => prize,
      taken: (player) => passOf(player, actId).given,
      take: (player, ids) => note(player, actId, ids),
    }),
  ]),
);

function tellPass(player: Player, actId: number): void {
  // Takes the two internal fields out, so the spread below sends just level, experience and unlock
  // state. The ids are then split again, 1007 going out as paid level 7.
  const { given: taken, unpaidLoops: _, ...pass } = passOf(player, actId);
  const { Session, start } = seasonOf(player, actId);
  player.send(ProtoId.S2CGetPassCheckData_ID, {
    ActId: actId,
    ...pass,
    Session,
    LevelGroup: GROUP_OF_LEVELS,
    SessionStartTime: start,
    Free: taken.filter((id) => id < PAID_FROM),
    Paid: taken.filter((id) => id > PAID_FROM).map((id) => id - PAID_FROM),
    BuyCount: purchases(player).get(actId) ?? 0,
    ExpBoxTaken: boxes(player).has(actId),
  });
}

function addExp(player: Player, actId: number, exp: number): void {
  const pass = passOf(player, actId);
  const levels = levelsOf(actId);
  pass.Exp += exp;
  // Exp counts within the level, and one gain can lift several. With steps of 100 and 120, a gain
  // of 240 at level 0 leads to level 2 with 20 left. At the last level there is no next row, so
  // the surplus stays for later.
  for (let next = levels[pass.Level]; next && pass.Exp >= next.Exp; next = levels[pass.Level]) {
    pass.Exp -= next.Exp;
    pass.Level++;
  }
  tellPass(player, actId);
}

/** The last level is claimed again and again: it falls back to the one before. */
function note(player: Player, actId: number, ids: readonly number[]): void {
  const pass = passOf(player, actId);
  pass.given.push(...ids);
  const last = levelsOf(actId).length;
  // Below the last level it is enough to remember the ids. The rest is the repeating of the last
  // one.
  if (pass.Level < last) return;
  // Counts the rounds whose paid prize was missed, which `unlock` makes good by mail.
  if (!pass.Unlock) pass.unpaidLoops++;
  pass.Level--;
  // The remainder matches both ids of the last level, such as 30 and 1030, so both can be claimed
  // again.
  pass.given = pass.given.filter((id) => id % PAID_FROM !== last);
  // Adds nothing, but lets the surplus lift the pass to the last level again at once, and sends
  // the new state.
  addExp(player, actId, 0);
}

function claim(player: Player, actId: number): number[] {
  // Read before the claim, which marks the prizes as given. A free and a paid prize of the same
  // level are answered as one number.
  const due = levelPrizes[actId].due(player);
  levelPrizes[actId].claim(player);
  return [...new Set(due.map(({ Id }) => Id % PAID_FROM))];
}

/** The paid prizes can be claimed now, but for those of a level that has begun anew meanwhile: they are sent. */
function unlock(player: Player, actId: number): void {
  const pass = passOf(player, actId);
  pass.Unlock = 1;
  // Without missed rounds there is nothing to send, because the other paid prizes can be claimed
  // on the page.
  if (!pass.unpaidLoops) return;
  postMail(player, {
    title: '循环奖励补发',
    text: `道友激活前已领取${pass.unpaidLoops}次循环奖励，现补发对应的进阶奖励，请查收。`,
    goods: amountsOf(levelsOf(actId).at(-1)?.Prize2 ?? '', pass.unpaidLoops),
  });
}

/** Counts a purchase, of levels as well as of the pass itself. */
const notePurchase = (player: Player, actId: number) =>
  purchases(player).set(actId, (purchases(player).get(actId) ?? 0) + 1);

function buyLevels(player: Player, actId: number, count: number): number {
  const pass = passOf(player, actId);
  const { BuyMax, LevelPrice } = rulesOf(actId);
  // The level after the purchase may not pass BuyMax: from 28 with a limit of 30, two can be
  // bought, while three are refused before any payment.
  if (count < 1 || pass.Level + count > BuyMax) return TAG.failed;
  const Tag = pay(player, LevelPrice, { times: count });
  if (!Tag) {
    // Experience within the level is left as it is. Sending the new state is up to the caller.
    pass.Level += count;
    notePurchase(player, actId);
  }
  return Tag;
}

/**
 * Makes a list for each pairing of task type and page. Daily lists renew by the day, the others by
 * the season of their pass.
 */
const lists = [PassTasks.daily, PassTasks.season, PassTasks.everybody].flatMap((type) =>
  PAGES.map((actId) => ({
    actId,
    type,
    list: taskList({
      type,
      name: `${actId === FESTIVAL_PASS.season.page ? NAMES.season : NAMES.stage}任务`,
      // A pass that isn't running has no rows, so its tasks neither show nor light up.
      rows: (player: Player) =>
        isRunning(player, actId)
          ? rowsOf(tables.Cfg_ActPassCheckTask_Data[type]).filter((row) => row.ActId === actId)
          : [],
      period: type === PassTasks.daily ? dayOf : (player) => seasonOf(player, actId).Session,
      onClaimed: (player, { Exp }) => addExp(player, actId, Exp),
    }),
  })),
);

/** A task waits on the pass's own page, or on the tab beside it. */
const isTaskDue = (player: Player, page: number, isBeside: boolean) =>
  lists
    .filter(({ actId, type }) => actId === page && (type !== PassTasks.everybody) === isBeside)
    .some(({ list }) => list.rows(player).some((row) => taskOf(player, list, row).S === TaskState.Done));

/**
 * Builds a window with two tabs: the pass itself and its tasks. The window's id is the container
 * of both.
 */
const edition = ({ window, page, tasks }: typeof FESTIVAL_PASS.season, Type: UIACTTYPE, Name: string) => {
  const common = { ...TIMED.pass, functionId: ActFn.activities, HelpId: PASS_RULES };
  return [
    activity({ ...common, ActId: window, Type: CONTAINER_KIND, Name, container: GROUP.more }),
    activity({
      ...common,
      ActId: page,
      Type,
      Name,
      container: window,
      Order: 1,
      lit: (player) => isTaskDue(player, page, false),
      claims: [levelPrizes[page]],
    }),
    activity({
      ...common,
      ActId: tasks,
      Type: PASS_TASKS_KIND,
      Name: '升级任务',
      container: window,
      Order: 2,
      // Lit as well while today's box waits, even with no task done.
      lit: (player) => !boxes(player).has(page) || isTaskDue(player, page, true),
    }),
  ];
};

/**
 * The action is a function so that it runs only for a known page that is running. Otherwise the
 * answer is that it's over.
 */
const reply = (player: Player, actId: number, act: () => number) =>
  PAGES.includes(actId) && isRunning(player, actId) ? act() : TAG.over;

/** The festival pass. Its state starts anew with each season. */
export default feature({
  client: 's/m/newAct/fsPass',
  activities: [
    ...edition(FESTIVAL_PASS.season, UIACTTYPE.FSL, NAMES.season),
    ...edition(FESTIVAL_PASS.stage, UIACTTYPE.ZSBZ, NAMES.stage),
  ],
  tasks: lists.map(({ list }) => list),
  onVeteran(player) {
    for (const actId of PAGES) Object.assign(passOf(player, actId), { Level: 3, Exp: 90 });
  },
  // Sends the state again because the daily box is open once more and a new season may have begun.
  onNewDay(player) {
    for (const actId of PAGES) if (isInGame(player) && isRunning(player, actId)) tellPass(player, actId);
  },
  // Undefined leaves goods of others alone. A pass can be bought while it runs and isn't unlocked,
  // so not twice in a season.
  refusesCharge(player, { GoodsId }) {
    if (!PAGES.includes(GoodsId)) return undefined;
    return isRunning(player, GoodsId) && !passOf(player, GoodsId).Unlock ? TAG.done : TAG.closed;
  },
  onCharged(player, _yuan, goods) {
    const actId = goods?.GoodsId ?? 0;
    if (!PAGES.includes(actId)) return;
    unlock(player, actId);
    notePurchase(player, actId);
    // Comes last, so that the message has both the unlock and the new count.
    tellPass(player, actId);
  },
  answers: {
    C2SGetPassCheckData(player, { ActId }, respond) {
      const Tag = reply(player, ActId, () => TAG.done);
      // On success the pass data itself is the answer, and a tag is returned only for a refusal.
      if (Tag) respond({ Tag, ActId });
      else tellPass(player, ActId);
    },
    C2SPassCheckBuyLevel(player, { ActId, BuyLevel }, respond) {
      const Tag = reply(player, ActId, () => buyLevels(player, ActId, BuyLevel));
      respond({ Tag });
      if (!Tag) tellPass(player, ActId);
    },
    C2SPassCheckGetPrize(player, { ActId }, respond) {
      let PrizeLevel: number[] = [];
      const Tag = reply(player, ActId, () => {
        PrizeLevel = claim(player, ActId);
        // Having nothing to claim is answered as a failure, with an empty list.
        return PrizeLevel.length ? TAG.done : TAG.failed;
      });
      respond({ Tag, PrizeLevel });
      if (!Tag) tellPass(player, ActId);
    },
    C2SPassCheckGetExpBox(player, { ActId }, respond) {
      const Tag = reply(player, ActId, () => (boxes(player).has(ActId) ? TAG.taken : TAG.done));
      respond({ Tag });
      if (Tag) return;
      // Must come before `addExp`, which sends the state and would otherwise still show the box as
      // waiting.
      boxes(player).add(ActId);
      addExp(player, ActId, rulesOf(ActId).BoxExp);
    },
  },
});
