const SECOND_PAUSE_MS = 200;
const LONGEST_PAUSE_MS = 5000;
/** Up to this share is taken off a pause, so that clients that failed together do not come back together. */
const JITTER = 0.2;

/** How long to wait after the n-th failure in a row: `firstMs` after the first, then twice as long each time. */
export function retryPause(failures: number, firstMs: number): number {
  if (failures <= 1) return firstMs;
  const grown = Math.max(firstMs * 2, SECOND_PAUSE_MS) * 2 ** (failures - 2);
  return Math.round(Math.min(grown, LONGEST_PAUSE_MS) * (1 - JITTER * Math.random()));
}

/** The pause after the n-th failure in a row. A number stays the same, but for 0, which would make a busy loop and grows. */
type Pause = number | ((failures: number) => number);

function pauseAfter(failures: number, pause: Pause): number {
  if (typeof pause === 'function') return pause(failures);
  return pause || retryPause(failures, 0);
}

/**
 * Runs `attempt` now, and once more after the pause whenever it calls `again`. `failures` counts the attempts
 * that went before. Returns a function that calls the whole thing off.
 */
export function retry(pause: Pause, attempt: (again: () => void, failures: number) => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let cancelled = false;
  const run = (failures: number) => {
    let failed = false;
    attempt(() => {
      // A loader that reports one failure twice must not start two chains of attempts.
      if (failed || cancelled) return;
      failed = true;
      timer = setTimeout(run, pauseAfter(failures + 1, pause), failures + 1);
    }, failures);
  };
  run(0);
  return () => {
    cancelled = true;
    clearTimeout(timer);
  };
}

/** The same for work that answers with a promise: settles with the first attempt that succeeds. */
export function retryAsync<T>(
  pause: Pause,
  attempt: () => Promise<T>,
  onFailure?: (error: unknown, failures: number) => void,
): Promise<T> {
  return new Promise((resolve) => {
    retry(pause, (again, failures) => {
      attempt().then(resolve, (error) => {
        again();
        onFailure?.(error, failures + 1);
      });
    });
  });
}
