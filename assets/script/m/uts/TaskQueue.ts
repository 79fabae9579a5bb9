import { lasting } from '#m/uts/single';
import { steadyMs } from '#m/uts/steadyClock';

export type TimerHandle = ReturnType<typeof setTimeout>;

interface Task {
  /** The due time in milliseconds on the steady clock. */
  key: number;
  run: () => void;
}

/** Runs callbacks later: due tasks from the frame loop, a few per frame, and the page's timers behind one door. */
export class TaskQueue {
  static get I(): TaskQueue {
    return lasting(TaskQueue);
  }

  readonly timesPerFrame = 10;
  /** In ascending order of key. */
  private readonly tasks: Task[] = [];

  /** Answers the key with which `removeTask` calls the task off. */
  addTask(fn: () => void, seconds?: number): number;
  addTask<P>(fn: (param: P) => void, seconds: number, param: P): number;
  addTask(fn: (param: unknown) => void, seconds = 0, param?: unknown): number {
    return this.addTaskMs(fn, seconds * 1000, param);
  }

  addTaskMs(fn: () => void, ms?: number): number;
  addTaskMs<P>(fn: (param: P) => void, ms: number, param: P): number;
  addTaskMs(fn: (param: unknown) => void, ms = 0, param?: unknown): number {
    let key = steadyMs() + (Math.round(ms) || 0);
    let index = 0;
    for (; index < this.tasks.length && this.tasks[index].key <= key; index++) {
      if (this.tasks[index].key === key) key++;
    }
    this.tasks.splice(index, 0, { key, run: () => fn(param) });
    return key;
  }

  removeTask(key: number | null | undefined): void {
    const index = this.tasks.findIndex((task) => task.key === key);
    if (index >= 0) this.tasks.splice(index, 1);
  }

  /** Called once a frame. */
  update(): void {
    for (let count = 0; count < this.timesPerFrame; count++) {
      if (this.tasks.length === 0 || this.tasks[0].key > steadyMs()) return;
      const task = this.tasks.shift()!;
      try {
        task.run();
      } catch (error) {
        console.error('A queued task failed:', error);
      }
    }
  }

  /** The extra arguments reach `fn` as one list; the flag has no effect. */
  setTimeout<A extends unknown[]>(fn: (extra: A) => void, ms: number, _flag = false, ...extra: A): TimerHandle {
    return setTimeout(() => fn(extra), ms);
  }

  setInterval<A extends unknown[]>(fn: (extra: A) => void, ms: number, ...extra: A): TimerHandle {
    return setInterval(() => fn(extra), ms);
  }

  clearTimeout(handle: TimerHandle | null | undefined): void {
    clearTimeout(handle ?? undefined);
  }

  clearInterval(handle: TimerHandle | null | undefined): void {
    clearInterval(handle ?? undefined);
  }
}
