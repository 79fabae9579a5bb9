/** The rules of the fairy boys that client and server share, over the tables that are handed in. */
import type { Config, Row } from '#m/cfg/Config';

type DrugTables = Pick<Config, 'Cfg_DrugBaseLimit_Data'>;
type DrugRow = Pick<Row<'Cfg_DrugBase_Data'>, 'Class' | 'Type' | 'LimitCount'>;

/** What a toy master of that level adds to the limit of a kind of pill. */
export const addedLimit = (tables: DrugTables, drugClass: number, type: number, master: number): number =>
  tables.Cfg_DrugBaseLimit_Data[drugClass]?.[type]?.findLast(({ LevMin }) => LevMin <= master)?.AddCount ?? 0;

export const drugLimit = (tables: DrugTables, { Class, Type, LimitCount }: DrugRow, master: number): number =>
  LimitCount + addedLimit(tables, Class, Type, master);
