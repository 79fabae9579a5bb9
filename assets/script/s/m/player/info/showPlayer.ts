import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { PInfoTab } from './ids';

/** Opens a player's window. `context` names where from: "shenyu", "shenyu2", "ym", "zszz", "TianTi". */
export function showPlayer(userId: number, context = '', tab = PInfoTab.card): void {
  if (!(userId > 0)) return;
  UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.PInfUI }, tab, userId, context);
}
