import type { RichText } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { inBrown, inGreen } from '#m/uts/tints';
import type { RHead } from '../RHead';

/** The player's own place and value, under a ranking. */
export class RankOwn extends CmpBse {
  head!: RHead;
  place!: RichText;
  value!: RichText;

  /** Place 0 is not ranked. `value` may be rich text. */
  show(place: number, caption: string, value: string, whose = '我的'): void {
    this.head.draw();
    this.place.string = `<color=#8D4A2C>${whose}排名</c> ${inGreen(place || '未上榜')}`;
    this.value.string = `${inBrown(caption)} ${inGreen(value)}`;
  }
}
