import { MsgToast } from '#m/ui/MsgToast';

/** Closes a window because its activity has ended, and tells the player so. */
export function leaveEnded(window: { colse(): void }): void {
  MsgToast.ShowWithColor('活动已经结束');
  window.colse();
}
