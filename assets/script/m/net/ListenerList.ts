export type Callback = (...values: never[]) => unknown;

export interface Listener {
  readonly fn: Callback;
  readonly target: object | undefined;
  removed: boolean;
}

/** The listeners of one event, safe to change while the event is being raised. */
export class ListenerList {
  private entries: Listener[] = [];
  private walks = 0;
  private hasRemoved = false;

  /** True once nothing listens and no raise is under way, so that the list can be forgotten. */
  get idle(): boolean {
    return this.entries.length === 0 && this.walks === 0;
  }

  get size(): number {
    return this.entries.length;
  }

  add(fn: Callback, target: object | undefined): void {
    this.entries.push({ fn, target, removed: false });
  }

  find(matches: (entry: Listener) => boolean): Listener | undefined {
    return this.entries.find((entry) => !entry.removed && matches(entry));
  }

  remove(entry: Listener | undefined): void {
    if (!entry) return;
    entry.removed = true;
    this.hasRemoved = true;
    this.compact();
  }

  /** Answers the entries that it took off. */
  removeAll(matches: (entry: Listener) => boolean): Listener[] {
    const gone = this.entries.filter((entry) => !entry.removed && matches(entry));
    for (const entry of gone) this.remove(entry);
    return gone;
  }

  /** Visits in order. One that is added meanwhile gets its turn; one that is removed before its turn does not. */
  walk<T>(visit: (entry: Listener, value: T) => void, value: T): void {
    const { entries } = this;
    const atStart = entries.length;
    let skipped: Listener[] | undefined;
    this.walks++;
    try {
      for (let i = 0; i < entries.length; i++) {
        const entry = entries[i];
        if (entry.removed) skipped = [...(skipped ?? []), entry];
        else if (i < atStart || !this.hadItsTurn(i, skipped)) visit(entry, value);
      }
    } finally {
      this.walks--;
      this.compact();
    }
  }

  /** A listener that takes itself off and registers again would otherwise be called for ever. */
  private hadItsTurn(index: number, skipped: Listener[] | undefined): boolean {
    const { fn, target } = this.entries[index];
    return this.entries
      .slice(0, index)
      .some(
        (earlier) => earlier.removed && earlier.fn === fn && earlier.target === target && !skipped?.includes(earlier),
      );
  }

  private compact(): void {
    if (this.walks > 0 || !this.hasRemoved) return;
    this.entries = this.entries.filter((entry) => !entry.removed);
    this.hasRemoved = false;
  }
}
