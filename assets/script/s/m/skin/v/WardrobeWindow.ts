import type { Node } from '#engine';
import { type Page, PagedWindow } from '#s/com/v/PagedWindow';
import type { SKINTYPE } from '../kinds';
import { Skin } from './Skin';
import { SuitPage } from './SuitPage';

export interface WardrobeTab extends Page {
  kind: SKINTYPE;
}

/** The id is that of a suit; on the tab of single skins, of a skin. */
export type Opening = [tab?: number, id?: number];

/** Base of the two windows of the role's looks. */
export abstract class WardrobeWindow extends PagedWindow<Opening> {
  protected abstract override readonly pages: readonly WardrobeTab[];

  override init(opening: Opening): void {
    this.markTabs();
    super.changeTab(opening[0], opening);
  }

  /** A window that is asked for again passes over the id. */
  override changeTab(tab?: number): void {
    super.changeTab(tab);
  }

  protected override fill(page: Node, tab: number, [, id = 0]: Opening, isNew: boolean): void {
    const { kind } = this.pages[tab];
    if (isNew) (page.getComponent(SuitPage) ?? page.getComponent(Skin))?.initData(id, kind);
  }

  hide(): void {
    this.onClose();
  }
}
