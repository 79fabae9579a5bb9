import type { Node } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';
import { BagFn, BagWindowTab } from '../ids';
import { BagPg } from './BagPg';

/** What follows the tab is for its page. */
type Opening = [tab?: number, ...choice: number[]];

/** The bag window: the bag page, and beside it the mail, combining and refining. */
export class Bag extends PagedWindow<Opening> {
  declare static readonly I: Bag | null;

  /** `pageTab` is a tab of the bag page. */
  static Show(pageTab = 0): void {
    const tab = BagWindowTab.bag;
    UIMgr.I.showWindowFrameBig<Bag>({ prefabName: UI_PH.BagUI, selectedIndex: tab }, tab, pageTab);
  }

  /** `choice` is what `stData` of the page takes. */
  static ShowCombine(...choice: number[]): void {
    const tab = BagWindowTab.combine;
    UIMgr.I.showWindowFrameBig<Bag>({ prefabName: UI_PH.BagUI, selectedIndex: tab }, tab, ...choice);
  }

  static ShowRefine(): void {
    UIMgr.I.showWindowFrameBig<Bag>(
      { prefabName: UI_PH.BagUI, selectedIndex: BagWindowTab.refine },
      BagWindowTab.refine,
    );
  }

  page!: BagPg;

  protected readonly pages: readonly Page[] = [
    {},
    { prefabName: 'p/m/mail/MailPg', badge: RId.Mail_Btn, isBuiltAnew: true },
    { prefabName: 'p/m/bag/StickP', opensWith: BagFn.combine, badge: RId.Stick_Tab, isBuiltAnew: true },
    { prefabName: 'p/m/bag/TunPan', opensWith: BagFn.refine, badge: RId.Bag_TunJin_Tab, isBuiltAnew: true },
  ];

  override init(opening: Opening): void {
    this.page._openTabIndex = BagPg.lastOpenTab;
    super.init(opening);
  }

  override changeTab(tab = BagWindowTab.bag, opening: Opening = []): void {
    super.changeTab(tab, opening);
    const [, pageTab] = opening;
    if (tab !== BagWindowTab.bag || !pageTab) return;
    this.page._openTabIndex = pageTab;
    if (this.page.started) this.page.changeTab(pageTab);
  }

  protected override fill(page: Node, _tab: number, [, ...choice]: Opening): void {
    Views.StickP.of(page)?.stData(...choice);
    Views.MailPg.of(page)?.showPage(choice[0]);
  }
}
