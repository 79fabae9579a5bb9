/*
 * Drives the HTTP client against a fake XMLHttpRequest whose answers and timeouts each test sets
 * off by hand. Timers are faked, so the wait before a repeat is stepped over rather than sat out.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { HtpReq } from '#m/net/HtpReq';
import { encoded } from '#m/net/webText';
import { FakeRequest } from '#tests/support/FakeRequest';

beforeEach(() => {
  FakeRequest.sent = [];
  vi.stubGlobal('XMLHttpRequest', FakeRequest);
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

it.each([
  [204, ['ok']],
  [304, ['状态码异常']],
  [404, ['状态码异常']],
])('ends a request of status %i with exactly one callback', (status, expected) => {
  const heard: unknown[] = [];
  const hear = (what: unknown) => heard.push(what);
  // One function hears both success and failure, so a list with a single entry shows that one
  // callback ran and the other did not.
  HtpReq.I.get('http://host/a', hear, hear);
  FakeRequest.last.answer('ok', status);
  expect(heard).toEqual(expected);
});

it('with retry repeats the same request each second and never reports a failure', () => {
  const onSuccess = vi.fn();
  const onFailure = vi.fn();
  HtpReq.I.post('http://host/a', { a: 1, b: 'x y' }, onSuccess, onFailure, true);
  FakeRequest.last.answer('', 500);
  vi.advanceTimersByTime(1000);
  FakeRequest.last.ontimeout?.();
  vi.advanceTimersByTime(1000);
  FakeRequest.last.answer('ok');
  expect(FakeRequest.sent.map(({ address }) => address)).toEqual(Array(3).fill('http://host/a?a=1&b=x y'));
  expect([onSuccess.mock.calls, onFailure.mock.calls]).toEqual([[['ok']], []]);
});

it('brings typed text through unharmed', () => {
  // The lone half of a surrogate pair at the end of `cut` has no UTF-8 form, so it is expected to
  // be dropped.
  HtpReq.I.post('http://host/a', encoded({ nick: '剑&token=1#+%"😀', cut: '剑\ud83d', token: 't' }));
  expect(FakeRequest.last.fields).toEqual({ nick: '剑&token=1#+%"😀', cut: '剑', token: 't' });
  HtpReq.I.postjson('http://host/a', { nick: '剑' });
  // The record travels as base64 of its UTF-8 bytes, because `btoa` takes no character above 255.
  expect(Buffer.from(FakeRequest.last.address.split('?data=')[1], 'base64').toString()).toBe('{"nick":"剑"}');
});
