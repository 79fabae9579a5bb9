import { Config, type Row } from '#m/cfg/Config';
import { getTaskKey } from '#m/cfg/tables/task';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { existing, single } from '#m/uts/single';
import type { S2CAchieveShow, S2CReSignCount, S2CRoleTask, TaskEntry } from '#types/proto';
import { TaskState, TaskType } from './TaskType';

export interface TaskRecord {
  Id: number;
  Type: number;
  Count: number;
  State: TaskState;
  CounterType: number;
}

/** A task as a list shows it. Unlike in a `TaskRecord`, `State` 1 is claimed and 2 is waiting to be claimed. */
export interface TaskInfoItem {
  Id: number;
  Prize: string;
  Desc: string;
  CurrCount: number;
  TargetCount: number;
  State: number;
  FunId: number;
}

/** The role's tasks and counters, as the server has reported them. A task that it has not is not started. */
export class TaskData {
  static get I(): TaskData {
    return single(TaskData);
  }

  static get instance(): TaskData | undefined {
    return existing(TaskData);
  }

  /** The achievements that the role shows to others. */
  shownAchievements: readonly number[] = [];
  /** By activity id. */
  readonly resignCounts = new Map<number, number>();

  private readonly tasks = new Map<string, TaskEntry>();
  private readonly counters = new Map<number, number>();

  SetData({ Task, Counters }: S2CRoleTask): void {
    const tasks = Task.filter((entry) => {
      const known = this.tasks.get(getTaskKey(entry.T, entry.Id));
      return known?.S !== entry.S || known.C !== entry.C;
    });
    const counters = Counters.filter(({ CounterType, Count }) => this.counters.get(CounterType) !== Count);
    for (const entry of tasks) this.tasks.set(getTaskKey(entry.T, entry.Id), entry);
    for (const { CounterType, Count } of counters) this.counters.set(CounterType, Count);
    if (tasks.length) E.I.onE(EId.On_Task_Change, tasks);
    if (counters.length) E.I.onE(EId.On_Count_Task);
  }

  setTaskRev({ Ids }: S2CAchieveShow): void {
    this.shownAchievements = Ids;
  }

  setTaskResignCount({ ActId, Count }: S2CReSignCount): void {
    this.resignCounts.set(ActId, Count);
  }

  GetTaskByIdType(Type: number, Id: number): TaskRecord | undefined {
    const key = getTaskKey(Type, Id);
    const entry = this.tasks.get(key);
    if (!entry) return undefined;
    const CounterType = Config.I.Cfg_AllTask_Data[key]?.CounterType ?? 0;
    return { Id, Type, CounterType, State: entry.S, Count: entry.C || (this.counters.get(CounterType) ?? 0) };
  }

  GetActTasks(actId: number): TaskRecord[] {
    const rows = Config.I.Cfg_ActTask_Data[actId] ?? [];
    return rows.flatMap((row) => this.GetTaskByIdType(TaskType.TaskType_Activity, row.Id) ?? []);
  }

  /** The first task of the main line whose prize is not taken; null when the line is at its end. */
  mainTask(): { row: Row<'Cfg_LinkTask_Data'>; task: TaskRecord } | null {
    const open = [...this.tasks.values()].filter(({ T, S }) => T === TaskType.TaskType_Main && S !== TaskState.Claimed);
    const id = Math.min(...open.map((entry) => entry.Id));
    const row = Config.I.Cfg_LinkTask_Data[id];
    const task = this.GetTaskByIdType(TaskType.TaskType_Main, id);
    return row && task ? { row, task } : null;
  }
}
