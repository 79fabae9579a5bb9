import type { ActTaskInfo, S2CGetTaskPrize, TaskEntry } from '#types/proto';

declare module '#m/net/EId' {
  interface Events {
    /** Without a list any task may have changed. */
    On_Task_Change: [changed?: TaskEntry[]];
    /** Carries the list when that of an activity has come. */
    On_Count_Task: [list?: { ActId: number; Task: ActTaskInfo[] }];
    /** A task's prize was claimed. */
    On_YaoQianShu_Box: [reply: S2CGetTaskPrize];
    On_TaskAch_Close: [];
  }
}
