import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { canClick, debounce, runOnlyOne, throttleFn } from './callGuards';
import { TaskQueue } from './TaskQueue';
import { TTimer } from './TTimer';

const setBeijingTime = (text: string) => vi.setSystemTime(new Date(`2024-05-${text}+08:00`));

beforeEach(() => {
  vi.useFakeTimers();
  setBeijingTime('01T19:59:00');
});
afterEach(() => void vi.useRealTimers());

describe('TaskQueue', () => {
  it('runs due tasks by due time, then by arrival, ten to an update', () => {
    const queue = new TaskQueue();
    const ran: unknown[] = [];
    queue.addTask(() => ran.push('late'), 0.3);
    const keys = Array.from({ length: 13 }, (_, n) => queue.addTaskMs((value) => ran.push(value), 0, n));
    queue.removeTask(keys[5]);
    queue.removeTask(keys[5]);
    vi.advanceTimersByTime(299);
    queue.update();
    expect(ran).toEqual([0, 1, 2, 3, 4, 6, 7, 8, 9, 10]);
    queue.update();
    expect(ran.slice(10)).toEqual([11, 12]);
    vi.advanceTimersByTime(1);
    queue.update();
    expect(ran.at(-1)).toBe('late');
  });

  it('keeps nobody waiting when the clock of the device is set back', () => {
    const queue = new TaskQueue();
    const run = vi.fn();
    queue.addTask(run, 1);
    setBeijingTime('01T08:00:00');
    queue.update();
    vi.advanceTimersByTime(1000);
    queue.update();
    expect(run).toHaveBeenCalledOnce();
  });

  it('runs a failing task once and goes on', () => {
    const queue = new TaskQueue();
    const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
    const next = vi.fn();
    queue.addTask(() => JSON.parse('{'));
    queue.addTask(next);
    vi.advanceTimersByTime(5);
    queue.update();
    queue.update();
    expect([logged.mock.calls.length, next.mock.calls.length]).toEqual([1, 1]);
  });

  it('hands the extra arguments of a timer over as one list', () => {
    const fn = vi.fn();
    new TaskQueue().setTimeout(fn, 500, false, 'a', 'b');
    vi.advanceTimersByTime(500);
    expect(fn.mock.calls).toEqual([[['a', 'b']]]);
  });
});

describe('TTimer', () => {
  function alarms(...times: string[]) {
    const timer = new TTimer();
    const rang: string[] = [];
    for (const time of times) timer.add(time, () => rang.push(time));
    const at = (text: string) => {
      setBeijingTime(text);
      timer.update();
      return rang.splice(0);
    };
    return { timer, at };
  }

  it('rings once, today or for a past time tomorrow', () => {
    const { at } = alarms('20:00', '19:58', '020:0', '19:59', 'noon');
    expect(at('01T19:59:30')).toEqual(['19:59']);
    expect(at('01T20:00:00')).toEqual(['20:00', '020:0']);
    expect(at('02T19:57:59')).toEqual([]);
    expect(at('02T20:00:10')).toEqual(['19:58']);
  });

  it('catches up in order after sleeping across midnight', () => {
    expect(alarms('0:10', '23:30', '9:00').at('02T08:00:00')).toEqual(['23:30', '0:10']);
  });

  it('takes a callback that registers itself again to mean the next day', () => {
    const { timer, at } = alarms();
    const daily = vi.fn(() => timer.add('20:00', daily));
    timer.add('20:00', daily);
    for (const time of ['01T20:00:00', '01T20:00:01', '01T20:00:02', '02T20:00:00']) at(time);
    expect(daily).toHaveBeenCalledTimes(2);
  });
});

describe('call guards', () => {
  it('canClick counts the cool-down of each key down in whole seconds', () => {
    expect([canClick('invite', 5), canClick('other', 5)]).toEqual([0, 0]);
    vi.advanceTimersByTime(4100);
    expect(canClick('invite', 5)).toBe(1);
    vi.advanceTimersByTime(900);
    expect([canClick('invite', 5), canClick('invite', 5)]).toEqual([0, 5]);
  });

  it('runOnlyOne runs each pair once until the sweep', () => {
    const view = {};
    const redraw = vi.fn();
    const other = vi.fn();
    runOnlyOne(view, redraw, 1);
    runOnlyOne(view, redraw, 2);
    runOnlyOne(view, other);
    vi.advanceTimersByTime(1000);
    runOnlyOne(view, redraw, 3);
    expect(redraw.mock.calls).toEqual([[[1]], [[3]]]);
    expect(other).toHaveBeenCalledOnce();
  });

  it.each([
    ['throttleFn', throttleFn, []],
    ['debounce', debounce, [1]],
  ])('%s lets the first call of a burst through', (_, guard, atOnce) => {
    const seen: number[] = [];
    const guarded = guard<void, [number]>((n) => seen.push(n), 200);
    guarded(1);
    guarded(2);
    expect(seen).toEqual(atOnce);
    vi.advanceTimersByTime(200);
    guarded(3);
    vi.advanceTimersByTime(200);
    expect(seen).toEqual([1, 3]);
  });
});
