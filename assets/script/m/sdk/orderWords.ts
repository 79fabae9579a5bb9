import { MsgToast } from '#m/ui/MsgToast';
import { TaskQueue } from '#m/uts/TaskQueue';

const SLOW_AFTER_MS = 2000;

export function tellOrderIsOpen(): void {
  MsgToast.ShowWithColor('上一笔订单正在处理，请稍候');
}

/** An order takes long when others have to be asked for it, and meanwhile the screen stands still. Call the answer when it has come. */
export function sayWhenOrderIsSlow(): () => void {
  const timer = TaskQueue.I.setTimeout(() => MsgToast.Show('正在创建订单，请稍候'), SLOW_AFTER_MS);
  return () => TaskQueue.I.clearTimeout(timer);
}
