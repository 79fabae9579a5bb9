import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { BgItem } from '#s/com/item/BgItem';

export interface GuideEntry {
  ids: number[];
  desc: string;
}

/** A group of souls in the guide. */
export class SdJhTj extends CmpBse {
  title!: Label;
  content!: Node;

  updateShow({ ids, desc }: GuideEntry): void {
    this.title.string = desc;
    showEach(this.content, ids, (cell, IId) => BgItem.of(cell)?.fill({ IId }));
  }
}
