import { feature, type Player, slice } from '#sandbox/feature';
import { amountsOf } from '#sandbox/services/amounts';
import type { Claims, Earned, Prize } from '#sandbox/services/claims';
import { gaugesOf } from '#sandbox/services/gauges';
import { noteEarned } from './bag';
import { postMail } from './mail';
import { attrs, isInGame, setAttrs } from './role';

/** What was earned in a list when it was looked at last. */
interface Page {
  period: number;
  earned: readonly Earned[];
}

const books = slice(() => ({
  pages: new Map<Claims, Page>(),
  waiting: new Set<number>(),
  /** When the player was last in the game. */
  lastThere: 0,
}));

export const nameOf = (player: Player, { name, actId = 0 }: Claims) =>
  name ?? player.world.activities.find(({ plan }) => plan.ActId === actId)?.plan.Name ?? '';

function post(player: Player, list: Claims, prizes: readonly Prize[]): void {
  const name = nameOf(player, list);
  const goods = prizes.map((prize) => prize.goods);
  const text = prizes[0]?.text ?? `这是你在${name}中尚未领取的奖励，请查收。`;
  const title = name.endsWith('奖励') ? name : `${name}奖励`;
  if (amountsOf(goods).length) postMail(player, { title, text, goods, isCounted: true });
}

/** Claims them for the player, unless the list has begun anew already. Their goods are for a letter. */
function take(player: Player, list: Claims, earned: readonly Earned[], isSame = true): Prize[] {
  if (!earned.length) return [];
  const prizes = earned.map(({ prize }) => prize());
  const ids = earned.map(({ Id }) => Id);
  if (isSame) list.take(player, ids);
  for (const { alsoBrings } of earned) alsoBrings?.();
  noteEarned(
    player,
    prizes.map(({ goods }) => goods),
  );
  return prizes;
}

const wasThere = (player: Player, list: Claims, time: number) =>
  isInGame(player) ||
  player.at(Math.min(time, books(player).lastThere), () => list.period(player)) === list.period(player);

/**
 * Closes each list whose period, or whose opening, ends between that time and `next`. What is done counts as claimed: it
 * is taken while the old period still holds, and with it whatever it leads to. Only then are places reckoned.
 */
export function closeClaims(player: Player, time: number, next = player.now()): void {
  const { claims } = player.world;
  const then = player.at(next, () => claims.map((list) => list.isOpen(player) && list.period(player)));
  const letters = new Map<Claims, Prize[]>();
  const isEnding = (list: Claims, at: number) =>
    list.isOpen(player) &&
    list.period(player) !== then[at] &&
    (list.countsAbsent || letters.has(list) || wasThere(player, list, time));
  function takeAll(isLater: boolean): boolean {
    let hasTaken = false;
    // Asked anew each time: one list may open the next.
    for (const list of claims.filter(isEnding)) {
      const due = list
        .earned(player)
        .filter((each) => Boolean(each.isLater) === isLater && !list.isTaken(player, each.Id));
      letters.set(list, [...(letters.get(list) ?? []), ...take(player, list, due)]);
      hasTaken ||= due.length > 0;
    }
    return hasTaken;
  }
  player.at(time, () => {
    while (takeAll(false));
    // Draws that were left over may reach a milestone.
    if (takeAll(true)) while (takeAll(false));
    const { pages } = books(player);
    for (const [list, prizes] of letters) {
      post(player, list, prizes);
      if (pages.get(list)?.period === list.period(player)) pages.delete(list);
    }
  });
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
  post(player, list, take(player, list, owed, isSame));
  const page = { period, earned: [] };
  pages.set(list, page);
  return page;
}

/** For whoever is away: what something else than the clock has closed is owed at that time, too. */
export function closeShut(player: Player): void {
  for (const [list, { earned, period }] of books(player).pages)
    if (earned.length && !list.isOpen(player) && list.period(player) === period) turnPage(player, list);
}

/** Runs after every change. */
export function lookAtClaims(player: Player): void {
  const { waiting } = books(player);
  if (isInGame(player)) books(player).lastThere = player.now();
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
  // After the features and the tasks whose state it reads.
  order: 21,
  onLogin: lookAtClaims,
  onNewDay(player) {
    const flags = player.world.claims.flatMap(({ flag }) => (flag && attrs(player)[flag] ? flag : []));
    if (flags.length) setAttrs(player, Object.fromEntries(flags.map((flag) => [flag, 0])));
  },
  afterChange: lookAtClaims,
});
