import type { Node, RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { ShowItems } from '#s/com/item/itemLists';
import type { RushGearItem } from '../../records';

/** One score gear of a turntable. */
export class CBRSIt extends CmpBse {
  tit!: RichText;
  Reward!: Node;
  /** By status. */
  marks: Node[] = [];

  private onClaim: (() => void) | null = null;

  stData({ tit, ItemList, status }: RushGearItem, onClaim: () => void): void {
    this.onClaim = onClaim;
    this.tit.string = tit;
    ShowItems(this.Reward, ItemList.join('|'));
    for (const [at, mark] of this.marks.entries()) mark.active = at === status;
  }

  claim(): void {
    this.onClaim?.();
  }
}
