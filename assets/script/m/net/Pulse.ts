const TICK_MS = 500;
const PING_EVERY_MS = 3000;
/** A phone in a tunnel or between two cells is often cut off for some seconds, and then gets all that was sent meanwhile. */
const ANSWER_WITHIN_MS = 8000;
/** Whatever gets no answer for longer waits for the server, for a line that is lost is found by then. */
export const LONGEST_SILENCE_MS = PING_EVERY_MS + ANSWER_WITHIN_MS + TICK_MS;
/** A hidden tab still ticks once a second; a longer gap means that the page did not run at all. */
const SLEPT_AFTER_MS = 2000;

export interface Line {
  /** Grows with every frame that arrives. */
  received(): number;
  ping(): void;
  onSilent(): void;
}

/** Finds a half-open line, which neither closes nor speaks: pings it, and gives it a deadline to say anything at all. */
export class Pulse {
  private readonly timer = setInterval(() => this.tick(), TICK_MS);
  private lastTick = Date.now();
  private pingedAt = 0;
  private receivedAtPing = 0;

  constructor(private readonly line: Line) {
    this.ping();
  }

  stop(): void {
    clearInterval(this.timer);
  }

  private tick(): void {
    const now = Date.now();
    const gap = now - this.lastTick;
    this.lastTick = now;
    const waited = now - this.pingedAt;
    const answered = this.line.received() > this.receivedAtPing;
    // Time in which the page could not listen (or the device's clock was set) says nothing about the line.
    if (gap > SLEPT_AFTER_MS || gap < 0 || (answered && waited >= PING_EVERY_MS)) {
      this.ping();
    } else if (!answered && waited >= ANSWER_WITHIN_MS) {
      this.stop();
      this.line.onSilent();
    }
  }

  private ping(): void {
    this.pingedAt = Date.now();
    this.receivedAtPing = this.line.received();
    this.line.ping();
  }
}
