import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ViewBlock } from '#s/uts/ViewBlock';

/** A name and its prizes. */
export class JCRIt extends CmpBse {
  caption!: Label;
  items!: Node;

  setData(name: string, items: string): void {
    this.caption.string = name;
    ViewBlock.ShowItems(this.items, items);
  }
}
