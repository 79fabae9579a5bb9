import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { Now } from '#m/uts/serverClock';
import { ActM } from '#s/m/activy/ActM';
import { CONTAINER_KIND } from '#s/m/activy/kinds';
import { ShowActNode } from '#s/m/activy/ShowActNode';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { Activity } from '#types/proto';
import { MarriageKind } from '../ids';

const CAPTIONS: Partial<Record<number, string>> = {
  [MarriageKind.recharges]: '缘定三生',
  [CONTAINER_KIND]: '求缘之礼',
  [MarriageKind.goodMatch]: '天赐良缘',
};

/** The window of the marriage season. Which tabs it has, and in which order, the server decides. */
export class MayAct extends WinBig {
  /** With the id of one of its activities, or 0. */
  static Show(actId = 0): void {
    const tab = Math.max(
      0,
      childrenOf(ActM.I().SActId).findIndex(({ ActId }) => ActId === actId),
    );
    UIMgr.I.showWindowFrameBig<MayAct>({ prefabName: 'p/m/newAct/mayAct/MayAct' }, tab, actId);
  }

  tabs: Node[] = [];
  actInfoArray: Activity[] = [];

  override OverBtns(): void {
    this.actInfoArray = childrenOf(ActM.I().SActId);
    this.BtnStrs = this.actInfoArray.map(({ Type }) => CAPTIONS[Type]).join();
  }

  override init([tab = 0]: [tab?: number, actId?: number]): void {
    for (const [at, { ActId }] of this.actInfoArray.entries()) RedDot.Add(RId.ActBase + ActId, this.winframe.btns[at]);
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    const activity = this.actInfoArray[tab];
    if (!activity) return;
    for (const [at, holder] of this.tabs.entries()) holder.active = at === tab;
    ShowActNode(activity.ActId, this.tabs[tab], this);
    super.changeTab(tab);
  }

  /** The ring gifts stay open: their page tells what has ended. */
  override checkBtnClick(tab: number): boolean {
    const { ActId, Type, EndTime } = this.actInfoArray[tab] ?? {};
    const isOver = Type !== CONTAINER_KIND && EndTime > 0 && EndTime <= Now() && Boolean(ActId);
    if (isOver) MsgToast.Show('活动已结束');
    return !isOver;
  }
}

function childrenOf(seasonId: number): Activity[] {
  const known = ActM.I()
    .moreChild(seasonId)
    .filter(({ Type }) => CAPTIONS[Type]);
  return known.sort((a, b) => a.Order - b.Order);
}
