import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from './UIMgr';
import { Waiting } from './Waiting';

/** After a fight or a scene, leads the player back to where he began it, unless he has gone elsewhere meanwhile. */
export function comeBack(lead: () => void): void {
  if (!GmMgr.current || UIMgr.I.isWindowOpen || Waiting.I.isForView) return;
  UIMgr.I.ledBackAt = Date.now();
  lead();
}
