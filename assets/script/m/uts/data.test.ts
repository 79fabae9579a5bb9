/*
 * Pins down the results of the sorted-list, number-packing and record helpers at their edges:
 * missing keys, the sign bit, null and undefined values. Each case builds its own data, so order
 * does not matter.
 */
import { expect, it } from 'vitest';
import { getHeight16, getInt32, getLow16, levelToLongLevel } from './packedNumbers';
import { checkAttrsChange, isObjectValueEqual, objectToArray } from './records';
import { binary_search, InsertToAscUniqueArray, lower_bound } from './sortedLists';
import { Tool } from './Tool';

it('searches sorted lists', () => {
  // A missing value gives minus its insertion place, less one: 4 belongs at index 2, hence -3.
  expect([5, 4, 0, 9].map((value) => binary_search([1, 3, 5, 7], value))).toEqual([2, -3, -1, -5]);
  expect(binary_search(['a', 'b'], 'b')).toBe(-1);
  expect(lower_bound([1, 5, 5, 7], 5)).toBe(1);
  // False as the last argument means a descending list.
  expect(lower_bound([7, 5, 5, 1], 1, null, null, null, false)).toBe(3);
  expect(lower_bound(['a', 'c', 'e'], 'a', null, 1)).toBe(1);
});

it.each([
  [0, 0],
  [1, 1],
  [5, 1],
  [7, 2],
  [9, 3],
])('inserts key %d into 1, 5, 9 at %d', (key, position) => {
  const list = [1, 5, 9].map((at) => ({ at }));
  const item = { at: key };
  expect(InsertToAscUniqueArray(list, item, (entry) => entry.at)).toBe(position);
  // Key 5 equals an existing entry's, yet the new item must stand at its index.
  expect(list[position]).toBe(item);
});

it('packs and unpacks numbers', () => {
  expect([getHeight16(getInt32(12, 34)), getLow16(getInt32(12, 34))]).toEqual([12, 34]);
  // 3 * 1,000,000 + 12 * 10,000 + 250.
  expect(levelToLongLevel(3_120_250)).toEqual([3, 12, 250]);
  // Bits count from 1, and 32 is the sign bit.
  expect([Tool.I.getStatus4Binary(32, -1), Tool.I.getStatus4Binary(2, 1)]).toEqual([true, false]);
  expect([Tool.I.getNumber4Status(1, false, 3), Tool.I.getNumber4Status(32, true, 0)]).toEqual([2, -(2 ** 31)]);
});

it.each([
  [{ a: [1, { b: 2 }] }, { a: [1, { b: 2 }] }, true],
  [{ a: [1] }, { a: [2] }, false],
  [{ a: undefined }, { b: undefined }, false],
  [{ a: null }, { a: null }, false],
  [null, null, false],
])('compares %o with %o', (a, b, equal) => expect(isObjectValueEqual(a, b)).toBe(equal));

it('lists copies of the values of a record', () => {
  const record = { 2: { n: 2 }, 1: { n: 1 }, 3: undefined };
  objectToArray<{ n: number }>(record)[0].n = 9;
  // The 9 written above must not show here; undefined values are left out.
  expect(objectToArray(record)).toEqual([{ n: 1 }, { n: 2 }]);
});

it('asks for a redraw when a watched attribute came, or nothing is known', () => {
  // Exp: 0 counts, because presence matters, not truth.
  expect([{ Exp: 0 }, { Level: 2 }, undefined].map((changed) => checkAttrsChange(changed, ['Exp']))).toEqual([
    true,
    false,
    true,
  ]);
});
