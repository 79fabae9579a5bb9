/*
 * Runs a withdrawal activity that pays a balance in fen for reaching levels and stages, then lets
 * the player exchange parts of it for jade or a cash record. Joining comes first: it selects the
 * role and sets its deadline, and claims and exchanges are refused while the selected role is not
 * the player's own. Task claims pass through the prize helper, which adds to the balance in the
 * shared account state, and exchanges draw on that same balance. Requests that change something
 * resend the whole account state before their reply, so the client has the new figures when the
 * tag arrives.
 */
import { DAY } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { CASH_KIND, CashCondition, CashType, FEN_PER_YUAN } from '#s/m/pt/ids';
import { StageFn } from '#s/m/stage/ids';
import {
  activity,
  attrs,
  dayOf,
  feature,
  GROUP,
  grant,
  isRunning,
  levelOf,
  type Player,
  prizes,
  secondsOf,
  slice,
  startOfDay,
  TAG,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { type CpsRPRecord, ProtoId } from '#types/proto';

const CASH_ACT = 119_440;
const OWN_DAYS = 7;
const SERVER_DAYS = 3650;
/**
 * Counted per type over a calendar day, so the tiers of one type share the limit: three jade
 * exchanges in all, whichever tiers they use.
 */
const DAILY_LIMITS = { [CashType.jade]: 3, [CashType.cash]: 1 };
const SETTLED = 1;
const UNDER_REVIEW = 3;
const JADE_PER_YUAN = 10;
/** The account's other role, on another server. */
const OTHER_ROLE = { PlayerId: 119_440, AreaName: '蓬莱仙岛', PlayerNick: '青衫剑客', Level: 12 };

/**
 * The position after joining both lists gives the Id and, modulo 6, the condition, so inserting a
 * tier shifts both. Position 3, jade for 10 yuan, gets Id 4 and a balance condition of 20;
 * position 8, cash for 5, gets Id 9 and needs level 50.
 */
const TIERS = [
  ...[0.5, 1, 5, 10, 30, 50].map((Need) => ({ Type: CashType.jade, Need, Coin: Need * JADE_PER_YUAN })),
  ...[0.3, 1, 5, 10, 30, 50].map((Need) => ({ Type: CashType.cash, Need, Coin: Need })),
].map((tier, at) => ({
  ...tier,
  Id: at + 1,
  ConditionType: [0, 0, CashCondition.level, CashCondition.balance, CashCondition.level, 0][at % 6],
  ConditionParam: [0, 0, 50, 20, 100, 0][at % 6],
}));

const byLevel = (Param: number, fen: number) => ({
  TaskName: `等级达到${Param}级`,
  Param,
  fen,
  TaskType: 1,
  FuncId: 0,
  icon: 'cards',
});
const byStage = (Param: number, fen: number) => ({
  TaskName: `闯到第${Param}关`,
  Param,
  fen,
  TaskType: 2,
  FuncId: StageFn.stage,
  icon: '119014',
});
const TASKS = [
  byLevel(35, 200),
  byStage(20, 100),
  byLevel(80, 500),
  byStage(40, 1000),
  byLevel(110, 2000),
  byStage(60, 5000),
].map((task, at) => ({
  ...task,
  TaskId: at + 1,
  TaskIcon: `i/m/actIcn/${task.icon}`,
  TaskContent: `达成可得${task.fen / FEN_PER_YUAN}元红包`,
}));

enum TaskFlag {
  open = 0,
  taken = 1,
  over = 2,
}

/**
 * A selected value of 0 means that nobody has joined yet. The balance is held in fen, while the
 * tiers state their needs in yuan.
 */
const account = slice(() => ({
  selected: 0,
  until: 0,
  fen: 0,
  claimed: new Set<number>(),
  records: [] as CpsRPRecord[],
}));

const isOwnTurn = (player: Player) => account(player).selected === attrs(player).UserId;
/**
 * Progress is read from the role's present stage or level and is not stored; a task without a
 * FuncId counts the level.
 */
const countFor = (player: Player, { FuncId }: (typeof TASKS)[number]) =>
  FuncId ? attrs(player).CurrStage : levelOf(player);
const isOver = (player: Player) => secondsOf(player) >= account(player).until;

/** What is earned in the role's days goes to the balance, claimed or not. */
const packets = prizes({
  name: '现金红包',
  actId: CASH_ACT,
  period: () => 0,
  // Selecting the other role closes claims for this one until the player switches back, and so
  // does reaching the deadline.
  isOpen: (player) => isRunning(player, CASH_ACT) && isOwnTurn(player) && !isOver(player),
  reached: (player) =>
    TASKS.filter((task) => countFor(player, task) >= task.Param).map(({ TaskId }) => ({ Id: TaskId })),
  goods: () => '',
  taken: (player) => [...account(player).claimed],
  // The reward is added to the balance here, in the same step that marks the task as claimed.
  take(player, ids) {
    for (const { TaskId, fen } of TASKS.filter((task) => ids.includes(task.TaskId))) {
      account(player).claimed.add(TaskId);
      account(player).fen += fen;
    }
  },
  onTaken: tell,
});

function tell(player: Player): void {
  const { selected, until: FinishTimestamp, fen: XianJin, claimed, records } = account(player);
  const { UserId: PlayerId, AreaName, Nick: PlayerNick } = attrs(player);
  // A claimed task stays taken after the deadline, because that test comes before the one for
  // time.
  const Progress = TASKS.map((task) => ({
    TaskId: task.TaskId,
    Count: countFor(player, task),
    FinishFlag: claimed.has(task.TaskId) ? TaskFlag.taken : isOver(player) ? TaskFlag.over : TaskFlag.open,
  }));
  const own = { PlayerId, AreaName, PlayerNick, Level: levelOf(player), XianJin, FinishTimestamp, Progress };
  const joined = {
    PlayerData: [own, { ...OTHER_ROLE, FinishTimestamp }],
    AccountData: { BondStatus: 1, SelectPlayerId: selected, ExchangeData: records },
  };
  // Before joining, the message is sent empty, and that is all the client has to tell it so.
  player.send(ProtoId.S2CCpsRPPlayerData_ID, selected ? joined : {});
}

/**
 * Works once per account: a second call returns a nonzero tag and leaves the deadline alone. The
 * role's time runs from the second of joining, so it ends exactly seven days later and not at
 * midnight.
 */
function join(player: Player): number {
  if (account(player).selected) return TAG.taken;
  Object.assign(account(player), { selected: attrs(player).UserId, until: secondsOf(player) + OWN_DAYS * DAY });
  return TAG.done;
}

/**
 * The checks run in a fixed order of tier and role, daily limit, level, then balance, and nothing
 * changes until all have passed. The role's own deadline is not among them, so a balance can still
 * be withdrawn after it while the activity runs.
 */
function exchange(player: Player, id: number): number {
  const state = account(player);
  const tier = TIERS.find(({ Id }) => Id === id);
  if (!tier || !isOwnTurn(player)) return TAG.failed;
  const { Type, Need, Coin, ConditionType, ConditionParam } = tier;
  // A balance condition raises what must be there, not what is taken. Tier 4 costs 10 yuan but
  // asks for 20, so a balance of 1280 fen is refused although it would cover the cost.
  const least = Math.max(Need, ConditionType === CashCondition.balance ? ConditionParam : 0);
  const made = state.records.filter((record) => record.Type === Type && record.Timestamp >= startOfDay(dayOf(player)));
  if (made.length >= DAILY_LIMITS[Type]) return TAG.noTimes;
  if (ConditionType === CashCondition.level && levelOf(player) < ConditionParam) return TAG.lowLevel;
  if (state.fen < Math.round(least * FEN_PER_YUAN)) return TAG.fewCoins;
  // Rounding keeps the balance in whole fen when the need is a fraction such as 0.3 yuan.
  state.fen -= Math.round(Need * FEN_PER_YUAN);
  // New records go to the front, so the list stays newest first.
  state.records.unshift({
    Timestamp: secondsOf(player),
    Type,
    Add: Coin,
    Cost: Need,
    Status: Type === CashType.jade ? SETTLED : UNDER_REVIEW,
  });
  if (Type === CashType.jade) grant(player, `${ITEM.jade}:${Coin}`);
  return TAG.done;
}

/** Runs a request while the activity does; the changed data go before the reply. */
function told(player: Player, act: () => number): { Tag: number } {
  // TAG.done is zero, so the test below means success; a refused request sends no account data.
  const Tag = isRunning(player, CASH_ACT) ? act() : TAG.over;
  if (!Tag) tell(player);
  return { Tag };
}

/** The red-packet cash activity. A withdrawal is only a record. */
export default feature({
  client: 's/m/pt',
  activities: [
    activity({
      ActId: CASH_ACT,
      Type: CASH_KIND,
      Name: '现金红包',
      container: GROUP.more,
      functionId: ActFn.activities,
      claims: [packets],
    }),
  ],
  visits: [{ title: 'Cash packets: joined, with a balance and records', query: { veteran: 1, cash: 1 } }],
  onVisit(player, { cash }) {
    // A nonzero tag from joining means that the account exists already, and its balance and
    // records are then left as they are.
    if (!cash || join(player)) return;
    // Settled entries take the jade tier at their own position, the others a cash tier five
    // further on: position 1 gives the cash tier for 0.3 yuan. They are one to five days old,
    // newest first, and so use up none of today's limit.
    const records = [SETTLED, 2, SETTLED, SETTLED, UNDER_REVIEW].map((Status, at) => {
      const { Type, Coin, Need } = TIERS[Status === SETTLED ? at : at + 5];
      return { Timestamp: secondsOf(player) - (at + 1) * DAY, Type, Add: Coin, Cost: Need, Status };
    });
    Object.assign(account(player), { fen: 1280, records });
  },
  answers: {
    C2SCpsRPGetCfgInfo(player, _, respond) {
      // The advertised prize is the sum of all tasks in fen: 200 + 100 + 500 + 1000 + 2000 + 5000
      // = 8800.
      respond({
        IsBegin: isRunning(player, CASH_ACT),
        StartDate: 0,
        EndDate: secondsOf(player) + DAY,
        ActDuration: SERVER_DAYS,
        LimitTiXianType1: DAILY_LIMITS[CashType.jade],
        LimitTiXianType2: DAILY_LIMITS[CashType.cash],
        ActXuanChuanPrize: TASKS.reduce((sum, { fen }) => sum + fen, 0),
        ExchangeInfo: TIERS,
        TaskInfo: TASKS,
      });
      tell(player);
    },
    C2SCpsRPPlayerJoin: (player, _, respond) => respond(told(player, () => join(player))),
    C2SCpsRPPlayerSwitch(player, { PlayerId }, respond) {
      const reply = told(player, () => {
        // Switching needs an earlier join and accepts just the two roles that the account data
        // lists.
        if (!account(player).selected || ![attrs(player).UserId, OTHER_ROLE.PlayerId].includes(PlayerId))
          return TAG.failed;
        account(player).selected = PlayerId;
        return TAG.done;
      });
      respond(reply);
    },
    C2SCpsRPPlayerFinishTask: (player, { TaskId }, respond) =>
      respond(told(player, () => packets.claim(player, TaskId))),
    C2SCpsRPPlayerExchange: (player, { ExchangeId }, respond) =>
      respond(told(player, () => exchange(player, ExchangeId))),
  },
});
