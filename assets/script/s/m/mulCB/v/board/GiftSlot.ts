import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { VACANT } from '#s/m/activy/rankPrizes';
import type { PlaceHead } from '#s/m/xinFCB/v/rank/PlaceHead';
import type { Supporter } from '../../records';

/** A holder or a supporter on a gift board: head, name, and what they gave or received. */
export class GiftSlot extends CmpBse {
  portrait!: PlaceHead;
  nick!: Label;
  caption!: Label;
  value!: Label;

  /** `terms` stands in place of the `deed` while the slot is free. */
  show(who: Supporter | undefined, deed: string, terms: string, freeName = VACANT): void {
    const holder = who?.uId ? who : undefined;
    this.portrait.show(holder);
    this.nick.string = holder?.name ?? freeName;
    this.caption.string = holder ? deed : terms;
    this.value.string = holder ? String(holder.fv) : '';
  }
}
