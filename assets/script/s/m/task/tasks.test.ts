/*
 * Feeds made-up server messages to the task store through the event bus and checks the records,
 * events and requests that result. The tables are loaded once, while the singletons are dropped
 * after each test, so no task or open claim reaches the next one. A test has to touch `TaskNet.I`
 * before it pushes, since that registers the handlers. The test of the main line sends nothing and
 * only walks through the table.
 */
import { afterEach, beforeAll, expect, it } from 'vitest';
import { Config, rowsOf } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { dropAll } from '#m/uts/single';
import { loadGameData } from '#tests/support/assets';
import { watchEvent, watchRequests } from '#tests/support/wire';
import { ProtoId, type TaskCounter, type TaskEntry } from '#types/proto';
import { TaskData } from './TaskData';
import { TaskNet } from './TaskNet';
import { CounterType, TaskState, TaskType } from './TaskType';

const MAIN = TaskType.TaskType_Main;
const main = (Id: number, S: TaskState, C = 0) => ({ Id, T: MAIN, S, C });
const push = (Task: TaskEntry[], Counters: TaskCounter[] = []) => E.I.onNE(ProtoId.S2CRoleTask_ID, { Task, Counters });

beforeAll(loadGameData);
afterEach(dropAll);

it('merges updates, and tells only of what has changed', () => {
  const changes = watchEvent(EId.On_Task_Change);
  const counts = watchEvent(EId.On_Count_Task);
  void TaskNet.I;
  push([main(1, TaskState.Done, 1)]);
  // An empty update leaves the stored task alone and raises no event.
  push([]);
  expect(TaskData.I.mainTask()?.task).toMatchObject({ Id: 1, State: TaskState.Done, Count: 1 });
  expect(TaskData.I.GetTaskByIdType(TaskType.TaskType_Activity, 1)).toBeUndefined();

  push([main(1, TaskState.Claimed, 1), main(2, TaskState.Running)]);
  // Task 2 is unchanged, so only the counter event fires. Its own count is 0, so its record takes
  // the 7 of the counter.
  push([main(2, TaskState.Running)], [{ CounterType: CounterType.Level, Count: 7 }]);
  expect(TaskData.I.mainTask()?.task).toMatchObject({ Id: 2, Count: 7 });
  expect([changes.length, counts.length]).toEqual([2, 1]);

  push([main(2, TaskState.Claimed)]);
  // With no open task the smallest id comes out as Infinity, which has no row, hence null.
  expect(TaskData.I.mainTask()).toBeNull();
});

it('asks on the main line only for what has opened by then', () => {
  let level = 1;
  const closed = rowsOf(Config.I.Cfg_LinkTask_Data).filter(({ CounterType: counted, Param, FuncId }) => {
    // Tested before the row's own goal raises `level`, because a task has to be doable with what
    // the earlier ones gave.
    const isClosed = (Config.I.Cfg_Client_Func_Data[FuncId]?.LimitLv ?? 0) > level;
    // A stage gives about one level.
    if (counted === CounterType.Level) level = Math.max(level, Param);
    else if (counted === CounterType.Stage) level = Math.max(level, Param + 1);
    return isClosed;
  });
  expect(closed.map(({ Name }) => Name)).toEqual([]);
});

it('claims in either order of arguments, and reports a granted prize once, also after a restart', () => {
  void TaskNet.I;
  // Plays a restart: a handler left over from the first instance would report the prize twice.
  dropAll();
  const sent = watchRequests();
  const granted = watchEvent(EId.On_YaoQianShu_Box);
  const answer = (Tag: number) => E.I.onNE(ProtoId.S2CGetTaskPrize_ID, { Tag, TaskId: 12, TaskType: 6 });
  TaskNet.I.C2SGetTaskPrize(12, 6);
  expect(TaskNet.I.C2SGetTaskPrize(12, 6)).toBe(false);
  // A reply with a `Tag` other than 0 grants nothing, yet it frees the way for the next claim.
  answer(1);
  TaskNet.I.Send_GetTaskPrize(6);
  expect(sent(ProtoId.C2SGetTaskPrize_ID)).toEqual([12, 0].map((TaskId) => ({ TaskId, TaskType: 6, Multi: 1 })));
  answer(0);
  expect(granted).toEqual([[{ Tag: 0, TaskId: 12, TaskType: 6 }]]);
});
