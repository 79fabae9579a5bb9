import type { Label } from '#engine';
import { PassTask, type PassTaskRecord } from '#s/com/v/PassTask';

export interface ActTaskItemData1 extends PassTaskRecord {
  desc: string;
  rewardCall(): void;
}

const MET = '#12a710';
const UNMET = '#ff4242';

/** One task of the pass. */
export class FSTkIt extends PassTask {
  tDesc!: Label;

  private data!: ActTaskItemData1;

  setData(data: ActTaskItemData1): void {
    this.data = data;
    this.show(data);
    this.tDesc.string = data.desc;
    this.exp.string = String(data.exp);
    this.progress.string = `(${data.curr}/${data.target})`;
    this.progress.node.color = data.curr >= data.target ? MET : UNMET;
  }

  protected override claim(): void {
    this.data.rewardCall();
  }
}
