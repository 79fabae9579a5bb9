import { GmMgr } from '#m/mgr/GmMgr';

/** What comes over the line. Behind the login's burst a frame falls between any two messages, as on a weak phone. */
export class Arrivals {
  private waiting: (() => void)[] = [];

  get areWaiting(): boolean {
    return this.waiting.length > 0;
  }

  take(handle: () => void): void {
    if (this.waiting.length > 0 || GmMgr.current?.loginUI === null) this.waiting.push(handle);
    else queueMicrotask(handle);
  }

  /** One frame's share. */
  next(): void {
    this.waiting.shift()?.();
  }
}
