import { feature, type Player, slice } from '#sandbox/feature';
import { amountsOf } from '#sandbox/services/amounts';
import type { Claims, Earned } from '#sandbox/services/claims';
import { gaugesOf } from '#sandbox/services/gauges';
import { postMail } from './mail';
import { isInGame } from './role';

/** What was earned in a list when it was looked at last. */
interface Page {
  period: number;
  earned: readonly Earned[];
  /** The player has been in the game while the period ran. */
  wasThere: boolean;
}

const books = slice(() => ({ pages: new Map<Claims, Page>(), waiting: new Set<number>() }));

export const nameOf = (player: Player, { name, actId = 0 }: Claims) =>
  name ?? player.world.activities.find(({ plan }) => plan.ActId === actId)?.plan.Name ?? '';

function post(player: Player, list: Claims, earned: readonly Earned[]): void {
  const name = nameOf(player, list);
  const letters = earned.map(({ prize }) => prize());
  const goods = letters.map((letter) => letter.goods);
  const text = letters[0]?.text ?? `这是你在${name}中尚未领取的奖励，请查收。`;
  for (const { alsoBrings } of earned) alsoBrings?.();
  if (amountsOf(goods).length) postMail(player, { title: name.endsWith('奖励') ? name : `${name}奖励`, text, goods });
}

/** Posts what a list owes when its period is over, or when it has closed. */
function turnPage(player: Player, list: Claims): Page {
  const { pages } = books(player);
  const known = pages.get(list);
  const period = list.period(player);
  const isSame = known?.period === period;
  if (known && isSame && list.isOpen(player)) return known;
  // A claim may itself have closed the list.
  const owed = known?.earned.filter(({ Id }) => !isSame || !list.isTaken(player, Id)) ?? [];
  if (owed.length) post(player, list, owed);
  if (owed.length && isSame)
    list.take(
      player,
      owed.map(({ Id }) => Id),
    );
  const page = { period, earned: [], wasThere: isSame && known.wasThere };
  pages.set(list, page);
  return page;
}

function bringUpToDate(player: Player, list: Claims, readGauge = gaugesOf(player)): void {
  const page = turnPage(player, list);
  page.wasThere ||= isInGame(player);
  const counts = page.wasThere || list.countsAbsent;
  page.earned = counts && list.isOpen(player) ? list.earned(player, readGauge) : [];
}

/** Call it when the clock has moved on. The player may have been away. */
export function closeClaims(player: Player): void {
  for (const list of player.world.claims) {
    if (list.countsAbsent) bringUpToDate(player, list);
    else turnPage(player, list);
  }
}

/** Runs after every change. Call it before the clock moves on otherwise. */
export function lookAtClaims(player: Player): void {
  const { pages, waiting } = books(player);
  waiting.clear();
  const readGauge = gaugesOf(player);
  for (const list of player.world.claims) {
    bringUpToDate(player, list, readGauge);
    if (list.actId && pages.get(list)?.earned.some(({ isLater }) => !isLater)) waiting.add(list.actId);
  }
}

/** Whether something can be claimed in the activity. */
export const waitsIn = (player: Player, actId: number) => books(player).waiting.has(actId);

/** What a player has earned is his: whatever he has not claimed when its period ends comes by mail. */
export default feature({
  // After the features and the tasks whose state it reads.
  order: 21,
  onLogin: lookAtClaims,
  afterChange: lookAtClaims,
});
