import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import type { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { WinBig } from '#m/ui/WinBig';

export const sayEnded = () => MsgToast.ShowWithColor('活动已结束');

/** Closes a window because its activity has ended, and tells the player so. */
export function leaveEnded(window: { colse(): void }): void {
  sayEnded();
  window.colse();
}

/** For a window that shows one activity. */
export function leaveWhenEnded(window: CmpBse, actId: () => number): void {
  E.I.addE(EId.On_ActivityClosed, (ended) => ended === actId() && leaveEnded(window), window);
}

/** For a window with an activity on each tab: those of the ended ones go, and the player is led off the one that he is on. */
export function hideEnded(window: WinBig, idsByTab: readonly number[], ended: readonly number[]): void {
  for (const [tab, id] of idsByTab.entries()) if (ended.includes(id)) window.hideBtn(tab);
  if (!ended.includes(idsByTab[window.winframe.currIndex])) return;
  const next = idsByTab.findIndex((id) => id > 0 && !ended.includes(id));
  sayEnded();
  if (next < 0) window.colse();
  else window.changeTab(next);
}
