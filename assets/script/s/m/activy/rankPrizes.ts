/** What the places of an activity's ranking win. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { ActM } from './ActM';

export type PrizeTier = Row<'Cfg_ActRankPrize_Data'>;

export const VACANT = '虚位以待';
export const UNRANKED = '未上榜';

export const placesUpTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

/** Best first. */
export function tiersOf(actId: number): PrizeTier[] {
  const tiers = rowsOf(Config.I.Cfg_ActRankPrize_Data).filter(({ ActId }) => ActId === actId);
  return tiers.sort((a, b) => a.RankMax - b.RankMax);
}

export function tierOf(actId: number, place: number): PrizeTier | undefined {
  return place > 0 ? tiersOf(actId).find(({ RankMax }) => place <= RankMax) : undefined;
}

/** A prize group's items at the activity's world level; empty when it gives none. */
export function groupItems(actId: number, groupId: number): string {
  if (!groupId) return '';
  const store = ActM.I();
  return (
    Config.I.getActRwdByGroupId(groupId, store.getActWorldLevel(actId), store.getActUnionStartDay(actId))?.Items ?? ''
  );
}
