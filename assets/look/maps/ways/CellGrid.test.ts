import { expect, test } from 'vitest';
import { CellGrid } from './CellGrid';

/** "a" is a free cell that is awkward to stand on; the start is the top-left cell. */
test.each([
  { name: 'an island is closed', before: ['1101', '2001'], after: ['1100', '2000'] },
  { name: 'a cell that touches only at a corner is closed', before: ['10', '01'], after: ['10', '00'] },
  { name: 'an awkward cell stays when it is the only way', before: ['1a1', '0a0'], after: ['111', '000'] },
  { name: 'an awkward short cut is closed', before: ['1a1', '111'], after: ['101', '111'] },
])('$name', ({ before, after }) => {
  const signs = [...before.join('')];
  const grid = new CellGrid(before[0].length, before.length);
  grid.values.set(signs.map((sign) => (sign === 'a' ? 1 : Number(sign))));
  grid.keepReachable(0, new Set(signs.flatMap((sign, index) => (sign === 'a' ? index : []))));
  expect(grid.rows()).toEqual(after);
});
