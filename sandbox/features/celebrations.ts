import { DAY } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { CelebrationKind, GiftState, GiftType } from '#s/m/newAct/pttq/kinds';
import { runningEntry } from '#sandbox/activity/activity';
import {
  activity,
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

const claims = perRound(() => ({ days: new Set<number>(), totals: new Set<number>() }));
const opened = slice(() => new Set<number>());
const rowsFor = (actId: number, type: number) => tables.Cfg_PuTianTongQing[actId]?.[type] ?? [];

/** 0 while it does not run. */
function dayIn(player: Player, actId: number): number {
  const start = runningEntry(player, actId)?.timetable.at(player).from;
  return start === undefined ? 0 : Math.floor((secondsOf(player) - start) / DAY) + 1;
}

function recordOf(player: Player, ActId: number) {
  const { days, totals } = claims(player, ActId);
  const Day = dayIn(player, ActId);
  const entry = (at: number, claimed: Set<number>, reached: number) => ({
    Day: at,
    State: claimed.has(at) ? GiftState.claimed : at <= reached ? GiftState.due : GiftState.notDue,
  });
  return {
    Tag: Day ? TAG.done : TAG.closed,
    ActId,
    Day,
    RecDays: rowsFor(ActId, GiftType.daily).map((_, at) => entry(at + 1, days, Day)),
    RecCumDays: rowsFor(ActId, GiftType.cumulative).map((row) => entry(row.Day, totals, days.size)),
  };
}

function claim(player: Player, actId: number, type: number, day: number, makesUp = false): number {
  const { days, totals } = claims(player, actId);
  const today = dayIn(player, actId);
  const isDaily = type === GiftType.daily;
  const row = isDaily ? rowsFor(actId, type)[day - 1] : rowsFor(actId, type).find(({ Day }) => Day === day);
  const isDue = makesUp ? isDaily && day < today : isDaily ? day === today : day <= days.size;
  if (!today || !row || !isDue) return TAG.closed;
  if ((isDaily ? days : totals).has(day)) return TAG.taken;
  const refusal = makesUp && pay(player, row.RepairItem);
  if (refusal) return refusal;
  (isDaily ? days : totals).add(day);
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
    lit(player) {
      const { days, totals } = claims(player, ActId);
      return (
        !days.has(dayIn(player, ActId)) ||
        rowsFor(ActId, GiftType.cumulative).some(({ Day }) => Day <= days.size && !totals.has(Day))
      );
    },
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
    for (const actId of opened(player)) tell(player, actId);
  },
  answers: {
    C2SGetPuTianTongQingData(player, { ActId }) {
      if (dayIn(player, ActId)) opened(player).add(ActId);
      tell(player, ActId);
    },
    C2SRecPuTianTongQing(player, { ActId, Types, Day }) {
      player.send(ProtoId.S2CRecPuTianTongQing_ID, { Tag: claim(player, ActId, Types, Day) });
    },
    C2SRepairSign(player, { ActId, Types, Day }) {
      player.send(ProtoId.S2CRepairSign_ID, { Tag: claim(player, ActId, Types, Day, true) });
    },
  },
});
