import { lasting } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';
import { TaskQueue } from '#m/uts/TaskQueue';

const SWEEP_MS = 1000;

class RecentCalls {
  /** When each key may be used again, in milliseconds of the steady clock. */
  readonly coolingUntil = new Map<string, number>();
  readonly ranSinceSweep: { target: unknown; func: unknown }[] = [];
}

/** The seconds of cool-down left for the key. 0 means go ahead, and starts a new cool-down. */
export function canClick(key: string, seconds: number): number {
  const { coolingUntil } = lasting(RecentCalls);
  const now = steadyMs();
  const left = (coolingUntil.get(key) ?? 0) - now;
  if (left > 0) return Math.ceil(left / 1000);
  coolingUntil.set(key, now + seconds * 1000);
  return 0;
}

/** Runs the function on the target unless that pair has run since the last sweep, at most a second ago. */
export function runOnlyOne<T, A extends unknown[]>(target: T, func: (this: T, args: A) => void, ...args: A): void {
  const { ranSinceSweep } = lasting(RecentCalls);
  if (ranSinceSweep.some((call) => call.target === target && call.func === func)) return;
  if (ranSinceSweep.length === 0) {
    TaskQueue.I.setTimeout(() => {
      ranSinceSweep.length = 0;
    }, SWEEP_MS);
  }
  ranSinceSweep.push({ target, func });
  func.call(target, args);
}

/** A call runs `ms` later; calls in between are dropped. */
export function throttleFn<T, A extends unknown[]>(fn: (this: T, ...args: A) => void, ms: number) {
  let pending = false;
  return function (this: T, ...args: A): void {
    if (pending) return;
    pending = true;
    TaskQueue.I.setTimeout(() => {
      pending = false;
      fn.apply(this, args);
    }, ms);
  };
}

/** For taps: the first runs at once, so that the button feels alive, and those in the next `ms` are dropped. */
export function debounce<T, A extends unknown[]>(fn: (this: T, ...args: A) => void, ms: number) {
  let blocked = false;
  return function (this: T, ...args: A): void {
    if (blocked) return;
    blocked = true;
    TaskQueue.I.setTimeout(() => {
      blocked = false;
    }, ms);
    fn.apply(this, args);
  };
}
