/*
 * Checks the maps in the store, with one group of tests for each folder whose name is a number.
 * The data file is read while the tests are being collected, so a missing one fails before any
 * test runs. Its grid then serves the tests of paths, picture sizes and monster spots.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import { describe, expect, test } from 'vitest';
import { STORE } from '#look/workshop/places';
import { type Cell, gridOf, type MapFile, mapPaths } from '#types/MapFile';
import { monsterSpot } from './ways/patrol';

/** The terraces of this maze are too narrow for field monsters. */
const INSTANCE_ONLY = ['1004'];
const resIds = readdirSync(join(STORE, 'map')).filter((name) => /^\d+$/.test(name));

async function sizeOf(path: string) {
  const { width, height } = await sharp(join(STORE, `${path}.jpg`)).metadata();
  return [width, height];
}

describe.each(resIds)('map %s', (resId) => {
  const paths = mapPaths(resId);
  const file: MapFile = JSON.parse(readFileSync(join(STORE, `${paths.data}.json`), 'utf8'));
  const grid = gridOf(file);
  // Outside the grid the lookup gives undefined, which is not above 0, so the border counts as
  // closed.
  const isOpen = ([x, y]: Cell) => grid[x]?.[y] > 0;

  test('every open cell and every stop is reached from the start', () => {
    const reached = new Map([[file.start.join(), file.start]]);
    // A Map also visits entries added during the loop, which makes this a flood fill. Setting a
    // known key again doesn't move it, so the loop ends.
    for (const [x, y] of reached.values()) {
      const sides: Cell[] = [
        [x - 1, y],
        [x + 1, y],
        [x, y - 1],
        [x, y + 1],
      ];
      for (const cell of sides.filter(isOpen)) reached.set(cell.join(), cell);
    }
    expect(reached.size).toBe(grid.flat().filter(Boolean).length);
    expect(file.trace.filter((stop) => !reached.has(stop.join()))).toEqual([]);
    // A bridge or stair that fails to join would shut the role into a corner.
    expect(reached.size / grid.flat().length).toBeGreaterThan(0.2);
  });

  test('tiles, cells and the small pictures cover the same area', async () => {
    expect([grid.length * 32, grid[0].length * 32]).toEqual([file.mw, file.mh]);
    for (let column = 0; column * 512 < file.mw; column++) {
      for (let row = 0; row * 512 < file.mh; row++)
        expect(await sizeOf(paths.tile(`${column}_${row}`))).toEqual([512, 512]);
    }
    for (const path of [paths.thumbnail, paths.miniMap]) {
      const [width, height] = await sizeOf(path);
      // The mini-map places its dot with a whole divisor.
      expect([file.mw % width, file.mh / height]).toEqual([0, file.mw / width]);
    }
  });

  if (INSTANCE_ONLY.includes(resId)) return;
  test('field monsters stand on open ground', () => {
    // For the first stop at(-1) takes the last one, so the trace is checked as a closed round.
    const spots = file.trace.map((stop, i) => monsterSpot(file.trace.at(i - 1)!, stop));
    expect(spots.length).toBeGreaterThan(2);
    expect(spots.filter((spot) => !isOpen(spot))).toEqual([]);
  });
});
