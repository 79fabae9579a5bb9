import { DAY, MINUTE } from '#m/uts/timeUnits';
import type { Player } from '#sandbox/feature';
import { skipTo } from '#sandbox/features/clock';
import { sceneOf } from '#sandbox/features/scenes';
import { secondsOf } from '#sandbox/services/days';
import type { Deed, Law } from './Law';
import { triesLeft } from './triesLeft';

const FAR = 8 * DAY;
const MOST_PHASES = 4;

/** Whether the request buys what is declared as help. */
const isHelp = ({ name, feature }: Deed) =>
  Boolean(feature?.helps?.some(({ requests = [] }) => requests.some((request) => name.split(' ')[0] === request)));

/** The fight that the purchase is for: the feature's own, or for help one of its window's. */
function fightOf(deed: Deed) {
  const { feature, lastFight } = deed;
  const isNear = isHelp(deed) && feature?.client && lastFight?.feature?.client?.startsWith(feature.client);
  return lastFight?.feature === feature || isNear ? lastFight : undefined;
}

/** Every monster falls. True if nothing is left to fight for then. */
function isEnded(player: Player): boolean {
  const scene = sceneOf(player);
  for (const foe of scene?.foes ?? []) {
    foe.wounds = foe.fighter.hp;
    foe.backAt = foe.returnsAfter === undefined ? undefined : secondsOf(player) + foe.returnsAfter;
  }
  return scene?.untilFight() === Infinity;
}

/** Tries and help are sold only while they can be used. */
export const closing: Law = {
  name: 'closing',
  *judge(deed) {
    const { player, name, feature, paid, gained, before, repeat } = deed;
    if (paid.length === 0 || gained.length > 0) return;
    if (isHelp(deed) && before.play(() => isEnded(player) && repeat().length > 0)) {
      yield `${name} is sold when nobody is left to fight`;
      return;
    }
    const fight = fightOf(deed);
    for (const table of (fight && feature?.timetables) ?? []) {
      const last = secondsOf(player) + FAR;
      const now = table.at(player);
      let start = now.until;
      for (let phases = 0; fight && phases < MOST_PHASES && start < last; phases++) {
        const found = before.play(() => {
          skipTo(player, (start + MINUTE) * 1000, true);
          const { phase, until } = table.at(player);
          const isSold = repeat().length > 0;
          return { phase, until, isUseless: isSold && triesLeft(player, fight) === 0 };
        });
        if (found?.isUseless && found.phase !== now.phase) {
          yield `${name} is sold in phase "${found.phase}", when ${fight.request} is refused`;
          return;
        }
        start = found?.until ?? Infinity;
      }
    }
  },
};
