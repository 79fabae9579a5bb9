/*
 * Writes releases a, b, b and c into one temporary folder and looks at what is left after them,
 * with a script whose name carries the version and two files that are altered or added by hand
 * between releases.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { listFiles } from '../lib/files';
import { writeRelease } from './writeRelease';

test('a release keeps the files of the last one and what is not its own, and takes older ones away', () => {
  const folder = mkdtempSync(join(tmpdir(), 'release-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const release = (version: string) =>
    writeRelease(
      folder,
      new Map([
        ['index.html', version],
        ['settings.js', 'as built'],
        [`src/main_${version.repeat(10)}.js`, version],
        [`src/main_${version.repeat(10)}.js.br`, version],
      ]),
    );
  // `main_aaaaaaaaaa.js` gives 'a', its sixth character. The pattern passes over the `.br` copies.
  const scripts = () => listFiles(join(folder, 'src'), /js$/).map((name) => name[5]);

  release('a');
  writeFileSync(join(folder, 'settings.js'), 'own addresses');
  writeFileSync(join(folder, 'robots.txt'), 'ours');
  release('b');
  expect(scripts()).toEqual(['a', 'b']);
  release('b');
  expect(scripts(), 'the same release once more').toEqual(['a', 'b']);
  release('c');
  // Three fixed names, `release.txt`, and a script with its `.br` for both b and c: 4 + 2 + 2.
  expect(listFiles(folder)).toHaveLength(8);
  expect(scripts()).toEqual(['b', 'c']);
  expect(['index.html', 'settings.js', 'robots.txt'].map((name) => readFileSync(join(folder, name), 'utf8'))).toEqual([
    'c',
    'own addresses',
    'ours',
  ]);
});
