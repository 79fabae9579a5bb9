/**
 * How long a download can leave the line to others: the lowest goes first, and 0 can't wait at all. It is asked anew
 * at every turn, for what matters to the player changes.
 */
export type Wait = () => number;

/** From here on, what nobody looks at yet. It goes alone, so that what is wanted next finds room. */
export const UNSEEN = 3000;

/**
 * On a weak line each further one keeps the first from coming; on a good one they fill the pauses between them. A busy
 * page hears of an end only seconds later, so a few must be under way by then.
 */
const AT_A_TIME = { fewest: 4, most: 16 };
const SLOW_MS = 700;

/** Shares out the line among the downloads of all that is large. */
export class LineQueue {
  private readonly waiting: { wait: Wait; go(): void }[] = [];
  private running = 0;
  private atATime = AT_A_TIME.fewest;

  async run<T>(wait: Wait, address: string, download: () => Promise<T>): Promise<T> {
    const canWait = wait() > 0;
    if (canWait) {
      await new Promise<void>((go) => {
        this.waiting.push({ wait, go });
        this.next();
      });
    } else {
      this.running++;
    }
    const start = performance.now();
    try {
      return await download();
    } finally {
      // By the browser's own watch, if it has kept the time: a weak processor is late to notice.
      const ms = performance.getEntriesByName(address).at(-1)?.duration ?? performance.now() - start;
      if (canWait) this.atATime = ms > SLOW_MS ? AT_A_TIME.fewest : Math.min(2 * this.atATime, AT_A_TIME.most);
      this.running--;
      this.next();
    }
  }

  private next(): void {
    const inOrder = this.waiting.map((one) => ({ one, left: one.wait() })).sort((a, b) => a.left - b.left);
    for (const { one, left } of inOrder) {
      if (left > 0 && this.running >= (left < UNSEEN ? this.atATime : 1)) return;
      this.waiting.splice(this.waiting.indexOf(one), 1);
      this.running++;
      one.go();
    }
  }
}
