import { expect, test } from 'vitest';
import type { RegionAgainstInfo } from '#types/proto';
import { addRates, pairingsOf } from './pairings';

const show = (Power: number) => ({ Head: 0, HeadFrame: 0, AreaName: '', Name: '', Power });
const info = (wins: number[], Round: RegionAgainstInfo['Round'] = [], powers: number[] = []): RegionAgainstInfo => ({
  RegionId: 1,
  PlayerInfo: Array.from({ length: 32 }, (_, at) => ({
    UserId: at + 1,
    WinNum: wins[at] ?? 0,
    PlayerShow: show(powers[at] ?? 1),
  })),
  Round,
});

test('the winners of a block meet, and each knows whom it has beaten', () => {
  const [pair] = pairingsOf(info([1, 0, 2, 0]))[3] ?? [];
  expect(pair).toMatchObject({ UserId: 1, UserIdB: 3, Win: 1, WinerIndex: 2, playVs: 2, playVsB: 4, playRoundB: 1 });
});

test('the strongest pairings come first, those with an empty side last', () => {
  const AgainstInfo = [
    [7, 4],
    [5, 6],
    [2, 3],
  ].map(([UserA, UserB]) => ({ UserA, UserB, Win: -1 }));
  const pairings = pairingsOf(info([], [{ Round: 2, AgainstInfo }], [0, 100, 50, 500, 80, 90, 0]));
  expect(pairings[2]?.map(({ UserId }) => UserId)).toEqual([5, 2, 7]);
});

test('each side of a pairing gets its own rate, in whatever order they are told', () => {
  const pairings = pairingsOf(info([]));
  const Rate = [
    { UserIdA: 1, UserIdB: 2, RateA: 70 },
    { UserIdA: 4, UserIdB: 3, RateA: 70 },
  ];
  addRates(pairings, { Tag: 0, RegionId: 1, CurrRound: 1, Rate });
  expect(pairings[1]?.slice(0, 2).map(({ RateA }) => RateA)).toEqual([70, 30]);
});
