import type { Node } from '#engine';
import { Floor } from '#m/ui/Floor';
import { EquipToastData } from './EquipToastData';
import { ZhanLiUp } from './ZhanLiUp';

/** From a view's `onLoad` to its `onDestroy`: the power notice and the equipment toasts wait, and do not cover it. */
export function noticesGiveWay(view: Node, isShown: boolean): void {
  const { shows } = Floor.I;
  if (isShown) shows.add(view);
  else if (!shows.delete(view)) return;
  ZhanLiUp.hold(shows.size > 0);
  EquipToastData.I.hold(shows.size > 0);
}
