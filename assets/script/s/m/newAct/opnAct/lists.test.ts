import { expect, test, vi } from 'vitest';
import { ActComM } from '#s/com/actCom/ActComM';
import type { TaskItem } from '#s/com/actCom/records';
import { OpnActM } from './OpnActM';

test('an opening task list is ordered by state and then by id', () => {
  const states = { 9: 2, 5: 0, 3: 1, 2: 1 };
  const tasks = Object.entries(states).map(([id, State]) => ({ Id: Number(id), State, Order: 0 }) as TaskItem);
  vi.spyOn(ActComM.I, 'gTaskInf').mockReturnValue(tasks.reverse());
  expect(OpnActM.I.taskItemList(1).map(({ Id }) => Id)).toEqual([2, 3, 5, 9]);
});

test.each<{ undrawn: number[]; from: number; steps?: number }>([
  { undrawn: [1], from: 12, steps: 1 },
  { undrawn: [1], from: 1, steps: 12 },
  { undrawn: [6, 7], from: 3, steps: 3 },
  { undrawn: [], from: 3 },
])('from slot $from with $undrawn left', ({ undrawn, from, steps }) => {
  const slots = Array.from({ length: 12 }, (_, at) => ({ SortId: 12 - at, State: Number(!undrawn.includes(12 - at)) }));
  OpnActM.I.turnDt({ PlayerTurntabItem: slots });
  expect(OpnActM.I.gtIndx(from)).toBe(steps);
});
