import { PrizeState } from './ids';

const SORT_FROM = { [PrizeState.ready]: 1, [PrizeState.ahead]: 1000, [PrizeState.claimed]: 2000 };

/** The prizes of a sect's or a family's levels: what is ready comes first, what is claimed last. */
export function levelPrizes<Row extends { Level: number }>(
  rows: readonly Row[],
  level: number,
  claimed: readonly number[],
) {
  const entries = rows.map((reward, at) => {
    const reached = claimed.includes(reward.Level) ? PrizeState.claimed : PrizeState.ready;
    const get = reward.Level > level ? PrizeState.ahead : reached;
    return { sort: SORT_FROM[get] + at, reward, get };
  });
  return entries.sort((a, b) => a.sort - b.sort);
}
