import type { Node } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { BagFn, BagWindowTab } from '../ids';
import { BagPg } from './BagPg';

/** The pages beside the bag's own. */
const HOSTED: Partial<Record<number, { prefabName: string; opensWith?: BagFn; badge?: RId }>> = {
  [BagWindowTab.mail]: { prefabName: 'p/m/mail/MailPg', badge: RId.Mail_Btn },
  [BagWindowTab.combine]: { prefabName: 'p/m/bag/StickP', opensWith: BagFn.combine, badge: RId.Stick_Tab },
  [BagWindowTab.refine]: { prefabName: 'p/m/bag/TunPan', opensWith: BagFn.refine, badge: RId.Bag_TunJin_Tab },
};

/** The bag window: the bag page, and beside it the mail, combining and refining. */
export class Bag extends WinBig {
  declare static readonly I: Bag | null;

  /** `pageTab` is a tab of the bag page. */
  static Show(pageTab = 0): void {
    const tab = BagWindowTab.bag;
    UIMgr.I.showWindowFrameBig<Bag>({ prefabName: UI_PH.BagUI, selectedIndex: tab, openTabIndex: pageTab }, tab);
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
  openTabIndex = 0;

  private hosted: Node | null = null;
  private shownTab = BagWindowTab.bag;

  override init(args: number[]): void {
    this.page._openTabIndex = this.openTabIndex || BagPg.lastOpenTab;
    for (const [tab, button] of this.winframe.btns.entries()) {
      const badge = HOSTED[tab]?.badge;
      if (badge) RedDot.Add(badge, button);
    }
    this.changeTab(this.selectedIndex, args);
  }

  override gateOf(tab: number): number | undefined {
    return HOSTED[tab]?.opensWith;
  }

  /** `args` come with a jump, and begin with the tab. */
  override changeTab(wanted = 0, args: number[] = []): void {
    const prefabName = HOSTED[wanted]?.prefabName;
    const tab = prefabName ? wanted : BagWindowTab.bag;
    super.changeTab(tab);
    this.shownTab = tab;
    this.page.node.active = !prefabName;
    this.hosted?.destroy();
    if (!prefabName) return;
    const callFunc = (page: Node) => {
      if (this.shownTab !== tab) {
        page.destroy();
        return;
      }
      this.hosted?.destroy();
      this.hosted = page;
      Views.StickP.of(page)?.stData(...args.slice(1));
      Views.MailPg.of(page)?.showPage(args[1]);
    };
    UIMgr.I.createUi({ prefabName, parent: this.node, callFunc });
  }
}
