import { MsgToast } from './MsgToast';

/** The player waits for a window. */
export function awaited(): { arrived(): void; failed(): void } {
  return { arrived() {}, failed: () => MsgToast.Show('网络不佳，界面加载失败，请重试') };
}
