/*
 * Checks how `subjectsOf` spells out words against a small table of keys, where `bag` is both a
 * key and a folder.
 */
import { expect, test } from 'vitest';
import { subjectsOf } from './subjects';

const KEYS = {
  'assets/script/s/m/bag/samples.ts': ['bag', 'BagSell'],
  'assets/script/s/m/stage/samples.ts': ['GuanKa', 'OnHook'],
};

test.each([
  ['stage OnHook game', 'GuanKa OnHook game'],
  ['bag', 'bag'],
  ['bag/', 'bag BagSell'],
  ['s/m/stage p/m/bag/Bag', 'GuanKa OnHook p/m/bag/Bag'],
])('"%s" shows %s', (words, subjects) => {
  expect(subjectsOf(words.split(' '), KEYS).join(' ')).toBe(subjects);
});

// The word is searched as `/stag/`, so it cannot match inside `/stage/`.
test('a piece of a folder name is refused', () => {
  expect(() => subjectsOf(['stag'], KEYS)).toThrow('--list');
});
