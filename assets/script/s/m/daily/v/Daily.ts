/*
 * Opens the daily window on a tab and, within it, on a page. `Show` hands its arguments to the
 * window manager, `changeTab` lets `choose` settle which tab can really be shown, and `fill`
 * passes the page on to the view of that tab. `currIndex` and `selIdx` keep the current tab and
 * activities page, which `DlyAct` reads and sets.
 */
import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RDM } from '#s/m/redDot/RDM';
import { DailyRed } from '#s/m/redDot/RId';
import { DailyFn, DailyPage, DailyTab } from '../ids';

type Opening = [tab?: DailyTab, page?: number, preferBadge?: boolean];

/**
 * The rows must keep the order of `DailyTab`: its values index this table, `DailyRed` and the
 * buttons of the frame alike.
 */
const TABS: {
  opensWith: DailyFn;
  prefabName: string;
  viewOf(node: Node): { upUi(page: number): void } | null | undefined;
}[] = [
  { opensWith: DailyFn.practice, prefabName: 'p/m/daily/practi/PracUI', viewOf: (node) => Views.PracUI.of(node) },
  { opensWith: DailyFn.escort, prefabName: 'p/m/daily/dlyAct/DlyAct', viewOf: (node) => Views.DlyAct.of(node) },
  { opensWith: DailyFn.board, prefabName: 'p/m/newAct/fndBao/xldx/XldxUi', viewOf: (node) => Views.XldxUi.of(node) },
  { opensWith: DailyFn.calendar, prefabName: 'p/m/actNte/ActNtP', viewOf: (node) => Views.ActNtP.of(node) },
  { opensWith: DailyFn.preview, prefabName: 'p/m/funOpn/FunOpen', viewOf: (node) => Views.FunOpen.of(node) },
];

/** The daily window: hosts practice, escort and trade run, the board, the calendar and the function preview. */
export class Daily extends PagedWindow<Opening> {
  declare static readonly I: Daily | null;

  /** `preferBadge`: when that tab has no news, the first that has. */
  static Show(tab = DailyTab.practice, page = 0, preferBadge = false): void {
    UIMgr.I.showWindowFrameBig<Daily>({ prefabName: UI_PH.RiChang, selectedIndex: tab }, tab, page, preferBadge);
  }

  currIndex = DailyTab.practice;
  selIdx = DailyPage.escort;

  protected readonly pages = TABS.map((page, tab) => ({ ...page, badge: DailyRed[tab] }));

  /** `opening` comes with a jump, not with a tap on a tab. */
  override changeTab(asked = DailyTab.practice, [, page = 0, preferBadge = false]: Opening = []): void {
    this.currIndex = this.choose(asked, preferBadge);
    // The page belongs to the tab asked for. If trade, page 1 of the activities, is asked for but
    // practice is chosen instead, practice gets page 0.
    super.changeTab(this.currIndex, [asked, this.currIndex === asked ? page : 0]);
  }

  protected override fill(node: Node, tab: DailyTab, [, page = 0]: Opening): void {
    TABS[tab].viewOf(node)?.upUi(page);
  }

  override checkBtnDisplay(tab: DailyTab): boolean {
    return OpenLmtM.canShow(TABS[tab].opensWith);
  }

  ChangeTitle(text: string): void {
    this.winframe.setTitle(text);
  }

  hide(): void {
    this.colse();
  }

  private choose(asked: DailyTab, preferBadge: boolean): DailyTab {
    // Hidden buttons drop out here, so a badge on a tab that is not shown cannot draw the window
    // there.
    const shown = [...TABS.keys()].filter((tab) => this.winframe.btns[tab].active);
    const tab = shown.includes(asked) ? asked : (shown[0] ?? DailyTab.practice);
    // The chosen tab stands first in the search, so its own badge wins over that of an earlier
    // tab. If none is red, it is kept.
    return (preferBadge ? [tab, ...shown].find((each) => RDM.I.isRed(DailyRed[each])) : tab) ?? tab;
  }
}
