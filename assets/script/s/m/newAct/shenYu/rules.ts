/** What follows from the tables for anybody in the divine domain. The sandbox plays by the same rules. */
import type { Row } from '#m/cfg/Config';
import { DomainBuff } from './ids';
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

type HoldsBuff = (buff: DomainBuff) => boolean;

/** The action points that a deed takes under the buffs that are held. `thrifty` is that buff's row. */
export function effortOf(points: number, holds: HoldsBuff, thrifty: Row<'Cfg_GodBuff_Data'> | undefined): number {
  if (holds(DomainBuff.tireless)) return 0;
  return Math.max(0, points - (holds(DomainBuff.thrifty) ? (thrifty?.Param1 ?? 0) : 0));
}

/** With one buff, land is taken although the points are short. */
export function isFeasible(effort: number, points: number, isLand: boolean, holds: HoldsBuff): boolean {
  return points >= effort || (isLand && holds(DomainBuff.swift));
}
