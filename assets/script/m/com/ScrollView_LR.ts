/*
 * Binds the shared arrow paging to the x axis: both handlers ask for one page, back as -1 and on
 * as 1, while the getters supply nodes and item length.
 */
import type { Node } from '#engine';
import { ScrollArrows } from './ScrollArrows';

/** The arrows of a horizontal scroll view. */
export class ScrollView_LR extends ScrollArrows {
  left: Node | null = null;
  right: Node | null = null;
  itemWidth = 50;

  protected readonly axis = 'x';

  onLeft(): void {
    this.turnPage(-1);
  }

  onRight(): void {
    this.turnPage(1);
  }

  protected get arrows(): [Node | null, Node | null] {
    return [this.left, this.right];
  }

  protected get itemLength(): number {
    return this.itemWidth;
  }
}
