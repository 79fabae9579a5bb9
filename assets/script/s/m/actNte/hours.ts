/** When a row of the calendar runs. Moments are seconds, days are Beijing's. */
import type { Row } from '#m/cfg/Config';
import { TodayTimestamp_bj } from '#m/uts/calendar';
import { numbersOf } from '#m/uts/itemTexts';
import { BEIJING_OFFSET, DAY, HOUR, MINUTE } from '#m/uts/timeUnits';

type Times = Pick<Row<'Cfg_Active_Data'>, 'ActTime' | 'WeekDays' | 'StartDay' | 'EndDay'>;

export interface Span {
  start: number;
  end: number;
}

/** Whether it runs on the week day of that moment. */
export function getDayShow({ WeekDays }: Times, now: number): boolean {
  // The first day of 1970 was a Thursday.
  const weekDay = ((Math.floor((now + BEIJING_OFFSET) / DAY) + 3) % 7) + 1;
  return !WeekDays || numbersOf(WeekDays).includes(weekDay);
}

export function existsOn({ StartDay, EndDay }: Times, serverDay: number): boolean {
  return serverDay >= StartDay && (!EndDay || serverDay <= EndDay);
}

/** Its times on the day of that moment, each with its text "HH:MM-HH:MM". */
export function getActTime(row: Times, now: number): (Span & { text: string })[] {
  if (!getDayShow(row, now)) return [];
  const at = (hour: string, minute: string) => TodayTimestamp_bj(now) + Number(hour) * HOUR + Number(minute) * MINUTE;
  return [...row.ActTime.matchAll(/(\d+):(\d+)-(\d+):(\d+)/g)].map(([text, ...clock]) => ({
    text,
    start: at(clock[0], clock[1]),
    end: at(clock[2], clock[3]),
  }));
}
