import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { RDM } from '#s/m/redDot/RDM';
import { RedDot } from '#s/m/redDot/RedDot';
import { DailyRed } from '#s/m/redDot/RId';
import { DailyFn, DailyPage, DailyTab } from '../ids';

type Opening = [tab?: DailyTab, page?: number, preferBadge?: boolean];

const TABS: {
  opensWith: DailyFn;
  path: string;
  viewOf(node: Node): { upUi(page: number): void } | null | undefined;
}[] = [
  { opensWith: DailyFn.practice, path: 'p/m/daily/practi/PracUI', viewOf: (node) => Views.PracUI.of(node) },
  { opensWith: DailyFn.escort, path: 'p/m/daily/dlyAct/DlyAct', viewOf: (node) => Views.DlyAct.of(node) },
  { opensWith: DailyFn.board, path: 'p/m/newAct/fndBao/xldx/XldxUi', viewOf: (node) => Views.XldxUi.of(node) },
  { opensWith: DailyFn.calendar, path: 'p/m/actNte/ActNtP', viewOf: (node) => Views.ActNtP.of(node) },
  { opensWith: DailyFn.preview, path: 'p/m/funOpn/FunOpen', viewOf: (node) => Views.FunOpen.of(node) },
];

/** The daily window: hosts practice, escort and trade run, the board, the calendar and the function preview. */
export class Daily extends WinBig {
  declare static readonly I: Daily | null;

  /** `preferBadge`: when that tab has no news, the first that has. */
  static Show(tab = DailyTab.practice, page = 0, preferBadge = false): void {
    UIMgr.I.showWindowFrameBig<Daily>({ prefabName: UI_PH.RiChang, selectedIndex: tab }, tab, page, preferBadge);
  }

  tabs: Node[] = [];
  currIndex = DailyTab.practice;
  selIdx = DailyPage.escort;

  /** By tab, the sub-page last asked for; a tab is here once its page is on its way. */
  private readonly wanted = new Map<DailyTab, number>();

  override init(opening: Opening): void {
    for (const [tab, { opensWith }] of TABS.entries()) {
      if (DailyRed[tab]) RedDot.Add(DailyRed[tab], this.winframe.btns[tab]);
      this.winframe.showTab(tab, OpenLmtM.canShow(opensWith));
    }
    this.changeTab(opening[0], opening);
  }

  /** `opening` comes with a jump, not with a tap on a tab. */
  override changeTab(asked = DailyTab.practice, [, page = 0, preferBadge = false]: Opening = []): void {
    const tab = this.choose(asked, preferBadge);
    const isNew = !this.wanted.has(tab);
    this.wanted.set(tab, tab === asked ? page : 0);
    this.currIndex = tab;
    for (const [index, holder] of this.tabs.entries()) holder.active = index === tab;
    super.changeTab(tab);
    const parent = this.tabs[tab];
    const show = (node: Node) => TABS[tab].viewOf(node)?.upUi(this.wanted.get(tab) ?? 0);
    if (isNew) UIMgr.I.createUi({ prefabName: TABS[tab].path, parent, callFunc: show });
    else parent.children.forEach(show);
  }

  override gateOf(tab: DailyTab): number | undefined {
    return TABS[tab].opensWith;
  }

  ChangeTitle(text: string): void {
    this.winframe.setTitle(text);
  }

  hide(): void {
    this.colse();
  }

  private choose(asked: DailyTab, preferBadge: boolean): DailyTab {
    const shown = [...TABS.keys()].filter((tab) => this.winframe.btns[tab].active);
    const tab = shown.includes(asked) ? asked : (shown[0] ?? DailyTab.practice);
    return (preferBadge ? [tab, ...shown].find((each) => RDM.I.isRed(DailyRed[each])) : tab) ?? tab;
  }
}
