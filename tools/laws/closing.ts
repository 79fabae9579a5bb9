import { DAY, MINUTE } from '#m/uts/timeUnits';
import { skipTo } from '#sandbox/features/clock';
import { secondsOf } from '#sandbox/services/days';
import type { Law } from './Law';
import { triesLeft } from './triesLeft';

const FAR = 8 * DAY;
const MOST_PHASES = 4;

/** Tries are sold only while they can be used. */
export const closing: Law = {
  name: 'closing',
  *judge({ player, name, feature, paid, gained, lastFight, before, repeat }) {
    if (paid.length === 0 || gained.length > 0 || !lastFight || lastFight.feature !== feature) return;
    for (const table of feature?.timetables ?? []) {
      const last = secondsOf(player) + FAR;
      const now = table.at(player);
      let start = now.until;
      for (let phases = 0; phases < MOST_PHASES && start < last; phases++) {
        const found = before.play(() => {
          skipTo(player, (start + MINUTE) * 1000, true);
          const { phase, until } = table.at(player);
          const isSold = repeat().length > 0;
          return { phase, until, isUseless: isSold && triesLeft(player, lastFight) === 0 };
        });
        if (found?.isUseless && found.phase !== now.phase) {
          yield `${name} is sold in phase "${found.phase}", when ${lastFight.request} is refused`;
          return;
        }
        start = found?.until ?? Infinity;
      }
    }
  },
};
