import type { Label } from '#engine';
import type { TimeDw } from '#s/com/TimeDw';
import type { BuffRecord } from '../../BuffM';
import { BuffCell } from './BuffCell';

/** A row of the buff window. A timed one goes at its end. */
export class BufItm extends BuffCell {
  timeLb!: TimeDw;
  skillDesc!: Label;

  protected override showsLevel({ IsShowLv }: BuffRecord): boolean {
    return IsShowLv === 0;
  }

  protected draw({ Desc, Time }: BuffRecord): void {
    this.skillDesc.string = Desc;
    if (Time > 0) this.timeLb.runTo(Time, () => this.colse());
  }
}
