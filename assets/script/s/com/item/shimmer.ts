import type { Node } from '#engine';
import { emptyHolder, loopOn } from '#s/uts/loopingSheet';
import { BgItem } from './BgItem';

/** The light that runs round a cell of this flash quality; none for 0. */
export function showShimmer(holder: Node, flashQuality: number): void {
  const effect = BgItem.gBodr(flashQuality);
  if (effect > 0) loopOn(holder, `e/bag/ui_${effect}`);
  else emptyHolder(holder);
}
