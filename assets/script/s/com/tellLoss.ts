import { MsgToast } from '#m/ui/MsgToast';
import { OpenRequests } from '#m/ui/OpenRequests';

/** Tells the player that he is no longer part of something. What he has just left himself needs no words. */
export function tellLoss(words: string): void {
  if (!OpenRequests.I.isAnsweringTap) MsgToast.ShowWithColor(words);
}
