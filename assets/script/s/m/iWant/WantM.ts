import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { TaskData } from '#s/m/task/TaskData';
import { TaskNet } from '#s/m/task/TaskNet';
import { TaskState } from '#s/m/task/TaskType';

type Progress = { Count: number; State: TaskState };
export type IWantTaskData = Row<'Cfg_IWantTask_Data'> & Progress;
export type IWantData = Row<'Cfg_IWant_Data'> & Progress;

function withProgress<Task extends { Type: number; Id: number }>(row: Task): Task & Progress {
  const { Count = 0, State = TaskState.Running } = TaskData.I.GetTaskByIdType(row.Type, row.Id) ?? {};
  return { ...row, Count, State };
}

/** The growth guide: the ways to become stronger by category, and its goals. */
export class WantM extends ModBse {
  static get I(): WantM {
    return single(WantM);
  }

  /** The best first. */
  gList(category: number | string): IWantTaskData[] {
    return rowsOf(Config.I.Cfg_IWantTask_Data)
      .filter(({ IWantType, Visable }) => IWantType === Number(category) && Visable === 1)
      .map(withProgress)
      .sort((a, b) => b.Star - a.Star);
  }

  gTypes(): string[] {
    const types = new Set(rowsOf(Config.I.Cfg_IWantTask_Data).map(({ IWantType }) => IWantType));
    return [...types].sort((a, b) => a - b).map(String);
  }

  gTask(): IWantData[] {
    return rowsOf(Config.I.Cfg_IWant_Data).map(withProgress);
  }

  canAwd(index: number): boolean {
    return this.gTask()[index]?.State === TaskState.Done;
  }

  claim({ Id, Type }: IWantData): void {
    TaskNet.I.C2SGetTaskPrize(Id, Type);
  }
}
