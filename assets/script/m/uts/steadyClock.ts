let last = 0;
/** By how much the device's clock has been set back since the page was opened. */
let setBack = 0;

/** The device's clock in milliseconds, as if nobody ever set it back: what waits, lasts or is counted down is measured by it. */
export function steadyMs(): number {
  const now = Date.now();
  if (now + setBack < last) setBack = last - now;
  last = now + setBack;
  return last;
}
