import type { Player } from '#sandbox/feature';
import { postMail } from '#sandbox/features/mail';
import { type Contest, ranking } from '#sandbox/features/rank';
import { rowsOf, tables } from '#sandbox/services';

export function tierAt(actId: number, place: number) {
  const tiers = rowsOf(tables.Cfg_ActRankPrize_Data).filter(
    ({ ActId, RankMax }) => ActId === actId && place <= RankMax,
  );
  return tiers.sort((a, b) => a.RankMax - b.RankMax).at(0);
}

/** The places that meet the ranking's terms, and the player's among them, or 0. */
export function finalPlaces(player: Player, actId: number, contest: Contest) {
  const { RankCond = 0, RankAll = 0 } = tables.Cfg_ActRank_Data[actId] ?? {};
  const { places, own } = ranking(player, contest);
  const listed = places.filter(({ R, SortValue }) => R <= RankAll && SortValue >= RankCond);
  return { listed, place: listed.includes(own) ? own.R : 0 };
}

export function mailRankPrize(player: Player, actId: number, name: string, place: number): void {
  const goods = place && tierAt(actId, place)?.BasePrize;
  if (goods)
    postMail(player, { title: `${name}奖励`, text: `恭喜道友在${name}中名列第${place}名，请查收奖励。`, goods });
}
