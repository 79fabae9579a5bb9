import type { Label, Toggle } from '#engine';
import { setSYS2OpTips, showSYWelc } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { SeasonPopup } from './SeasonPopup';

/** The season has opened. The player may want to see this no more. */
export class SYS2Op extends SeasonPopup {
  LabelTime!: Label;
  TogTip!: Toggle;

  override start(): void {
    const { times } = ShenYM.I;
    const dates = [times.getSyStartTime(), times.getSyCloseTime()];
    this.LabelTime.string = dates.map((date) => times.gTimeChangeformat(date)).join('—');
  }

  go(): void {
    showSYWelc();
    this.colse();
  }

  override onDestroy(): void {
    setSYS2OpTips(this.TogTip.isChecked);
  }
}
