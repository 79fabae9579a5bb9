/** Failures of so many files in a row are no accident; one that is missing may fail for ever. */
const ACCIDENTS = 8;
const PAUSE_MS = { first: 1000, longest: 15_000 };

/**
 * While a host answers nothing but errors, all that a page wants and does not get would be asked for again and again, by
 * every open page, and keep it down. From some failures on only one request at a time goes out, after growing pauses;
 * the others fail at once. The first success opens the line to all.
 */
export class Outage {
  private readonly failed = new Set<string>();
  private turns = 0;
  private nextTurn = 0;

  constructor(private readonly now = () => performance.now()) {}

  /** Throws what must not go out yet. */
  async run<T>(address: string, request: () => Promise<T>): Promise<T> {
    if (this.failed.size >= ACCIDENTS) this.takeTurn();
    try {
      const reply = await request();
      this.failed.clear();
      this.turns = 0;
      return reply;
    } catch (error) {
      this.failed.add(address);
      throw error;
    }
  }

  private takeTurn(): void {
    if (this.now() < this.nextTurn) throw new Error('the host fails: not asked');
    this.nextTurn = this.now() + Math.min(PAUSE_MS.first * 2 ** this.turns++, PAUSE_MS.longest);
  }
}

/** The host of the game's files: scripts, layouts and pictures fail together. */
export const resourceOutage = new Outage();
