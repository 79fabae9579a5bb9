/** The sums that the windows show in advance and the server then charges or pays. */
import type { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import type { ItemCount } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';

/** The price of one retrieval. Half of it is never more than half. */
export function findPrice(price: number, halfFromVip: number, vipLevel: number): number {
  return vipLevel >= halfFromVip ? Math.floor(price / 2) : price;
}

/** Whether the points in the practice book pay for all the levels that are left. More of them do nothing. */
export function isBookFull(
  { Cfg_PracticeLevel_Data: levels }: Pick<Config, 'Cfg_PracticeLevel_Data'>,
  { Level, CurExp }: { Level: number; CurExp: number },
): boolean {
  const ahead = rowsOf(levels).filter((row) => row.Level >= Level && levels[row.Level + 1]);
  return CurExp >= ahead.reduce((sum, { Exp }) => sum + Exp, 0);
}

/** What an interception takes of an escort's reward. A full protection costs the server, not the one who intercepts. */
export function lootOf(reward: readonly ItemCount[], percent: number, protect: number, isDouble: boolean): ItemCount[] {
  const keep = WHOLE - protect || WHOLE;
  return reward
    .map(({ id, num }) => ({ id, num: Math.floor((num * (isDouble ? 2 : 1) * percent * keep) / (100 * WHOLE)) }))
    .filter(({ num }) => num > 0);
}
