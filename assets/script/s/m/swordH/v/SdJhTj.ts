import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { BgItem } from '#s/com/item/BgItem';

const MOST_IN_FULL_SIZE = 5;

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
    this.content.scale = Math.min(1, MOST_IN_FULL_SIZE / ids.length);
    showEach(this.content, ids, (cell, IId) => BgItem.of(cell)?.fill({ IId }));
  }
}
