import { BtlCfg } from '#m/cfg/BtlCfg';
import { isStageFight } from '#m/cfg/battleKinds';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from './UIMgr';
import { Waiting } from './Waiting';

/** After a fight or a scene, leads the player back to where he began it, unless he is elsewhere by now: in the next fight, too. */
export function comeBack(lead: () => void): void {
  if (BtlCfg.I.isFight && !isStageFight(BtlCfg.I.fightType)) return;
  if (!GmMgr.current || UIMgr.I.isWindowOpen || Waiting.I.isForView) return;
  lead();
}
