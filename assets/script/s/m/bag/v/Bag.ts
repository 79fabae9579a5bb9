import type { Node } from '#engine';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import type { BagPg } from './BagPg';

const [BAG_TAB, MAIL_TAB] = [0, 1];

/** The bag window: the bag page, and the mail beside it. */
export class Bag extends WinBig {
  static get I(): Bag | null {
    return UIMgr.I.bigWindow(Bag);
  }

  /** `pageTab` is a tab of the bag page. */
  static Show(pageTab = 0): void {
    UIMgr.I.showWindowFrameBig({ prefabName: UI_PH.BagUI, selectedIndex: BAG_TAB, openTabIndex: pageTab }, BAG_TAB);
  }

  page!: BagPg;
  openTabIndex = 0;

  private mailPage: Node | null = null;

  override init(): void {
    this.page._openTabIndex = this.openTabIndex;
    this.changeTab(Math.min(this.selectedIndex ?? BAG_TAB, MAIL_TAB));
  }

  override changeTab(tab = BAG_TAB): void {
    const mail = tab !== BAG_TAB;
    super.changeTab(mail ? MAIL_TAB : BAG_TAB);
    this.page.node.active = !mail;
    this.mailPage?.destroy();
    if (!mail) return;
    const callFunc = (page: Node) => {
      this.mailPage?.destroy();
      this.mailPage = page;
      if (this.page.node.active) page.destroy();
    };
    UIMgr.I.createUi({ prefabName: 'p/m/mail/MailPg', parent: this.node, callFunc });
  }
}
