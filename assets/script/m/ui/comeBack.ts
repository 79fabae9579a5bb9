import { isValid } from '#engine';
import { UIMgr } from './UIMgr';
import { Waiting } from './Waiting';

/** After a fight or a scene, leads the player back to where he began it, unless he has gone elsewhere meanwhile. */
export function comeBack(lead: () => void): void {
  const { winFrmA, winBBMap } = UIMgr.I;
  const isElsewhere = winFrmA.size > 0 || [...winBBMap.values()].some(isValid) || Waiting.I.isForPlayer;
  if (!isElsewhere) lead();
}
