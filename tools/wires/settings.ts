import { rawNamesOf } from '#m/cfg/TableStore';
import type { RawRow, Table } from '#m/cfg/table';

/** Settings for which a blank or a 0 says what is meant. */
export const BLANK: Record<string, string[]> = {
  'the day of the boss rankings turns at midnight': ['Cfg_BangDanJJ.ResetHour', 'Cfg_BangDanJJ.AddHour'],
};

const DECLARES = /\/m\/cfg\/tables\/|^assets\/table\/|\.test\.ts$/;
/** What is read instead when there is no value. */
const OWN_DEFAULT = "(?!\\)* (?:\\|\\||\\?\\?) (?!0|''))";

const isSettings = ({ parts }: Table<unknown>) =>
  Object.keys(parts[0].complete({}) as object).join() === 'CfgKey,CfgValue';
const find = (text: string, pattern: string) => [...text.matchAll(new RegExp(pattern, 'g'))];

/** The keys that a file reads from a settings getter: by name, by taking it apart, or through a function that takes the name. */
function keysIn(text: string, getter: string, code: string): string[] {
  const shortNames = find(text, `const (\\w+) = (?:\\(\\) => )?[\\w.]*\\b${getter};`).map(([, name]) => name);
  const byName = [getter, ...shortNames].flatMap((name) => [
    ...find(text, `\\b${name}(?:\\(\\))?\\??\\.(\\w+)\\b${OWN_DEFAULT}`).map(([, key]) => key),
    ...find(text, `\\{([^{}=]*)\\} = [\\w.]*\\b${name}(?:\\(\\))?;`).flatMap(([, keys]) =>
      keys.split(',').flatMap((part) => /\w+/.exec(part)?.[0] ?? []),
    ),
  ]);
  const key = '\\[(?:\\3|`(\\w*)\\$\\{\\3\\}`)\\]';
  const functions = find(
    text,
    `(const |function )?\\b(\\w+)(?: = )?\\((\\w+): [^()]+\\)[^;]*?\\b${getter}${key}${OWN_DEFAULT}`,
  );
  const handedOver = functions.flatMap(([, isLocal, name, , prefix = '']) =>
    find(isLocal ? text : code, `${isLocal ? '\\b' : '\\.'}${name}\\('(\\w+)'`).map(([, rest]) => prefix + rest),
  );
  return [...byName, ...handedOver];
}

/** The settings that code reads and that no row gives a value: a window that shows one shows nothing, or a 0. */
export function checkSettings(
  tables: Record<string, Table<unknown>>,
  rowsOf: Record<string, unknown[]>,
  sources: Record<string, string>,
  excused: Record<string, string[]>,
): string[] {
  const code = Object.entries(sources).flatMap(([file, text]) => (DECLARES.test(file) ? [] : text));
  const whole = code.join('\n');
  const bare = Object.entries(tables).flatMap(([getter, table]) => {
    if (!isSettings(table)) return [];
    const [own] = rawNamesOf(getter, table);
    const values = table.build((raw = own) => structuredClone(rowsOf[raw] ?? []) as RawRow[]) as Record<
      string,
      unknown
    >;
    const read = (key: string) => (values[key] as { CfgValue?: unknown } | undefined)?.CfgValue ?? values[key];
    const keys = new Set(code.flatMap((text) => (text.includes(getter) ? keysIn(text, getter, whole) : [])));
    return [...keys].flatMap((key) => (read(key) ? [] : `${getter}.${key}`));
  });
  const listed = Object.values(excused).flat();
  return [
    ...bare.filter((key) => !listed.includes(key)).map((key) => `${key} is read, and has no value`),
    ...listed.filter((key) => !bare.includes(key)).map((key) => `${key} has a value: take it off the list`),
  ];
}
