import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { GmMgr } from '#m/mgr/GmMgr';
import { dropAll } from '#m/uts/single';
import { loadGameData } from '#tests/support/assets';
import { showRoot } from '#tests/support/screen';
import { MsgToast } from './MsgToast';
import { Views, viewSource } from './Views';

let layers: GmMgr;
let name = '';
const Show = vi.fn();
const tap = (...args: unknown[]) => (Views as unknown as Record<string, { Show: typeof Show }>)[name].Show(...args);
const isMarked = () => layers.tipsUI.getChildByName('waiting')?.isValid === true;

/** A view of this test's own, whose script takes so long. */
function arrivesAfter(ms: number): void {
  vi.spyOn(viewSource, 'load').mockImplementation(() => new Promise((done) => setTimeout(done, ms, { Show })));
}

beforeAll(loadGameData);
beforeEach(async ({ task }) => {
  layers = await showRoot();
  name = task.id;
  Show.mockClear();
  vi.useFakeTimers();
  vi.spyOn(MsgToast, 'Show').mockImplementation(() => {});
  // A failure asks the host for its release, which must not take real time.
  vi.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('there is no host'));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it('opens one window for repeated taps and one for each other wish, and marks only a long wait', async () => {
  arrivesAfter(1000);
  for (const id of [1, 1, 2]) tap({ id, done: () => {} });
  await vi.advanceTimersByTimeAsync(250);
  expect(isMarked()).toBe(false);
  await vi.advanceTimersByTimeAsync(100);
  expect(isMarked()).toBe(true);
  await vi.advanceTimersByTimeAsync(700);
  expect([Show.mock.calls.map(([{ id }]) => id), isMarked()]).toEqual([[1, 2], false]);

  name += ', the next';
  tap();
  await vi.advanceTimersByTimeAsync(350);
  expect(isMarked()).toBe(true);
});

it('does what the latest of like wishes asks', async () => {
  arrivesAfter(1000);
  const first = vi.fn();
  const last = vi.fn();
  for (const confirm of [first, last]) tap('是否花费50仙玉？', { confirm });
  await vi.advanceTimersByTimeAsync(1000);
  expect(Show.mock.calls).toEqual([['是否花费50仙玉？', { confirm: last }]]);
});

it('waits for a script however long it takes', async () => {
  arrivesAfter(60_000);
  tap();
  await vi.advanceTimersByTimeAsync(59_000);
  expect([Show.mock.calls.length, isMarked()]).toEqual([0, true]);
  await vi.advanceTimersByTimeAsync(1000);
  expect([Show.mock.calls.length, isMarked()]).toEqual([1, false]);
});

it('opens nothing in the game that follows a restart', async () => {
  arrivesAfter(1000);
  tap();
  dropAll();
  await vi.advanceTimersByTimeAsync(30_000);
  expect([Show.mock.calls, vi.mocked(MsgToast.Show).mock.calls]).toEqual([[], []]);
});
