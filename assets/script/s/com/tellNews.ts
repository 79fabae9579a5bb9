import { GmMgr } from '#m/mgr/GmMgr';
import { MsgToast } from '#m/ui/MsgToast';
import { OpenRequests } from '#m/ui/OpenRequests';

/** Tells the player that he now belongs to something, or no longer does. What he has just done himself needs no words. */
export function tellNews(words: string): void {
  const isInGame = GmMgr.current?.loginUI === null;
  if (isInGame && !OpenRequests.I.isAnsweringTap) MsgToast.ShowWithColor(words);
}
