import { rawNamesOf } from '#m/cfg/TableStore';
import type { Table } from '#m/cfg/table';

/** The getters that code reads although no file of `assets/table` has rows for them, by the reason. */
export const EMPTY: Record<string, string[]> = {
  'no activity of the calendar sells shares of a pet': ['Cfg_1RMBPet'],
  'no feature asks for the lookup that reads it': ['Cfg_YiJianFanKui_Data'],
  'these stages change the figure itself, and need no effect': ['Cfg_Hero_Peizhi', 'Cfg_ZV_Peizhi'],
};

const isDeclaration = /\/m\/cfg\/tables\/|^assets\/table\/|\.test\.ts$/;

/** The getters that code reads and that can give it nothing; and what is excused although it has rows by now. */
export function checkTables(
  tables: Record<string, Table<unknown>>,
  rowCounts: Record<string, number>,
  sources: Record<string, string>,
  excused: Record<string, string[]>,
): string[] {
  const words = new Set(
    Object.entries(sources).flatMap(([file, text]) =>
      isDeclaration.test(file) ? [] : (text.match(/\b_?Cfg_\w+/g) ?? []),
    ),
  );
  const empty = Object.entries(tables)
    .filter(([getter, table]) => words.has(getter) && ![...rawNamesOf(getter, table)].some((raw) => rowCounts[raw]))
    .map(([getter]) => getter);
  const listed = Object.values(excused).flat();
  return [
    ...empty.filter((getter) => !listed.includes(getter)).map((getter) => `${getter} is read, and has no rows`),
    ...listed.filter((getter) => !empty.includes(getter)).map((getter) => `${getter} has rows: take it off the list`),
  ];
}
