import { expect, test } from 'vitest';
import { completeLibrary } from './olderBrowsers';

const LACKING: [object, string[]][] = [
  [Array.prototype, ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with']],
  [String.prototype, ['at']],
  [Object, ['hasOwn']],
  [globalThis, ['structuredClone']],
];

function answers(): unknown[] {
  const list = [3, 10, 2];
  return [
    [list.at(-1), list.at(1.5), list.at(Number.NaN), list.at(-4), '碧山'.at(-1)],
    [list.findLast((each) => each > 2), list.findLastIndex((_, index) => index < 1), list.findLast(() => false)],
    [list.toReversed(), list.toSorted(), list.toSorted((a, b) => a - b), list.toSpliced(1, 1, 4, 5), list.with(0, 9)],
    [Object.hasOwn(list, 'length'), Object.hasOwn(list, 'at'), structuredClone({ list, none: undefined })],
    list,
  ];
}

test('what a phone lacks answers like the original', () => {
  const expected = answers();
  const originals = LACKING.flatMap(([owner, names]) =>
    names.map((name) => ({ owner, name, original: Object.getOwnPropertyDescriptor(owner, name)! })),
  );
  for (const { owner, name } of originals) Reflect.deleteProperty(owner, name);
  completeLibrary();
  const found = answers();
  for (const { owner, name, original } of originals) Object.defineProperty(owner, name, original);
  expect(found).toStrictEqual(expected);
});
