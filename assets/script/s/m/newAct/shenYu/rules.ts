/** What follows from the tables for anybody in the divine domain. The sandbox plays by the same rules. */
import type { Row } from '#m/cfg/Config';
import { SYFBStage, SYStage, ZNPage } from './stages';

type RewardRow = Row<'Cfg_SY_RewardGroup_Data'>;

/** Of a reward group's rows, the one that holds in a season. Where they overlap, that is the first. */
export function rewardIn(rows: readonly RewardRow[], term: number, plays: number): RewardRow | undefined {
  return rows.find(({ MinTimes, MaxTimes, MinPlay, MaxPlay }) => {
    const isInSeason = MinTimes <= term && term <= MaxTimes;
    return isInSeason && (!plays || (MinPlay <= plays && plays <= MaxPlay));
  });
}

/** The season has come to what a page of the guide book tells of. */
export function isPageReached(page: ZNPage, stage: SYStage | 0, dungeon: SYFBStage): boolean {
  if (page === ZNPage.WY) return stage >= SYStage.WY;
  if (page === ZNPage.NY) return stage >= SYStage.NY;
  if (page === ZNPage.GQ) return stage >= SYStage.NY || [SYFBStage.GQ, SYFBStage.GQ_OVER].includes(dungeon);
  return stage >= SYStage.SY_OVER || [SYFBStage.TG, SYFBStage.TG_OVER].includes(dungeon);
}
