import { census } from '../core/census';
import { reportError } from '../core/guard';
import { visitEach } from '../core/visitEach';
import type { Component } from './Component';

type Callback = (dt: number) => void;

interface Timer {
  interval: number;
  timesLeft: number;
  wait: number;
  sinceLastCall: number;
  /** The tick during which it was made; it counts from the next one. */
  born: number;
}

/** Sums of frame times fall a hair short of round numbers, which would cost a whole frame. */
const TOLERANCE = 1e-6;

const ticking = new Set<Timers>();
let tick = 0;

/** The timers of one component, keyed by their function. */
export class Timers {
  paused = false;
  private readonly timers = new Map<Callback, Timer>();

  constructor(private readonly owner: Component) {}

  static tickAll(dt: number): void {
    tick++;
    visitEach(ticking, Timers.advanceOne, dt);
  }

  private static advanceOne(this: void, timers: Timers, dt: number): void {
    timers.advance(dt);
  }

  add(callback: Callback, interval: number, times: number, delay: number): void {
    this.remove(callback);
    this.timers.set(callback, { interval, timesLeft: times, wait: delay, sinceLastCall: 0, born: tick });
    census.timers++;
    this.refresh();
  }

  remove(callback: Callback): void {
    if (this.timers.delete(callback)) census.timers--;
    this.refresh();
  }

  clear(): void {
    for (const callback of this.timers.keys()) this.remove(callback);
  }

  /** Only the timers of running components are visited each frame. */
  refresh(): void {
    if (this.owner.running && this.timers.size > 0) ticking.add(this);
    else ticking.delete(this);
  }

  private advance(dt: number): void {
    for (const [callback, timer] of this.timers) {
      if (this.paused || !this.owner.enabledInHierarchy) return;
      if (timer.born === tick) continue;
      timer.wait -= dt;
      timer.sinceLastCall += dt;
      if (timer.wait > TOLERANCE) continue;
      const elapsed = timer.sinceLastCall;
      timer.sinceLastCall = 0;
      timer.wait = Math.max(0, timer.wait + timer.interval);
      if (--timer.timesLeft <= 0) this.remove(callback);
      try {
        callback.call(this.owner, elapsed);
      } catch (error) {
        reportError(`timer on "${this.owner.node.path}"`, error);
      }
    }
  }
}
