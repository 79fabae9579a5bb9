import type { Table } from '#m/cfg/table';
import { tables } from './all';

export { tables };

export type Tables = typeof tables;

/** The row behind a getter: `Row<'Cfg_Item_Data'>`. */
export type Row<Getter extends keyof Tables> = Tables[Getter] extends Table<unknown, infer R> ? R : never;

/** Sample rows for the raw table behind a getter. Fields that keep their default may be left out. */
export type Sample<Getter extends keyof Tables> = Partial<Row<Getter>>[];
