/** The stage's fights begin by themselves, behind whatever the player is doing. */
import { BtlCfg } from '#m/cfg/BtlCfg';
import { isStageFight } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { GKM } from './GKM';

/** Whether a fight is in the way. The stage's gives way: it runs behind the window, and is decided already. */
export function isHeldByFight(): boolean {
  if (BtlCfg.I.isFight && isStageFight(BtlCfg.I.fightType)) {
    GKM.I.hasGivenWay = true;
    E.I.onE(EId.On_STOP_FIGHT);
  }
  return BtlCfg.I.isFight || RoleM.I.isFighting;
}

/** Whether a fight keeps the player from what he has asked for, which is then told. */
export function isKeptByFight(text = '战斗中，请稍候'): boolean {
  const isKept = isHeldByFight();
  if (isKept) MsgToast.Show(text);
  return isKept;
}
