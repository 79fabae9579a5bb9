import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { Views } from '#m/ui/Views';

const NOT_ENOUGH = 10050;

export function sayLacking(itemId: number): void {
  MsgToast.Show(Config.I.getMsgC(NOT_ENOUGH, Config.I.GetCfgItemName(itemId)));
}

/** Shows where an item that the player lacks can be had. */
export function showSources(itemId: number, title?: string): void {
  Views.ItemSourcePanel.Show(itemId, true, null, '', title);
}
