import type { Node } from '#engine';
import { ConvertNum } from '#m/uts/numbers';
import { StringFormat } from '#m/uts/placeholders';
import { Now } from '#m/uts/serverClock';
import { MINUTE } from '#m/uts/timeUnits';
import { UIUtils } from '#m/uts/UIUtils';
import type { TimeDw } from '#s/com/TimeDw';
import type { TaskRecord } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import { CountedRow, progressOf, tinted } from './CountedRow';
import { OGiftM } from './OGiftM';

/** A reward for minutes online. */
export class OLRwIt extends CountedRow {
  timeNd!: Node;
  timeLb!: TimeDw;
  onDue: (() => void) | null = null;
  private glows = false;

  override stTask(): void {
    super.stTask();
    const progress = progressOf(this.data);
    this.timeNd.active = progress?.State === TaskState.Running;
    if (this.glows !== this.btnGet.active)
      UIUtils.shwBtnEff(this.btnGet, this.btnGet.active, (glow) => glow.setScale(0.85, 0.92));
    this.glows = this.btnGet.active;
    if (!progress || !this.timeNd.active) return;
    const left = this.data.Target - OGiftM.I.setGiftTimeOutMap(this.data.Id, progress.Count);
    if (left > 0) this.timeLb.stTime(Now(), 0, this.onDue, left);
    else this.timeLb.stopTime(this.timeLb.endLb);
  }

  protected title(name: string, progress: TaskRecord | undefined): string {
    const minutes = ConvertNum(Math.floor(this.data.Target / MINUTE));
    const filled = StringFormat(name, tinted(this.color_g, minutes));
    return progress ? filled : filled + tinted(this.color_r, `0/${minutes}`);
  }
}
