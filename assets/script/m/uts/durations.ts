import { Now } from '#m/uts/serverClock';
import { DAY, HOUR, MINUTE, twoDigits } from '#m/uts/timeUnits';

const UNITS = [
  { token: 'd', word: '天', size: DAY },
  { token: 'H', word: '时', size: HOUR },
  { token: 'i', word: '分', size: MINUTE },
  { token: 's', word: '秒', size: 1 },
];

/** Deals whole seconds out over the units, largest first. A negative time counts as 0. */
function split(seconds: number, units = UNITS) {
  let rest = Math.max(0, Math.floor(seconds)) || 0;
  return units.map((unit) => {
    const count = Math.floor(rest / unit.size);
    rest %= unit.size;
    return { ...unit, count };
  });
}

/** From the largest unit that is not 0 downwards. */
function significant(seconds: number, units = UNITS) {
  const parts = split(seconds, units);
  return parts.slice(parts.findIndex((part) => part.count > 0));
}

function spell(parts: { count: number; word: string }[]): string {
  return parts.map((part) => part.count + part.word).join('');
}

/** Tokens d, H, i, s, two digits each. The largest token of the format carries all above it: "H:i:s" shows 49:00:00. */
export function TimeSpanFormat(seconds: number, format: string): string {
  const parts = split(
    seconds,
    UNITS.filter((unit) => format.includes(unit.token)),
  );
  return format.replace(/[dHis]/g, (token) => twoDigits(parts.find((part) => part.token === token)!.count));
}

export const TimeSpanFormat3 = TimeSpanFormat;

/** Like a clock: whole days are dropped unless the format shows them. */
export function TimeSpanFormat2(seconds: number, format: string): string {
  return TimeSpanFormat(format.includes('d') ? seconds : seconds % DAY, format);
}

/** The time left until a server timestamp. */
export function toDateFormat(endSeconds: number, format: string): string {
  return TimeSpanFormat(endSeconds - Now(), format);
}

export const toDateFormat2 = toDateFormat;

/** A remaining time in at most three units: "2天3时5分". */
export function TimeLimit(seconds: number): string {
  return spell(significant(seconds).slice(0, 3));
}

/** A remaining time in at most two units: "2天3时". */
export function TimeLimitS(seconds: number): string {
  return spell(significant(seconds).slice(0, 2));
}

/** A finishing time to the second: "1时0分7秒". */
export function TimeLimitEx(seconds: number): string {
  return spell(significant(seconds, UNITS.slice(1)));
}

/** Days are counted only from 25 hours on. The short form is the largest unit alone. */
export function timeToClock(seconds: number, short = false): string {
  const inDays = seconds >= DAY + HOUR;
  const [largest, ...rest] = significant(seconds, inDays ? UNITS : UNITS.slice(1));
  if (short) return spell([largest]);
  return spell([largest]) + (inDays ? ' ' : '') + spell(rest);
}

/** The word of the largest whole unit. */
export function getTimeStr(seconds: number): string {
  return significant(seconds)[0].word;
}

export function secToHour(seconds: number): number {
  return seconds / HOUR;
}
