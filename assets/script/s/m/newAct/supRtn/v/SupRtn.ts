import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { ActM } from '#s/m/activy/ActM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { RebateActId, RebateBadge } from '../ids';

const { Rebate1, Rebate2, Rebate3, RebateBig, RebateSup, RebateSup2, RebateGifg } = RebateActId;
const own = (actId: number) => RId.ActBase + actId;
/** A tab shows the first of its activities that is listed; the first tab's page has room for all of them. */
const TABS = [
  { page: 'CuRgTg', acts: [Rebate1], badge: RebateBadge.Rebates },
  { page: 'ToRgRt', acts: [RebateBig], badge: own(RebateBig) },
  { page: 'SpTtRr', acts: [RebateSup, RebateSup2], badge: RId.LC_Sup },
  { page: 'CtSdGf', acts: [RebateGifg], badge: own(RebateGifg) },
];
const FAMILY: readonly number[] = [Rebate1, Rebate2, Rebate3, RebateBig, RebateSup, RebateSup2, RebateGifg];

const listedAt = (tab: number) => TABS[tab].acts.find((id) => ActM.I().getAcvitityData(id).ActId);

/** The window of the rebates. It closes when one of them ends. */
export class SupRtn extends PagedWindow {
  static Show(actId = 0): void {
    const tab = TABS.findIndex(({ acts }) => acts.includes(actId));
    UIMgr.I.showWindowFrameBig<SupRtn>({ prefabName: 'p/m/newAct/supRtn/SupRtn' }, Math.max(0, tab));
  }

  protected readonly pages = TABS.map(({ page }) => ({
    prefabName: `p/m/newAct/supRtn/${page}`,
    isBuiltAnew: true,
  }));
  private currIdx = -1;

  override init([wanted = 0]: [tab?: number]): void {
    for (const [tab, { badge }] of TABS.entries()) {
      RedDot.Add(badge, this.winframe.btns[tab]);
      if (!listedAt(tab)) this.hideBtn(tab);
    }
    this.addE(EId.On_ActivityTimeChange, this.chActH);
    const first = listedAt(wanted) ? wanted : [...TABS.keys()].find(listedAt);
    if (first === undefined) this.colse();
    else this.changeTab(first);
  }

  override changeTab(tab = 0): void {
    if (tab === this.currIdx || !listedAt(tab)) return;
    this.currIdx = tab;
    super.changeTab(tab);
  }

  protected override fill(page: Node, tab: number): void {
    page.getComponent(BaseActivity)?.Show(listedAt(tab) ?? 0);
  }

  private chActH(ended: readonly number[]): void {
    if (ended.some((id) => FAMILY.includes(id))) this.colse();
  }
}
