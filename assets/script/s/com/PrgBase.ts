import { isValid, type Label, type ProgressBar } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';

/** What the label of a bar says. */
export enum BarText {
  /** "30/100", never above the total. */
  Share = 1,
  Percent = 2,
  None = 3,
  /** "150/100". */
  Uncapped = 4,
  Value = 5,
}

/** A total of 0 is an empty bar. */
export const shareOf = (value: number, total: number) => (total > 0 ? Math.min(value, total) / total : 0);
/** Multiplied first: 29 of 100 would otherwise come out as 28. */
export const percentOf = (value: number, total: number) =>
  `${total > 0 ? Math.floor((100 * Math.min(value, total)) / total) : 0}%`;

/** A progress bar with a counter on it. */
export class PrgBase extends CmpBse {
  ChT: Label | null = null;
  ProCom: ProgressBar | null = null;
  totalWidth = 582;
  totalValue = 0;
  curValue = 0;
  currProgress = 0;
  currPrgWidth = 0;

  /** Without `move` only the label changes. */
  uptPrg(value: number, total: number, showType: BarText = BarText.Percent, move = true): void {
    if (!this.areNumbers(value, total)) return;
    this.curValue = value;
    this.totalValue = total;
    if (isValid(this.ChT)) {
      const texts: Partial<Record<BarText, string>> = {
        [BarText.Share]: `${Math.min(value, total)}/${total}`,
        [BarText.Percent]: percentOf(value, total),
        [BarText.Uncapped]: `${value}/${total}`,
        [BarText.Value]: `${value}`,
      };
      this.ChT.node.active = showType !== BarText.None;
      this.ChT.string = texts[showType] ?? this.ChT.string;
    }
    if (move) this.setPro(shareOf(value, total));
  }

  setPro(fraction: number): void {
    this.currProgress = fraction;
    this.currPrgWidth = fraction * this.totalWidth;
    if (isValid(this.ProCom)) this.ProCom.progress = fraction;
  }

  protected areNumbers(value: number, total: number): boolean {
    const broken = Number.isNaN(Number(value)) ? 'currNum' : Number.isNaN(Number(total)) ? 'totalNum' : '';
    if (broken) console.error(`进度条${broken} isNaN`);
    return !broken;
  }
}
