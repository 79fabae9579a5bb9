/**
 * The data container: a directory followed by the entries' bytes, all integers big-endian.
 *
 *     int16 count, then per entry: int16 name length, name, uint32 offset from the start, uint32 length
 */

/** One JSON document of a container. Decoding gives it `jsonObj` and takes `data` away. */
export interface Entry {
  begin: number;
  length: number;
  suffix: string;
  /** The whole container, shared by all its entries. */
  data?: ArrayBuffer;
  jsonObj?: unknown;
}

export type EntryMap = Record<string, Entry>;

const COUNT_BYTES = 2;
const NAME_LENGTH_BYTES = 2;
const PLACE_BYTES = 8;

/**
 * Indexes a container into `entries` without copying its data.
 * Throws, and registers nothing, when the container is cut short or an entry reaches past its end.
 */
export function __getMPQData(bytes: ArrayBuffer, entries: EntryMap, done?: () => void, context?: unknown): void {
  if (bytes.byteLength < COUNT_BYTES) throw new Error('the container is cut short');
  const view = new DataView(bytes);
  __parseMPQ(0, view.getInt16(0), COUNT_BYTES, view, bytes, entries, done, context);
}

/** Walks the directory from record `start`, which lies at `offset`. */
export function __parseMPQ(
  start: number,
  count: number,
  offset: number,
  view: DataView,
  bytes: ArrayBuffer,
  entries: EntryMap,
  done?: () => void,
  context?: unknown,
): void {
  const found: EntryMap = {};
  let record = offset;
  for (let index = start; index < count; index++) {
    const nameAt = record + NAME_LENGTH_BYTES;
    const nameLength = nameAt <= bytes.byteLength ? view.getInt16(record) : -1;
    const placeAt = nameAt + nameLength;
    record = placeAt + PLACE_BYTES;
    if (nameLength < 0 || record > bytes.byteLength) throw new Error("the container's directory is cut short");

    const name = String.fromCharCode(...new Uint8Array(bytes, nameAt, nameLength));
    const begin = view.getUint32(placeAt);
    const length = view.getUint32(placeAt + 4);
    if (begin + length > bytes.byteLength) throw new Error(`entry ${name} reaches past the end of the container`);

    const [base, suffix] = name.split('.');
    if (suffix === 'json' || suffix === 'txt') found[`${base}.${suffix}`] = { begin, length, suffix, data: bytes };
  }
  Object.assign(entries, found);
  done?.call(context);
}

/** The text of an entry that is not decoded yet, without the UTF-8 mark that merged entries begin with. */
export function entryText({ data, begin, length }: Entry): string {
  if (!data) throw new Error('the entry has no bytes');
  return new TextDecoder().decode(new Uint8Array(data, begin, length));
}

/** An entry's document, parsed once. Throws when it is no JSON, and the entry stays as it was. */
export function decodeEntry(entry: Entry): unknown {
  if (entry.jsonObj === undefined) {
    entry.jsonObj = JSON.parse(entryText(entry));
    delete entry.data;
  }
  return entry.jsonObj;
}
