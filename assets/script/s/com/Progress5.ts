import { numbersOf } from '#m/uts/itemTexts';
import { BarText, PrgBase } from './PrgBase';

/** A bar whose uneven thresholds line up with the marks or boxes that stand along it. */
export class Progress5 extends PrgBase {
  /** Where on the bar (0 to 1) the first segment starts and each one ends, joined by "|". Empty: evenly spread. */
  braPosArr = '';

  get m_braPosArr(): number[] {
    return numbersOf(this.braPosArr);
  }

  /** `thresholds` are the rising values at which the segments end. */
  setBarData(value: number, total: number, thresholds?: readonly number[], showType: BarText = BarText.None): void {
    if (!this.areNumbers(value, total)) return;
    this.uptPrg(value, total, showType, false);
    if (thresholds?.length) this.setPro(value >= total ? 1 : this.positionOf(value, thresholds));
  }

  private positionOf(value: number, thresholds: readonly number[]): number {
    if (value <= 0) return 0;
    const given = this.m_braPosArr;
    const mark = (index: number) => (given.length > thresholds.length ? given[index] : index / thresholds.length);
    const segment = thresholds.findIndex((threshold) => threshold > value);
    if (segment < 0) return mark(thresholds.length);
    const from = thresholds[segment - 1] ?? 0;
    return mark(segment) + ((value - from) / (thresholds[segment] - from)) * (mark(segment + 1) - mark(segment));
  }
}
