import { BtlCfg } from '#m/cfg/BtlCfg';
import { isStageFight } from '#m/cfg/battleKinds';
import { GmMgr } from '#m/mgr/GmMgr';

const LOOK_EVERY_SECONDS = 0.5;

/** What somebody else asks of the player does not lie over a fight that he has begun. The stage's fights run behind it. */
export function afterFight(ask: () => void): void {
  const { isFight, fightType } = BtlCfg.I;
  if (isFight && !isStageFight(fightType)) GmMgr.I.scheduleOnce(() => afterFight(ask), LOOK_EVERY_SECONDS);
  else ask();
}
