import {
  Component,
  clamp,
  type EventHandler,
  instantiate,
  isValid,
  Node,
  NodePool,
  type Prefab,
  ScrollView,
  type Vec2,
} from '#engine';
import { centreAt, keepTemplate } from './listParts';

const DEFAULT_SCROLL_SECONDS = 0.3;

/** The measures of a list along its scroll direction ("line" = a row of a vertical list) and across it. */
interface Measures {
  horizontal: boolean;
  view: number;
  itemLength: number;
  pitch: number;
  perLine: number;
  crossPitch: number;
}

/**
 * A virtual list: any number of entries, shown through the few item nodes that cover the view.
 *
 * It stands on a node with a scroll view. An item serves many entries in its life, so the render callback fills it
 * wholly each time. Everything works before the node was ever active.
 */
export class List extends Component {
  /** Called with an item and the index of the entry that it is to show. */
  renderEvent: EventHandler<[item: Node, id: number]> | null = null;
  tmpNode: Node | null = null;
  tmpPrefab: Prefab | null = null;
  /** Holds the items, in the order of their entries, and nothing else. */
  content!: Node;
  /** Items side by side across the scroll direction; 0 for as many as fit. */
  lanes = 1;
  spacingX = 0;
  spacingY = 0;
  /** Before the first line and after the last. */
  paddingStart = 0;
  paddingEnd = 0;
  /** When all lines fit, each grows by up to this share of its length, so that they fill the view. */
  stretch = 0;

  private scrollView!: ScrollView;
  private count = 0;
  /** In the order of their ids. */
  private items = new Map<number, Node>();
  private readonly spares = new NodePool();
  private lastOffset = 0;

  get numItems(): number {
    return this.count;
  }

  /** Fills all shown items anew, before the write returns. */
  set numItems(count: number) {
    this._init();
    this.count = Math.max(0, Math.floor(count) || 0);
    this.layOut(this.offset);
  }

  /** The entries now shown, in order. */
  get displayData(): { id: number }[] {
    return [...this.items.keys()].map((id) => ({ id }));
  }

  override onLoad(): void {
    this._init();
  }

  override onEnd(): void {
    this.spares.clear();
  }

  /** Every other member calls it by itself. */
  _init(): void {
    if (this.scrollView) return;
    this.scrollView = this.node.need('', ScrollView);
    this.content ??= this.scrollView.content as Node;
    const { content } = this;
    if (this.tmpNode ?? this.tmpPrefab)
      this.tmpNode = keepTemplate(this.tmpNode ?? this.tmpPrefab!, this.node, content);
    content.clearChildren();
    content.$Layout?.destroy();
    this.lastOffset = 0;
    this.scrollView.scrollToOffset({ x: 0, y: 0 });
    content.on('position-changed', this.follow, this);
    this.port.on('size-changed', () => this.layOut(this.lastOffset, true), this);
  }

  setTemplateItem(template: Prefab | Node): void {
    this._init();
    if (template === this.tmpNode || template === this.tmpPrefab) return;
    if (this.tmpPrefab) this.tmpNode?.destroy();
    this.tmpPrefab = template instanceof Node ? null : template;
    this.tmpNode = keepTemplate(template, this.node, this.content);
    this.content.clearChildren();
    this.items = new Map();
    this.spares.clear();
  }

  /** Brings the entry to the start of the view, or as near as the content allows. */
  scrollTo(id: number, seconds = DEFAULT_SCROLL_SECONDS): void {
    const measures = this.measure();
    if (!measures || this.count === 0) return;
    const offset = Math.floor(clamp(id || 0, 0, this.count - 1) / measures.perLine) * measures.pitch;
    this.scrollView.scrollToOffset({ x: offset, y: offset }, this.node.activeInHierarchy ? seconds : 0);
  }

  /** Fills these entries again, as far as they are shown. */
  updateItem(ids: number | readonly number[]): void {
    for (const id of [ids].flat()) {
      const item = this.getItemByListId(id);
      if (item) this.renderEvent?.emit(item, id);
    }
  }

  updateAll(): void {
    this.updateItem([...this.items.keys()]);
  }

  getItemByListId(id: number): Node | null {
    const item = this.items.get(id);
    return isValid(item) ? item : null;
  }

  /** Where the item of an entry stands in the content. */
  _calcItemPos(id: number): Vec2 {
    const measures = this.measure();
    if (!measures || !this.tmpNode) return { x: 0, y: 0 };
    const { horizontal, perLine, pitch, crossPitch, itemLength } = measures;
    const along = this.paddingStart + Math.floor(id / perLine) * pitch + itemLength / 2;
    const across = ((id % perLine) - (perLine - 1) / 2) * crossPitch;
    const { x, y, width, height } = this.content.localRect;
    return horizontal
      ? centreAt(this.tmpNode, x + along, y + height / 2 - across)
      : centreAt(this.tmpNode, x + width / 2 + across, y + height - along);
  }

  private get port(): Node {
    return this.content.parent as Node;
  }

  private get offset(): number {
    const { x, y } = this.scrollView.getScrollOffset();
    return this.scrollView.horizontal ? -x : y;
  }

  private measure(): Measures | null {
    this._init();
    const { tmpNode, port } = this;
    if (!isValid(tmpNode) || !this.isValid) return null;
    const { horizontal } = this.scrollView;
    const x = { size: tmpNode.width * Math.abs(tmpNode.scaleX), gap: this.spacingX, room: port.width };
    const y = { size: tmpNode.height * Math.abs(tmpNode.scaleY), gap: this.spacingY, room: port.height };
    const [along, across] = horizontal ? [x, y] : [y, x];
    if (along.size + along.gap <= 0) {
      console.error(`the items of the list "${this.node.path}" have no size`);
      return null;
    }
    const crossPitch = across.size + across.gap;
    const perLine = this.lanes || Math.max(1, Math.floor((across.room + across.gap) / (crossPitch || across.room)));
    const itemLength = along.size + this.spareFor(Math.ceil(this.count / perLine), along);
    return { horizontal, view: along.room, itemLength, pitch: itemLength + along.gap, perLine, crossPitch };
  }

  /** What each line can take of the room that they leave. */
  private spareFor(lines: number, { size, gap, room }: { size: number; gap: number; room: number }): number {
    if (!this.stretch || !lines) return 0;
    const spare = room - this.paddingStart - this.paddingEnd - lines * size - (lines - 1) * gap;
    return clamp(spare / lines, 0, size * this.stretch);
  }

  /** Sizes the content and places every item. After a resize, items that keep their entry need no new filling. */
  private layOut(offset: number, keepFilled = false): void {
    const measures = this.measure();
    if (!measures) return;
    const { horizontal, perLine, pitch, itemLength, view } = measures;
    const lines = Math.ceil(this.count / perLine);
    const length = lines > 0 ? this.paddingStart + (lines - 1) * pitch + itemLength + this.paddingEnd : 0;

    this.content.off('position-changed', this.follow, this);
    this.content.setContentSize(horizontal ? length : this.port.width, horizontal ? this.port.height : length);
    // A redraw in the middle of a fling or a drag must not stop it.
    const moving = this.scrollView.isScrolling() || this.scrollView.isAutoScrolling();
    const stranded = offset > Math.max(0, length - view) + (moving ? view / 2 : 0);
    if (stranded || this.offset !== offset) this.scrollView.scrollToOffset({ x: offset, y: offset });
    this.content.on('position-changed', this.follow, this);

    const fresh = this.cover(measures);
    for (const [id, item] of this.items) item.position = this._calcItemPos(id);
    this.updateItem(keepFilled ? fresh : [...this.items.keys()]);
  }

  /** How many lines have items, and how many of those lie before the first line in view. */
  protected reach(linesInView: number): { behind: number; lines: number } {
    return { behind: 0, lines: linesInView + 1 };
  }

  protected follow(): void {
    const measures = this.measure();
    if (measures) this.updateItem(this.cover(measures));
  }

  /**
   * Gives an item to each entry in view, and answers the entries that had none. The number of lines stays the same
   * while the list scrolls, so that an item that leaves at one end comes straight back at the other.
   */
  private cover({ horizontal, view, pitch, itemLength, perLine }: Measures): number[] {
    this.lastOffset = this.offset;
    const { behind, lines } = this.reach(Math.ceil(view / pitch));
    const firstLine = Math.max(0, Math.floor((this.lastOffset - this.paddingStart - itemLength) / pitch) + 1 - behind);
    const first = firstLine * perLine;
    const end = Math.min(this.count, first + lines * perLine);

    const old = this.items;
    const leaving = [...old].filter(([id, item]) => (id < first || id >= end) && item.isValid).map(([, item]) => item);
    const fresh: number[] = [];
    this.items = new Map();
    for (let id = first; id < end; id++) {
      const kept = old.get(id);
      const item = isValid(kept) ? kept : (leaving.pop() ?? this.spares.get() ?? instantiate(this.tmpNode!));
      this.items.set(id, item);
      if (this.stretch) item[horizontal ? 'width' : 'height'] = itemLength;
      if (item === kept) continue;
      fresh.push(id);
      item.position = this._calcItemPos(id);
      item.active = true;
      item.parent = this.content;
    }
    for (const item of leaving) this.spares.put(item);
    if (fresh.length > 0) for (const item of this.items.values()) item.setSiblingIndex(this.items.size);
    return fresh;
  }
}
