import type { Label } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { ShenYM } from '../../ShenYM';
import { SYDetailStage } from '../../stages';

/** Greets the player in the inner domain, once a season. */
export class SYOpen extends CmpBse {
  LabelTime!: Label;
  words!: Label;

  override start(): void {
    this.addE(EId.On_SYMap_Exit, this.colse);
    const { times } = ShenYM.I;
    const dates = [times.getNyStartTime(), times.getNyEndTime()];
    this.LabelTime.string = dates.map((date) => times.gTimeChangeformat(date)).join('—');
    this.words.string = times.gSYDetialStr(SYDetailStage.NY);
  }
}
