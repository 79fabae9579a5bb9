import { single } from '#m/uts/single';

const MOST_LINES = 300;

/** The latest lines of a game master's log. They outlive the console. */
export class GmLog {
  static get I(): GmLog {
    return single(GmLog);
  }

  lines: string[] = [];
  /** Counts the changes, for a view to see that it is behind. */
  version = 0;

  add(...values: unknown[]): void {
    this.lines = [...this.lines.slice(1 - MOST_LINES), values.map(worded).join(' ')];
    this.version++;
  }

  clear(): void {
    this.lines = [];
    this.version++;
  }
}

function worded(value: unknown): string {
  if (typeof value !== 'object' || value instanceof Error) return String(value);
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
}
