export interface Shares {
  widths: [number, number];
  /** Whole numbers unless equal, the smaller one rounded up. */
  percents: [number, number];
  /** Where the halves meet, from the middle of the bar. */
  meeting: number;
}

/** A bar of twice the half width, split by two totals. */
export function sharesOf(a: number, b: number, half: number): Shares {
  const all = a + b;
  if (all <= 0) return { widths: [half, half], percents: [0, 0], meeting: 0 };
  const widths: [number, number] = [(a / all) * 2 * half, (b / all) * 2 * half];
  const smaller = Math.ceil((Math.min(a, b) * 100) / all);
  const percents: [number, number] = a < b ? [smaller, 100 - smaller] : [100 - smaller, smaller];
  return { widths, percents, meeting: widths[0] - half };
}
