import { dateFormat } from '#m/uts/calendar';
import { DAY, MINUTE } from '#m/uts/timeUnits';
import { skipTo } from '#sandbox/features/clock';
import type { Amount } from '#sandbox/services/amounts';
import type { Deed, Eve, Law } from './Law';
import { lacking, purseOf, worded } from './purse';

/** A claim, or a fight's end, brings the same a second before and a second after a period ends. */
export const order: Law = {
  name: 'order',
  *judge(deed) {
    const isClaim = deed.gained.length > 0 && deed.paid.length === 0;
    if (!isClaim && !deed.fight) return;
    for (const eve of deed.eves()) {
      const lost = lostBetween(deed, eve, MINUTE);
      // Some letters come with the next day.
      if (lost.length > 0 && lostBetween(deed, eve, DAY + MINUTE).length > 0) {
        yield `${deed.name} after ${dateFormat(eve.end, 'm-d H:i')} loses ${worded(lost)}`;
        return;
      }
    }
  },
};

function lostBetween({ player, start, repeat }: Deed, { end, play }: Eve, rest: number): readonly Amount[] {
  const purseAfter = (time: number) =>
    play(() => {
      start?.();
      skipTo(player, time * 1000);
      const before = purseOf(player);
      repeat();
      player.runHooks('afterChange');
      // What is given every day, or for every try, differs from day to day. It is not what was earned before.
      if (time > end && !start && lacking(purseOf(player), before).length > 0) return undefined;
      skipTo(player, (end + rest) * 1000);
      return purseOf(player);
    });
  const late = purseAfter(end + 1);
  const inTime = late && purseAfter(end - 1);
  return inTime ? lacking(inTime, late) : [];
}
