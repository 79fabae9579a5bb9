import { guarded } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { BgItem } from '#s/com/item/BgItem';
import { RedDot } from '#s/m/redDot/RedDot';

type GroupKey = number | string;

interface Job {
  key: GroupKey;
  work(): void;
  weight: number;
  Sort1: number;
  Sort2: number;
  endCall: (() => void) | null;
}

const FRAME_BUDGET = 100;

/** Spreads heavy work over frames: each frame runs jobs until their weights add up to 100. */
export class DelayProgress extends CmpBse {
  static override get I(): DelayProgress {
    return GmMgr.I.node.getOrAddComponent(DelayProgress);
  }

  private TaskList: Job[] = [];
  private inRun = false;

  /** Lower sort numbers run first. `endCall` runs after the job, unless that fails or another of its key waits. */
  addTaskList<A = null, B = null, C = null, D = null>(
    key: GroupKey,
    work: (param1: A, param2: B, param3: C, param4: D) => void,
    param1: A = null as A,
    param2: B = null as B,
    param3: C = null as C,
    param4: D = null as D,
    weight = FRAME_BUDGET,
    Sort1 = 1,
    Sort2 = 1,
    endCall: (() => void) | null = null,
  ): void {
    this.TaskList.push({ key, work: () => work(param1, param2, param3, param4), weight, Sort1, Sort2, endCall });
  }

  removeTaskList(key: GroupKey): void {
    this.TaskList = this.TaskList.filter((job) => String(job.key) !== String(key));
  }

  clearTaskList(): void {
    this.TaskList = [];
  }

  override update(): void {
    this.TaskList.sort((a, b) => a.Sort1 - b.Sort1 || a.Sort2 - b.Sort2);
    this.creatItem();
  }

  /** One frame's run. With nothing left to do, it prepares an item cell and a badge dot. */
  creatItem(): void {
    if (this.inRun) return;
    this.inRun = true;
    for (let spent = 0; spent < FRAME_BUDGET; ) {
      const job = this.TaskList.shift();
      if (!job) break;
      guarded(`job ${job.key}`, () => {
        job.work();
        if (!this.TaskList.some(({ key }) => key === job.key)) job.endCall?.();
      });
      spent += job.weight;
    }
    this.inRun = false;
    if (this.TaskList.length || !MapCfg.I.isLoadMapComplete) return;
    BgItem.setPool();
    RedDot.setPool();
  }
}
