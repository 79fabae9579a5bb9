import { existsSync, readFileSync, writeFileSync } from 'node:fs';

/** One failed test or one finding of the audit, in a line. */
export interface Failure {
  /** The test file, from the project's folder. */
  file?: string;
  what: string;
}

/** `npm test` prints what failed at its very end, and so names a file in which each step tells it. */
export function tellFailures(failures: Failure[]): void {
  if (process.env.FAILURES) writeFileSync(process.env.FAILURES, JSON.stringify(failures));
}

export function readFailures(file: string): Failure[] {
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : [];
}

export function firstLine(text = ''): string {
  return text.trim().split('\n', 1)[0];
}
