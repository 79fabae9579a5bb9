import { isPacked, unpackRows } from '#m/cfg/packedRows';
import { indexRows, type RawRow, type Rows, type Table } from '#m/cfg/table';
import { type Entry, entryText } from '#page/container';

/** A raw table on its way from bytes over text to rows. */
export type RawEntry = Entry | string | RawRow[];

export interface TableData {
  /** By raw table name. */
  Items: Record<string, RawEntry | undefined>;
}

type Declarations = Record<string, Table<unknown>>;

/** What the getters of these declarations answer. */
export type Getters<Tables extends Declarations> = {
  readonly [Name in keyof Tables]: ReturnType<Tables[Name]['build']>;
};

/** "Cfg_Item_Data" reads the raw table "Cfg_Item". */
function ownRawName(getter: string): string {
  return getter.replace(/^_/, '').replace(/_(Data|D|L|List)$/, '');
}

function rawNamesOfPart(getter: string, part: Rows<unknown>): readonly string[] {
  return part.rawNames.length ? part.rawNames : [ownRawName(getter)];
}

/** The raw tables that a getter reads. */
export function rawNamesOf(getter: string, table: Table<unknown>): Set<string> {
  return new Set(table.parts.flatMap((part) => rawNamesOfPart(getter, part)));
}

/** Holds raw tables and gives itself one getter per declaration, which parses and indexes on its first read. */
export class TableStore {
  jsonData: TableData | undefined;
  inited = false;
  private readonly built = new Set<string>();
  /** By raw table: how many getters have yet to read it. The last one drops it. */
  private readonly readersLeft = new Map<string, number>();

  constructor(private readonly declarations: Declarations) {
    for (const name of Object.keys(declarations)) this.putGetter(name);
  }

  /** Takes the raw tables without parsing any. Whatever was built from an earlier load is forgotten. */
  load(data: TableData): void {
    this.jsonData = data;
    this.inited = true;
    for (const name of this.built) this.putGetter(name);
    this.built.clear();
    this.readersLeft.clear();
    for (const [getter, table] of Object.entries(this.declarations)) {
      for (const raw of rawNamesOf(getter, table)) this.readersLeft.set(raw, (this.readersLeft.get(raw) ?? 0) + 1);
    }
  }

  /** The getters that have been read since the last load. */
  get builtTables(): string[] {
    return [...this.built];
  }

  /** Indexes a raw table by hand. Declaring a getter in `tables/` is the usual way. */
  initData(rawName: string, container?: object, spec = '', valueField?: string, dropRaw = true): object | undefined {
    if (!this.jsonData) return undefined;
    const complete = this.completer(rawName);
    const rows = this.rawRows(rawName).map((raw) => complete({ ...raw }));
    if (dropRaw) delete this.jsonData.Items[rawName];
    return indexRows(rows, container ?? (spec ? {} : []), spec, valueField);
  }

  /** A row of the raw table's declared defaults, with the given fields laid over them. */
  initItem<Row = RawRow>(rawName: string, raw?: Partial<NoInfer<Row>>): Row {
    return this.completer(rawName)({ ...raw }) as Row;
  }

  transDataView(entry: Entry): string {
    return entryText(entry);
  }

  /** Tables are stored in columns or as lists of rows; anything else is refused. */
  transJsonData(parsed: unknown): RawRow[] {
    if (isPacked(parsed)) return unpackRows(parsed);
    if (Array.isArray(parsed) && parsed.every((row) => row && typeof row === 'object')) return parsed;
    throw new Error('not a list of rows');
  }

  private putGetter(getter: string): void {
    Object.defineProperty(this, getter, { get: () => this.build(getter), configurable: true });
  }

  private build(getter: string): unknown {
    const table = this.declarations[getter];
    const answer = table.build((rawName = ownRawName(getter)) => this.rawRows(rawName));
    this.built.add(getter);
    // Tables are read by the million, and a plain value costs a third of a getter.
    Object.defineProperty(this, getter, { value: answer, configurable: true });
    for (const raw of rawNamesOf(getter, table)) {
      const left = (this.readersLeft.get(raw) ?? 0) - 1;
      this.readersLeft.set(raw, left);
      if (left <= 0) delete this.jsonData?.Items[raw];
    }
    return answer;
  }

  private rawRows(rawName: string): RawRow[] {
    const entry = this.jsonData?.Items[rawName];
    if (entry === undefined) return [];
    if (Array.isArray(entry)) return entry;
    let rows: RawRow[] = [];
    try {
      rows = this.transJsonData(JSON.parse(typeof entry === 'string' ? entry : this.transDataView(entry)));
    } catch (error) {
      console.error(`The table ${rawName} is unreadable and counts as empty:`, error);
    }
    this.jsonData!.Items[rawName] = rows;
    return rows;
  }

  private completer(rawName: string): (raw: RawRow) => unknown {
    for (const [getter, table] of Object.entries(this.declarations)) {
      const part = table.parts.find((rows) => rawNamesOfPart(getter, rows).includes(rawName));
      if (part) return part.complete;
    }
    return (raw) => raw;
  }
}
