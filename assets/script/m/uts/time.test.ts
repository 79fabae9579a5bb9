import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import * as calendar from './calendar';
import * as durations from './durations';
import { onLineTime } from './onlineTime';
import { followServerTime, Now, NowS, setServerTime } from './serverClock';
import { storage } from './storage';

const beijing = (text: string) => Date.parse(`2024-${text}+08:00`) / 1000;
const inMay = (day: number, hour: number, minute = 0, second = 0) =>
  Date.UTC(2024, 4, day, hour - 8, minute, second) / 1000;

beforeEach(() => {
  // A device far from Beijing, whose clock is wrong as well.
  vi.stubEnv('TZ', 'America/New_York');
  vi.useFakeTimers({ now: 1_000_000 });
  setServerTime(beijing('05-01T07:05:09') * 1000);
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

it('follows the answer that was on its way for the shortest time', () => {
  const told = NowS();
  followServerTime(told + 700);
  followServerTime(told - 2500);
  expect(NowS()).toBe(told + 700);
  followServerTime(told - 60_000);
  expect(NowS()).toBe(told - 60_000);
});

it('reads and writes the Beijing calendar on the server clock', () => {
  vi.advanceTimersByTime(1000);
  expect(calendar.dateFormat(Now(), 'Y年m月d日 H:i:s')).toBe('2024年05月01日 07:05:10');
  expect(calendar.gWeekDay(Now())).toBe('周三');
  expect(calendar.TodayTimestamp_bj()).toBe(beijing('05-01T00:00:00'));
  expect(calendar.GetTodayRemainMs()).toBe((beijing('05-02T00:00:00') - Now()) * 1000);
  expect(calendar.str2Timestamp('2024-6-1 20:0:0')).toBe(beijing('06-01T20:00:00'));
  expect(calendar.str2Timestamp('20:30')).toBe(beijing('05-01T20:30:00'));
  expect(durations.toDateFormat(beijing('05-03T08:05:15'), 'd天H时i分s秒')).toBe('02天01时00分05秒');
});

it('reads date texts and weeks as Beijing does', () => {
  expect(calendar.getDateToMs('2024-5-1 0:0:0')).toBe(Date.parse('2024-05-01T00:00:00+08:00'));
  expect(calendar.getDateToMs('soon')).toBeNaN();
  expect(calendar.isSameWeek(inMay(5, 12) * 1000, inMay(6, 0, 0, 1) * 1000)).toBe(false);
  expect(calendar.isSameWeek(inMay(6, 0) * 1000, inMay(12, 23, 59, 59) * 1000)).toBe(true);
});

it('cuts a span to today', () => {
  setServerTime(inMay(10, 12) * 1000);
  const endOfToday = inMay(10, 23, 59, 59);
  expect(calendar.getTodayT(inMay(3, 8), inMay(3, 9))).toEqual([inMay(3, 8), inMay(3, 9)]);
  expect(calendar.getTodayT(inMay(10, 8), inMay(11, 9))).toEqual([inMay(10, 8), endOfToday]);
  expect(calendar.getTodayT(inMay(9, 8), inMay(10, 9))).toEqual([inMay(10, 0), inMay(10, 9)]);
  expect(calendar.getTodayT(inMay(9, 20), inMay(11, 8))).toEqual([inMay(10, 0), endOfToday]);
});

it.each([
  [0, '0秒', '0秒', '秒', '00:00:00', '0秒'],
  [59.9, '59秒', '59秒', '秒', '00:00:59', '59秒'],
  [61, '1分1秒', '1分', '分', '00:01:01', '1分1秒'],
  [3600, '1时0分0秒', '1时', '时', '01:00:00', '1时0分'],
  [86_400, '24时0分0秒', '24时', '天', '24:00:00', '1天0时'],
  [90_000, '1天 1时0分0秒', '1天', '天', '25:00:00', '1天1时'],
  [-5, '0秒', '0秒', '秒', '00:00:00', '0秒'],
])('words %d seconds', (seconds, ...texts) => {
  const { timeToClock, getTimeStr, TimeSpanFormat, TimeLimitS } = durations;
  expect([
    timeToClock(seconds),
    timeToClock(seconds, true),
    getTimeStr(seconds),
    TimeSpanFormat(seconds, 'H:i:s'),
    TimeLimitS(seconds),
  ]).toEqual(texts);
});

it.each([
  ['four hours later', '05-01T06:00:00', '05-01T10:00:00', 600],
  ['six hours later', '05-01T10:00:00', '05-01T16:00:00', 0],
  ['after Beijing midnight', '05-01T23:30:00', '05-02T00:30:00', 0],
])('counts online time %s', (_, first, second, kept) => {
  vi.setSystemTime(beijing(first) * 1000);
  onLineTime();
  storage.set('shiMingTime', 600);
  vi.setSystemTime(beijing(second) * 1000);
  onLineTime();
  expect(storage.get('shiMingTime')).toBe(String(kept));
});
