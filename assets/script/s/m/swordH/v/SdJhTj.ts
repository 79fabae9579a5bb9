import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { UtilsCC } from '#m/uts/UtilsCC';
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
    UtilsCC.I.ensureListableChildren(this.content, ids.length);
    for (const [at, IId] of ids.entries()) BgItem.of(this.content.children[at])?.fill({ IId });
  }
}
