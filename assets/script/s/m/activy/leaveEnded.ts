import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';

/** Closes a window because its activity has ended, and tells the player so. */
export function leaveEnded(window: { colse(): void }): void {
  MsgToast.ShowWithColor('活动已结束');
  window.colse();
}

/** For a window that shows one activity. */
export function leaveWhenEnded(window: CmpBse, actId: () => number): void {
  E.I.addE(EId.On_ActivityClosed, (ended) => ended === actId() && leaveEnded(window), window);
}
