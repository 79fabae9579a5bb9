import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Now } from '#m/uts/serverClock';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { ActM } from '#s/m/activy/ActM';
import { CONTAINER_KIND } from '#s/m/activy/kinds';
import { ShowActNode } from '#s/m/activy/ShowActNode';
import { RId } from '#s/m/redDot/RId';
import type { Activity } from '#types/proto';
import { MarriageKind } from '../ids';

const CAPTIONS: Partial<Record<number, string>> = {
  [MarriageKind.recharges]: '缘定三生',
  [CONTAINER_KIND]: '求缘之礼',
  [MarriageKind.goodMatch]: '天赐良缘',
};

type Opening = [tab?: number, actId?: number];

/** The window of the marriage season. Which tabs it has, and in which order, the server decides. */
export class MayAct extends PagedWindow<Opening> {
  /** With the id of one of its activities, or 0. */
  static Show(actId = 0): void {
    const tab = Math.max(
      0,
      childrenOf(ActM.I().SActId).findIndex(({ ActId }) => ActId === actId),
    );
    UIMgr.I.showWindowFrameBig<MayAct>({ prefabName: 'p/m/newAct/mayAct/MayAct' }, tab, actId);
  }

  actInfoArray: Activity[] = [];

  protected get pages(): { badge: number }[] {
    return this.actInfoArray.map(({ ActId }) => ({ badge: RId.ActBase + ActId }));
  }

  override OverBtns(): void {
    this.actInfoArray = childrenOf(ActM.I().SActId);
    this.BtnStrs = this.actInfoArray.map(({ Type }) => CAPTIONS[Type]).join();
  }

  override changeTab(tab = 0): void {
    const activity = this.actInfoArray[tab];
    if (!activity) return;
    super.changeTab(tab);
    ShowActNode(activity.ActId, this.tabs[tab], this);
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
