import { MsgToast } from '#m/ui/MsgToast';
import { canClick } from '#m/uts/callGuards';

const SECONDS = 1;

/** For lists that are sorted anew after a purchase: the second tap of a double tap would buy the next pack. */
export function mayBuy(): boolean {
  const isReady = canClick('buyPack', SECONDS) <= 0;
  if (!isReady) MsgToast.Show('点击太快了');
  return isReady;
}
