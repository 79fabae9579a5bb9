/*
 * Binds the shared arrow paging to the y axis, with up as page -1 and down as 1. ScrollView_DU
 * reuses both arrow fields for its badges.
 */
import type { Node } from '#engine';
import { ScrollArrows } from './ScrollArrows';

/** The arrows of a vertical scroll view. */
export class ScrollView_UD extends ScrollArrows {
  bUp: Node | null = null;
  bDown: Node | null = null;
  itemHeight = 50;

  protected readonly axis = 'y';

  onUp(): void {
    this.turnPage(-1);
  }

  onDown(): void {
    this.turnPage(1);
  }

  protected get arrows(): [Node | null, Node | null] {
    return [this.bUp, this.bDown];
  }

  protected get itemLength(): number {
    return this.itemHeight;
  }
}
