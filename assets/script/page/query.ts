import { pageAddress } from './page';

/** The value of a pair without "=" is `true`. */
type QueryValue = string | true;
export type QueryRecord = Record<string, QueryValue | QueryValue[]>;

const LIST_NAME = /\[(\d*)\]$/;
const BRACKETS = /\[\d*\]/;
/** A link must not be able to make a list of billions of empty places. */
const LARGEST_POSITION = 9999;

/** The raw value of the first pair of that name in the page's query; false when there is none. */
export function getQueryVariable(key: string): string | false {
  for (const pair of pageAddress().search.slice(1).split('&')) {
    const [name, value] = pair.split('=');
    if (name === key) return value ?? false;
  }
  return false;
}

/** All pairs of an address's query, or of the page's own. Nothing is percent-decoded. */
export function getAllUrlParams(address?: string): QueryRecord {
  const whole = address || pageAddress().search;
  const query = whole.includes('?') ? whole.slice(whole.indexOf('?') + 1).split('#')[0] : '';
  // Collected in a map, so that a name such as "constructor" never meets what every record inherits.
  const values = new Map<string, QueryRecord[string]>();
  for (const pair of query ? query.split('&') : []) {
    const [name, text] = pair.split('=');
    const value = text ?? true;
    const position = LIST_NAME.exec(name)?.[1];
    const key = position === undefined ? name : name.replace(BRACKETS, '');
    if (key === '__proto__' || Number(position) > LARGEST_POSITION) continue;

    const stored = values.get(key);
    if (position === undefined && !stored) {
      values.set(key, value);
      continue;
    }
    const list = stored ? (Array.isArray(stored) ? stored : [stored]) : [];
    list[position ? Number(position) : list.length] = value;
    values.set(key, list);
  }
  return Object.fromEntries(values);
}
