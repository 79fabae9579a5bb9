/** A row as it lies in a container. */
export type RawRow = Record<string, unknown>;

/** The row of a table whose fields no feature has declared yet. */
export type LooseRow = Record<string, number | string>;

/** Rows by key. A number and its decimal text are one key; any key may be missing. */
export type Keyed<T> = Partial<Record<number | string, T>>;

/** Hands out the rows of a raw table; without a name, those of the raw table that the getter is named after. */
export type RowSource = (rawName?: string) => RawRow[];

/** How one getter of `Config` is built. */
export interface Table<Answer, Row = unknown> {
  readonly parts: readonly Rows<Row>[];
  build(source: RowSource): Answer;
}

type Levels<Spec> = Spec extends `${infer First}>${infer Rest}` ? First | Levels<Rest> : Spec;
type Fields<Level> = Level extends `${infer First},${infer Rest}` ? First | Fields<Rest> : Level;
type KeysOf<Spec, Row> = Exclude<Fields<Levels<Spec>>, ''> extends keyof Row ? Spec : never;
type Nested<Spec, Row> = Spec extends ''
  ? Row[]
  : Spec extends `${string}>${infer Rest}`
    ? Keyed<Nested<Rest, Row>>
    : Keyed<Row>;

/** The typed rows of one or more raw tables, from which any number of getters can be declared. */
export class Rows<Row> {
  constructor(
    /** Turns a raw row into a row. One that is whole already is answered itself, as getters share their rows. */
    readonly complete: (raw: RawRow) => Row,
    /** Empty when the raw table is named like the getter. */
    readonly rawNames: readonly string[] = [],
  ) {}

  /** Names the raw tables, in reading order. */
  from(...rawNames: string[]): Rows<Row> {
    return new Rows(this.complete, rawNames);
  }

  /** Derives or corrects fields of every row. */
  each(amend: (row: Row) => void): Rows<Row> {
    return new Rows((raw) => {
      const row = this.complete(raw);
      amend(row);
      return row;
    }, this.rawNames);
  }

  list(): Table<Row[], Row> {
    return this.build((rows) => rows);
  }

  /** "Id": by id. "Type>Level": nested. "Star,Node": one key, "3_5". "ActId>": a list of rows under each key. */
  by<Spec extends string>(spec: KeysOf<Spec, Row>): Table<Nested<Spec, Row>, Row> {
    return this.build((rows) => indexRows(rows, {}, spec) as Nested<Spec, Row>);
  }

  /** For a table with a rule of its own. */
  build<Answer>(rule: (rows: Row[]) => Answer): Table<Answer, Row> {
    return { parts: [this], build: (source) => rule(this.read(source)) };
  }

  read(source: RowSource): Row[] {
    const lists = this.rawNames.length ? this.rawNames.map((name) => source(name)) : [source()];
    // Written back, so that the next getter of the raw table finds the same rows.
    for (const list of lists) for (let i = 0; i < list.length; i++) list[i] = this.complete(list[i]) as RawRow;
    return ([] as RawRow[]).concat(...lists) as Row[];
  }
}

/**
 * Declares rows by their defaults, which also give the row type. A field that a raw row lacks gets its default, and
 * every other the type of its default: exported tables write a text "50" as 50.
 */
export function table(): Rows<LooseRow>;
export function table<Row extends object>(defaults: Row): Rows<Row>;
export function table(defaults: object = {}): Rows<object> {
  const blank = defaults as RawRow;
  const fields = Object.keys(blank);
  const nested = fields.filter((field) => typeof blank[field] === 'object');
  let wholeFields: string[] | undefined;
  let wholeDefaults: unknown[] = [];
  return new Rows((raw) => {
    // The rows of an exported table all look alike, and seeing that is far cheaper than looking for each field.
    if (wholeFields && hasExactly(raw, wholeFields, wholeDefaults)) return raw;
    if (fields.every((field) => raw[field] !== undefined && (raw[field] !== null || blank[field] === null))) {
      if (!wholeFields) {
        wholeFields = Object.keys(raw);
        wholeDefaults = wholeFields.map((field) => blank[field]);
      }
      for (const field of fields) raw[field] = typedLike(blank[field], raw[field]);
      return raw;
    }
    // A new record: adding a dozen fields to the parsed one turns it into a hash table, several times slower and larger.
    const row = Object.assign({ ...blank }, raw);
    for (const field in raw) {
      if (typeof raw[field] !== typeof blank[field] && field in blank) row[field] = typedLike(blank[field], raw[field]);
    }
    for (const field of nested) {
      if ((row[field] ?? blank[field]) === blank[field]) row[field] = structuredClone(blank[field]);
    }
    return row;
  });
}

/** Gives the cells their types on the way, so that a table is gone through only once. */
function hasExactly(raw: RawRow, fields: string[], defaults: unknown[]): boolean {
  let count = 0;
  for (const field in raw) {
    const cell = raw[field];
    if (field !== fields[count] || cell === null) return false;
    const blank = defaults[count++];
    if (blank !== undefined && typeof cell !== typeof blank) raw[field] = typedLike(blank, cell);
  }
  return count === fields.length;
}

/** An empty cell is the default, be it a null, a 0 for a text or a "" for a number. A number's list stays a text. */
export function typedLike(blank: unknown, cell: unknown): unknown {
  if (typeof blank === 'string' && typeof cell === 'number') return cell ? String(cell) : blank;
  if (typeof blank === 'number' && typeof cell === 'string') {
    const number = cell ? Number(cell) : blank;
    return Number.isNaN(number) ? cell : number;
  }
  return cell ?? blank;
}

export interface SettingRow {
  CfgKey: string;
  CfgValue?: number | string;
}

/** Declares one record of named settings, stored as rows of `CfgKey` and `CfgValue`. */
export function settings(): Table<Keyed<number | string>, SettingRow>;
export function settings<Named extends object>(defaults: Named): Table<Named, SettingRow>;
export function settings(defaults: object = {}): Table<object, SettingRow> {
  const record = table(defaults);
  return table<SettingRow>({ CfgKey: '' })
    .each((row) => {
      row.CfgValue ??= '';
    })
    .build((rows) => record.complete(indexRows(rows, {}, 'CfgKey', 'CfgValue')));
}

/** Declares settings that are read as rows by name: `Cfg_X.Name?.CfgValue`. */
export function settingRows() {
  return table({ CfgKey: '', CfgValue: '' }).by('CfgKey');
}

/** Declares settings that are read as rows by number. */
export function numberedSettings() {
  return table({ Id: 0, IntValue: 0, StringValue: '' }).by('Id');
}

/** The rows of a keyed container: whole-number keys rising, then the others in the order of the table. */
export function rowsOf<Row>(container: Keyed<Row> | undefined): Row[] {
  return Object.values(container ?? {}) as Row[];
}

/** Keys the rows by a computed key; a later row replaces an earlier one. */
export function keyRows<Row>(rows: Row[], keysOf: (row: Row) => number | string | (number | string)[]): Keyed<Row> {
  const keyed: Keyed<Row> = {};
  for (const row of rows) {
    for (const key of [keysOf(row)].flat()) keyed[key] = row;
  }
  return keyed;
}

/** Puts rows, or one field of each, into a container under a key specification (see `Rows.by`). */
export function indexRows<Container extends object>(
  rows: readonly unknown[],
  container: Container,
  spec = '',
  valueField?: string,
): Container {
  const levels = spec.split('>').map((level) => (level ? level.split(',') : []));
  const last = levels.length - 1;
  for (const row of rows as RawRow[]) {
    let place = container as RawRow;
    for (let depth = 0; depth < last; depth++) {
      const key = keyOf(row, levels[depth]);
      place[key] ??= levels[depth + 1].length ? {} : [];
      place = place[key] as RawRow;
    }
    const value = valueField ? row[valueField] : row;
    if (Array.isArray(place) && !levels[last].length) place.push(value);
    else place[keyOf(row, levels[last])] = value;
  }
  return container;
}

function keyOf(row: RawRow, fields: string[]): number | string {
  // A number is left a number: turning it into text and back is a third of the cost of indexing by id.
  if (fields.length === 1) return (row[fields[0]] as number | string | undefined) ?? '';
  return fields.map((field) => row[field] ?? '').join('_');
}

/** The keys "group_first" to "group_last"; a `last` of 0 gives the first alone. */
export function rangeKeys(group: number | string, first: number, last: number): string[] {
  return Array.from({ length: (last || first) - first + 1 }, (_, step) => `${group}_${first + step}`);
}
