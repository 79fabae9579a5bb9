import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { SupM } from '#s/m/newAct/supRtn/SupM';
import { RId } from '#s/m/redDot/RId';
import { RechargeAct } from '../kinds';
import { SmlRcgM } from '../SmlRcgM';

const TABS = [
  { actId: RechargeAct.turntable, page: 'p/m/newAct/smlRcg/SmRgRu' },
  { actId: RechargeAct.dailyReturns, page: 'p/m/newAct/smlRcg/DayRtn' },
  { actId: RechargeAct.spendGifts, page: 'p/m/newAct/supRtn/CtSdGf' },
];

function isEmptied(tab: number): boolean {
  const { actId } = TABS[tab];
  if (actId === RechargeAct.dailyReturns) return SmlRcgM.I.isHideDay();
  return actId === RechargeAct.spendGifts && SupM.I.checkAllGet(actId);
}

function isShown(tab: number): boolean {
  const { actId } = TABS[tab];
  return !isEmptied(tab) && (actId !== RechargeAct.spendGifts || ActM.I().isOpenById(actId));
}

/** The window of the recharge turntable, the daily returns and the gifts for spending. */
export class SmlRcg extends PagedWindow {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<SmlRcg>({ prefabName: 'p/m/newAct/smlRcg/SmlRcg' }, tab);
  }

  protected readonly pages = TABS.map(({ actId, page }) => ({ prefabName: page, badge: RId.ActBase + actId }));

  override init(opening: [tab?: number]): void {
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.onTasks);
    for (const actId of [RechargeAct.dailyReturns, RechargeAct.spendGifts]) CountActTaskN.I.C2SGetActTask(actId);
    super.init(opening);
  }

  override changeTab(wanted = 0): void {
    for (const tab of TABS.keys()) this.winframe.showTab(tab, isShown(tab));
    super.changeTab(isShown(wanted) ? wanted : 0);
  }

  protected override fill(page: Node, tab: number, _opening: unknown, isNew: boolean): void {
    if (isNew) page.getComponent(BaseActivity)?.Show(TABS[tab].actId);
  }

  /** When a tab is emptied, the first one is shown. */
  private onTasks(): void {
    if ([...TABS.keys()].some((tab) => this.winframe.btns[tab].active && isEmptied(tab))) this.changeTab();
  }
}
