/*
 * Plays the same fight twice around the end of each period and reports the first period in which
 * finishing late leaves fewer tries than finishing in time.
 */
import { dateFormat } from '#m/uts/calendar';
import { skipTo } from '#sandbox/features/clock';
import type { Law } from './Law';
import { triesLeft } from './triesLeft';

/** A fight that ends when a new period has begun takes none of its tries. */
export const tries: Law = {
  name: 'tries',
  *judge({ player, name, fight, start, repeat, eves }) {
    if (!fight) return;
    for (const { end, play } of eves()) {
      // With an end at 1000, the fights finish at 999 and 1001, and both are counted at 1002,
      // inside the new period. A play without a result yields no finding.
      const [before = 0, after = before] = [end - 1, end + 1].map((time) =>
        play(() => {
          start?.();
          skipTo(player, time * 1000);
          repeat();
          skipTo(player, (end + 2) * 1000);
          return triesLeft(player, fight);
        }),
      );
      if (after < before) {
        yield `${name} after ${dateFormat(end, 'm-d H:i')} leaves ${after} tries, not ${before}`;
        return;
      }
    }
  },
};
