import { type Node, ScrollView } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Taps } from '#m/ui/Taps';

/** Shows an arrow at each end of a scroll view while more content lies that way; a tap on it scrolls by a page. */
export abstract class ScrollArrows extends CmpBse {
  /** When both arrows would show, only one does. */
  onlyOneBtn = false;
  /** False leaves the arrows' taps to the view. */
  isClick = true;

  protected abstract readonly axis: 'x' | 'y';
  protected readonly pageSeconds: number = 0.2;
  /** Towards the start and towards the end. */
  protected abstract get arrows(): [Node | null, Node | null];
  protected abstract get itemLength(): number;

  get sv(): ScrollView | null {
    return this.getComponent(ScrollView);
  }

  override start(): void {
    const [back, forward] = this.arrows;
    this.node.on('scrolling', this.setBtnActive, this);
    const content = this.sv?.content;
    for (const node of [content, content?.parent]) node?.on('size-changed', this.setBtnActive, this);
    if (this.isClick && back) Taps.I.clk(back, () => this.turnPage(-1), this);
    if (this.isClick && forward) Taps.I.clk(forward, () => this.turnPage(1), this);
    this.setBtnActive();
  }

  ScrollTo(index: number, seconds = 0): void {
    this.scrollTo(index * this.itemLength, seconds);
  }

  setBtnActive(): void {
    const [back, forward] = this.arrows;
    const { sv } = this;
    if (!sv || !back || !forward) return;
    const margin = this.itemLength / 2;
    const before = this.offset > margin;
    const beyond = this.offset < sv.getMaxScrollOffset()[this.axis] - margin;
    const crowded = this.onlyOneBtn && before && beyond;
    back.active = before && !(crowded && this.axis === 'x');
    forward.active = beyond && !(crowded && this.axis === 'y');
  }

  protected turnPage(direction: number): void {
    const port = this.sv?.content?.parent;
    if (port) this.scrollTo(this.offset + direction * (this.axis === 'x' ? port.width : port.height), this.pageSeconds);
  }

  private get offset(): number {
    const { x = 0, y = 0 } = this.sv?.getScrollOffset() ?? {};
    return this.axis === 'x' ? -x : y;
  }

  private scrollTo(offset: number, seconds: number): void {
    this.sv?.scrollToOffset({ x: 0, y: 0, [this.axis]: offset }, seconds);
  }
}
