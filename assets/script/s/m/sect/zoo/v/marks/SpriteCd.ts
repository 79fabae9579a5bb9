import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';

/** A countdown that stands on the map. */
export class SpriteCd extends CmpBse {
  LabelDesc!: Label;
  LabelTime!: TimeDw;

  count(text: string, until: number, onEnd: (() => void) | null = null): void {
    this.LabelDesc.string = text;
    this.LabelTime.stTime(Now(), until, onEnd);
  }
}
