/*
 * Runs a `Pulse` on fake timers against a line that answers a ping after 100 ms while `alive` is
 * true. The tests switch `alive`, let time pass and count the calls of `onSilent`.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { Pulse } from '#m/net/Pulse';

function watchedLine() {
  const line = {
    alive: true,
    frames: 0,
    received: () => line.frames,
    ping: () => line.alive && setTimeout(() => line.frames++, 100),
    onSilent: vi.fn(),
  };
  new Pulse(line);
  return line;
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('leaves a living line alone, also over a gap of some seconds, and notices a silent one within 12, once', () => {
  const line = watchedLine();
  vi.advanceTimersByTime(60_000);
  line.alive = false;
  // The ping at 63 s is the first without an answer; at 67 s it has waited 4 of its 8 seconds.
  vi.advanceTimersByTime(7000);
  line.frames++;
  line.alive = true;
  vi.advanceTimersByTime(60_000);
  expect(line.onSilent).not.toHaveBeenCalled();
  line.alive = false;
  vi.advanceTimersByTime(12_000);
  expect(line.onSilent).toHaveBeenCalledOnce();
  vi.advanceTimersByTime(60_000);
  expect(line.onSilent).toHaveBeenCalledOnce();
});

it.each([true, false])('tests the line anew after the tab slept with a ping unanswered (alive: %s)', (alive) => {
  const line = watchedLine();
  line.alive = false;
  vi.advanceTimersByTime(4000);
  // Moves the clock without running timers, as sleep does: the next tick sees the gap and pings
  // again instead of giving up.
  vi.setSystemTime(Date.now() + 600_000);
  line.alive = alive;
  vi.advanceTimersByTime(1000);
  expect(line.onSilent).not.toHaveBeenCalled();
  vi.advanceTimersByTime(10_000);
  expect(line.onSilent).toHaveBeenCalledTimes(alive ? 0 : 1);
});
