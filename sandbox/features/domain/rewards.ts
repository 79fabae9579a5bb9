import { rewardIn } from '#s/m/newAct/shenYu/rules';
import { amountsOf, type Goods, grant, type Player, rowsOf, tables } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { termOf } from './season';

/** The goods of a reward group in the player's season. */
export function goodsOf(player: Player, groupId = 0): string {
  const term = termOf(player);
  const rows = rowsOf(tables.Cfg_SY_RewardGroup_Data).filter(({ GroupId }) => GroupId === groupId);
  return rewardIn(rows, term, term)?.ShowItems ?? '';
}

/** What a page of the domain's fights promises, by the setting that it reads. */
export const shownGoods = (player: Player, setting: number) =>
  goodsOf(player, tables.Cfg_GodAttribute_Data[setting]?.IntValue);

/** Goods as the domain's replies list them. */
export const prizeOf = (goods: Goods) => amountsOf(goods).map(({ IId, N }) => ({ ItemId: IId, ItemNum: N }));

/** For goods that no reply lists: in the domain's own bag things arrive without a word. */
export function grantAloud(player: Player, goods: Goods): void {
  grant(player, goods);
  player.send(ProtoId.J2CSZPrize_ID, { Prize: prizeOf(goods) });
}
