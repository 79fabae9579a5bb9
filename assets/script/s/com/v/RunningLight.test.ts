/*
 * Counts the visits of `overFree` and their gaps, which tell how long the light runs and whether
 * it slows down before the target.
 */
import { expect, test } from 'vitest';
import { overFree } from './RunningLight';

test.each([
  // [name, slots, target, won, [steps, first gaps, last gap]]
  ['a full ring', 16, 5, [], [69, [300, 200, 100, 30], 510]],
  ['two slots never come to full speed', 2, 1, [], [7, [300, 200, 200, 200], 200]],
  ['what is won is passed over', 4, 3, [1], [11, [300, 200, 100, 100], 100]],
  ['the only free slot', 3, 0, [1, 2], [1, [300], 300]],
] as const)('%s', (_name, slots, target, won, expected) => {
  const visits = [...overFree((slot) => (won as readonly number[]).includes(slot))(0, target, slots)] as unknown[][];
  const gaps = visits.map(([, ms]) => ms);
  // The first visit is left out: the start slot is yielded before `isWon` is asked about any slot.
  expect(visits.slice(1).some(([slot]) => (won as readonly unknown[]).includes(slot))).toBe(false);
  expect([visits.length, gaps.slice(0, 4), gaps.at(-1)]).toEqual(expected);
});

test('a target that is won already is reached after the last lap', () => {
  const visits = [...overFree((slot) => slot === 3)(0, 3, 8)] as unknown[][];
  // Seven free slots in each of eleven laps, 0 to 10; the walk ends as the lap count passes 10.
  expect(visits.length).toBe(11 * 7);
});
