/** What the panels of normal monsters and of elites share. */
import { Config } from '#m/cfg/Config';
import { MsgToast } from '#m/ui/MsgToast';
import { String2Items } from '#m/uts/itemTexts';
import { HRdPre } from '#s/m/boss/v/com/HRdPre';
import { Msg } from '#types/proto';
import { SYRGIndex } from '../../SYRGIndex';
import { SyMapM } from '../../SyMapM';
import { DragM } from '../DragM';
import type { VeinSetting } from '../ids';

export const NO_REWARDS = '今日奖励次数不足';
export const COLOR_MET = '#12a710';
export const COLOR_UNMET = '#ff3e40';

export const settingOf = (id: VeinSetting) => Config.I.Cfg_SYLM_Attribute[id];
export const limitOf = (id: VeinSetting) => settingOf(id)?.IntValue ?? 0;

/** Two groups of rewards, each under its title. */
export function showRewards(groups: readonly (readonly [title: string, groupId: number])[], rule: string): void {
  const items = groups.map(([, groupId]) =>
    String2Items(SYRGIndex.I.itemsOf(groupId)).map(({ id, num }) => new Msg.ItemData({ IId: id, N: num })),
  );
  HRdPre.Show(items, { titles: [...groups.map(([title]) => title), ''], rule });
}

/** After the fight the path opens again at the monster, and the player is told what there is to tell. */
export function comeBack(monsterId: number, hints: { lost?: string; won?: string }): void {
  const back = (hint?: string) => () => {
    DragM.I.showDragVn(0, monsterId);
    if (hint) MsgToast.Show(hint);
  };
  SyMapM.I.fightEndCallback(back(hints.lost), back(hints.won));
}
