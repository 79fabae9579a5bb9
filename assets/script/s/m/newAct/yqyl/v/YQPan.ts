import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { ActM } from '#s/m/activy/ActM';
import { ShowActNode } from '#s/m/activy/ShowActNode';
import { RId } from '#s/m/redDot/RId';
import type { Activity } from '#types/proto';

type Opening = [tab?: number, containerId?: number];

/** The window of the invitations, a tab for each that runs. */
export class YQPan extends PagedWindow<Opening> {
  /** On the tab of that activity, or on the first. */
  static Show(containerId: number, actId = 0): void {
    const tab = childrenOf(containerId).findIndex(({ ActId }) => ActId === actId);
    UIMgr.I.showWindowFrameBig<YQPan>({ prefabName: 'p/m/newAct/yqyl/YQPan' }, Math.max(0, tab), containerId);
  }

  CntActId = 0;
  actInfoArray: Activity[] = [];

  protected get pages(): { badge: number }[] {
    return this.actInfoArray.map(({ ActId }) => ({ badge: RId.ActBase + ActId }));
  }

  override OverBtns(): void {
    this.actInfoArray = childrenOf(ActM.I().SActId);
    this.BtnStrs = this.actInfoArray.map(({ Name }) => Name).join(',');
  }

  override init(opening: Opening): void {
    this.CntActId = opening[1] ?? 0;
    super.init(opening);
  }

  override changeTab(tab = 0): void {
    const activity = this.actInfoArray[tab];
    if (!activity) return;
    super.changeTab(tab);
    ShowActNode(activity.ActId, this.tabs[tab], this);
  }
}

function childrenOf(containerId: number): Activity[] {
  return ActM.I()
    .moreChild(containerId)
    .filter(({ ActId }) => ActId)
    .sort((a, b) => a.Order - b.Order);
}
