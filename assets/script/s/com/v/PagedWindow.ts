import { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';

export interface Page {
  /** None for a page that is put on its holder in another way. */
  prefabName?: string;
  /** The function that must be open. */
  opensWith?: number;
  badge?: number;
  /** Built on each visit, and gone when its tab is left. */
  isBuiltAnew?: boolean;
}

interface Slot<Opening> {
  /** What the last visit has asked for. */
  opening: Opening;
  page?: Node;
}

/** Base of a big window that loads each tab's page on its first visit, and keeps it. */
export abstract class PagedWindow<Opening extends [tab?: number, ...unknown[]] = [tab?: number]> extends WinBig {
  /** The holders, in the order of the tabs. A layout binds them only to draw on them, or over them. */
  tabs: Node[] = [];

  protected abstract readonly pages: readonly Page[];
  /** By tab, the page that is there or on its way. */
  private readonly slots: (Slot<Opening> | undefined)[] = [];

  override init(opening: Opening): void {
    this.markTabs();
    this.changeTab(opening[0], opening);
  }

  protected markTabs(): void {
    for (const [index, { badge }] of this.pages.entries()) {
      if (badge !== undefined) RedDot.Add(badge, this.winframe.btns[index]);
    }
  }

  /** `opening` comes with a call that opens the window or asks for it again, not with a tap on a tab. */
  override changeTab(wanted = 0, opening: Opening = [] as unknown[] as Opening): void {
    const tab = wanted in this.pages ? wanted : 0;
    for (const [index, { isBuiltAnew }] of this.pages.entries()) {
      if (isBuiltAnew) this.drop(index);
      this.tabs[index] ??= Object.assign(new Node(`page${index}`), { parent: this.node });
      this.tabs[index].active = index === tab;
    }
    super.changeTab(tab);
    this.showPage(tab, opening);
  }

  /** Tells a page what to show: when it has come (before its `start`), and on each later visit. */
  protected fill(_page: Node, _tab: number, _opening: Opening, _isNew: boolean): void {}

  /** The next visit builds the page anew. */
  protected drop(tab: number): void {
    this.slots[tab] = undefined;
    this.tabs[tab]?.clearChildren();
  }

  override gateOf(tab: number): number | undefined {
    return this.pages[tab].opensWith;
  }

  private showPage(tab: number, opening: Opening): void {
    const { prefabName } = this.pages[tab];
    const known = this.slots[tab];
    if (!prefabName) return;
    if (known) {
      known.opening = opening;
      if (known.page) this.fill(known.page, tab, opening, false);
      return;
    }
    const slot: Slot<Opening> = { opening };
    this.slots[tab] = slot;
    const callFunc = (page: Node) => {
      slot.page = page;
      if (this.slots[tab] === slot) this.fill(page, tab, slot.opening, true);
      else page.destroy();
    };
    UIMgr.I.createUi({ prefabName, parent: this.tabs[tab], callFunc });
  }
}
