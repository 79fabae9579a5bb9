import type { Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ShowItems } from '#s/com/item/itemLists';

/** One block of a card's advertisement: words, and the items that they speak of. */
export class MonIt extends CmpBse {
  items!: Node;
  words!: RichText;

  setData(items: string, words: string): void {
    ShowItems(this.items, items);
    this.words.string = words;
  }
}
