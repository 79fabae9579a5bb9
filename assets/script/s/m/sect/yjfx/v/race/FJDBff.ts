import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Now } from '#m/uts/serverClock';

export interface SpeedChange {
  name: string;
  /** In percent, with its sign. */
  amount: string;
  color: string;
  end: number;
}

/** What speeds a sword up or slows it down, until it is over. */
export class FJDBff extends CmpBse {
  LabelName!: Label;
  LabelDesc!: Label;
  LabelTime!: Label;

  private left = 0;

  setData({ name, amount, color, end }: SpeedChange): void {
    this.LabelName.string = name;
    this.LabelName.node.color = color;
    this.LabelDesc.string = `${amount}%速度`;
    this.left = end - Now();
    this.draw();
  }

  override uptPerS(): void {
    this.left--;
    this.draw();
  }

  private draw(): void {
    this.LabelTime.string = `(${this.left}S)`;
    if (this.left <= 0) this.node.destroy();
  }
}
