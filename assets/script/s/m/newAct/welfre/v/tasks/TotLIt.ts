import { ConvertNum } from '#m/uts/numbers';
import type { TaskRecord } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import { CountedRow, tinted } from './CountedRow';

/** A reward for days with a login. */
export class TotLIt extends CountedRow {
  protected title(name: string, progress: TaskRecord | undefined): string {
    const { Target } = this.data;
    if (!progress) return name + tinted(this.color_r, `0/${Target}`);
    const color = progress.State === TaskState.Running ? this.color_r : this.color_g;
    return `${name}   ${tinted(color, `(${ConvertNum(progress.Count)}/${ConvertNum(Target)})`)}`;
  }
}
