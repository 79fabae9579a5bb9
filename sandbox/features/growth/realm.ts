/*
 * Keeps a player's realm: its level and experience, a daily salary, two task lists, and prizes for
 * completed orders. The level is a player attribute, while experience, opening time and claims sit
 * in a slice beside it. Opening and breaking through both end in `setLevel`, which also notes the
 * orders completed within their limited time. Prize states are derived from those records on each
 * request, so a change to the level should go through `setLevel`.
 */
import { String2Item } from '#m/uts/itemTexts';
import { DAY } from '#m/uts/timeUnits';
import { TaskType } from '#s/m/task/TaskType';
import {
  CultivationCounter,
  CultivationFn,
  CultivationTag,
  LimitPrizeState,
  PERIODS_PER_ORDER,
  PrizeState,
  RealmTaskTag,
} from '#s/m/xiuXan/ids';
import {
  attrs,
  count,
  dayOf,
  feature,
  grant,
  isInGame,
  isOpen,
  type Player,
  prizes,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
  tables,
  taskList,
  taskOf,
} from '#sandbox/services';
import { CULTIVATION_ITEM } from '#table/cultivation';
import { ProtoId, type RealmPrize } from '#types/proto';
import { counted } from './countedTasks';

/** The limited prize of order n runs for n times this long from the opening. */
const LIMIT_DAYS = 3;
const VETERAN = { level: 7, exp: 720 };

/** The orders whose prize is claimed, and those that were completed while their limited prize ran. */
const realm = slice(() => ({ exp: 0, openedAt: 0, claimed: new Set<number>(), inTime: new Set<number>() }));

const levelOf = (player: Player) => attrs(player).RealmLevel;
const rowOf = (player: Player) => tables.Cfg_RealmLevel_Data[levelOf(player)];

const salary = prizes({
  name: '境界每日俸禄',
  period: dayOf,
  // There is a single salary with id 1, the id that the claim request passes; without a realm
  // level there is none.
  reached: (player) => (rowOf(player) ? [{ Id: 1 }] : []),
  goods: (player) => rowOf(player)?.DayPrize,
});

function tell(player: Player): void {
  if (!levelOf(player)) return;
  const DayPrizeState = salary.taken(player).length ? PrizeState.Claimed : PrizeState.Claimable;
  player.send(ProtoId.S2CPlayerRealm_ID, { Level: levelOf(player), CurExp: realm(player).exp, DayPrizeState });
}

/**
 * Counted from the opening, not from the order before: order 1 ends after 3 days, order 2 after 6.
 */
const limitEndOf = (player: Player, order: number) => realm(player).openedAt + order * LIMIT_DAYS * DAY;
const isComplete = (player: Player, order: number) => levelOf(player) >= order * PERIODS_PER_ORDER;

/** Whoever completes an order in time keeps its limited prize, however late he claims it. */
function setLevel(player: Player, RealmLevel: number): void {
  const { inTime } = realm(player);
  // Set only the first time, and before the loop, which measures every limit from it.
  realm(player).openedAt ||= secondsOf(player);
  // The loop below reads the level back from the attributes, so it must be stored first.
  setAttrs(player, { RealmLevel });
  for (const { RealmLevel: order } of rowsOf(tables.Cfg_RealmOrder_Data))
    if (isComplete(player, order) && secondsOf(player) < limitEndOf(player, order)) inTime.add(order);
  if (isInGame(player)) tell(player);
}

const lists = [RealmTaskTag.daily, RealmTaskTag.once].map((tag) =>
  taskList({
    type: TaskType.TaskType_Realm,
    name: '境界任务',
    rows: (player) =>
      levelOf(player) ? counted(rowsOf(tables.Cfg_RealmTask_Data).filter((row) => row.TaskTag === tag)) : [],
    period: tag === RealmTaskTag.daily ? dayOf : undefined,
    prize: (_, row) => [row.PrizeExp, row.Prize],
  }),
);

function open(player: Player): number {
  if (!isOpen(player, CultivationFn.realm)) return TAG.closed;
  // Opening again keeps the level already reached; only a player without one starts at 1.
  setLevel(player, levelOf(player) || 1);
  return TAG.done;
}

function breakThrough(player: Player): number {
  const row = rowOf(player);
  if (!row) return TAG.closed;
  // Tested before any experience is taken, so nothing is spent at the last level.
  if (!tables.Cfg_RealmLevel_Data[row.Level + 1]) return TAG.atTop;
  const need = String2Item(row.Exp).num;
  if (realm(player).exp < need) return CultivationTag.lowRealmExp;
  // What is left over stays: 120 with a need of 100 leaves 20 for the next level.
  realm(player).exp -= need;
  setLevel(player, row.Level + 1);
  return TAG.done;
}

function prizeOf(player: Player, order: number): RealmPrize {
  const { claimed, inTime } = realm(player);
  const end = limitEndOf(player, order);
  // These two are the states before any record is considered. A claim overrides the first, and an
  // entry in `inTime` the second, even after the time has run out.
  const reached = isComplete(player, order) ? PrizeState.Claimable : PrizeState.Locked;
  const open = secondsOf(player) < end ? LimitPrizeState.Running : LimitPrizeState.Missed;
  return {
    RealmLevel: order,
    PrizeState: claimed.has(order) ? PrizeState.Claimed : reached,
    LimitPrizeState: inTime.has(order) ? LimitPrizeState.Earned : open,
    LimitPrizeExpireTimestamp: end,
  };
}

function claimOrder(player: Player, order: number): number {
  const row = tables.Cfg_RealmOrder_Data[order];
  const prize = prizeOf(player, order);
  // An order without a row is answered like one that is not yet complete.
  if (!row || prize.PrizeState === PrizeState.Locked) return TAG.lowLevel;
  if (prize.PrizeState === PrizeState.Claimed) return TAG.taken;
  // Noted before the goods are granted, so a repeated request finds the order taken.
  realm(player).claimed.add(order);
  grant(player, prize.LimitPrizeState === LimitPrizeState.Earned ? [row.Prize, row.LimitPrize] : row.Prize);
  return TAG.done;
}

/** `?realm=8` sets the level, `?realmDays=4` how long ago the realm was opened. */
export default feature({
  client: 's/m/xiuXan',
  claims: [salary],
  tasks: lists,
  gauges: { [CultivationCounter.realmLevel]: (player) => Math.max(0, levelOf(player) - 1) },
  strength: (player) => rowOf(player)?.AttrId,
  visits: [
    { title: 'Realm: before the door', query: { level: 20 } },
    { title: 'Realm: at the top, the first limited prize missed', query: { veteran: 1, realm: 12, realmDays: 4 } },
  ],
  commands: { realm: (player, level) => tables.Cfg_RealmLevel_Data[level] && setLevel(player, level) },
  onVeteran(player) {
    // Set directly, since `setLevel` neither needs nor takes experience.
    realm(player).exp = VETERAN.exp;
    setLevel(player, VETERAN.level);
  },
  onVisit(player, query) {
    const daysAgo = Number(query.realmDays);
    // Must come before the level is set, as that judges the limits by the new opening time. Notes
    // made under the old time are emptied too. With 4 days, order 1 has passed its 3 days and
    // order 2 still has 2 left.
    if (daysAgo > 0) Object.assign(realm(player), { openedAt: secondsOf(player) - daysAgo * DAY, inTime: new Set() });
    if (tables.Cfg_RealmLevel_Data[query.realm]) setLevel(player, Number(query.realm));
  },
  onLogin: tell,
  onNewDay: tell,
  onCharged: (player) => count(player, CultivationCounter.recharges),
  takes(player, { IId, N }) {
    // Realm experience is kept as a number in the slice; false leaves every other item to be
    // handled elsewhere.
    if (IId !== CULTIVATION_ITEM.realmExp) return false;
    realm(player).exp += N;
    tell(player);
    return true;
  },
  answers: {
    C2SOpenRealmSystem: (player, _, respond) => respond({ Tag: open(player) }),
    C2SRealmOverfulfil: (player, _, respond) => respond({ Tag: breakThrough(player) }),
    C2SGetRealmDayPrize: (player, _, respond) => respond({ Tag: salary.claim(player, 1) }),
    C2SGetRealmPrizeInfo(player, _, respond) {
      const Data = rowsOf(tables.Cfg_RealmOrder_Data).map(({ RealmLevel }) => prizeOf(player, RealmLevel));
      respond(levelOf(player) ? { Data } : { Tag: TAG.closed });
    },
    C2SGetRealmTargetPrize(player, { RealmLevel }, respond) {
      const Tag = claimOrder(player, RealmLevel);
      // Worked out after the claim, so the answer already shows the new state, or the unchanged
      // one after a refusal.
      respond({ Tag, Data: prizeOf(player, RealmLevel) });
    },
    C2SRealmTask(player, _, respond) {
      // Both lists are joined, daily tasks first, and both are empty before the realm is opened.
      const Tasks = lists.flatMap((list) => list.rows(player).map((row) => taskOf(player, list, row)));
      respond({ Tasks });
    },
  },
});
