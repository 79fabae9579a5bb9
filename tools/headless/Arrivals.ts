import { GmMgr } from '#m/mgr/GmMgr';

/** What comes over the line. Behind the login's burst a frame falls between any two messages, as on a weak phone. */
export class Arrivals {
  /** How many have been sent. */
  sent = 0;
  private waiting: { due: number; handle(): void }[] = [];

  constructor(private readonly latenessMs: () => number) {}

  get areWaiting(): boolean {
    return this.waiting.length > 0;
  }

  /** How many have been read. */
  get read(): number {
    return this.sent - this.waiting.length;
  }

  take(handle: () => void): void {
    this.sent++;
    // None overtakes another.
    const due = Math.max(this.waiting.at(-1)?.due ?? 0, performance.now() + this.latenessMs());
    if (this.waiting.length > 0 || GmMgr.current?.loginUI === null) this.waiting.push({ due, handle });
    else queueMicrotask(handle);
  }

  /** One frame's share; `atOnce` the next message, however late. */
  next(atOnce = false): void {
    const [first] = this.waiting;
    if (!first || (!atOnce && first.due > performance.now())) return;
    this.waiting.shift();
    first.handle();
  }

  /** What is on its way to a page that is left never arrives. */
  drop(): void {
    this.waiting = [];
  }
}
