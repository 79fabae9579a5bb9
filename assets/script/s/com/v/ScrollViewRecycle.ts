import { type Component, type Node, ScrollView } from '#engine';
import { List } from '#m/cmp/List';
import { ResMgr } from '#m/mgr/ResMgr';

declare module '#engine/scene/Node' {
  interface Node {
    /** On an item of a `ScrollViewRecycle`: the index of its record. */
    itemIndex?: number;
  }
}

type RecordView = Component & { setData?(record: unknown, index: number): void };

/** Lines kept beyond the view, for each of `switchNum`. */
const SPARE_LINES = 3;

/** A `List` that is given records, and hands each to `setData` of its item's view. */
export class ScrollViewRecycle extends List {
  /** Without one nothing is laid out. */
  type: 'vertical' | 'horizontal' | null = null;
  /** The first items come one in a frame. */
  isFrameLoading = false;
  /** How many items there are; 0 for as many as the view needs. */
  showNum = 0;
  /** How many items stay behind the view before they are used again. */
  switchNum = 1;
  /** The item's layout, where `node_itemP` gives none. */
  itemPath = '';
  itemComponent = '';
  node_itemP: Node | null = null;

  private _data: readonly unknown[] = [];
  private _scrollingData: (() => void) | null = null;
  private _initDataIndex = 0;
  private isSetUp = false;
  /** While the first items come: how many there may be. */
  private allowed = Number.POSITIVE_INFINITY;

  /** Sets the list up; other records than it holds only update it. */
  handleData(records: readonly unknown[], startIndex = 0, onScrolling: (() => void) | null = null): void {
    if (this._data.length > 0 && records !== this._data) {
      this.updateData(records, onScrolling);
      return;
    }
    this._initDataIndex = startIndex;
    this._data = records;
    this._scrollingData = onScrolling;
    if (!this.type) return;
    if (this.tmpNode) this.begin();
    else ResMgr.I.getPrefab(this.itemPath, (item) => [this.setTemplateItem(item), this.begin()], this);
  }

  updateData(records: readonly unknown[], onScrolling = this._scrollingData): void {
    this._data = records;
    this._scrollingData = onScrolling;
    if (this.type) this.numItems = records.length;
  }

  scrollToOffsetLen(index: number): void {
    this.scrollTo(index, 0);
  }

  /** The content's own layout only tells the margins and the spacing. */
  override _init(): void {
    if (!this.isSetUp) {
      this.isSetUp = true;
      const scroll = this.node.need('', ScrollView);
      const horizontal = this.type === 'horizontal';
      scroll.horizontal = horizontal;
      scroll.vertical = !horizontal;
      this.tmpNode ??= this.node_itemP;
      const layout = scroll.content?.$Layout;
      if (layout) {
        this.spacingX = layout.spacingX;
        this.spacingY = layout.spacingY;
        this.paddingStart = horizontal ? layout.paddingLeft : layout.paddingTop;
        this.paddingEnd = horizontal ? layout.paddingRight : layout.paddingBottom;
      }
      scroll.content?.on('position-changed', () => this._scrollingData?.(), this);
    }
    super._init();
  }

  override updateItem(ids: number | readonly number[]): void {
    for (const index of [ids].flat()) {
      const item = this.getItemByListId(index);
      if (!item) continue;
      item.itemIndex = index;
      item.getComponent<RecordView>(this.itemComponent)?.setData?.(this._data[index], index);
    }
  }

  override update(): void {
    if (this.allowed === Number.POSITIVE_INFINITY) return;
    const before = this.displayData.length;
    this.allowed++;
    this.follow();
    if (this.displayData.length === before) this.allowed = Number.POSITIVE_INFINITY;
  }

  protected override reach(linesInView: number): { behind: number; lines: number } {
    const lines = Math.min(this.allowed, this.showNum || linesInView + SPARE_LINES * this.switchNum);
    return { behind: Math.max(0, Math.min(this.switchNum, lines - linesInView - 1)), lines };
  }

  private begin(): void {
    if (this.isFrameLoading) this.allowed = 1;
    this.numItems = this._data.length;
    this.scrollToOffsetLen(this._initDataIndex);
  }
}
