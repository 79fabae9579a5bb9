import { rowsOf } from '#m/cfg/Config';
import type { Player } from '#sandbox/feature';
import { type Contest, type Place, ranking } from '#sandbox/features/rank';
import { tables } from '#sandbox/services/tables';

export function tierAt(actId: number, place: number) {
  const tiers = rowsOf(tables.Cfg_ActRankPrize_Data).filter(
    ({ ActId, RankMax }) => ActId === actId && place <= RankMax,
  );
  return tiers.sort((a, b) => a.RankMax - b.RankMax).at(0);
}

/** Whether a place meets the terms of the activity's ranking. */
export function isListed(actId: number, { R, SortValue }: Place): boolean {
  const { RankCond = 0, RankAll = 0 } = tables.Cfg_ActRank_Data[actId] ?? {};
  return SortValue >= RankCond && (!RankAll || R <= RankAll);
}

/** The places that meet the ranking's terms, and the player's among them, or 0. */
export function finalPlaces(player: Player, actId: number, contest: Contest) {
  const { places, own } = ranking(player, contest);
  const listed = places.filter((place) => isListed(actId, place));
  return { listed, place: listed.includes(own) ? own.R : 0 };
}

/** What the place is worth when the ranking closes. */
export function placePrize(player: Player, { ActId, Name }: { ActId: number; Name: string }, contest: Contest) {
  const { place } = finalPlaces(player, ActId, contest);
  return {
    goods: place ? tierAt(ActId, place)?.BasePrize : undefined,
    text: `恭喜道友在${Name}中名列第${place}名，请查收奖励。`,
  };
}
