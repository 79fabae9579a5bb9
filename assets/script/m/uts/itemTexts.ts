export interface ItemCount {
  id: number;
  num: number;
}

/** A lone id may come as a number, and its row or setting may be missing. */
type Cell = string | number | null | undefined;

function entriesOf(text: Cell): string[] {
  return String(text ?? '')
    .split('|')
    .filter((entry) => entry.trim() !== '');
}

/** Reads "id:count". A missing count is 0. */
export function String2Item(text: Cell): ItemCount {
  const [id, num] = String(text ?? '').split(':');
  return { id: Number(id) || 0, num: Number(num) || 0 };
}

/** Reads "id:count|id:count". */
export function String2Items(text: Cell): ItemCount[] {
  return entriesOf(text).map(String2Item);
}

export function Items2String(items: readonly ItemCount[]): string {
  return items.map(({ id, num }) => `${id}:${num}`).join('|');
}

/** Reads entries of "id:type" or "id:type:count". */
export function String2ItemsPlus(text: Cell): { id: number; type: number; num?: number }[] {
  return str2ArrayEx(text).map(([id, type = 0, num]) => (num === undefined ? { id, type } : { id, type, num }));
}

export function str2Array(text: Cell): { a: number; b: number }[] {
  return String2Items(text).map(({ id, num }) => ({ a: id, b: num }));
}

/** One list of numbers per entry: "1:2:3|4" gives [[1, 2, 3], [4]]. */
export function str2ArrayEx(text: Cell): number[][] {
  return entriesOf(text).map((entry) => entry.split(':').map(Number));
}

/** The numbers of "1|2|3"; entries that are no numbers are left out. */
export function numbersOf(text: Cell): number[] {
  return entriesOf(text).map(Number).filter(Number.isFinite);
}

/** The parts of a text, as numbers where they are numeric. An empty text has none. */
export function stringSplit(text: Cell, separator = '|'): (number | string)[] {
  const whole = String(text ?? '');
  if (whole === '') return [];
  return whole.split(separator).map((part) => (/^-?\d+(\.\d+)?$/.test(part) ? Number(part) : part));
}
