/*
 * Gives one gift for each day of a celebration and further prizes for the number of days claimed.
 * The set of claimed days, kept per player, activity and round, feeds both: daily claims and paid
 * make-ups add to it, and its size unlocks the cumulative prizes. What is due depends on the
 * current day, counted from the start of the running activity. Players who have opened a
 * celebration get its record again when a new day begins.
 */
import { DAY } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { CelebrationKind, GiftState, GiftType } from '#s/m/newAct/pttq/kinds';
import { runningEntry } from '#sandbox/activity/activity';
import {
  activity,
  actPrizes,
  feature,
  GROUP,
  grant,
  type Player,
  pay,
  perRound,
  secondsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { WELFARE } from '#table/welfare';
import { ProtoId } from '#types/proto';

const claimed = perRound(() => ({ days: new Set<number>() }));
const opened = slice(() => new Set<number>());
/**
 * An unknown activity or type gives an empty list, so later lookups refuse a claim instead of
 * throwing.
 */
const rowsFor = (actId: number, type: number) => tables.Cfg_PuTianTongQing[actId]?.[type] ?? [];

/** The prizes for a number of daily gifts. A missed day can be made up for, at a price. */
const totalsOf = (actId: number) =>
  actPrizes(actId, {
    // Day in these rows is a count, not a date. With days 1, 2 and 4 claimed the size is 3, so
    // rows up to 3 are reached, and a day made up for counts like any other.
    reached: (player) =>
      rowsFor(actId, GiftType.cumulative)
        .filter(({ Day }) => Day <= claimed(player, actId).days.size)
        .map((row) => ({ Id: row.Day, items: row.Items })),
    goods: (_, { items }) => items,
  });
const totals: Record<number, ReturnType<typeof totalsOf>> = {
  [WELFARE.celebration]: totalsOf(WELFARE.celebration),
  [WELFARE.sevenDays]: totalsOf(WELFARE.sevenDays),
};

/** The day of the celebration, from 1; 0 while it does not run. */
function dayIn(player: Player, actId: number): number {
  const start = runningEntry(player, actId)?.timetable.at(player).from;
  // One and a half days after the start, the division gives 1.5, which is floored to 1 and becomes
  // day 2.
  return start === undefined ? 0 : Math.floor((secondsOf(player) - start) / DAY) + 1;
}

function recordOf(player: Player, ActId: number) {
  const { days } = claimed(player, ActId);
  const Day = dayIn(player, ActId);
  // The last argument is today's number for daily gifts but the number of claimed days for
  // cumulative ones. On day 3, an unclaimed day 1 is still shown as due, and day 4 is not.
  const entry = (at: number, isClaimed: boolean | undefined, reached: number) => ({
    Day: at,
    State: isClaimed ? GiftState.claimed : at <= reached ? GiftState.due : GiftState.notDue,
  });
  return {
    Tag: Day ? TAG.done : TAG.closed,
    ActId,
    Day,
    RecDays: rowsFor(ActId, GiftType.daily).map((_, at) => entry(at + 1, days.has(at + 1), Day)),
    RecCumDays: rowsFor(ActId, GiftType.cumulative).map((row) =>
      entry(row.Day, totals[ActId]?.taken(player).includes(row.Day), days.size),
    ),
  };
}

function claim(player: Player, actId: number, type: number, day: number, makesUp = false): number {
  if (type === GiftType.cumulative && !makesUp) return totals[actId]?.claim(player, day) ?? TAG.closed;
  const { days } = claimed(player, actId);
  const today = dayIn(player, actId);
  // Daily rows must stand in day order without gaps, since day 1 is read from index 0.
  const row = rowsFor(actId, GiftType.daily)[day - 1];
  // An ordinary claim takes today's gift alone, and a make-up takes earlier days alone. A make-up
  // for a cumulative prize ends here as closed.
  const isDue = type === GiftType.daily && (makesUp ? day < today : day === today);
  if (!today || !row || !isDue) return TAG.closed;
  if (days.has(day)) return TAG.taken;
  // Payment comes after all other checks, so a day that is closed or already taken costs nothing.
  // A nonzero tag from paying ends the claim before anything is recorded.
  const refusal = makesUp && pay(player, row.RepairItem);
  if (refusal) return refusal;
  days.add(day);
  grant(player, row.Items);
  return TAG.done;
}

function celebration(ActId: number, Type: number, Name: string, container: number, byServerDay = false) {
  return activity({
    ActId,
    Type,
    Name,
    container,
    Order: 5,
    functionId: ActFn.activities,
    repeats: 7,
    until: '7 23:59:59',
    byServerDay,
    // Lit until today's gift is claimed; missed days and waiting cumulative prizes do not count.
    lit: (player) => !claimed(player, ActId).days.has(dayIn(player, ActId)),
    claims: [totals[ActId]],
  });
}

function tell(player: Player, actId: number): void {
  player.send(ProtoId.S2CGetPuTianTongQingData_ID, recordOf(player, actId));
}

/** The daily-gift celebration, once in each layout. */
export default feature({
  client: 's/m/newAct/pttq',
  activities: [
    celebration(WELFARE.celebration, CelebrationKind.list, '普天同庆', GROUP.festival),
    celebration(WELFARE.sevenDays, CelebrationKind.slots, '七日同庆', GROUP.opening, true),
  ],
  onNewDay(player) {
    // The day number and the due states move on with the date, so a record sent yesterday is out
    // of date.
    for (const actId of opened(player)) tell(player, actId);
  },
  answers: {
    C2SGetPuTianTongQingData(player, { ActId }) {
      // A celebration that is not running is not remembered, but the client still gets a record,
      // with the closed tag.
      if (dayIn(player, ActId)) opened(player).add(ActId);
      tell(player, ActId);
    },
    C2SRecPuTianTongQing: (player, { ActId, Types, Day }, respond) =>
      respond({ Tag: claim(player, ActId, Types, Day) }),
    C2SRepairSign: (player, { ActId, Types, Day }, respond) => respond({ Tag: claim(player, ActId, Types, Day, true) }),
  },
});
