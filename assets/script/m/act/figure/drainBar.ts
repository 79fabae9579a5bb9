/*
 * Empties or fills a progress bar in timed steps, keyed by the bar in the timers, so a new call
 * replaces the run before it.
 */
import type { ProgressBar } from '#engine';
import type { ActorTimers } from '../ActorTimers';

const TICK_SECONDS = 0.05;
const STEP = 0.1;

/** Runs a bar towards a share, a tenth at a time. */
export function drainBar(timers: ActorTimers, bar: ProgressBar, target: number, animated = true): void {
  timers.cancel(bar);
  if (!animated || bar.progress === target) {
    bar.progress = target;
    return;
  }
  timers.every(bar, TICK_SECONDS, () => {
    const left = target - bar.progress;
    // The epsilon lets a remaining tenth land despite floating point rounding.
    const lands = Math.abs(left) <= STEP + Number.EPSILON;
    bar.progress = lands ? target : bar.progress + Math.sign(left) * STEP;
    if (lands) timers.cancel(bar);
  });
}
