import { expect, test } from 'vitest';
import type { PrizeTier } from '#s/m/activy/rankPrizes';
import { RushChase, type Standing } from './RushChase';

const TIERS = [
  { RankMax: 1, RankLimit: 900 },
  { RankMax: 3, RankLimit: 500 },
  { RankMax: 10, RankLimit: 200 },
] as PrizeTier[];
const entries = [1000, 700, 600, 400].map((SortValue, at) => ({ Id: at + 1, R: at + 1, SortValue }));
const USUAL: Standing = { actId: 1, entries, ownId: 4, place: 4, threshold: 100, rankType: 1, step: 50 };

function chaser(terms: Partial<Standing> = {}) {
  const chase = new RushChase();
  return (value: number, now: Partial<Standing> = {}) => {
    const standing = { ...USUAL, ...terms, ...now };
    chase.setTiers(TIERS, standing.place);
    const answer = chase.check(standing, value);
    return typeof answer === 'object' ? [answer.disFv, answer.R, answer.selfData.RankMax] : answer;
  };
}

test.each<[string, Partial<Standing>, number, unknown]>([
  ['the next above', {}, 400, [200, 3, 3]],
  ['level with the first', {}, 1000, [0, 1, 1]],
  ['beyond the first', {}, 1001, 1],
  ['in first place', { place: 1 }, 1000, 1],
  ['without a step', { step: 0 }, 400, 1],
  ['below the threshold', { place: 0 }, 60, [40, undefined, 10]],
  ['above the threshold but not listed', { place: 0 }, 150, [250, 4, 10]],
  ['a free tier is nearer than the last holder', { place: 0, rankType: 2 }, 150, [50, 10, 10]],
])('the bubble: %s', (_, terms, value, answer) => expect(chaser(terms)(value)).toEqual(answer));

test('it tells only news', () => {
  const check = chaser();
  expect([check(400), check(400), check(420), check(450)]).toEqual([[200, 3, 3], false, false, [150, 3, 3]]);
  expect([check(460, { actId: 2 }), check(460, { actId: 2 })]).toEqual([1, [140, 3, 3]]);
});

test('a leader who is overtaken chases again', () => {
  const check = chaser();
  expect([check(1000, { place: 1 }), check(700, { place: 2 })]).toEqual([1, [300, 1, 1]]);
});
