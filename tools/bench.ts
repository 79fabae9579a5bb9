/** `npm run bench [-- piece of a file name ...]`: runs every `*.bench.ts` and prints one table. */
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { chromium } from 'playwright-core';
import type { Bench, Figure } from './bench/measure';
import { launchOptions } from './browser/chromium';
import { Bundler } from './build/Bundler';
import { listFiles, ROOT } from './lib/files';

async function runInNode(file: string): Promise<Figure[]> {
  const { default: bench }: { default: Bench } = await import(pathToFileURL(join(ROOT, file)).href);
  return bench();
}

async function runInBrowser(file: string): Promise<Figure[]> {
  const bundler = new Bundler();
  const { code } = await bundler.bundle(`export { default } from './${file}';`, {
    format: 'iife',
    globalName: 'bench',
  });
  if (bundler.problems.length > 0) throw new Error(bundler.problems.join('\n'));
  const browser = await chromium.launch(launchOptions());
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    // Only an isolated page gets a clock that is finer than a tenth of a millisecond.
    const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' };
    await page.route('**', (route) =>
      route.fulfill({ headers, contentType: 'text/html', body: '<body style="margin:0">' }),
    );
    await page.goto('http://localhost/');
    await page.addScriptTag({ content: code });
    return await page.evaluate('bench.default()');
  } finally {
    await browser.close();
  }
}

function print(figures: Figure[]): void {
  const amount = (value: number, unit = '') => `${Number(value.toPrecision(3))} ${unit}`.trim();
  const rows = figures.map(({ what, value, unit, limit, note = '' }) => [
    what,
    amount(value, unit),
    limit === undefined ? '' : `${value <= limit ? 'within' : 'MISSES'} ${amount(limit, unit)}`,
    note,
  ]);
  const widths = [0, 1, 2].map((column) => Math.max(...rows.map((row) => row[column].length)));
  for (const row of rows)
    console.log(
      row
        .map((cell, column) => cell.padEnd(widths[column] ?? 0))
        .join('  ')
        .trimEnd(),
    );
}

const wanted = process.argv.slice(2);
const files = ['engine', 'assets/script', 'tools']
  .flatMap((folder) => listFiles(join(ROOT, folder), /\.bench\.tsx?$/).map((file) => `${folder}/${file}`))
  .filter((file) => wanted.length === 0 || wanted.some((piece) => file.includes(piece)));

const figures: Figure[] = [];
for (const file of files) {
  try {
    figures.push(...(await (file.includes('.browser.bench.') ? runInBrowser(file) : runInNode(file))));
  } catch (error) {
    console.error(`${file}:`, error);
    process.exitCode = 1;
  }
}
print(figures);
// A bench may have woken timers of the client, which never end by themselves.
process.exit();
