import { expect, test } from 'vitest';
import { distance, type Vec2 } from '#engine';
import { gridOf } from '#types/MapFile';
import { Grid } from './Grid';

const lengthOf = (path: Vec2[]) => path.slice(1).reduce((sum, cell, at) => sum + distance(cell, path[at]), 0);
const gridFrom = (rows: string) => new Grid(gridOf({ rows: rows.split(' ') }));
const spell = (path: Vec2[]) => path.map(({ x, y }) => `${x}${y}`).join(' ');

test.each([
  ['cuts no corner', '10 11', 1, 1, '00 01 11', '00 01 11'],
  ['walks over see-through cells', '121', 2, 0, '00 10 20', '00 10 20'],
  ['a blocked target', '1110', 3, 0, '', '00 10 20'],
  ['an enclosed target', '11101', 4, 0, '', '00 10 20'],
  ['an enclosed start', '101 011', 2, 1, '', ''],
  ['a target off the grid', '11', 2, 0, '', ''],
])('%s', (_, rows, x, y, strict, lenient) => {
  const grid = gridFrom(rows);
  expect(spell(grid.findPathA({ x: 0, y: 0 }, { x, y }))).toBe(strict);
  expect(spell(grid.findPathA2({ x: 0, y: 0 }, { x, y }, 1000))).toBe(lenient);
});

test('a free target just behind a long wall is reached, however far round the way leads', () => {
  const grid = gridFrom(['1'.repeat(80), `${'0'.repeat(79)}1`, '1'.repeat(80)].join(' '));
  expect(grid.findPathA2({ x: 0, y: 0 }, { x: 0, y: 2 }, 10)).toHaveLength(161);
});

test('search after search, every way is as short as relaxing all cells makes it', () => {
  const SIZE = 18;
  let seed = 7;
  const random = () => {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
  const data = Array.from({ length: SIZE }, () => Array.from({ length: SIZE }, () => (random() < 0.25 ? 0 : 1)));
  const cells = data.flatMap((column, x) => column.flatMap((value, y) => (value ? [{ x, y }] : [])));
  const start = cells[cells.length >> 1];
  const steps = cells.flatMap((a) =>
    cells.filter((b) => distance(a, b) < 1.5 && data[a.x][b.y] && data[b.x][a.y]).map((b) => [a, b]),
  );
  const best = new Map([[start, 0]]);
  for (const _ of cells) {
    for (const [a, b] of steps)
      best.set(b, Math.min(best.get(b) ?? Infinity, (best.get(a) ?? Infinity) + distance(a, b)));
  }

  const grid = new Grid(data);
  for (const cell of cells) {
    const path = grid.findPathA(start, cell);
    expect(path.length ? lengthOf(path) : Infinity).toBeCloseTo(best.get(cell) ?? Infinity, 6);
  }
  expect([...best.values()].filter(Number.isFinite).length).toBeGreaterThan(cells.length / 2);
});
