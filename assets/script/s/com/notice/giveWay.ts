import type { Node } from '#engine';
import { single } from '#m/uts/single';
import { EquipToastData } from './EquipToastData';
import { ZhanLiUp } from './ZhanLiUp';

class Showpieces extends Set<Node> {}

/** From a view's `onLoad` to its `onDestroy`: the power notice and the equipment toasts wait, and do not cover it. */
export function noticesGiveWay(view: Node, isShown: boolean): void {
  const shown = single(Showpieces);
  if (isShown) shown.add(view);
  else if (!shown.delete(view)) return;
  ZhanLiUp.hold(shown.size > 0);
  EquipToastData.I.hold(shown.size > 0);
}
