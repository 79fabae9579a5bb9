/** One row that `npm run bench` prints. */
export interface Figure {
  what: string;
  value: number;
  /** "x" for a ratio, which is what a figure of time should be; "kB", "requests" and the like otherwise. */
  unit?: string;
  /** The most it should be. */
  limit?: number;
  /** The raw measurements, or the reason for a miss. */
  note?: string;
}

/** The default export of a `*.bench.ts`, run in Node.js, or of a `*.browser.bench.ts`, run in an empty page. */
export type Bench = (words: string[]) => Figure[] | Promise<Figure[]>;

const WARM_UP_ROUNDS = 3;

export function median(values: number[]): number {
  return values.toSorted((a, b) => a - b)[values.length >> 1];
}

/** The median milliseconds of each piece of work. They take turns, so that a busy machine slows them all alike. */
export function timeInTurns(works: (() => unknown)[], rounds = 15): number[] {
  const times = works.map((): number[] => []);
  for (let round = -WARM_UP_ROUNDS; round < rounds; round++) {
    works.forEach((work, index) => {
      const started = performance.now();
      work();
      if (round >= 0) times[index].push(performance.now() - started);
    });
  }
  return times.map(median);
}

/** How many times longer our work takes than the bare thing. */
export function ratio(what: string, limit: number, ours: () => unknown, bare: () => unknown, rounds?: number): Figure {
  const [oursMs, bareMs] = timeInTurns([ours, bare], rounds);
  return {
    what,
    value: oursMs / bareMs,
    unit: 'x',
    limit,
    note: `${oursMs.toFixed(2)} ms against ${bareMs.toFixed(2)} ms`,
  };
}
