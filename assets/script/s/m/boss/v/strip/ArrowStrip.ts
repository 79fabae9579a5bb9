import type { Node } from '#engine';
import type { List } from '#m/cmp/List';
import type { ScrollView_LR } from '#m/com/ScrollView_LR';
import { CmpBse } from '#m/ui/CmpBse';

const SCROLL_SECONDS = 0.1;

/** A row that scrolls between two arrows. An arrow has a badge while a marked item lies beyond it. */
export class ArrowStrip extends CmpBse {
  list!: List;
  bossSV!: ScrollView_LR;
  prevRedDot!: Node;
  nextRedDot!: Node;

  private marks: readonly boolean[] = [];

  override onLoad(): void {
    this.list.node.on('scrolling', this.upRedDot, this);
  }

  /** One entry for each item. */
  show(marks: readonly boolean[]): void {
    this.marks = marks;
    if (this.list.numItems === marks.length) this.list.updateAll();
    else this.list.numItems = marks.length;
    this.upRedDot();
  }

  /** With its neighbour before it. */
  bringIntoView(index: number): void {
    this.scheduleOnce(() => this.bossSV.ScrollTo(Math.max(0, index - 1), SCROLL_SECONDS), SCROLL_SECONDS);
  }

  private upRedDot(): void {
    const { itemWidth, sv } = this.bossSV;
    const first = -(sv?.getScrollOffset().x ?? 0) / itemWidth;
    const end = first + this.list.node.width / itemWidth;
    this.prevRedDot.active = this.marks.some((marked, index) => marked && index + 0.5 < first);
    this.nextRedDot.active = this.marks.some((marked, index) => marked && index + 0.5 > end);
  }
}
