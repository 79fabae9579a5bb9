import { expect, test } from 'vitest';
import { filledAt } from './VoteSteps';

const PLACES = [0, 0.11, 0.315, 0.52, 0.735, 1];

test.each([
  [0, 0],
  [50, 0.055],
  [100, 0.11],
  [200, 0.2125],
  [599, 0.519],
  [600, 1],
  [700, 1],
])('a score of %d fills %d of the bar', (score, share) =>
  expect(filledAt(score, [100, 300, 600], PLACES)).toBeCloseTo(share, 3),
);
