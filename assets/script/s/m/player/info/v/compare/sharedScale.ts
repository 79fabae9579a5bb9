import type { ProgressBar } from '#engine';
import { Label } from '#engine';
import { ConvertNum } from '#m/uts/numbers';

/** The greater of the two values fills its bar. */
export function showOnSharedScale(ownBar: ProgressBar, otherBar: ProgressBar, own: number, other: number): void {
  const most = Math.max(own, other, 1);
  for (const [bar, value] of [
    [ownBar, own],
    [otherBar, other],
  ] as const) {
    bar.progress = value / most;
    bar.node.need('Label', Label).string = ConvertNum(value);
  }
}
