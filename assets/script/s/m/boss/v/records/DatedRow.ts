import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { dateFormat } from '#m/uts/calendar';

/** Base of a record's row, which begins with its day and time. */
export abstract class DatedRow extends CmpBse {
  day!: Label;
  time!: Label;

  protected showTime(seconds: number): void {
    this.day.string = dateFormat(seconds, 'm月d日');
    this.time.string = dateFormat(seconds, 'H时i分s秒');
  }
}
