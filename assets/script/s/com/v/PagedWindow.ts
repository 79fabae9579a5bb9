import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';

export interface Page {
  prefabName: string;
  /** The function that must be open. */
  opensWith: number;
  badge: number;
}

/** Base of a big window that loads each tab's page on its first visit, and keeps it. */
export abstract class PagedWindow extends WinBig {
  /** The holders, in the order of the tabs. */
  tabs: Node[] = [];

  protected abstract readonly pages: readonly Page[];
  private readonly asked = new Set<number>();

  override init([tab]: [tab?: number]): void {
    this.markTabs();
    this.changeTab(tab);
  }

  protected markTabs(): void {
    for (const [index, { badge }] of this.pages.entries()) RedDot.Add(badge, this.winframe.btns[index]);
  }

  override changeTab(wanted = 0): void {
    const tab = wanted in this.pages ? wanted : 0;
    for (const [index, holder] of this.tabs.entries()) holder.active = index === tab;
    super.changeTab(tab);
    if (!this.asked.has(tab)) UIMgr.I.createUi({ prefabName: this.pages[tab].prefabName, parent: this.tabs[tab] });
    this.asked.add(tab);
  }

  override gateOf(tab: number): number | undefined {
    return this.pages[tab].opensWith;
  }
}
