import { MsgToast } from '#m/ui/MsgToast';

/** The answer of a button for something that is not open now. */
export function sayClosed(): void {
  MsgToast.ShowWithColor('功能暂未开启');
}
