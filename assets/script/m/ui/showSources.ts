import { loader } from '#engine';
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';

const SOURCE_PANEL = { prefabName: 'p/com/ItemSourcePanel', size: { width: 650, height: 452 } };
const NOT_ENOUGH = 10050;

export function sayLacking(itemId: number): void {
  MsgToast.Show(Config.I.getMsgC(NOT_ENOUGH, Config.I.GetCfgItemName(itemId)));
}

/** Shows where an item that the player lacks can be had; where there is no such panel, says that he lacks it. */
export function showSources(itemId: number, title?: string): void {
  if (loader.has('prefab', SOURCE_PANEL.prefabName)) {
    UIMgr.I.showWinFSmall1(title ? { ...SOURCE_PANEL, title } : SOURCE_PANEL, itemId, null, '');
  } else if (title) MsgToast.Show(title);
  else sayLacking(itemId);
}
