/*
 * Checks on fake time that an entry kept for 1000 ms is readable at 999 and gone at 1000, when
 * reading it also deletes it.
 */
import { expect, test, vi } from 'vitest';
import { FCache } from './FCache';

test('an entry is gone when its lifetime is over, unless that is 0', () => {
  vi.useFakeTimers();
  FCache.I.set(0, 1000, 'rank', 1);
  FCache.I.set('kept', 0, 'rank', 2);
  vi.advanceTimersByTime(999);
  expect(FCache.I.get('rank_1')).toBe(0);
  vi.advanceTimersByTime(1);
  expect([FCache.I.get('rank', 1), FCache.I.get('rank', 2), FCache.I.keyValue.size]).toEqual([undefined, 'kept', 1]);
  vi.useRealTimers();
});
