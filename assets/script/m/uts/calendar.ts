import { Now, NowS } from '#m/uts/serverClock';
import { BEIJING_OFFSET, DAY, HOUR, MINUTE, twoDigits } from '#m/uts/timeUnits';

const WEEKDAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];
const DATE_TEXT = /^(\d{4})[-/](\d{1,2})[-/](\d{1,2})(?:\s+(\d{1,2}):(\d{1,2})(?::(\d{1,2}))?)?$/;
const CLOCK_TEXT = /^(\d{1,2}):(\d{1,2})(?::(\d{1,2}))?$/;

/** A date whose UTC fields read as the Beijing calendar. */
function inBeijing(ms: number): Date {
  return new Date(ms + BEIJING_OFFSET * 1000);
}

/** The numbers of a text, absent ones as 0; undefined when the text has another form. */
function fieldsOf(form: RegExp, text: string): number[] | undefined {
  return form
    .exec(text.trim())
    ?.slice(1)
    .map((field) => Number(field ?? 0));
}

export function getBJHours(date: Date): number {
  return inBeijing(date.getTime()).getUTCHours();
}

/** The start of the Beijing day that holds the moment, in seconds. */
export function TodayTimestamp_bj(seconds = Now()): number {
  return Math.floor((seconds + BEIJING_OFFSET) / DAY) * DAY - BEIJING_OFFSET;
}

export function isToday(seconds: number): boolean {
  return TodayTimestamp_bj(seconds) === TodayTimestamp_bj();
}

export function GetTodayRemainMs(): number {
  return (TodayTimestamp_bj() + DAY) * 1000 - NowS();
}

/** The Beijing calendar text of a moment in seconds. Tokens: Y, m, d, H, i, s. */
export function dateFormat(seconds: number, format: string): string {
  return dateFormat2(seconds * 1000, format);
}

export function dateFormat2(ms: number, format: string): string {
  const date = inBeijing(ms);
  const fields: Record<string, number> = {
    Y: date.getUTCFullYear(),
    m: date.getUTCMonth() + 1,
    d: date.getUTCDate(),
    H: date.getUTCHours(),
    i: date.getUTCMinutes(),
    s: date.getUTCSeconds(),
  };
  return format.replace(/[YmdHis]/g, (token) => twoDigits(fields[token]));
}

/** Reads "2024-5-1 0:0:0" as Beijing time; NaN for any other text. Browsers disagree on that form. */
export function getDateToMs(text: string): number {
  const [year, month, day, hour, minute, second] = fieldsOf(DATE_TEXT, text) ?? [];
  return Date.UTC(year, month - 1, day, hour, minute, second) - BEIJING_OFFSET * 1000;
}

/** A configured Beijing time in seconds: a date text, or a clock text such as "20:30" for that time today. */
export function str2Timestamp(text: string): number {
  const clock = fieldsOf(CLOCK_TEXT, text);
  if (clock) return TodayTimestamp_bj() + clock[0] * HOUR + clock[1] * MINUTE + clock[2];
  return getDateToMs(text) / 1000;
}

/** Sunday is 0 or 7. */
export function num2week(day: number): string {
  return WEEKDAYS[day % 7] ?? '';
}

export function gWeekDay(seconds: number): string {
  return num2week(inBeijing(seconds * 1000).getUTCDay());
}

/** The part of a span that lies in Beijing's today; a span within one date is kept whole. */
export function getTodayT(start: number, end: number): [start: number, end: number] {
  if (TodayTimestamp_bj(start) === TodayTimestamp_bj(end)) return [start, end];
  const today = TodayTimestamp_bj();
  return [isToday(start) ? start : today, isToday(end) ? end : today + DAY - 1];
}

function mondayOf(ms: number): number {
  return TodayTimestamp_bj(ms / 1000) - ((inBeijing(ms).getUTCDay() + 6) % 7) * DAY;
}

/** Whether two moments in milliseconds lie in one week, Monday to Sunday, of the Beijing calendar. */
export function isSameWeek(a: number, b: number): boolean {
  return mondayOf(a) === mondayOf(b);
}
