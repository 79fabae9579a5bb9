import { expect, test } from 'vitest';
import { reachableBy } from './reachable';

test('a place is reached when all that its road needs are, in whatever order the roads were seen', () => {
  const roads = [
    { from: ['frame', 'page'], to: ['dialog'] },
    { from: ['page'], to: ['frame'] },
    { from: ['dialog'], to: ['prize'] },
    { from: ['sample'], to: ['hidden'] },
    { from: [], to: ['page'] },
  ];
  expect([...reachableBy(roads)].sort()).toEqual(['dialog', 'frame', 'page', 'prize']);
});
