import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { stage } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { RedDot } from '#s/m/redDot/RedDot';
import { loadGameData } from '#tests/support/assets';
import { showRoot } from '#tests/support/screen';
import { DelayProgress } from './DelayProgress';

let done: unknown[];
const note = (name: unknown) => void done.push(name);
const add = (key: number | string, weight: number, sort1 = 1, sort2 = 1, work = note, end?: () => void) =>
  DelayProgress.I.addTaskList(key, work, key, null, null, null, weight, sort1, sort2, end);

function frame(): unknown[] {
  done = [];
  stage.step();
  return done;
}

beforeAll(loadGameData);
beforeEach(async () => void (await showRoot()));
afterEach(() => void vi.restoreAllMocks());

it('runs jobs by priority until the weight of a frame is spent', () => {
  add('late', 30, 2);
  add('second', 30, 1, 5);
  for (const key of ['a', 7, 'b', 7, 'c']) add(key, 30);
  DelayProgress.I.removeTaskList('7');
  expect([frame(), frame()]).toEqual([['a', 'b', 'c', 'second'], ['late']]);
});

it('ends a group once, after its last job, unless that one fails', () => {
  const logged = vi.spyOn(console, 'error').mockReturnValue();
  const end = () => note('end');
  for (const key of [7, 7]) add(key, 50, 1, 1, note, end);
  add(8, 100, 1, 2, () => JSON.parse('{'), end);
  expect([frame(), frame()]).toEqual([[7, 7, 'end'], []]);
  expect(logged).toHaveBeenCalledOnce();
});

it('fills the pools only when nothing waits and the map is in', () => {
  const fill = vi.spyOn(RedDot, 'setPool');
  for (const key of [1, 2]) add(key, 100);
  frame();
  MapCfg.I.isLoadMapComplete = false;
  frame();
  expect(fill).not.toHaveBeenCalled();
  MapCfg.I.isLoadMapComplete = true;
  frame();
  expect(fill).toHaveBeenCalledOnce();
});
