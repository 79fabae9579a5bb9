import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ActM } from '#s/m/activy/ActM';
import { ShowActNode } from '#s/m/activy/ShowActNode';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import type { Activity } from '#types/proto';

/** The window of the invitations, a tab for each that runs. */
export class YQPan extends WinBig {
  /** On the tab of that activity, or on the first. */
  static Show(containerId: number, actId = 0): void {
    const tab = childrenOf(containerId).findIndex(({ ActId }) => ActId === actId);
    UIMgr.I.showWindowFrameBig<YQPan>({ prefabName: 'p/m/newAct/yqyl/YQPan' }, Math.max(0, tab), containerId);
  }

  tabs: Node[] = [];
  CntActId = 0;
  actInfoArray: Activity[] = [];

  override OverBtns(): void {
    this.actInfoArray = childrenOf(ActM.I().SActId);
    this.BtnStrs = this.actInfoArray.map(({ Name }) => Name).join(',');
  }

  override init([tab = 0, containerId = 0]: [tab?: number, containerId?: number]): void {
    this.CntActId = containerId;
    for (const [at, { ActId }] of this.actInfoArray.entries()) RedDot.Add(RId.ActBase + ActId, this.winframe.btns[at]);
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    this.selectedIndex = tab;
    super.changeTab(tab);
    for (const [at, holder] of this.tabs.entries()) holder.active = at === tab;
    const activity = this.actInfoArray[tab];
    if (activity) ShowActNode(activity.ActId, this.tabs[tab], this);
  }
}

function childrenOf(containerId: number): Activity[] {
  return ActM.I()
    .moreChild(containerId)
    .filter(({ ActId }) => ActId)
    .sort((a, b) => a.Order - b.Order);
}
