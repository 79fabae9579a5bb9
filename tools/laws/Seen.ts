import type { Node } from '#engine';
import { ConvertNum, convertNeed } from '#m/uts/numbers';
import { itemIconPath } from '#s/com/item/itemIcon';
import { textOf } from '../browser/Sight';

const AMOUNT = /\d+(\.\d+)?(万亿|亿|万)?/g;
/** Of "60/1" the first is what the player has. "2/次" is a price. */
const HELD = /[\d.]+(万亿|亿|万)?\s*\/(?!\s*次)/g;

/** What a view showed at some moment. */
export class Seen {
  private readonly text: string;
  private readonly picture: string;
  private readonly parts: Seen[];

  constructor(
    node: Node,
    private readonly holder?: Seen,
  ) {
    this.text = textOf(node);
    this.picture = (node.$Sprite?.enabled && node.$Sprite.spriteFrame?.path) || '';
    const drawn = node.drawOrder.filter((part) => part.activeInHierarchy && part.opacity > 0);
    this.parts = drawn.map((part) => new Seen(part, this));
  }

  get words(): string {
    return this.all.flatMap(({ text }) => text || []).join(' ');
  }

  /** As they are written: "12.3万" stands for itself. */
  get amounts(): Set<string> {
    return new Set(this.words.replaceAll('十', ' 10 ').replaceAll(HELD, ' ').match(AMOUNT));
  }

  /** Of each place that shows the item or names it, the amounts that stand nearest. */
  amountsOf(itemId: number, name: string): Set<string>[] {
    const icon = itemIconPath(itemId);
    const isIt = (place: Seen) =>
      (icon !== '' && [icon, `${icon}_h`].includes(place.picture)) || (name !== '' && place.text.includes(name));
    return this.all.filter(isIt).map((place) => place.nearestAmounts);
  }

  private get nearestAmounts(): Set<string> {
    const { amounts, holder } = this;
    return amounts.size > 0 || !holder ? amounts : holder.nearestAmounts;
  }

  private get all(): Seen[] {
    return [this, ...this.parts.flatMap((part) => part.all)];
  }
}

/** Whether a sum is written in one of these, or follows from what one costs there and how many are chosen somewhere. */
export function isPrice(sum: number, beside: ReadonlySet<string>, all: readonly string[]): boolean {
  if ([String(sum), ConvertNum(sum), convertNeed(sum)].some((written) => beside.has(written))) return true;
  return [...beside].some((each) => Number(each) > 0 && all.includes(String(sum / Number(each))));
}
