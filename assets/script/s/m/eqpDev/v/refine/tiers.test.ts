import { expect, test } from 'vitest';
import { chanceOf, moonsOf, targetsOf } from './tiers';

test.each([
  [13, 10, 'zzzlllllll'],
  [2, 4, 'll--'],
  [3, 0, ''],
])('tier %i of %i shows the moons "%s"', (tier, tiers, expected) => {
  const letters = moonsOf(tier, tiers).map((path) =>
    path.endsWith('ziyue') ? 'z' : path.endsWith('lanyue') ? 'l' : '-',
  );
  expect(letters.join('')).toBe(expected);
});

test('targets end at the cap, and a chance at 100%', () => {
  expect([targetsOf(12, 18), targetsOf(0, 10), targetsOf(10, 10)]).toEqual([[15, 18], [5, 10], []]);
  expect([chanceOf(9500, true, false), chanceOf(2050, false, false)]).toEqual(['100%', '20.5%']);
});
