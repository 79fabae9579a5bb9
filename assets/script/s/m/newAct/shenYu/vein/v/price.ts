import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import type { ItemCount } from '#m/uts/itemTexts';
import { UIUtils } from '#m/uts/UIUtils';

const JADE = 1;
const BOUND_JADE = 2;

/** Tells the player when it does not suffice. */
export function affords({ id, num }: ItemCount): boolean {
  const { Coin3, Coin4 } = RoleM.I.d;
  if (id === JADE && num > Coin3) UIUtils.RechargeMsgBox('仙玉');
  else if (id === BOUND_JADE && num > Coin4) MsgToast.Show(`${Config.I.GetCfgItemName(id)}不足`);
  else return true;
  return false;
}
