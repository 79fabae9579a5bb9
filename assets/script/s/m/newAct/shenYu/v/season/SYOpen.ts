import type { Label } from '#engine';
import { ShenYM } from '../../ShenYM';
import { SYDetailStage } from '../../stages';
import { SeasonPopup } from './SeasonPopup';

/** Greets the player in the inner domain, once a season. */
export class SYOpen extends SeasonPopup {
  LabelTime!: Label;
  words!: Label;

  override start(): void {
    const { times } = ShenYM.I;
    const dates = [times.getNyStartTime(), times.getNyEndTime()];
    this.LabelTime.string = dates.map((date) => times.gTimeChangeformat(date)).join('—');
    this.words.string = times.gSYDetialStr(SYDetailStage.NY);
  }
}
