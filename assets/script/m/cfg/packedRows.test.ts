import { expect, test } from 'vitest';
import { packRows } from '#m/cfg/packedRows';
import { TableStore } from '#m/cfg/TableStore';
import type { RawRow } from '#m/cfg/table';
import { buildTables } from '#tools/build/tables';

const travelled = (rows: RawRow[]) => new TableStore({}).transJsonData(JSON.parse(JSON.stringify(packRows(rows))));
const column = (...values: unknown[]) => values.map((Id) => ({ Id }));
const MOST = Number.MAX_SAFE_INTEGER;

test.each<[string, RawRow[]]>([
  ['no rows', []],
  ['fields that some rows lack', [{ Id: 1, Name: '' }, {}, { Id: 0, On: false, List: [null] }]],
  ['a null', column(1, null, 3)],
  ['numbers that count down', column(2, 0, -2, -4)],
  ['fractions', column(0.1, 0.2, 0.3, 0.4)],
  ['numbers too far apart for an exact step', column(-MOST, MOST - 1, MOST - 2, MOST - 3, MOST - 4)],
])('a table with %s arrives as it was', (_, rows) => {
  expect(travelled(rows)).toStrictEqual(rows);
});

test('every sample table arrives as it was', async () => {
  for (const text of Object.values((await buildTables()).value)) {
    expect(travelled(JSON.parse(text))).toEqual(JSON.parse(text));
  }
});
