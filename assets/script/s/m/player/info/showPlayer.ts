import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';

/** Opens a player's window on the card. `context` names where from: "shenyu", "shenyu2", "ym", "zszz", "TianTi". */
export function showPlayer(userId: number, context = ''): void {
  if (userId > 0) UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.PInfUI }, 0, userId, context);
}
