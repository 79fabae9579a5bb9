/*
 * Counts how often `make` runs while one file below a temporary folder is added, rewritten and
 * removed.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { whileUnchanged } from './whileUnchanged';

test('makes anew after a file has changed, come or gone, and only then', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'unchanged-'));
  const page = join(folder, 'deep/page.txt');
  let made = 0;
  const get = whileUnchanged([folder], async () => ++made);
  mkdirSync(join(folder, 'deep'));
  // Steps one and three change nothing, so the count stays. 'longer' also differs from 'one' in
  // size, so equal time stamps could not hide the change.
  const steps = [() => {}, () => writeFileSync(page, 'one'), () => {}, () => writeFileSync(page, 'longer')];
  const seen: number[] = [];
  for (const step of [...steps, () => rmSync(page)]) {
    step();
    seen.push(await get());
  }
  rmSync(folder, { recursive: true });
  expect(seen).toEqual([1, 2, 2, 3, 4]);
});
