import type { Label, ProgressBar } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { shareOf } from './PrgBase';

export interface Comparison {
  pName: string;
  self: number | string;
  other: number | string;
  max: number;
  /** The values are hundredths of a percent. */
  isRate?: boolean;
  /** In place of `self` and `other` for the bars, and for the labels of a rate. */
  rate1?: number;
  rate2?: number;
}

/** Two bars that compare one value of the own role with that of another player. */
export class PPyVaI extends CmpBse {
  lblName!: Label;
  spSelf!: ProgressBar;
  spOther!: ProgressBar;
  lblSelf!: Label;
  lblOther!: Label;

  setdt({ pName, self, other, max, isRate, rate1 = Number(self), rate2 = Number(other) }: Comparison): void {
    this.lblName.string = pName;
    this.spSelf.progress = shareOf(rate1, max);
    this.spOther.progress = shareOf(rate2, max);
    this.lblSelf.string = `${isRate ? `${rate1 / 100}%` : self} `;
    this.lblOther.string = isRate ? `${rate2 / 100}%` : String(other);
  }
}
