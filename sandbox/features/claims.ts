import { feature, type Player, slice } from '#sandbox/feature';
import { amountsOf } from '#sandbox/services/amounts';
import type { Claims, Earned } from '#sandbox/services/claims';
import { gaugesOf } from '#sandbox/services/gauges';
import { postMail } from './mail';
import { attrs, setAttrs } from './role';

/** What was earned in a list when it was looked at last. */
interface Page {
  period: number;
  earned: readonly Earned[];
}

const books = slice(() => ({ pages: new Map<Claims, Page>(), waiting: new Set<number>() }));

const nameOf = (player: Player, { name, actId = 0 }: Claims) =>
  name ?? player.world.activities.find(({ plan }) => plan.ActId === actId)?.plan.Name ?? '';

/** Sends it by mail. Unless the list has begun anew already, it counts as claimed there. */
function post(player: Player, list: Claims, owed: readonly Earned[], isSame = true): void {
  if (!owed.length) return;
  const prizes = owed.map(({ prize }) => prize());
  const ids = owed.map(({ Id }) => Id);
  if (isSame) list.take(player, ids);
  for (const { alsoBrings } of owed) alsoBrings?.();
  const goods = prizes.map((prize) => prize.goods);
  const name = nameOf(player, list);
  const text = prizes[0].text ?? `这是你在${name}中尚未领取的奖励，请查收。`;
  const title = name.endsWith('奖励') ? name : `${name}奖励`;
  if (amountsOf(goods).length) postMail(player, { title, text, goods });
}

/** By list, the period in which it is open. */
export const periodsOf = (player: Player) =>
  player.world.claims.map((list) => list.isOpen(player) && list.period(player));

/** Runs at the last moment of each list that will have no period, or another: what waits there comes by mail. */
export function closeClaims(player: Player, next: ReturnType<typeof periodsOf>): void {
  const { pages } = books(player);
  for (const [at, list] of player.world.claims.entries()) {
    const period = list.period(player);
    const wasThere = list.countsAbsent || pages.get(list)?.period === period;
    if (!wasThere || !list.isOpen(player) || period === next[at]) continue;
    const owed = list.earned(player).filter(({ Id }) => !list.isTaken(player, Id));
    post(player, list, owed);
    pages.delete(list);
  }
}

/** Posts what a list owes when something else than the clock has closed it. */
function turnPage(player: Player, list: Claims): Page {
  const { pages } = books(player);
  const known = pages.get(list);
  const period = list.period(player);
  const isSame = known?.period === period;
  if (known && isSame && list.isOpen(player)) return known;
  // A claim may itself have closed the list.
  const owed = known?.earned.filter(({ Id }) => !isSame || !list.isTaken(player, Id)) ?? [];
  post(player, list, owed, isSame);
  const page = { period, earned: [] };
  pages.set(list, page);
  return page;
}

/** Runs after every change. */
export function lookAtClaims(player: Player): void {
  const { waiting } = books(player);
  waiting.clear();
  const readGauge = gaugesOf(player);
  for (const list of player.world.claims) {
    const page = turnPage(player, list);
    page.earned = list.isOpen(player) ? list.earned(player, readGauge) : [];
    if (list.actId && page.earned.some(({ isLater }) => !isLater)) waiting.add(list.actId);
  }
}

/** Whether something can be claimed in the activity. */
export const waitsIn = (player: Player, actId: number) => books(player).waiting.has(actId);

/** What a player has earned is his: whatever he has not claimed when its period ends comes by mail. */
export default feature({
  onNewDay(player) {
    const flags = player.world.claims.flatMap(({ flag }) => (flag && attrs(player)[flag] ? flag : []));
    if (flags.length) setAttrs(player, Object.fromEntries(flags.map((flag) => [flag, 0])));
  },
});
