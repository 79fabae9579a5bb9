/*
 * Drives the retry loop for paid orders through fake time and records at which second each request
 * goes out. `pass` moves the clock and the task queue together, the mocked `get` answers only
 * while `reply` is set, and setting `roleId` selects the stored list and wakes the loop. Tests
 * therefore prepare storage and replies first, let time pass, and then compare `askedAt` with what
 * is still stored.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { HtpReq } from '#m/net/HtpReq';
import { Game } from '#m/sdk/Game';
import { Now } from '#m/uts/serverClock';
import { dropAll } from '#m/uts/single';
import { storage } from '#m/uts/storage';
import { TaskQueue } from '#m/uts/TaskQueue';
import { RechargeRetry } from './RechargeRetry';

const KEY = 'retry_order_array_7';
const ORDER = { CallbackUri: '/deliver', IsSandbox: 0, PaySign: 's', AppID: 'a', BuyQuantity: 1, OrderSn: 'A1' };
const DELIVERED = '{"Res":1,"Data":{"OrderState":2}}';
const REFUSED = '{"Res":1,"Data":{"OrderState":3}}';

/** What the web service replies; nothing while the line is down. */
let reply: string | undefined;
let askedAt: number[];

/**
 * Goes second by second because an order is asked for only when its age divides evenly by the
 * pause; one long jump could step over a due second.
 */
function pass(seconds: number): void {
  for (let second = 0; second < seconds; second++) {
    vi.advanceTimersByTime(1000);
    TaskQueue.I.update();
  }
}

beforeEach(() => {
  vi.useFakeTimers({ now: 1_700_000_000_000 });
  const start = Now();
  [reply, askedAt] = [undefined, []];
  vi.spyOn(HtpReq.I, 'get').mockImplementation((_, onSuccess) => {
    askedAt.push(Now() - start);
    if (reply) onSuccess?.(reply);
  });
  storage.remove(KEY);
});
afterEach(() => {
  dropAll();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('asks ever more rarely until the order is delivered, also after the loop had gone to sleep', () => {
  RechargeRetry.I.roleId = 7;
  // With nothing stored the first run does not plan another, so the order below has to wake the
  // loop itself.
  pass(100);
  RechargeRetry.I.setFailOrder(ORDER);
  expect(storage.getJson(KEY)).toMatchObject([{ o: 'A1', t: Now() }]);
  pass(1815);
  reply = DELIVERED;
  pass(60);
  const ages = askedAt.map((time) => time - 100);
  // Below 1800 seconds the pause is 5, from there on 10: 1805 is skipped, 1810 still gets no
  // reply, and 1820 brings the delivery that ends the series.
  expect([ages.slice(0, 2), ages.slice(-4)]).toEqual([
    [5, 10],
    [1795, 1800, 1810, 1820],
  ]);
  expect(RechargeRetry.I.getFailOrder()).toEqual([]);
});

it.each([DELIVERED, REFUSED])('keeps an order of yesterday until the service has answered %s', (answer) => {
  storage.setJson(KEY, [{ o: 'A1', t: Now() - 86_400, v: JSON.stringify(ORDER) }]);
  RechargeRetry.I.roleId = 7;
  pass(30);
  // A day is past the five-hour limit, so the order is asked for in the first run and then only
  // every 55 seconds: at 1, and again at 56 when a reply is ready. Until then it must stay stored.
  expect([askedAt, RechargeRetry.I.getFailOrder().length]).toEqual([[1], 1]);
  reply = answer;
  pass(60);
  expect(RechargeRetry.I.getFailOrder()).toEqual([]);
});

it('goes on past unreadable entries', () => {
  // The null is filtered out on reading; B2 fails to parse when first due and is deleted, and A1
  // must still get its turn in that same run.
  storage.setJson(KEY, [null, { o: 'B2', t: Now(), v: '{' }, { o: 'A1', t: Now(), v: JSON.stringify(ORDER) }]);
  RechargeRetry.I.roleId = 7;
  pass(10);
  expect(askedAt).toEqual([5, 10]);
});

it('keeps what was paid before the login has told the role, and what a wallet reports twice only once', () => {
  const report = () => RechargeRetry.I.setFailOrder(ORDER);
  expect([report(), report()]).toEqual([true, false]);
  // Moves the early order from the key of role 0 to that of role 7.
  RechargeRetry.I.roleId = 7;
  expect([report(), storage.getJson(KEY), storage.getJson('retry_order_array_0')]).toEqual([
    false,
    [expect.objectContaining({ o: 'A1' })],
    null,
  ]);
  reply = DELIVERED;
  pass(7);
  // The store is empty by now; the late report is refused because the order number is remembered
  // as settled.
  expect([askedAt, report(), RechargeRetry.I.getFailOrder()]).toEqual([[5], false, []]);
});

it.each([
  ['a paid order', { paidOrder: ORDER }, [0, 5, 10]],
  ['a code that is still to be scanned', { qr: 'x' }, []],
])('after the WeChat kit has answered with %s, asks at %j', (_, result, times) => {
  const kit = { pay: (_order: string, done: (result: unknown) => void) => done(result) };
  vi.stubGlobal('MiniGame', { platform: 'wechat' }).stubGlobal('Wx_PingTai_Sdk', kit);
  RechargeRetry.I.roleId = 7;
  Game.I.pay({ Tag: 0, data: '{}' });
  vi.unstubAllGlobals();
  pass(7);
  reply = DELIVERED;
  pass(20);
  expect(askedAt).toEqual(times);
});
