import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { dateFormat } from '#m/uts/calendar';
import type { YJFXYunGong } from '#types/proto';

/** A member who has channelled. */
export class YjYGIt extends CmpBse {
  nick!: Label;
  speed!: Label;
  time!: Label;

  setData({ Nick, Speed, Time }: YJFXYunGong): void {
    this.nick.string = Nick;
    this.speed.string = `速度+${Speed}%`;
    this.time.string = dateFormat(Time, 'H:i:s');
  }
}
