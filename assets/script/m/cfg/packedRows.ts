import type { RawRow } from '#m/cfg/table';

/** A table as it travels: in columns, which compress far better than rows. */
export interface PackedRows {
  count: number;
  /** By field; null where a row lacks it. */
  columns: Record<string, unknown[]>;
  /** The fields of whole numbers whose column holds the step from each row to the next. */
  stepped: string[];
}

/** Any two of these differ by a number that is still exact. */
const isSteppable = (value: unknown) => Number.isSafeInteger(value) && Math.abs(value as number) < 2 ** 52;

/** Rows that hold a null stay as they are, since a column could not tell it from a missing field. */
export function packRows(rows: RawRow[]): PackedRows | RawRow[] {
  if (rows.some((row) => Object.values(row).includes(null))) return rows;
  const packed: PackedRows = { count: rows.length, columns: {}, stepped: [] };
  for (const field of new Set(rows.flatMap(Object.keys))) {
    const values = rows.map((row) => row[field] ?? null);
    packed.columns[field] = values;
    if (!values.every(isSteppable)) continue;
    const numbers = values as number[];
    const steps = numbers.map((value, at) => value - (numbers[at - 1] ?? 0));
    // Steps pay where numbers count up, and cost where a few of them repeat.
    if (new Set(steps).size >= new Set(numbers).size) continue;
    packed.columns[field] = steps;
    packed.stepped.push(field);
  }
  return packed;
}

export function isPacked(parsed: unknown): parsed is PackedRows {
  return Array.isArray((parsed as Partial<PackedRows> | null)?.stepped);
}

export function unpackRows({ count, columns, stepped }: PackedRows): RawRow[] {
  const rows = Array.from({ length: count }, (): RawRow => ({}));
  for (const [field, values] of Object.entries(columns)) {
    const isStepped = stepped.includes(field);
    let sum = 0;
    values.forEach((value, at) => {
      if (isStepped) sum += value as number;
      if (value !== null) rows[at][field] = isStepped ? sum : value;
    });
  }
  return rows;
}
