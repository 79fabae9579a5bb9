function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}

export function isNullOrUndefined(value: unknown): value is null | undefined {
  return value === null || value === undefined;
}

/** A list that a table or a role attribute holds as JSON; empty when it cannot be read. */
export function jsonList<Entry>(text: string | null | undefined): Entry[] {
  try {
    const list: unknown = JSON.parse(text || '[]');
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

/** A copy by way of JSON, which drops methods and prototypes. A false-like value gives null. */
export function deepClone2<T extends object>(value: T): T;
export function deepClone2<T>(value: T): T | null;
export function deepClone2<T>(value: T): T | null {
  return value ? JSON.parse(JSON.stringify(value)) : null;
}

/** A deep copy of lists and of records' own keys. */
export function copyDataHandler<T>(value: T): T {
  if (Array.isArray(value)) return value.map(copyDataHandler) as T;
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, inner]) => [key, copyDataHandler(inner)])) as T;
}

/** Copies of a record's values in key order, without the false-like ones. Anything else is answered as it is. */
export function objectToArray<T>(value: Partial<Record<string, T>> | readonly T[]): T[];
export function objectToArray<T>(value: T): T;
export function objectToArray(value: unknown): unknown {
  return isRecord(value) ? Object.values(copyDataHandler(value)).filter(Boolean) : value;
}

/** Deep comparison in which null equals nothing, not even null. */
export function isObjectValueEqual(a: unknown, b: unknown): boolean {
  if (!isRecord(a) || !isRecord(b)) return false;
  const names = Object.getOwnPropertyNames(a);
  if (names.length !== Object.getOwnPropertyNames(b).length) return false;
  return names.every((name) => {
    if (!Object.hasOwn(b, name)) return false;
    return typeof a[name] === 'object' ? isObjectValueEqual(a[name], b[name]) : a[name] === b[name];
  });
}

export function objKeys(record: object | null | undefined): string[] {
  return Object.keys(record ?? {});
}

/** The entries at the given positions, counted from 1. */
export function gtSpLt<T>(list: readonly T[], positions: readonly number[]): T[] {
  return positions.map((position) => list[position - 1]);
}

export function gtStLt(list: readonly unknown[], positions: readonly number[]): string {
  return gtSpLt(list, positions).join(',');
}

export function dictHasKeyByArr(record: unknown, keys: readonly string[]): boolean {
  return isRecord(record) && keys.some((key) => Object.hasOwn(record, key));
}

/** Whether a view that shows these attributes must redraw. Without a record of changes it always must. */
export function checkAttrsChange(changed: unknown, keys: readonly string[]): boolean {
  return !isRecord(changed) || dictHasKeyByArr(changed, keys);
}
