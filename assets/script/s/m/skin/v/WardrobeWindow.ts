import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import type { RId } from '#s/m/redDot/RId';
import type { SKINTYPE } from '../kinds';
import { Skin } from './Skin';
import { SuitPage } from './SuitPage';

export interface WardrobeTab {
  prefabName: string;
  kind: SKINTYPE;
  badge: RId;
  opensWith?: number;
}

/** The id is that of a suit; on the tab of single skins, of a skin. */
export type Opening = [tab?: number, id?: number];

/** Base of the two windows of the role's looks. A tab's page is made on its first visit, and kept. */
export class WardrobeWindow extends WinBig {
  tabs: Node[] = [];

  protected readonly pages: readonly WardrobeTab[] = [];
  private readonly asked = new Set<number>();

  override init([tab, id]: Opening): void {
    for (const [at, { badge }] of this.pages.entries()) RedDot.Add(badge, this.winframe.btns[at]);
    this.showTab(tab, id);
  }

  override changeTab(tab?: number): void {
    this.showTab(tab);
  }

  private showTab(wanted = 0, id = 0): void {
    const tab = wanted in this.pages ? wanted : 0;
    const parent = this.tabs[tab];
    const { prefabName, kind } = this.pages[tab];
    for (const holder of this.tabs) holder.active = holder === parent;
    super.changeTab(tab);
    const fill = (page?: Node) => (page?.getComponent(SuitPage) ?? page?.getComponent(Skin))?.initData(id, kind);
    if (!this.asked.has(tab)) UIMgr.I.createUi({ prefabName, parent, callFunc: fill });
    this.asked.add(tab);
  }

  override gateOf(tab: number): number | undefined {
    return this.pages[tab].opensWith;
  }

  hide(): void {
    this.onClose();
  }
}
