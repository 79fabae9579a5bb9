import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { ActM } from '#s/m/activy/ActM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { SupM } from '#s/m/newAct/supRtn/SupM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RechargeAct } from '../kinds';
import { SmlRcgM } from '../SmlRcgM';

const TABS = [
  { actId: RechargeAct.turntable, page: 'p/m/newAct/smlRcg/SmRgRu' },
  { actId: RechargeAct.dailyReturns, page: 'p/m/newAct/smlRcg/DayRtn' },
  { actId: RechargeAct.spendGifts, page: 'p/m/newAct/supRtn/CtSdGf' },
];

/** Whether a tab still has something for the player. */
function isShown(tab: number): boolean {
  const { actId } = TABS[tab];
  if (actId === RechargeAct.dailyReturns) return !SmlRcgM.I.isHideDay();
  if (actId === RechargeAct.spendGifts) return ActM.I().isOpenById(actId) && !SupM.I.checkAllGet(actId);
  return true;
}

/** The window of the recharge turntable, the daily returns and the gifts for spending. */
export class SmlRcg extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<SmlRcg>({ prefabName: 'p/m/newAct/smlRcg/SmlRcg' }, tab);
  }

  tabs: Node[] = [];

  private readonly filled = new Set<number>();

  override init([tab = 0]: [tab?: number]): void {
    for (const [at, { actId }] of TABS.entries()) RedDot.Add(RId.ActBase + actId, this.winframe.btns[at]);
    this.addEach([EId.On_Task_Change, EId.On_Count_Task], this.onTasks);
    for (const actId of [RechargeAct.dailyReturns, RechargeAct.spendGifts]) CountActTaskN.I.C2SGetActTask(actId);
    this.changeTab(tab);
  }

  override changeTab(wanted = 0): void {
    for (const tab of TABS.keys()) {
      if (isShown(tab)) this.showBtn(tab);
      else this.hideBtn(tab);
    }
    const chosen = isShown(wanted) ? wanted : 0;
    this.selectedIndex = chosen;
    super.changeTab(chosen);
    for (const [at, holder] of this.tabs.entries()) holder.active = at === chosen;
    if (!this.filled.has(chosen)) this.load(chosen);
  }

  /** When a tab is emptied, the first one is shown. */
  private onTasks(): void {
    if ([...TABS.keys()].some((tab) => this.winframe.btns[tab].active && !isShown(tab))) this.changeTab();
  }

  private load(tab: number): void {
    this.filled.add(tab);
    const { actId, page } = TABS[tab];
    UIMgr.I.showPrefab(page, this.tabs[tab], (node) => node.getComponent(BaseActivity)?.Show(actId));
  }
}
