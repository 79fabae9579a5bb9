import { clamp, type EventHandler, instantiate, isValid, type Node, NodePool, type Prefab, ScrollView } from '#engine';
import { DAN } from '#m/cmp/DAN';
import { centreAt, keepTemplate } from '#m/cmp/listParts';
import { Taps } from '#m/ui/Taps';
import { throttleFn } from '#m/uts/callGuards';

export enum ArrowButtons {
  NONE = 0,
  HAS = 1,
}

/** Where an entry lies, seen from the view. */
enum Side {
  inView = 0,
  beforeStart = 1,
  beyondEnd = 2,
}

/** Items beyond those that fit in the view: one cut at each edge, and one waiting behind each edge. */
const SPARE_ITEMS = 4;
const ARROW_UPDATE_MS = 200;
const ARROW_SCROLL_SECONDS = 0.1;

/**
 * A scroll view of one row or column that shows a long list through a bounded set of items.
 *
 * Unlike `List`, a new `numItems` does not refill the items in use: `UpdateItem` does.
 */
export class ScrollViewSingle extends ScrollView {
  /** Called with an item and the index of the entry that it is to show. */
  renderEvent: EventHandler<[item: Node, index: number]> | null = null;
  /** Called whenever a scroll ends. */
  onReachBottom: EventHandler | null = null;
  /** A template in the layout; it wins over any that code passes. */
  tempNode: Node | null = null;
  hasArBtn = ArrowButtons.NONE;
  /** Towards the start and towards the end; each may have a child "red", its badge. */
  leftArBtn: Node | null = null;
  rightArBtn: Node | null = null;

  itemprefab: Node | null = null;
  /** The view port; set with the template. */
  viewMask: Node | null = null;
  /** The indexes of the entries that carry a badge. */
  scrollRedList: number[] = [];
  /** In the order of their entries. */
  readonly itemActiveList: Node[] = [];

  private readonly itemDeactivePool = new NodePool();
  private dataCount = 0;
  /** The entry that the first item shows. */
  private firstIndex = 0;
  /** An item's length and the gap after it. */
  private spacing = 0;
  private spacPading = 0;
  private paddingTop = 0;
  private paddingBtm = 0;
  private lastCheckedAt = 0;

  get maxItemCount(): number {
    return this.spacing > 0 ? Math.floor(this.viewLength / this.spacing) + SPARE_ITEMS : SPARE_ITEMS;
  }

  /** The first entry shown, and one past the last. */
  get curShowItemIndex(): [first: number, end: number] {
    return [this.firstIndex, this.firstIndex + this.itemActiveList.length];
  }

  get numItems(): number {
    return this.dataCount;
  }

  set numItems(count: number) {
    if (!this.itemprefab) {
      this.setTemplateItem(null, count);
      return;
    }
    if (!(count > 0) || this.dataCount === 0) this.ClearData();
    if (!(count > 0)) return;
    this.dataCount = count;
    this.contentLength = this.paddingTop + count * this.spacing + this.paddingBtm - this.spacPading;
    while (this.itemActiveList.length > 0 && this.curShowItemIndex[1] > count) this.takeBackLast();
    if (this.position > this.farthest && !this.isScrolling()) this.jumpTo(this.farthest);
    this.fillView();
    if (this.leftArBtn && this.rightArBtn && this.farthest === 0)
      this.leftArBtn.active = this.rightArBtn.active = false;
  }

  override onLoad(): void {
    if (this.leftArBtn && this.rightArBtn && this.hasArBtn === ArrowButtons.HAS) {
      this.node.on('scrolling', throttleFn(this.m_scrolling, ARROW_UPDATE_MS), this);
      Taps.I.clk(this.leftArBtn, this.scrollLTOnce, this);
      Taps.I.clk(this.rightArBtn, this.scrollRBOnce, this);
    }
    this.node.getOrAddComponent(DAN);
    this.node.on('scroll-ended', () => this.onReachBottom?.emit(), this);
  }

  override onEnd(): void {
    this.itemDeactivePool.clear();
  }

  hadPrefab(): boolean {
    return this.itemprefab !== null;
  }

  setTemplateItem(template: Prefab | Node | null, count = 0): void {
    const { content } = this;
    const given = this.tempNode ?? template;
    this.viewMask = content?.parent ?? null;
    if (!given || !content) return;
    const item = keepTemplate(given, this.node, content);
    this.takeOverLayout(content);
    const spacing = (this.horizontal ? item.width : item.height) + this.spacPading;
    if (spacing <= 0) {
      console.error(`the items of the list "${this.node.path}" have no size`);
      return;
    }
    this.ClearData();
    this.itemDeactivePool.clear();
    this.itemprefab = item;
    this.spacing = spacing;
    content.on('position-changed', this.UpdateItemPos, this);
    this.viewMask?.on('size-changed', this.fillView, this);
    this.numItems = count;
  }

  /** Empties the view and puts the content at its start. */
  ClearData(): void {
    while (this.itemActiveList.length > 0) this.takeBackLast();
    this.dataCount = this.firstIndex = this.lastCheckedAt = 0;
    this.contentLength = 0;
    this.jumpTo(0);
  }

  /** Fills the entry's item again, if it has one. */
  UpdateItem(index: number): void {
    const item = this.itemActiveList[index - this.firstIndex];
    if (isValid(item)) this.renderEvent?.emit(item, index);
  }

  /** Brings the entry to the start of the view, or as near as the content allows. */
  scrollToIndex(index: number, seconds = 0): void {
    this.jumpTo(index * this.spacing, seconds);
  }

  /** Notes which entries carry a badge, so that an arrow can tell of those that lie out of view. */
  updateRedLi<Entry>(entries: readonly Entry[], hasBadge: (entry: Entry) => unknown): void {
    this.scrollRedList = entries.flatMap((entry, index) => (hasBadge(entry) ? [index] : []));
    this.m_scrolling();
  }

  /** Brings the arrows and their badges up to date. */
  m_scrolling(): void {
    if (!isValid(this.leftArBtn) || !isValid(this.rightArBtn)) return;
    const badged = this.scrollRedList.map((index) => this.checkScrolPos(index));
    showArrow(this.leftArBtn, this.position > 1, badged.includes(Side.beforeStart));
    showArrow(this.rightArBtn, this.position < this.farthest - 1, badged.includes(Side.beyondEnd));
  }

  checkScrolPos(index: number): Side {
    const start = index * this.spacing;
    const end = start + this.spacing - this.spacPading;
    // In a row an entry counts as out of view as soon as its badge, at its right edge, is.
    if ((this.horizontal ? end : start) > this.position + this.viewLength) return Side.beyondEnd;
    return this.position > end + (this.horizontal ? -1 : 2) * this.spacPading ? Side.beforeStart : Side.inView;
  }

  scrollLTOnce(): void {
    this.jumpTo(this.position - this.viewLength, ARROW_SCROLL_SECONDS);
    this.m_scrolling();
  }

  scrollRBOnce(): void {
    this.jumpTo(this.position + this.viewLength, ARROW_SCROLL_SECONDS);
    this.m_scrolling();
  }

  private get viewLength(): number {
    const port = this.content?.parent ?? this.node;
    return this.horizontal ? port.width : port.height;
  }

  private set contentLength(length: number) {
    if (this.content) this.content[this.horizontal ? 'width' : 'height'] = length;
  }

  /** How far the view has moved from the start of the content. */
  private get position(): number {
    return this.horizontal ? this.offset.x : this.offset.y;
  }

  private get farthest(): number {
    return this.getMaxScrollOffset()[this.horizontal ? 'x' : 'y'];
  }

  private jumpTo(position: number, seconds = 0): void {
    this.scrollToOffset({ x: position, y: position }, seconds);
  }

  /** Gaps and margins are set as a layout on the content; from here on this view places the items. */
  private takeOverLayout(content: Node): void {
    const layout = content.$Layout;
    if (!layout) return;
    [this.spacPading, this.paddingTop, this.paddingBtm] = this.horizontal
      ? [layout.spacingX, layout.paddingLeft, layout.paddingRight]
      : [layout.spacingY, layout.paddingTop, layout.paddingBottom];
    layout.destroy();
  }

  private UpdateItemPos(): void {
    if (Math.abs(this.position - this.lastCheckedAt) >= this.spacing / 4) this.fillView();
  }

  /** Items come when they are within half a step of the view, and go a whole step further out, so that a trembling thumb swaps none. */
  private fillView(): void {
    const { itemActiveList: items, spacing, dataCount } = this;
    this.lastCheckedAt = this.position;
    const from = this.position - this.paddingTop;
    const first = clamp(Math.floor(from / spacing - 0.5), 0, dataCount);
    const end = clamp(Math.ceil((from + this.viewLength) / spacing + 0.5), first, dataCount);

    while (items.length > 0 && this.firstIndex < first - 1) this.takeBackFirst();
    while (items.length > 0 && this.curShowItemIndex[1] > end + 1) this.takeBackLast();
    if (items.length === 0) this.firstIndex = first;
    while (this.firstIndex > first) {
      if (items.length >= this.maxItemCount) this.takeBackLast();
      this.UnshiftItem();
    }
    // The count is read anew each round: a render callback may change it.
    while (this.curShowItemIndex[1] < Math.min(end, this.dataCount)) {
      if (items.length >= this.maxItemCount) this.takeBackFirst();
      this.PopItem();
    }
  }

  private PopItem(): void {
    const index = this.curShowItemIndex[1];
    this.itemActiveList.push(this.GetItem(index));
    this.UpdateItem(index);
  }

  private UnshiftItem(): void {
    this.itemActiveList.unshift(this.GetItem(--this.firstIndex));
    this.UpdateItem(this.firstIndex);
  }

  private GetItem(index: number): Node {
    const item = this.itemDeactivePool.get() ?? instantiate(this.itemprefab as Node);
    const along = index * this.spacing + this.paddingTop + (this.spacing - this.spacPading) / 2;
    item.position = this.horizontal ? centreAt(item, along, 0) : centreAt(item, 0, -along);
    item.active = true;
    item.parent = this.content;
    return item;
  }

  private takeBackFirst(): void {
    this.firstIndex++;
    this.itemDeactivePool.put(this.itemActiveList.shift() as Node);
  }

  private takeBackLast(): void {
    this.itemDeactivePool.put(this.itemActiveList.pop() as Node);
  }
}

function showArrow(arrow: Node, shown: boolean, badged: boolean): void {
  arrow.active = shown;
  const badge = arrow.getChildByName('red');
  if (badge) badge.active = badged;
}
