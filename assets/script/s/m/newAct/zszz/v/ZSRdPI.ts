import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ViewBlock } from '#s/uts/ViewBlock';

/** A prize of the tournament with what it is for. */
export class ZSRdPI extends CmpBse {
  title!: Label;
  items!: Node;

  stData(items: string, title: string): void {
    this.title.string = title;
    ViewBlock.ShowItems(this.items, items);
  }
}
