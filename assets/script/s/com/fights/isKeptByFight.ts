import { BtlCfg } from '#m/cfg/BtlCfg';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';

/** Whether a running fight keeps the player from what he has asked for, which he is then told. */
export function isKeptByFight(text = '战斗中，请稍候'): boolean {
  const isKept = BtlCfg.I.isFight || RoleM.I.isFighting;
  if (isKept) MsgToast.Show(text);
  return isKept;
}
