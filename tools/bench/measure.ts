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
export const FRAME_MS = 1000 / 30;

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
  const { ms, note, times } = compare(ours, bare, rounds);
  return { what, value: times, unit: 'x', limit, note: `${ms.toFixed(2)} ms ${note}` };
}

/** For work whose share of a frame or a login is what counts: its milliseconds, and the bare thing's in the note. */
export function compare(ours: () => unknown, bare: () => unknown, rounds?: number) {
  const [ms, bareMs] = timeInTurns([ours, bare], rounds);
  return { ms, times: ms / bareMs, note: `against ${bareMs.toFixed(2)} ms` };
}

/** What one of so many frames takes of the time that a phone has for it, at 30 in a second. */
export function shareOfFrame(
  what: string,
  limit: number,
  frames: number,
  ours: () => unknown,
  bare: () => unknown,
): Figure {
  const { ms, times } = compare(ours, bare);
  const note = `${times.toFixed(2)} x as long as with bare PixiJS`;
  return { what, value: ms / frames / FRAME_MS, unit: 'frames', limit, note };
}
