import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { ActM } from '#s/m/activy/ActM';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { OpeningKind } from '#s/m/newAct/opnAct/kinds';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { WelfareKind } from '../ids';

const LEVEL_PAGE = 'p/m/newAct/opnAct/lvHpy/LvHpy';
const PAGES = [
  'p/m/newAct/welfre/dlyLog/DlyLog',
  'p/m/newAct/welfre/olRwd/OLRwd',
  LEVEL_PAGE,
  LEVEL_PAGE,
  'p/m/newAct/welfre/cdkey/CdKey',
];
const TABS_OF_KIND: Partial<Record<number, number[]>> = {
  [WelfareKind.signIn]: [0],
  [WelfareKind.online]: [1],
  [OpeningKind.levelGift]: [2, 3],
  [WelfareKind.giftCode]: [4],
};

/** The group's activities by tab: in the order of their ids, but a known kind keeps its tab when an earlier one is missing. */
function slotsOf(member: number): number[] {
  const slots = PAGES.map(() => 0);
  const group = ActM.I()
    .getChildActivitysByChild(member)
    .sort((a, b) => a - b);
  for (const [place, id] of group.entries()) {
    const tabs = TABS_OF_KIND[ActM.I().gActTypeById(id)] ?? [place];
    const tab = tabs.find((free) => !slots[free]) ?? tabs[0];
    if (tab in PAGES) slots[tab] = id;
  }
  return slots;
}

type Opening = [tab?: number, member?: number, jumpsToBadge?: boolean];

/** The window of the free rewards. */
export class Welfre extends PagedWindow<Opening> {
  static ShowAct(actId: number, jumpsToBadge = false): void {
    const tab = jumpsToBadge ? 0 : slotsOf(actId).indexOf(actId);
    UIMgr.I.showWindowFrameBig<Welfre>({ prefabName: 'p/m/newAct/welfre/Welfre' }, tab, actId, jumpsToBadge);
  }

  actId: number[] = [];
  actRed: number[] = [];
  protected readonly pages = PAGES.map((prefabName) => ({ prefabName }));
  private _tab = -1;

  override init([wanted = 0, member = 0, jumpsToBadge]: Opening): void {
    this.actId = member > 0 ? slotsOf(member) : [];
    if (!this.actId.some(Boolean)) {
      this.hideUI();
      return;
    }
    const shown = [...this.actId.keys()].filter((tab) => this.chHdBtn(this.actId[tab], tab));
    this.addRed();
    this.addE(EId.On_ActivityTimeChange, this.chActH);
    const isLit = (tab: number) => RDM.I.isRed(this.actRed[tab]);
    const first = shown.includes(wanted) ? wanted : shown[0];
    this.changeTab(jumpsToBadge && !isLit(first) ? (shown.find(isLit) ?? first) : first);
  }

  override changeTab(index = 0): void {
    const tab = index in PAGES ? index : 0;
    if (tab === this._tab) return;
    this._tab = tab;
    super.changeTab(tab);
  }

  protected override fill(page: Node, tab: number): void {
    page.getComponent(BaseActivity)?.Show(this.actId[tab]);
  }

  addRed(): void {
    this.actRed = this.actId.map((id) => id && RId.ActBase + id);
    for (const [tab, badge] of this.actRed.entries()) if (badge) RedDot.Add(badge, this.winframe.btns[tab]);
  }

  /** Answers whether the tab keeps its button. */
  chHdBtn(actId: number, tab: number): boolean {
    const runs = ActM.I().isOpenById(actId);
    if (!runs) this.hideBtn(tab);
    return runs;
  }

  chActH(ended: readonly number[]): void {
    for (const [tab, id] of this.actId.entries()) if (ended.includes(id)) this.hideBtn(tab);
  }

  hideUI(): void {
    this.colse();
  }
}
