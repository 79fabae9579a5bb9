/** What hunts tell of what was drawn. */
import { escapeRichText } from '#engine';
import { Config } from '#m/cfg/Config';
import { getRainBowStrQ } from '#m/uts/rainbow';
import { WorldStrFormat } from '#m/uts/texts';
import { GainNews } from '#s/com/notice/GainNews';
import type { RewardEntry } from '#s/com/v/Reward1';
import type { XunBaoDrawn, XunBaoLogEntry } from '#types/proto';
import { POOL_SHARE } from './kinds';

/** In the order of the reply. */
export const prizesOf = (drawn: readonly XunBaoDrawn[]): RewardEntry[] =>
  drawn.flatMap(({ Prize }) => (Prize ? { Itemid: Prize.ItemId, Itemnum: Prize.ItemNum } : []));

/** For a page that shows them once its light has stopped: no text tells of them before. */
export function withhold(prizes: readonly RewardEntry[]): void {
  GainNews.I.list(prizes.map(({ Itemid: IId, Itemnum: N }) => ({ IId, N })));
}

export const winner = ({ World, Nick }: Pick<XunBaoLogEntry, 'World' | 'Nick'>) =>
  `<color=#f3f049>${escapeRichText(WorldStrFormat(World) + Nick)}</c>`;

/** The item in the colour of its quality; `wording` puts its name and count. */
export function inQuality(
  { ItemId, ItemNum }: Pick<XunBaoLogEntry, 'ItemId' | 'ItemNum'>,
  wording = (text: string) => text,
): string {
  const { Name = '', Quality = 0 } = Config.I.GetCfgItem(ItemId) ?? {};
  return getRainBowStrQ(wording(ItemNum > 0 ? `${Name}x${ItemNum}` : Name), Quality);
}

/** A line of the rolling log, for a dark ground. Who wins a share of the pool is told its percentage. */
export function drawnLine(entry: XunBaoLogEntry): string {
  const isShare = entry.PrizeType === POOL_SHARE;
  const quality = Config.I.GetCfgItem(entry.ItemId)?.Quality ?? 0;
  const share = isShare ? `${getRainBowStrQ(`${entry.Percent}%`, quality)}<color=#ffffff>仙池,获得了</c>` : '';
  const what = isShare ? '抽中' : '获得了';
  return `<color=#ffffff>天赐鸿福[${winner(entry)}]${what}</c>${share}${inQuality(entry)}`;
}
