/** What follows from the tables for anybody in the divine domain. The sandbox plays by the same rules. */
import type { Row } from '#m/cfg/Config';

type RewardRow = Row<'Cfg_SY_RewardGroup_Data'>;

/** Of a reward group's rows, the one that holds in a season. Where they overlap, that is the first. */
export function rewardIn(rows: readonly RewardRow[], term: number, plays: number): RewardRow | undefined {
  return rows.find(({ MinTimes, MaxTimes, MinPlay, MaxPlay }) => {
    const isInSeason = MinTimes <= term && term <= MaxTimes;
    return isInSeason && (!plays || (MinPlay <= plays && plays <= MaxPlay));
  });
}
