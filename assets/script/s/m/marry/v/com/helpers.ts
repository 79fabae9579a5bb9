import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WorldStrFormat } from '#m/uts/texts';
import { showOnlyEffect } from '#s/com/v/oneEffect';
import { GuideM } from '#s/m/guide/GuideM';
import { ChtM } from '#s/m/newCht/ChtM';
import { GameRunTime } from '#s/reg/GameRunTime';
import { MarryFn } from '../../ids';

export const RED = '#ff3e40';
export const GREEN = '#12a710';

export const say = (text: string) => MsgToast.ShowWithColor(text);

export const fullName = (world: string, nick: string) => WorldStrFormat(world) + nick;

/** The picture of a ring, a token or a house. */
export const showTreasure = (holder: Node, animId: string) => showOnlyEffect(holder, `e/marry/ui_${animId}`);

export function openDialog(name: string, title: string, ...args: unknown[]): void {
  UIMgr.I.showWinFSmall1({ prefabName: `p/m/marry/${name}`, title }, ...args);
}

export const isGuided = () => GuideM.I.Doing && !GuideM.I.getTaskS() && GuideM.I.funcId === MarryFn.marry;

/** In place of the windows, which would lie over the chat. */
export function openCoupleChat(): void {
  GameRunTime.I.clearWindows();
  Views.NewCht.Show(ChtM.I.gPageIdByName('蜜语'));
}
