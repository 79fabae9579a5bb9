import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { held } from '#s/m/bag/BagM';

/** Of things that serve alike, the chosen one has run out. While others are held, the player is told to choose, and is sold nothing. */
export function isToldToChoose(chosen: number, kinds: readonly number[]): boolean {
  const hasOthers = kinds.some((id) => held(id) > 0);
  if (hasOthers) MsgToast.Show(`${Config.I.GetCfgItemName(chosen)}已用完，请选择其他道具`);
  return hasOthers;
}
