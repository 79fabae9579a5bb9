import { expect, test } from 'vitest';
import { sharesOf } from './tugOfWar';

test.each([
  { a: 0, b: 0, widths: [100, 100], percents: [0, 0], meeting: 0 },
  { a: 3, b: 1, widths: [150, 50], percents: [75, 25], meeting: 50 },
  { a: 1, b: 3, widths: [50, 150], percents: [25, 75], meeting: -50 },
  { a: 199, b: 1, widths: [199, 1], percents: [99, 1], meeting: 99 },
])('$a to $b meet at $meeting', ({ a, b, ...shares }) => expect(sharesOf(a, b, 100)).toEqual(shares));

test('the smaller share is rounded up', () => expect(sharesOf(2, 1, 100).percents).toEqual([66, 34]));
