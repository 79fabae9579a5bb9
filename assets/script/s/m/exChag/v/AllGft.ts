import type { Node } from '#engine';
import { GmCfg } from '#m/cfg/GmCfg';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import { ActM } from '#s/m/activy/ActM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { AllGftM } from '#s/m/newAct/gftAct/AllGftM';
import { RId } from '#s/m/redDot/RId';
import { GiftTab } from '../ids';

interface GiftPage extends Page {
  actId?: number;
}

const ofActivity = (prefabName: string, actId: number): GiftPage => ({ prefabName, actId, badge: RId.ActBase + actId });

/** The recharge window, with the gifts that activities sell on its last tabs. */
export class AllGft extends PagedWindow {
  static Show(tab: number = GiftTab.recharge): void {
    UIMgr.I.showWindowFrameBig<AllGft>({ prefabName: UI_PH.AllGft }, tab);
  }

  protected readonly pages: readonly GiftPage[] = [
    { prefabName: UI_PH.Rechrg },
    { prefabName: UI_PH.GDchrg },
    ofActivity('p/m/newAct/gftAct/OneSal', AllGftM.I.getOneSalActId()),
    ofActivity('p/m/newAct/gftAct/SvpGft', AllGftM.I.getSVIPGftActId()),
  ];

  override checkBtnDisplay(tab: number): boolean {
    if (tab === GiftTab.diamonds) return GmCfg.I.os_IOSPayOrTTGame;
    const actId = this.pages[tab]?.actId;
    return actId === undefined || ActM.I().isOpenById(actId);
  }

  override changeTab(wanted: number = GiftTab.recharge): void {
    super.changeTab(this.checkBtnDisplay(wanted) ? wanted : GiftTab.recharge);
  }

  protected override fill(page: Node, tab: number): void {
    const { actId } = this.pages[tab];
    if (actId) page.getComponent(BaseActivity)?.init(actId);
  }
}
