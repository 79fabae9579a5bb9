import { NowS } from '#m/uts/serverClock';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';

/** A device's timer ends at once when it is to wait longer than some weeks. */
const LONGEST_MS = 2 ** 21 * 1000;

/** Runs at that moment of the server's clock, however far away. The answer calls it off. */
export function runAt(ms: number, run: () => void): () => void {
  let timer: TimerHandle | null = null;
  const wait = () => {
    const left = ms - NowS();
    if (left <= 0) run();
    else timer = TaskQueue.I.setTimeout(wait, Math.min(left, LONGEST_MS));
  };
  timer = TaskQueue.I.setTimeout(wait, Math.min(Math.max(ms - NowS(), 0), LONGEST_MS));
  return () => TaskQueue.I.clearTimeout(timer);
}
