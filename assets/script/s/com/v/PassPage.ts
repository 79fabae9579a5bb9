import { type Label, type Node, type ProgressBar, ScrollView } from '#engine';
import type { List } from '#m/cmp/List';
import { CmpBse } from '#m/ui/CmpBse';
import { String2Item } from '#m/uts/itemTexts';
import type { BgItem } from '../item/BgItem';

/** The big prize that is shown belongs to a level so far ahead of the first in view. */
const AHEAD = 3;

/** Base of a pass's page: its level, the prizes of all levels, and the next big one. */
export abstract class PassPage extends CmpBse {
  levels!: List;
  passLevel!: Label;
  expBar!: ProgressBar;
  expText!: Label;
  bigCell!: BgItem;
  bigCaption!: Label;

  /** Fills a `PassLevel`. */
  abstract renderLevel(item: Node, index: number): void;
  /** The list was scrolled. */
  protected abstract showBigPrize(): void;

  override onLoad(): void {
    this.levels.node.on('scrolling', this.showBigPrize, this);
  }

  /** Without a `need` there is no further level. */
  protected showExp(level: number, exp: number, need?: number): void {
    this.passLevel.string = level;
    this.expBar.progress = need ? exp / need : 1;
    this.expText.string = need ? `${exp}/${need}` : '已满级';
  }

  protected showBig(caption: string, items: string): void {
    const { id, num } = String2Item(items);
    this.bigCaption.string = caption;
    this.bigCell.fill(id > 0 ? { IId: id, N: num } : null, { needName: false });
  }

  /** The index of the row from which the next big prize counts. */
  protected get rowAhead(): number {
    const { tmpNode, spacingX, spacingY, numItems } = this.levels;
    const scroll = this.levels.node.need('', ScrollView);
    const { x, y } = scroll.getScrollOffset();
    const [offset, pitch] = scroll.horizontal
      ? [-x, (tmpNode?.width ?? 0) + spacingX]
      : [y, (tmpNode?.height ?? 0) + spacingY];
    return Math.min(numItems - 1, Math.max(0, Math.floor(offset / (pitch || 1))) + AHEAD);
  }
}
